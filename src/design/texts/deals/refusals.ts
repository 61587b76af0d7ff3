import { addRefusals } from '../../language/friendlyError';

addRefusals({
  handover_code_wrong: {
    en: "That code didn't match. The code changes every 30 seconds — ask for the one showing now.",
    hi: 'यह कोड मेल नहीं खाया। कोड हर 30 सेकंड में बदलता है — अभी दिख रहा कोड पूछें।',
  },
  handover_code_expired: { en: 'That code has expired. Ask for a fresh one.', hi: 'यह कोड ख़त्म हो गया। नया कोड माँगें।' },
});
