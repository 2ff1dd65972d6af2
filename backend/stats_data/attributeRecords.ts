/** What an organization knows of its learners; their rows name the values by id. */
export interface StoredAttribute {
  id: number;
  organization: number;
  title: string;
  values: { id: number; name: string }[];
}
