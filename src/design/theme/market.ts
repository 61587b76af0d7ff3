import { COLOR, MODULE } from './theme';

/** The marketplace's colours by their jobs. */
export const MARKETPLACE_COLORS = {
  primary: MODULE.market.dark,
  primarySoft: MODULE.market.tint,
  info: MODULE.news.dark,
  infoLight: MODULE.news.tint,
  productGreen: COLOR.successDark,
  serviceBlue: MODULE.news.dark,
};
