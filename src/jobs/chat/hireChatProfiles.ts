import { CATEGORY_CHAT_PROFILES, OTHERS_PROFILE } from '@/constants/jobs/categoryChatProfiles';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE } from '@/design/theme/theme';

export const HIRE_COLORS = {
  primary: MODULE.jobs.dark,
  success: COLOR.successDark,
  danger: COLOR.dangerDark,
  warning: COLOR.warn,
  info: MODULE.news.dark,
  teal: MODULE.jobs.dark,
  purple: MODULE.jobs.dark,
  bg: COLOR.bg,
  card: COLOR.surface,
  text: COLOR.ink800,
  muted: COLOR.muted,
  border: COLOR.lineStrong,
};

export const MESSAGE_TYPES = {
  text: { icon: 'chatbubble-outline' },
  voice_note: { icon: 'mic-outline' },
  photo: { icon: 'image-outline' },
  document: { icon: 'document-outline' },
  location: { icon: 'location-outline' },
  deal_proposal: { icon: 'document-text-outline' },
  deal_counter: { icon: 'swap-horizontal-outline' },
  deal_accepted: { icon: 'checkmark-circle-outline' },
  deal_rejected: { icon: 'close-circle-outline' },
  scoping_response: { icon: 'list-outline' },
  system: { icon: 'information-circle-outline' },
  milestone_update: { icon: 'flag-outline' },
  completion_request: { icon: 'checkmark-done-outline' },
  rating_prompt: { icon: 'star-outline' },
} satisfies Record<string, { icon: Glyph }>;

type Group = string | null | undefined;
const BY_GROUP = new Map(Object.entries(CATEGORY_CHAT_PROFILES));

export const getChatProfile = (group: Group) => BY_GROUP.get(group ?? '') ?? OTHERS_PROFILE;
export const getScopingFields = (group: Group) => getChatProfile(group).scopingFields;
export const getDealFields = (group: Group) => getChatProfile(group).dealFields;
export const getChatFeatures = (group: Group) => getChatProfile(group).chatFeatures;
export const getQuickReplies = (group: Group, lang?: string) =>
  getChatProfile(group).quickReplies[lang === 'hi' ? 'hi' : 'en'];
