import { deedError } from '@/design/language/deedFailure';
import '@/design/texts/homeWidgets/refusals';
import { rpc } from '../../rpc';
import { neighborhoodsOf } from '../neighborhoods';
import { resultOf } from '../result';

export const SOCIAL_AUDIENCE = { CITY: 'city', NEIGHBORHOOD: 'neighborhood', FRIENDS: 'friends' } as const;
export const SOCIAL_POST_KIND = { THOUGHT: 'thought', QUESTION: 'question' } as const;
export const SOCIAL_BODY_MAX = 280;
/** Stored with every anonymous post: a change of the notice needs a new one. */
export const ANON_ACK_VERSION = 'v1';
export const ANON_ACK_TEXT =
  'This post will be shown without your name, but Nuvato always knows who posted it. If a post is harmful, abusive, illegal, or legally requested, your identity can be disclosed to authorities and action may be taken against your account. You alone are responsible for what you post. Nuvato is not liable for anonymous content created by users.';

/** What the notice says, for those who read Hindi. What they accept is the English text. */
export const ANON_ACK_IN_HINDI =
  'यह पोस्ट आपके नाम के बिना दिखेगी, पर Nuvato को हमेशा पता रहता है कि इसे किसने लिखा। अगर पोस्ट किसी को नुकसान पहुँचाए, उसमें गाली या गैरकानूनी बात हो, या कानून माँगे, तो आपकी पहचान अधिकारियों को बताई जा सकती है और आपके खाते पर कार्रवाई हो सकती है। आप जो लिखते हैं, उसके ज़िम्मेदार केवल आप हैं। लोगों की बिना नाम की पोस्ट के लिए Nuvato ज़िम्मेदार नहीं है।';

export type SocialAudience = (typeof SOCIAL_AUDIENCE)[keyof typeof SOCIAL_AUDIENCE];
export type SocialPostKind = (typeof SOCIAL_POST_KIND)[keyof typeof SOCIAL_POST_KIND];

export type SocialPost = {
  id: string;
  body: string;
  post_kind: SocialPostKind;
  audience: SocialAudience;
  is_anonymous: boolean;
  author_id: string | null;
  author_name: string | null;
  author_avatar: string | null;
  author_verification: number;
  city_name: string;
  city_name_hi: string | null;
  neighborhood_name: string | null;
  neighborhood_name_hi: string | null;
  poster_relation: 'local' | 'visitor' | null;
  created_at: string;
  like_count: number;
  comment_count: number;
  share_count: number;
  liked_by_me: boolean;
};

export type SocialComment = {
  id: string;
  parent_id: string | null;
  /** Guests learn only the names of public profiles. */
  author_name: string | null;
  author_avatar: string | null;
  body: string;
  created_at: string;
  like_count: number;
  liked_by_me: boolean;
};

type NewPost = {
  body: string;
  audience?: SocialAudience;
  cityId: string | null;
  neighborhoodId?: string | null;
  isAnonymous?: boolean;
  media?: string[] | null;
  /** The author has accepted `ANON_ACK_TEXT`. */
  ack?: boolean;
  postKind?: SocialPostKind;
  /** Sent again with the same key, it makes no second post. */
  formKey?: string;
};

export const createSocialPost = (post: NewPost) =>
  resultOf(
    rpc('social_post_create', {
      p_body: post.body,
      p_audience: post.audience ?? SOCIAL_AUDIENCE.CITY,
      p_city_id: post.cityId,
      p_neighborhood_id: post.neighborhoodId || null,
      p_is_anonymous: Boolean(post.isAnonymous),
      p_media: post.media ?? [],
      p_ack: Boolean(post.ack),
      p_ack_version: ANON_ACK_VERSION,
      p_post_kind: post.postKind ?? SOCIAL_POST_KIND.THOUGHT,
      p_form_key: post.formKey ?? null,
    }),
  );

type Page = { limit?: number; offset?: number };

export const getSocialFeed = ({ cityId, limit = 20, offset = 0 }: Page & { cityId: string | null }) =>
  resultOf(rpc('social_feed_get', { p_city_id: cityId, p_limit: limit, p_offset: offset }));

export const toggleSocialLike = (postId: string, liked?: boolean) =>
  resultOf(rpc('social_post_toggle_like', { p_post_id: postId, p_liked: liked ?? null }));

