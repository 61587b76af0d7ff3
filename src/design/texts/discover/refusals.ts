import { addRefusals } from '../../language/friendlyError';

addRefusals({
  place_not_found: { en: "This place isn't listed any more.", hi: 'यह जगह अब सूची में नहीं है।' },
  place_not_live: { en: "This place isn't on the list at the moment.", hi: 'यह जगह अभी सूची में नहीं है।' },
  duplicate_place: { en: 'This place is listed already.', hi: 'यह जगह पहले से सूची में है।' },
  phones_full: {
    en: 'This place has three numbers already. Unlock its contacts to replace one of them.',
    hi: 'इस जगह के तीन नंबर पहले से हैं। कोई नंबर बदलना हो, तो पहले संपर्क अनलॉक करें।',
  },
  place_name_too_short: { en: 'The name needs at least 3 letters.', hi: 'नाम में कम से कम 3 अक्षर लिखें।' },
});
