/**
 * Two fixed colours for event cards: a star and a shade.
 */
export const EVENT_CARD = { organizerStar: '#F59E0B', pictureShade: 'rgba(0,0,0,0.7)' };