export const addSocialComment = (comment: { postId: string; body: string; parentId?: string | null }) =>
  resultOf(
    rpc('social_comment_add', {
      p_post_id: comment.postId,
      p_body: comment.body,
      p_parent_id: comment.parentId || null,
    }),
  );

export const getSocialComments = ({ postId, limit = 50, offset = 0 }: Page & { postId: string }) =>
  resultOf(rpc('social_comments_get', { p_post_id: postId, p_limit: limit, p_offset: offset }));

export const toggleSocialCommentLike = (commentId: string, liked?: boolean) =>
  resultOf(rpc('social_comment_toggle_like', { p_comment_id: commentId, p_liked: liked ?? null }));

export const shareSocialPost = ({ postId, channel }: { postId: string; channel?: string | null }) =>
  resultOf(rpc('social_post_share', { p_post_id: postId, p_channel: channel || null }));

export const reportSocialPost = (report: { postId: string; reason: string; details?: string | null }) =>
  resultOf(
    rpc('social_post_report', {
      p_post_id: report.postId,
      p_reason: report.reason,
      p_details: report.details || null,
    }),
  );

/** Empty where they can't be read. */
export async function getCityNeighborhoods(cityId?: string | null): Promise<{ id: string; label: string }[]> {
  const neighborhoods = cityId ? await neighborhoodsOf(cityId).catch(() => []) : [];
  return neighborhoods.map(({ id, name }) => ({ id, label: name }));
}

const REFUSALS: Record<string, { en: string; hi: string }> = {
  ack_required: {
    en: 'Please accept the responsibility notice to post anonymously.',
    hi: 'बिना नाम के पोस्ट करने के लिए पहले ज़िम्मेदारी लें।',
  },
  too_fast: {
    en: "You're posting too quickly. Wait a few seconds and try again.",
    hi: 'आप बहुत जल्दी-जल्दी पोस्ट कर रहे हैं। कुछ सेकंड रुककर फिर कोशिश करें।',
  },
  anon_daily_limit: {
    en: "You've reached today's anonymous post limit.",
    hi: 'आज बिना नाम के इतनी ही पोस्ट हो सकती हैं।',
  },
  anon_audience_not_allowed: {
    en: 'Anonymous posts can only go to your city or a neighborhood.',
    hi: 'बिना नाम की पोस्ट केवल पूरे शहर या किसी मोहल्ले के लिए हो सकती है।',
  },
  neighborhood_required: {
    en: 'Pick a neighborhood for a neighborhood post.',
    hi: 'मोहल्ले की पोस्ट के लिए मोहल्ला चुनें।',
  },
  too_long: {
    en: `Keep it under ${SOCIAL_BODY_MAX} characters.`,
    hi: `इसे ${SOCIAL_BODY_MAX} अक्षरों से छोटा रखें।`,
  },
  empty: { en: 'Write something first.', hi: 'पहले कुछ लिखें।' },
  no_city: { en: 'Set your home city to post.', hi: 'पोस्ट करने के लिए पहले अपना शहर चुनें।' },
  anon_no_contact: {
    en: 'Anonymous posts can’t include phone numbers, links, emails or payment handles — for everyone’s safety. If there is none, put a space after each dot.',
    hi: 'बिना नाम की पोस्ट में फ़ोन नंबर, लिंक, ईमेल या UPI ID नहीं लिख सकते — सबकी सुरक्षा के लिए। ऐसा कुछ नहीं है, तो हर डॉट के बाद जगह छोड़ें।',
  },
  bad_kind: { en: 'Pick a valid post type.', hi: 'चुनें कि यह विचार है या सवाल।' },
  not_authenticated: { en: 'Please sign in to post.', hi: 'पोस्ट करने के लिए साइन इन करें।' },
};
const REFUSED = {
  en: "Couldn't post right now. Please try again.",
  hi: 'अभी पोस्ट नहीं हो पाया। कृपया फिर कोशिश करें।',
};

/** Why a post was not taken. */
export const socialErrorText = (code: string, lang: 'en' | 'hi' = 'en') =>
  REFUSALS[code]?.[lang] ?? deedError(code, lang, REFUSED[lang]);
