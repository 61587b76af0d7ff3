import { addRefusals } from '../../language/friendlyError';

addRefusals({
  withdrawal_not_found: { en: "This withdrawal wasn't found.", hi: 'यह निकासी नहीं मिली।' },
  withdrawal_not_pending: { en: 'This withdrawal has been decided already.', hi: 'इस निकासी पर फ़ैसला हो चुका है।' },
  withdrawal_not_approved: { en: "This withdrawal isn't waiting to be paid.", hi: 'यह निकासी भुगतान के इंतज़ार में नहीं है।' },
});
