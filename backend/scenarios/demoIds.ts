/** Records of the scenarios that others refer to. */
export const demoUsers = {
  ana: 101,
  ben: 102,
  jonas: 103,
  noam: 104,
  maximiliana: 105,
  phoneOnly: 106,
  unverified: 107,
  firstNameOnly: 108,
  withoutOrganization: 109,
};

export const demoOrganizations = {
  /** The product's own. */
  vesks: 1,
  quillfern: 12,
  clinics: 14,
  brindlewick: 17,
  pellwick: 21,
  tansyholt: 23,
};

export const EXPLORE_PLAYLIST = 900;

/** Vesks of the product's own organization that anyone may copy. */
export const templateVesks = { welcome: 901, safety: 902, howTo: 903, answer: 904, novelty: 905 };
