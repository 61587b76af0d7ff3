/*
 * Turns a mail's purpose, code and link into a subject, a plain text and an HTML body, in Hindi
 * and English. The wording comes from one table, and an empty code or an empty link label leaves
 * its part out of both bodies. The sender in proofs.ts asks hasCode first and passes an empty code
 * where it says no.
 */
import { html } from '../page';

export type Purpose = 'signup' | 'magiclink' | 'recovery' | 'email_change';

// The app tells people to look for this one.
const CODE_SUBJECT = 'Nuvato verification code';
/**
 * Each purpose needs an entry, since mailFor looks it up directly. The line break in open parts
 * the two languages, and the button keeps it through white-space:pre-line.
 */
const TEXTS = {
  signup: {
    subject: CODE_SUBJECT,
    hindi: 'Nuvato में आपका स्वागत है! अपने ईमेल की पुष्टि के लिए ऐप में यह कोड डालें।',
    english: 'Welcome to Nuvato! Enter this code in the app to confirm your email.',
    // Opened late, a link would use up the code without signing anybody in.
    open: '',
  },
  magiclink: {
    subject: CODE_SUBJECT,
    hindi: 'साइन इन करने के लिए ऐप में यह कोड डालें।',
    english: 'Enter this code in the app to sign in.',
    open: 'या यहाँ दबाकर साइन इन करें\nOr tap here to sign in',
  },
  recovery: {
    subject: 'Nuvato: नया पासवर्ड बनाएँ · set a new password',
    hindi: 'पासवर्ड भूल गए? कोई बात नहीं। यह लिंक खोलें और नया पासवर्ड बनाएँ।',
    english: 'Forgot your password? No problem. Open this link and choose a new one.',
    open: 'नया पासवर्ड बनाएँ\nSet a new password',
  },
  email_change: {
    subject: 'Nuvato: ईमेल बदलने की पुष्टि करें · confirm your new email',
    hindi: 'आपके खाते का ईमेल बदला जा रहा है। पुराने और नए, दोनों पतों पर आया लिंक खोलें।',
    english: 'The email of your account is being changed. Open the link sent to each address, the old and the new.',
    open: 'पुष्टि करें\nConfirm',
  },
};
/**
 * The hour repeats the limit in OPEN in proofs.ts, so the two have to change together.
 */
const CARE = {
  hindi: 'यह एक घंटे तक चलेगा। इसे किसी को न बताएँ। अगर आपने यह नहीं माँगा, तो कुछ न करें।',
  english: 'Good for one hour. Never share it. If you did not ask for this, do nothing.',
};
/** Only the phone that asked can finish these. */
const SAME_PHONE = {
  hindi: 'लिंक उसी फ़ोन पर खोलें जिससे आपने इसे मँगाया। ',
  english: 'Open the link on the phone where you asked for it. ',
};
const NAME = 'Nuvato – YOUR CITY APP';

/** The app has no place to type any other code. */
export const hasCode = (purpose: Purpose) => purpose === 'signup' || purpose === 'magiclink';

export function mailFor(purpose: Purpose, code: string, link: string) {
  const { subject, hindi, english, open } = TEXTS[purpose];
  const isBound = purpose === 'magiclink' || purpose === 'email_change';
  // For recovery this gives CARE alone; for magiclink the SAME_PHONE sentence goes in front, and
  // its trailing space parts the two.
  const care = (lang: keyof typeof CARE) => (isBound ? SAME_PHONE[lang] : '') + CARE[lang];
  // Empty parts are filtered out before joining, so they leave no gap: a signup text has code,
  // wording, care and name, a recovery text has wording, link, care and name.
  const paragraphs = [
    code,
    `${hindi}\n${english}`,
    open && `${open}\n${link}`,
    `${care('hindi')}\n${care('english')}`,
    NAME,
  ];
  const large = html`<p style="margin:20px 0;padding:14px 8px;border-radius:12px;background:#eef3fd;text-align:center;font:700 32px/1.3 monospace;letter-spacing:3px;user-select:all;-webkit-user-select:all">${code}</p>`;
  // Built for signup too, but dropped below because its open is empty.
  const button = html`<p style="margin:20px 0;text-align:center"><a href="${link}" style="display:inline-block;padding:12px 18px;border-radius:24px;background:#0b57d0;color:#fff;font-weight:700;text-decoration:none;white-space:pre-line">${open}</a></p>`;
  return {
    subject,
    text: paragraphs.filter(Boolean).join('\n\n'),
    html: html`<div style="max-width:480px;margin:0 auto;padding:16px;font:16px/1.6 sans-serif;color:#1f2430">
<p lang="hi" style="margin:0 0 6px">${hindi}</p>
<p style="margin:0">${english}</p>
${code ? large : ''}
${open ? button : ''}
<p style="margin:0;font-size:14px;color:#5a6172"><span lang="hi">${care('hindi')}</span><br>${care('english')}</p>
<p style="margin:20px 0 0;font-weight:700">${NAME}</p>
</div>`.html,
  };
}
