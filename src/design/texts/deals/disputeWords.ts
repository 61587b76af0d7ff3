import type { Texts } from '@/design/language/text';

/** What the disputes and chats of rentals and of sales both say. */
export const disputeWords = {
  dsp_filed_earlier: {
    en: 'It was filed at your first try, with what you wrote then. Nothing was paid twice.',
    hi: 'यह आपकी पहली कोशिश में ही दर्ज हो गया था, उसी बात के साथ जो तब लिखी थी। दोबारा पैसे नहीं कटे।',
  },
  dsp_status_open: { en: 'Open', hi: 'जारी' },
  dsp_status_responded: { en: 'Responded', hi: 'जवाब आया' },
  dsp_status_resolved: { en: 'Resolved', hi: 'सुलझ गया' },
  dsp_status_dismissed: { en: 'Dismissed', hi: 'खारिज' },
  deal_partner_gone: {
    en: 'This person has deleted their account, so they can’t read this chat.',
    hi: 'इस व्यक्ति का खाता अब नहीं है, इसलिए वे यह चैट नहीं पढ़ सकते।',
  },
  dsp_for_you: { en: 'Decided in your favour', hi: 'फ़ैसला आपके पक्ष में' },
  dsp_for_other: { en: 'Decided for the other side', hi: 'फ़ैसला सामने वाले के पक्ष में' },
  dsp_both_right: { en: 'Each of you was partly right', hi: 'दोनों की बात कुछ हद तक सही मानी गई' },
  dsp_undecided: {
    en: 'Closed without a decision. You can file it again.',
    hi: 'फ़ैसला नहीं हो पाया। आप फिर से दर्ज कर सकते हैं।',
  },
  dsp_action_required: { en: 'Your reply is needed', hi: 'आपका जवाब चाहिए' },
  dsp_reason: { en: 'Reason: {reason}', hi: 'वजह: {reason}' },
  rm_filed_on: { en: 'Filed {date}', hi: '{date} को दर्ज' },
  rm_resolved_on: { en: ' · Resolved {date}', hi: ' · {date} को सुलझा' },
  rm_resolution: { en: 'Resolution', hi: 'फ़ैसला' },
  rm_reason_required: { en: 'Reason *', hi: 'वजह *' },
  rm_desc_required: { en: 'Description * (min 10 chars)', hi: 'क्या हुआ? * (कम से कम 10 अक्षर)' },
  rm_dispute_status_line: { en: 'Status: {status} · {reason}', hi: 'स्थिति: {status} · {reason}' },
  rm_counter_offer: { en: 'Counter offer', hi: 'जवाबी ऑफ़र', easy: { en: 'A new price', hi: 'नया दाम' } },
  rm_c_rate: { en: 'Rate', hi: 'रेटिंग दें' },
  rmx_disputes_one: { en: '1 dispute needs your reply', hi: '1 विवाद में आपका जवाब चाहिए' },
  rmx_disputes_many: { en: '{n} disputes need your reply', hi: '{n} विवादों में आपका जवाब चाहिए' },
} satisfies Texts;
