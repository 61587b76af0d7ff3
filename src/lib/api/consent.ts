import type { Tables } from '../database';
import { rpc } from '../rpc';
import { supabase } from '../supabase';
import { NOTICE_VERSION } from './notice';
import type { QueuePart } from './queuePart';
import { dataOf, replyOf, resultOf } from './result';

export type ConsentKey =
  | 'basic_profile'
  | 'location'
  | 'contact'
  | 'profession_income'
  | 'marketing'
  | 'behavior_analytics'
  | 'third_party_sharing';

export type ConsentCategory = {
  key: ConsentKey;
  /** Can't be switched off. */
  required?: true;
  label: string;
  labelHi: string;
  description: string;
  descriptionHi: string;
};

export const CONSENT_CATEGORIES: ConsentCategory[] = [
  {
    key: 'basic_profile',
    required: true,
    label: 'Basic profile (name, handle, city)',
    labelHi: 'बुनियादी प्रोफ़ाइल (नाम, हैंडल, शहर)',
    description: 'Required to use Nuvato. You can delete your account to revoke.',
    descriptionHi: 'Nuvato इस्तेमाल करने के लिए ज़रूरी। वापस लेने के लिए खाता हटा सकते हैं।',
  },
  {
    key: 'location',
    label: 'Precise location & neighborhood',
    labelHi: 'सटीक जगह और मोहल्ला',
    description:
      'So we can show you content near you and let you vote on local places. If you look for work, employers see about how far away you are.',
    descriptionHi:
      'ताकि आपके आस-पास की चीज़ें दिखा सकें और आप यहाँ की जगहों पर वोट कर सकें। काम ढूँढते हैं तो काम देने वालों को दिखता है कि आप करीब कितनी दूर हैं।',
  },
  {
    key: 'contact',
    label: 'Contact (phone & email beyond auth)',
    labelHi: 'संपर्क (लॉगिन के अलावा फ़ोन और ईमेल)',
    description: 'For order pickups, dispute resolution, and support.',
    descriptionHi: 'सामान लेने-देने, विवाद सुलझाने और सहायता के लिए।',
  },
  {
    key: 'profession_income',
    label: 'Profession & income range',
    labelHi: 'पेशा और आय की सीमा',
    description: 'To match you with relevant jobs, deals, and services.',
    descriptionHi: 'आपके मतलब की नौकरियाँ, सौदे और सेवाएँ दिखाने के लिए।',
  },
  {
    key: 'marketing',
    label: 'Marketing & promotional notifications',
    labelHi: 'प्रचार और ऑफ़र की सूचनाएं',
    description: 'Local deals, partner offers, weekly digest. You can turn this off any time.',
    descriptionHi: 'यहीं के सौदे, पार्टनर ऑफ़र, साप्ताहिक सार। इसे कभी भी बंद कर सकते हैं।',
  },
  {
    key: 'behavior_analytics',
    label: 'Behavior analytics',
    labelHi: 'उपयोग का विश्लेषण',
    description: 'How you use the app, so we can improve it and personalize what you see.',
    descriptionHi: 'आप ऐप कैसे चलाते हैं — जिससे हम इसे सुधारें और आपको आपके मतलब की चीज़ें दिखाएँ।',
  },
  {
    key: 'third_party_sharing',
    label: 'Third-party sharing',
    labelHi: 'किसी तीसरे पक्ष से साझा',
    description: 'Off by default. Only enabled if you explicitly opt in for a partner offer.',
    descriptionHi: 'डिफ़ॉल्ट रूप से बंद। किसी पार्टनर ऑफ़र के लिए आप खुद चालू करें, तभी चालू होगा।',
  },
];

type Said = Partial<ConsentCategory> | null | undefined;
export const consentCategoryLabel = (category: Said, lang?: string): string =>
  (lang === 'hi' && category?.labelHi) || category?.label || category?.key || '';
export const consentCategoryDescription = (category: Said, lang?: string): string =>
  (lang === 'hi' && category?.descriptionHi) || category?.description || '';

export type ConsentChange = {
  id: number;
  category: string;
  new_value: boolean;
  changed_at: string;
  notice_version: string;
};

/** What the person has changed, newest first. It never fails. */
export async function getMyConsentHistory({ limit = 50 } = {}) {
  const p_limit = Math.min(Math.max(Number(limit) || 50, 1), 1000);
  const answer = await resultOf(rpc('consent_history_my', { p_limit }));
  if (!answer.ok) return { ...answer, changes: [], lastRecordedAt: null, reaffirmations: 0 };
  const { changes, last_recorded_at, reaffirmations } = answer;
  return { ok: true, changes, lastRecordedAt: last_recorded_at, reaffirmations } as const;
}

type Answer = {
  category: string;
  value: boolean;
  noticeVersion?: string;
  ip?: string | null;
  userAgent?: string | null;
};

export const setConsent = ({ category, value, noticeVersion, ip, userAgent }: Answer) =>
  replyOf(
    rpc('consent_set', {
      p_category: category,
      p_value: Boolean(value),
      p_notice_version: noticeVersion || NOTICE_VERSION,
      p_ip: ip ?? null,
      p_user_agent: userAgent ?? null,
    }),
  );

type Claim = {
  claimedEmail?: string;
  claimedPhone?: string;
  claimedHandle?: string;
  idDocKind?: string;
  idDocR2Key?: string;
  ip?: string | null;
  deviceFingerprint?: string | null;
};

/** For somebody who can't get into their account any more. */
export const submitRecoveryRequest = (claim: Claim) =>
  replyOf(
    rpc('auth_recovery_request_create', {
      p_claimed_email: claim.claimedEmail || null,
      p_claimed_phone: claim.claimedPhone || null,
      p_claimed_handle: claim.claimedHandle || null,
      p_id_doc_kind: claim.idDocKind || null,
      p_id_doc_r2_key: claim.idDocR2Key || null,
      p_ip: claim.ip ?? null,
      p_device_fingerprint: claim.deviceFingerprint ?? null,
    }),
  );

type Decision = {
  requestId: string;
  decision: 'approved' | 'denied';
  adminNotes?: string | null;
  newEmail?: string | null;
  newPhone?: string | null;
};

export const adminDecideRecovery = (given: Decision) =>
  replyOf(
    rpc('auth_recovery_request_decide', {
      p_request_id: given.requestId,
      p_decision: given.decision,
      p_admin_notes: given.adminNotes ?? null,
      p_new_email: given.newEmail ?? null,
      p_new_phone: given.newPhone ?? null,
    }),
  );

export type RecoveryRequest = Tables<'account_recovery_requests'>;

/** What waits comes oldest first, all else newest first. Without a status those of every status. */
export async function adminListRecoveryRequests({
  status = 'pending',
  limit = 50,
  offset = 0,
  id,
}: QueuePart & { status?: string } = {}): Promise<RecoveryRequest[]> {
  const requests = supabase.from('account_recovery_requests').select();
  const wanted = requests.match({ ...(status && { status }), ...(id && { id }) });
  const inOrder = wanted.order('created_at', { ascending: status === 'pending' }).order('id');
  return dataOf(inOrder.range(offset, offset + limit - 1));
}
