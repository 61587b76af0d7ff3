import { COLOR, MODULE } from './theme';

/** The colours by which people know the social networks. */
export const SOCIAL_COLOR = {
  instagram: '#E1306C',
  facebook: '#1877F2',
  twitter: '#1DA1F2',
  whatsapp: COLOR.whatsapp,
  telegram: MODULE.news.accent,
  youtube: '#FF0000',
};
