/** The colours of notifications that the theme lacks. */
export const NOTIFICATION_COLOR = {
  green: '#28A745',
  blue: '#2563EB',
  pink: '#EC4899',
  backdrop: 'rgba(0, 0, 0, 0.3)',
};
