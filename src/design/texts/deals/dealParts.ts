import type { Texts } from '@/design/language/text';

/** What rentals and sales share: the time to answer a dispute, and handover codes. */
export const dealParts = {
  dsp_reply_due: { en: 'Reply within {left}', hi: '{left} के अंदर जवाब दें' },
  dsp_waiting: { en: 'Waiting for their reply · {left} left', hi: 'उनके जवाब का इंतज़ार · {left} बाकी' },
  dsp_window_closed: { en: 'Reply time is over', hi: 'जवाब का समय पूरा हुआ' },
  dsp_no_reply_you: {
    en: "You haven't replied. You still can, while moderators review.",
    hi: 'आपने जवाब नहीं दिया। समीक्षा के दौरान अब भी दे सकते हैं।',
  },
  dsp_no_reply: { en: 'No reply came. Moderators are reviewing.', hi: 'जवाब नहीं आया। मॉडरेटर समीक्षा कर रहे हैं।' },
  dsp_left_dh: { en: '{d}d {h}h', hi: '{d} दिन {h} घंटे' },
  dsp_left_hm: { en: '{h}h {m}m', hi: '{h} घंटे {m} मिनट' },
  dsp_left_m: { en: '{m}m', hi: '{m} मिनट' },
  handoff_refresh_in: { en: 'New code in {n}s', hi: 'नया कोड {n} सेकंड में' },
  handoff_digit: { en: 'Digit {n} of 6', hi: '6 में से अंक {n}' },
} satisfies Texts;
