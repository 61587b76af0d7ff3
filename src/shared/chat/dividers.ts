import { COLOR } from '@/design/theme/theme';

/** The lines between the bars of a chat screen and its messages. */
export const LINE_ABOVE = { borderTopWidth: 1, borderTopColor: COLOR.line };
export const LINE_BELOW = { borderBottomWidth: 1, borderBottomColor: COLOR.line };
