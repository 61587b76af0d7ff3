import { COLOR, MODULE } from './theme';

/** The colours of a message bubble. A chat replaces those that it wants otherwise. */
export const BUBBLE = {
  mine: COLOR.brand,
  mineText: COLOR.surface,
  other: COLOR.surface,
  otherText: COLOR.ink,
  border: COLOR.lineStrong,
  muted: '#8A8A8A',
  read: '#34B7F1',
};
export type BubblePalette = typeof BUBBLE;

export const FRIEND_BUBBLE: BubblePalette = {
  ...BUBBLE,
  other: COLOR.fill,
  otherText: COLOR.ink800,
  muted: COLOR.muted,
  read: MODULE.news.accent,
};

export const CHAT = {
  highlight: '#F59E0B',
  tick: 'rgba(255,255,255,0.9)',
  faintTick: 'rgba(255,255,255,0.6)',
  listRead: '#3B82F6',
  typingDot: '#9A9A9A',
  shade: 'rgba(0,0,0,0.06)',
  editing: '#2563EB',
  trustHint: '#92400E',
};
