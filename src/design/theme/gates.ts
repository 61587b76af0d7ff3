/** The colours of the verification gate and its explainer. */
export const BRAND = {
  orange: '#FF7A00',
  orangeSoft: '#FFF3E8',
  orangeBorder: '#FFD9B8',
  green: '#1E9E5A',
  greenSoft: '#E7F7EE',
  ink: '#1A1C1E',
  sub: '#5B6470',
  faint: '#8A929E',
  line: '#ECEFF3',
  white: '#FFFFFF',
};

/** The icons of the welcome guide that have no colour in the theme. */
export const GUIDE = { reputation: '#F59E0B', trust: '#0EA5A4' };
