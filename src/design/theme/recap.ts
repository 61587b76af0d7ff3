/** The dark card with last month's rewards. */
export const RECAP = {
  card: '#14182B',
  raised: '#222842',
  line: '#333A5A',
  ink: '#FFFFFF',
  muted: '#AEB6D0',
  gold: '#FFC94D',
  onGold: '#2E2100',
  sheen: 'rgba(255, 201, 77, 0.14)',
  silver: '#D5DBE8',
  bronze: '#E3A06B',
  green: '#5BE3A8',
};
