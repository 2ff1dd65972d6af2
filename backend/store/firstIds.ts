/**
 * Where the numbers of each kind start. Ranges lie apart, so that a mixed-up id finds nothing: above
 * all share ids (of vesks and of their places in playlists) and vesk ids.
 */
export const firstIds = {
  organizations: 30,
  users: 200,
  memberships: 1_000,
  images: 2_000,
  vesks: 10_000,
  playlists: 100_000,
  shares: 200_000,
  media: 300_000,
  subtitles: 400_000,
  questions: 500_000,
  choices: 600_000,
  summaryCards: 700_000,
  attributes: 800_000,
  attributeValues: 810_000,
  learners: 900_000,
  questionnaires: 990_000,
  distributions: 995_000,
};
