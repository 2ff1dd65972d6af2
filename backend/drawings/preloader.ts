const card = (y: number) => `
  <rect x="20" y="${y}" width="335" height="170" rx="16" fill="#fff"/>
  <rect x="20" y="${y}" width="335" height="110" rx="16" fill="url(#shine)"/>
  <rect x="36" y="${y + 126}" width="180" height="12" rx="6" fill="url(#shine)"/>
  <rect x="36" y="${y + 148}" width="110" height="8" rx="4" fill="url(#shine)"/>`;

/** Cards of a feed that is still on its way. */
export const preloader = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 375 600" role="img" aria-label="Loading">
  <defs>
    <linearGradient id="shine" gradientUnits="userSpaceOnUse" x1="-375" x2="0" y1="0" y2="60">
      <stop offset="0" stop-color="#e8eefb"/>
      <stop offset=".5" stop-color="#f6f9ff"/>
      <stop offset="1" stop-color="#e8eefb"/>
      <animate attributeName="x1" from="-375" to="375" dur="1.4s" repeatCount="indefinite"/>
      <animate attributeName="x2" from="0" to="750" dur="1.4s" repeatCount="indefinite"/>
    </linearGradient>
  </defs>${card(16)}${card(206)}${card(396)}
</svg>`;
