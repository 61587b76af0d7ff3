/*
 * Holds the shared screen reader labels in English and Hindi and looks them up by key. The labels
 * are turned into one table for each language; `ct` reads a wording from there, `ctf` fills in its
 * values, and `a11yLabel` does both in the language that was last set here. That language is a
 * plain module variable: a change counts for later calls, but it redraws nothing by itself, and
 * labels already handed out stay as they are.
 */
import { byLanguage, type Texts, type TextValues } from './text';

/** What a screen reader says for the controls that many screens share. */
const labels = {
  a11y_read_aloud: { en: 'Read aloud', hi: 'सुनें' },
  a11y_reading: { en: 'Reading…', hi: 'पढ़ा जा रहा है…' },
  a11y_stop_reading: { en: 'Stop reading', hi: 'रोकें' },
  a11y_voice_input: { en: 'Voice input', hi: 'बोलकर लिखें' },
  a11y_voice_input_of: { en: 'Voice input: {name}', hi: 'बोलकर लिखें: {name}' },
  a11y_listening: { en: 'Listening…', hi: 'सुन रहा है…' },
  a11y_close: { en: 'Close', hi: 'बंद करें' },
  a11y_add: { en: 'Add', hi: 'जोड़ें' },
  a11y_send: { en: 'Send', hi: 'भेजें' },
  a11y_like: { en: 'Like', hi: 'पसंद करें' },
  a11y_remove: { en: 'Remove', hi: 'हटाएँ' },
  a11y_decrease: { en: 'Decrease', hi: 'कम करें' },
  a11y_increase: { en: 'Increase', hi: 'बढ़ाएँ' },
  a11y_refresh: { en: 'Refresh', hi: 'ताज़ा करें' },
  a11y_back: { en: 'Go back', hi: 'पीछे जाएँ' },
  a11y_next: { en: 'Next', hi: 'आगे' },
  a11y_profile: { en: 'Profile', hi: 'प्रोफ़ाइल' },
  a11y_report: { en: 'Report', hi: 'रिपोर्ट करें' },
  a11y_search: { en: 'Search', hi: 'खोजें' },
  a11y_more: { en: 'More options', hi: 'और विकल्प' },
  a11y_delete: { en: 'Delete', hi: 'मिटाएँ' },
  a11y_share: { en: 'Share', hi: 'शेयर करें' },
  a11y_save: { en: 'Save', hi: 'सेव करें' },
  a11y_filters: { en: 'Filters', hi: 'फ़िल्टर' },
  a11y_call: { en: 'Call', hi: 'कॉल करें' },
  a11y_photo: { en: 'Add photo', hi: 'फ़ोटो जोड़ें' },
  a11y_change_photo: { en: 'Change profile photo', hi: 'प्रोफ़ाइल फ़ोटो बदलें' },
  a11y_camera: { en: 'Take photo', hi: 'फ़ोटो खींचें' },
  a11y_expand: { en: 'View full size', hi: 'पूरा देखें' },
  a11y_edit: { en: 'Edit', hi: 'बदलें' },
  a11y_stop_voice: { en: 'Stop voice input', hi: 'बोलना बंद करें' },
  a11y_chat: { en: 'Open chat', hi: 'चैट खोलें' },
  a11y_notifications: { en: 'Notifications', hi: 'सूचनाएँ' },
  a11y_show_password: { en: 'Show or hide', hi: 'दिखाएँ या छिपाएँ' },
  a11y_scroll_top: { en: 'Back to top', hi: 'ऊपर जाएँ' },
  a11y_mute: { en: 'Mute', hi: 'आवाज़ बंद करें' },
  a11y_unmute: { en: 'Unmute', hi: 'आवाज़ चालू करें' },
  a11y_saved: { en: 'Saved. Tap to remove', hi: 'सेव है। हटाने के लिए दबाएँ' },
  a11y_attach_file: { en: 'Attach a document', hi: 'दस्तावेज़ जोड़ें' },
  a11y_attach: { en: 'Attach', hi: 'जोड़ें' },
  a11y_play: { en: 'Play', hi: 'चलाएँ' },
  a11y_pause: { en: 'Pause', hi: 'रोकें' },
  a11y_stop_recording: { en: 'Stop recording', hi: 'रिकॉर्डिंग रोकें' },
  a11y_my_listings: { en: 'My listings', hi: 'मेरी लिस्टिंग' },
  a11y_my_deals: { en: 'My deals', hi: 'मेरे सौदे' },
  a11y_review_queue: { en: 'Review new posts', hi: 'नई पोस्ट जाँचें' },
  a11y_role_info: { en: 'Resident or visitor: what this means', hi: 'निवासी या मेहमान: इसका मतलब' },
  a11y_stars: { en: '{n} of 5 stars', hi: '5 में से {n} स्टार' },
  a11y_rating: { en: '{n} stars', hi: '{n} स्टार' },
  a11y_open_link: { en: 'Open {name}', hi: '{name} खोलें' },
  a11y_save_edit: { en: 'Save edit', hi: 'बदलाव सेव करें' },
  a11y_remove_photo: { en: 'Remove photo {n}', hi: 'फ़ोटो {n} हटाएँ' },
  a11y_photo_left: { en: 'Move photo {n} left', hi: 'फ़ोटो {n} बाएँ ले जाएँ' },
  a11y_photo_right: { en: 'Move photo {n} right', hi: 'फ़ोटो {n} दाएँ ले जाएँ' },
  a11y_month_before: { en: 'Previous month', hi: 'पिछला महीना' },
  a11y_month_after: { en: 'Next month', hi: 'अगला महीना' },
  a11y_required: { en: 'Required', hi: 'ज़रूरी' },
  a11y_results: { en: 'Results: {n}', hi: 'नतीजे: {n}' },
  a11y_skip: { en: 'Skip', hi: 'छोड़ें' },
  a11y_wait: { en: 'Please wait', hi: 'थोड़ा रुकें' },
  a11y_clear: { en: 'Clear', hi: 'साफ़ करें' },
} satisfies Texts;
/**
 * `satisfies` checks the shape of `labels` but keeps its exact key names, so a mistyped key fails
 * to compile.
 */
