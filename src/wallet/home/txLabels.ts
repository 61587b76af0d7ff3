import type { ModuleTopic } from '@/constants/modules';
import { TRANSACTION_TYPES, type TransactionLabel } from '@/constants/wallet/transactionTypes';

type Wording = [en: string, hi: string];

const CREDIT: TransactionLabel = [
  'Credits added',
  'Nuvato Credits were added to your wallet.',
  'क्रेडिट जुड़े',
  'आपके वॉलेट में Nuvato क्रेडिट जोड़े गए।',
  'add-circle-outline',
];
const DEBIT: TransactionLabel = [
  'Credits used',
  'Nuvato Credits were used from your wallet.',
  'क्रेडिट खर्च हुए',
  'आपके वॉलेट से Nuvato क्रेडिट खर्च किए गए।',
  'remove-circle-outline',
];

const CP_ACTIONS: Record<string, Wording> = {
  pioneer_approved: ['Posted something that went live', 'आपकी पोस्ट लाइव हुई'],
  discover_pioneer_approved: ['Added a place that went live', 'आपकी जोड़ी जगह लाइव हुई'],
  pioneer_rejected: ['Post was not approved', 'पोस्ट मंज़ूर नहीं हुई'],
  pioneer_approved_undone: ['The post was taken down', 'पोस्ट हटा दी गई'],
  pioneer_rejected_undone: ['Post was approved after all', 'पोस्ट बाद में मंज़ूर हो गई'],
  discover_pioneer_rejected: ['Place was not approved', 'जगह मंज़ूर नहीं हुई'],
  discover_pioneer_approved_undone: ['The place was taken down', 'जगह हटा दी गई'],
  discover_pioneer_rejected_undone: ['Place was approved after all', 'जगह बाद में मंज़ूर हो गई'],
  enricher_approved: ['Improved a listing', 'किसी लिस्टिंग को बेहतर बनाया'],
  review_correct: ['Reviewed correctly', 'सही समीक्षा की'],
  review_correct_undone: ['The decision was reversed', 'फ़ैसला बदल गया'],
  review_wrong_reject_undone: ['You were right after all', 'आप ही सही थे'],
  review_wrong_approve_undone: ['You were right after all', 'आप ही सही थे'],
  review_fast_bonus: ['Reviewed within the first hour', 'पहले घंटे में समीक्षा की'],
  review_fast_bonus_undone: ['The decision was reversed', 'फ़ैसला बदल गया'],
  review_enrichment_correct: ['Reviewed a correction correctly', 'सुधार की सही समीक्षा की'],
  report_confirmed: ['Reported something that was wrong', 'सही शिकायत की'],
  report_confirmed_undone: ['What you reported was put back', 'आपने जिसकी शिकायत की थी, वह पोस्ट वापस आ गई'],
  mod_tiebreak: ['Settled what neighbours disagreed on', 'लोगों की राय बँटी थी, आपके वोट से फ़ैसला हुआ'],
  mod_tiebreak_undone: ['The decision was reversed', 'फ़ैसला बदल गया'],
  fraud_penalty: ['Penalty in a fraud case', 'धोखाधड़ी के केस में जुर्माना'],
  review_wrong_reject: ['Review was off the mark', 'समीक्षा सही नहीं थी'],
  review_wrong_approve: ['Review was off the mark', 'समीक्षा सही नहीं थी'],
  same_voters: [
    'No points: enough posts with the same people in 30 days',
    'पॉइंट नहीं: 30 दिन में इन्हीं लोगों के साथ काफ़ी पोस्ट हो चुकीं',
  ],
};

const CP_MODULES: Record<string, Wording> = {
  discover: ['Places', 'जगहें'],
  marketplace: ['Marketplace', 'मार्केटप्लेस'],
  rentals: ['Rentals', 'किराया'],
  jobs: ['Jobs', 'जॉब्स'],
  events: ['Events', 'इवेंट्स'],
} satisfies Record<Exclude<ModuleTopic, 'city_news'>, Wording>;

const isHi = (lang: unknown) => String(lang).toLowerCase().startsWith('hi');
const inLanguage = ([en, hi]: Wording, lang: unknown) => (isHi(lang) ? hi : en);

function lookUp<Entry>(table: Record<string, Entry>, value: unknown): Entry | undefined {
  const key = String(value ?? '')
    .trim()
    .toLowerCase();
  return Object.hasOwn(table, key) ? table[key] : undefined;
}

export function txLabel(tx?: { tx_type?: string | null; direction?: string } | null, lang = 'en') {
  const [title, explainer, titleHi, explainerHi, icon] =
    lookUp(TRANSACTION_TYPES, tx?.tx_type) ?? (tx?.direction === 'credit' ? CREDIT : DEBIT);
  return isHi(lang) ? { title: titleHi, explainer: explainerHi, icon } : { title, explainer, icon };
}
export default txLabel;

export const hasTxLabel = (type?: string | null) => lookUp(TRANSACTION_TYPES, type) !== undefined;

export const cpActionLabel = (actionType?: string | null, lang = 'en') =>
  inLanguage(lookUp(CP_ACTIONS, actionType) ?? ['Contribution', 'योगदान'], lang);

type Entry = { module?: string; points?: number; outcome_factor?: number; trust_multiplier?: number };

export function cpActionSubtitle(entry?: Entry | null, lang = 'en'): string {
  return [lookUp(CP_MODULES, entry?.module), reasonOf(entry ?? {})]
    .flatMap((part) => (part ? [inLanguage(part, lang)] : []))
    .join(' · ');
}

function reasonOf({ points, outcome_factor, trust_multiplier }: Entry): Wording | undefined {
  if (Number(points) < 0) return ['This reduced your points', 'इससे पॉइंट कम हुए'];
  if (Number(outcome_factor) >= 1.15) return ['Early and accurate — bonus applied', 'जल्दी और सटीक — बोनस मिला'];
  if (Number(trust_multiplier) >= 1.2) return ['Boosted by your trust level', 'आपके भरोसे के स्तर से बढ़ा हुआ'];
}
