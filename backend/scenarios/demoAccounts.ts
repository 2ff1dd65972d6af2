import { EShareMode } from '@/data/content/records/shareMode';
import type { StoredMembership, StoredOrganization, StoredUser } from '../accounts/accountRecords';
import { demoPasswordHash } from '../accounts/passwords';
import { newMembership, newOrganization, newUser } from '../accounts/userView';
import { avatarAddress, logoAddress } from '../drawings/drawingRoutes';
import type { Backend } from '../server/Backend';
import { daysAgo } from './dates';
import { demoOrganizations, demoUsers } from './demoIds';

const { vesks, quillfern, clinics, brindlewick, pellwick, tansyholt } = demoOrganizations;

const withLogo = (name: Parameters<typeof logoAddress>[0]) => ({
  brand_icon: logoAddress(name),
  brand_share: logoAddress(name),
});

const organizations: (Partial<StoredOrganization> & { id: number })[] = [
  { id: vesks, name: 'Vesks', lead_name: 'Vesks', ...withLogo('vesks') },
  {
    id: quillfern,
    name: 'Quillfern Outdoor Supply',
    lead_name: 'Ana Oldenfell',
    features: [1],
    is_teams_related: true,
    default_sharing_mode: EShareMode.REQUIRE_LOGIN,
    data1_title: 'Department',
    data1: ['Warehouse', 'Shop floor', 'Rentals', 'Repairs'],
    data2_title: 'Site',
    data2: ['Harbour Street', 'Old Mill', 'Lakeside'],
    ...withLogo('quillfern'),
  },
  // Hebrew, without a logo and without a default sharing mode.
  { id: clinics, name: 'מרפאות קשתון', lead_name: 'נועם כרמלוב', features: [2] },
  {
    id: brindlewick,
    name: 'Brindlewick Harbour and Inland Waterways Maintenance Cooperative',
    lead_name: 'Maximiliana Featherquill-Oldenbarrowstone',
    default_sharing_mode: EShareMode.ANYONE,
    ...withLogo('brindlewick'),
  },
  {
    id: pellwick,
    name: 'Pellwick Tarn Labs',
    lead_name: 'Maximiliana Featherquill-Oldenbarrowstone',
    default_sharing_mode: EShareMode.TEAM_ONLY,
    ...withLogo('pellwick'),
  },
  {
    id: tansyholt,
    name: 'Tansyholt Printworks',
    lead_name: 'Ida Marrowby',
    default_sharing_mode: EShareMode.ANYONE,
    ...withLogo('tansyholt'),
  },
];

const codes = [
  { code: 'QUILL7', organization: quillfern, days: 412 },
  { code: 'KESHET4', organization: clinics, days: 260 },
  { code: 'BRINDLE2', organization: brindlewick, days: 97 },
  { code: 'TANSY9', organization: tansyholt, days: 380 },
];

type DemoUser = Partial<Omit<StoredUser, 'memberships'>> & {
  id: number;
  in?: (Partial<StoredMembership> & { organization: number })[];
  isVerified?: boolean;
};

const creator = { is_creator: true };

const users: DemoUser[] = [
  {
    id: demoUsers.ana,
    email: 'ana@acme.test',
    first_name: 'Ana',
    last_name: 'Oldenfell',
    phone: '+1 202 555 0117',
    profile_image: avatarAddress('ana', 'long'),
    in: [
      {
        organization: quillfern,
        ...creator,
        is_default: true,
        is_owner: true,
        content_admin: true,
      },
      { organization: clinics, ...creator },
      { organization: tansyholt, ...creator, is_opted_out: true },
    ],
  },
  {
    id: demoUsers.ben,
    email: 'ben@acme.test',
    first_name: 'Ben',
    last_name: 'Wrenhollow',
    profile_image: avatarAddress('ben', 'short'),
    in: [{ organization: quillfern, is_default: true, show_dashboard: false }],
  },
  {
    id: demoUsers.jonas,
    email: 'jonas@acme.test',
    first_name: 'Jonas',
    last_name: 'Pellbrook',
    in: [{ organization: quillfern, ...creator, is_default: true }],
  },
  {
    id: demoUsers.noam,
    email: 'noam@acme.test',
    first_name: 'נועם',
    last_name: 'כרמלוב',
    profile_image: avatarAddress('noam', 'curly'),
    in: [
      { organization: clinics, ...creator, is_default: true, is_owner: true, content_admin: true },
    ],
  },
  {
    id: demoUsers.maximiliana,
    email: 'maximiliana@acme.test',
    first_name: 'Maximiliana',
    last_name: 'Featherquill-Oldenbarrowstone',
    profile_image: avatarAddress('maximiliana', 'bun'),
    in: [
      {
        organization: brindlewick,
        ...creator,
        is_default: true,
        is_owner: true,
        content_admin: true,
      },
      { organization: quillfern, ...creator },
      { organization: pellwick, ...creator, is_owner: true },
    ],
  },
  { id: demoUsers.phoneOnly, phone: '+1 202 555 0143', in: [{ organization: quillfern }] },
  {
    id: demoUsers.unverified,
    email: 'tilda@acme.test',
    first_name: 'Tilda',
    last_name: 'Marshwick',
    isVerified: false,
    in: [{ organization: quillfern }],
  },
  {
    id: demoUsers.firstNameOnly,
    email: 'odile@acme.test',
    first_name: 'Odile',
    profile_image: avatarAddress('odile', 'bob'),
    in: [{ organization: quillfern, ...creator, is_default: true }],
  },
  {
    id: demoUsers.withoutOrganization,
    email: 'rufus@acme.test',
    first_name: 'Rufus',
    last_name: 'Thornapple',
  },
];

export function fillDemoAccounts({ store }: Backend) {
  for (const organization of organizations) {
    store.organizations.put(organization.id, { ...newOrganization, ...organization });
  }
  for (const { days, ...entry } of codes) {
    store.codes.put(entry.code, { ...entry, created_at: daysAgo(days) });
  }
  for (const { in: memberships = [], isVerified = true, ...user } of users) {
    store.users.put(user.id, {
      ...newUser,
      ...user,
      memberships: memberships.map(membership => ({
        ...newMembership,
        user_organization_id: store.newId('memberships'),
        ...membership,
      })),
    });
    const password = user.email ? demoPasswordHash() : null;
    store.credentials.put(user.id, { password, isVerified, hasSignedIn: isVerified });
  }
  store.preferences.put(`${demoUsers.jonas}-${quillfern}`, {
    skip_create_vesk_flow_overview_screen: true,
    skip_create_playlist_flow_overview_screen: null,
    skip_edit_media_overview_modal: null,
  });
}
