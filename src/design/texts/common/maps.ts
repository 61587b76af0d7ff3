import type { Texts } from '@/design/language/text';

/** The pin on a map, and the ways to set it. */
export const maps = {
  ml_title: { en: 'Place on the map', hi: 'नक्शे पर जगह' },
  ml_sub: { en: 'Put the pin where people should come.', hi: 'पिन वहाँ लगाएँ जहाँ लोगों को पहुँचना है।' },
  ml_finding: { en: 'Finding where you are…', hi: 'आपकी जगह ढूँढ रहे हैं…' },
  ml_use_gps: { en: 'Use where I am now', hi: 'मैं अभी जहाँ हूँ, वही जगह लें' },
  ml_refetch_gps: { en: 'Move the pin to where I am', hi: 'पिन वहाँ लाएँ जहाँ मैं अभी हूँ' },
  ml_perm_title: { en: 'Your location is not allowed', hi: 'लोकेशन की अनुमति नहीं है' },
  ml_perm_msg: {
    en: 'Allow it for Nuvato in the settings, or set the pin yourself.',
    hi: 'सेटिंग में Nuvato को लोकेशन की अनुमति दें, या पिन खुद लगाएँ।',
  },
  ml_gps_fail_title: { en: "Couldn't find where you are", hi: 'आपकी जगह नहीं मिली' },
  ml_gps_fail_msg: {
    en: 'Turn on location and try again, or set the pin yourself.',
    hi: 'लोकेशन चालू करके फिर कोशिश करें, या पिन खुद लगाएँ।',
  },
  ml_tap_hint: { en: 'Tap the map to set the pin.', hi: 'पिन लगाने के लिए नक्शे को छुएँ।' },
  ml_drag_hint: { en: 'Drag the pin to the exact spot.', hi: 'पिन को खींचकर ठीक जगह पर लाएँ।' },
  ml_map_a11y: {
    en: 'Map. The arrow keys move it, Enter sets the pin in its middle.',
    hi: 'नक्शा। तीर वाले बटन इसे खिसकाते हैं, Enter बीच में पिन लगाता है।',
  },
  ml_no_map_title: { en: "The map can't be shown", hi: 'नक्शा नहीं दिख पा रहा' },
  ml_no_map_sub: {
    en: 'You can still set the pin: from where you are, or by typing.',
    hi: 'पिन फिर भी लगा सकते हैं: जहाँ आप अभी हैं वहाँ, या लिखकर।',
  },
  ml_type: { en: 'Set the pin by typing', hi: 'लिखकर पिन लगाएँ' },
  ml_type_label: { en: 'Address, coordinates or Google Maps link', hi: 'पता, नक्शे के नंबर या Google Maps का लिंक' },
  ml_type_label_web: { en: 'Coordinates or Google Maps link', hi: 'नक्शे के नंबर या Google Maps का लिंक' },
  ml_type_set: { en: 'Set the pin', hi: 'पिन लगाएँ' },
  ml_type_missing: {
    en: 'No place found. Write two numbers as in the example.',
    hi: 'कोई जगह नहीं मिली। उदाहरण की तरह दो संख्याएँ लिखें।',
  },
  ml_type_refused: {
    en: 'To search for an address, allow Nuvato your location in the settings. Or write two numbers as in the example.',
    hi: 'पता ढूँढने के लिए सेटिंग में Nuvato को लोकेशन की अनुमति दें। या उदाहरण की तरह दो संख्याएँ लिखें।',
  },
  ml_type_failed: {
    en: "The search didn't work. Check your internet, or set the pin on the map.",
    hi: 'खोज नहीं हो पाई। इंटरनेट जाँचें, या नक्शे पर पिन लगाएँ।',
  },
  ml_pinned: { en: 'The pin is set', hi: 'पिन लग गया' },
  ml_address: { en: 'Address', hi: 'पता' },
  ml_address_ph: { en: 'House, street, area', hi: 'मकान, गली, मोहल्ला' },
  ml_tip: {
    en: 'Check the address, and add what helps people find it.',
    hi: 'पता जाँच लें, और ऐसी निशानी जोड़ें जिससे लोग आसानी से पहुँचें।',
  },
  lpfx_pin_location_on_map_optional: { en: 'Show the place on a map (optional)', hi: 'नक्शे पर जगह दिखाएँ (ज़रूरी नहीं)' },
  lpfx_remove_location: { en: 'Remove the place', hi: 'जगह हटाएँ' },
} satisfies Texts;
