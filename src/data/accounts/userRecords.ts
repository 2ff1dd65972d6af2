import type { EShareMode } from '@/data/content/records/shareMode';

export interface MarketingParams {
  ga_marketing_client_id: string | null;
}

/** The user's membership in an organization, with the organization's own fields. */
export interface OrganizationRecord {
  /** Of the organization; 1 is the product's own. */
  id: number;
  name: string;
  /** Of the membership. */
  user_organization_id: number;
  is_creator: boolean;
  /** At most one of a user. */
  is_default: boolean;
  is_opted_out: boolean;
  is_owner: boolean;
  content_admin: boolean;
  is_teams_related: boolean;
  show_dashboard: boolean;
  /** Addresses of the logos, or "". */
  brand_icon: string;
  brand_share: string;
  /** The sharing mode of new content. */
  default_sharing_mode?: EShareMode | null;
}

export interface UserRecord {
  id: number;
  /** Without an e-mail address, or without any name, the profile is incomplete. */
  email: string | null;
  first_name: string;
  last_name: string;
  full_name: string;
  phone: string;
  profile_image: string | null;
  /** In the order on screen. */
  organizations: OrganizationRecord[];
  marketing_params?: MarketingParams;
}

type OptionListNumber = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8;

export type OrganizationDetails = {
  id: number;
  lead_name: string;
  /** 1 SMS distribution, 2 restricted statistics. */
  features?: number[];
} & { [N in OptionListNumber as `data${N}`]?: unknown } & {
  /** A list without a title is ignored. */
  [N in OptionListNumber as `data${N}_title`]?: string;
};

/** An access code with which users join an organization. */
export interface OrgCodeEntry {
  code: string;
  created_at: string;
}