export type LabelKey = keyof typeof labels;

/**
 * Turned round once at load: `labels.a11y_close.en` is read as `A11Y_STRINGS.en.a11y_close`.
 */
export const A11Y_STRINGS = byLanguage(labels);

/**
 * Separate from the variable of the same name in text.ts, so a change of language has to be given
 * to both setters.
 */
export let currentLang: 'en' | 'hi' = 'hi';

/**
 * Any other code keeps the language as it was and does not go back to Hindi: after 'en', a call
 * with 'mr' still leaves English.
 */
export function setA11yLang(lang: string) {
  if (lang === 'en' || lang === 'hi') currentLang = lang;
}

/**
 * For 'mr' there is no table, so `a11y_close` gives the English 'Close'. `??` passes over missing
 * entries only, so an empty text would be returned as it stands.
 */
export const ct = (key: LabelKey, lang = 'en'): string => A11Y_STRINGS[lang]?.[key] ?? A11Y_STRINGS.en[key] ?? key;

/** Fills every `{name}`, also where a label says it twice. */
export function ctf(key: LabelKey, lang?: string, values: TextValues = {}): string {
  // Without a language `ct` takes English, not `currentLang`; only `a11yLabel` passes that one in.
  let label = ct(key, lang);
  // The replacement is a function because a plain string would give `$&` in a value a special
  // meaning. With `{ n: 4 }`, '{n} of 5 stars' becomes '4 of 5 stars'.
  for (const [name, value] of Object.entries(values)) label = label.replaceAll(`{${name}}`, () => String(value));
  return label;
}

/** The label in the language that the person sees. */
export const a11yLabel = (key: LabelKey, values?: TextValues): string => ctf(key, currentLang, values);

/** A label that contains a control's visible words, which are what people who steer by voice will say. */
export const withVisible = (visible: string, label: string): string =>
  label.toLowerCase().includes(visible.toLowerCase()) ? label : `${visible}, ${label}`;
