/** The city whose courts the terms name. The operator sets it: see docs/hosting.md. */
export const COURT_CITY = { en: 'Prayagraj', hi: 'प्रयागराज' };
