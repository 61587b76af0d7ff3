/** The colours of the trust badges that the app's own table lacks. */
export const TRUST = {
  passedInk: '#065F46',
  passedBorder: '#86EFAC',
  basicTint: '#FFEDD5',
  basicBorder: '#FED7AA',
};
