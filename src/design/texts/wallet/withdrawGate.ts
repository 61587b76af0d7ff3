import type { Texts } from '@/design/language/text';

export const withdrawGate = {
  wg_blocked_title: { en: 'Withdrawals are unavailable', hi: 'अभी पैसे नहीं निकाल सकते' },
  wg_blocked_body: {
    en: "Your account is currently restricted, so earnings can't be transferred. Please contact support if you think this is a mistake.",
    hi: 'आपके खाते पर अभी रोक है, इसलिए कमाई भेजी नहीं जा सकती। अगर यह गलती लगे, तो सपोर्ट से संपर्क करें।',
  },
  wg_min: {
    en: 'You can withdraw from {min} on, and have {balance} now.',
    hi: 'कम से कम {min} होने पर पैसे निकाल सकते हैं, अभी आपके पास {balance} हैं।',
  },
  wg_level2_title: { en: 'Verify your identity to withdraw', hi: 'पैसे निकालने के लिए पहचान वेरिफ़ाई करें' },
  wg_level2_body: {
    en: "Level 2 verification confirms you're a real resident. It takes about two minutes — an ID document and a selfie — and also unlocks contact details and chat across Nuvato.",
    hi: 'लेवल 2 वेरिफ़िकेशन से पक्का होता है कि आप सच में यहाँ रहते हैं। एक पहचान पत्र और एक सेल्फ़ी, करीब दो मिनट का काम है। इससे Nuvato पर संपर्क और चैट भी अनलॉक होते हैं।',
    easy: { en: 'Show an ID and take a selfie. It takes two minutes.', hi: 'पहचान पत्र दिखाएँ और सेल्फ़ी लें। दो मिनट लगेंगे।' },
  },
  wg_level2_cta: { en: 'Verify now', hi: 'अभी वेरिफ़ाई करें' },
  wg_pan_pending_title: { en: 'Your PAN is being reviewed', hi: 'आपके PAN की जाँच चल रही है' },
  wg_pan_pending_body: {
    en: "Moderators in your city are checking the PAN you submitted. We'll notify you as soon as it's approved — you can withdraw straight after. Nothing else is needed from you right now.",
    hi: 'आपके शहर के मॉडरेटर आपका PAN जाँच रहे हैं। मंज़ूर होते ही हम आपको बताएँगे और आप तुरंत पैसे निकाल सकेंगे। अभी आपको कुछ नहीं करना है।',
  },
  wg_pan_pending_cta: { en: 'View status', hi: 'स्थिति देखें' },
  wg_pan_rejected_title: { en: 'PAN needs another look', hi: 'PAN दोबारा भेजना होगा' },
  wg_pan_rejected_body: {
    en: "Your PAN couldn't be verified. Re-submit with a clear photo of your PAN card and a fresh selfie — there's no limit on re-tries.",
    hi: 'आपका PAN वेरिफ़ाई नहीं हो सका। PAN कार्ड की साफ़ फ़ोटो और नई सेल्फ़ी के साथ फिर भेजें। जितनी बार चाहें, कोशिश कर सकते हैं।',
  },
  wg_pan_rejected_cta: { en: 'Try again', hi: 'फिर कोशिश करें' },
  wg_pan_title: { en: 'Add your PAN — just once', hi: 'अपना PAN जोड़ें — बस एक बार' },
  wg_pan_body: {
    en: "Indian tax rules require a PAN on record before earnings can be transferred to your bank. It takes under a minute and you'll never be asked again.",
    hi: 'टैक्स के नियमों के अनुसार कमाई बैंक में भेजने से पहले PAN दर्ज होना ज़रूरी है। एक मिनट से कम लगेगा और दोबारा नहीं माँगा जाएगा।',
    easy: { en: 'We need your PAN card to send you money.', hi: 'पैसे भेजने के लिए आपका PAN कार्ड चाहिए।' },
  },
  wg_pan_cta: { en: 'Add PAN details', hi: 'PAN जोड़ें' },
  wg_profile_title: { en: 'One profile detail is missing', hi: 'प्रोफ़ाइल में एक जानकारी बाकी है' },
  wg_profile_body: {
    en: 'Payouts are issued against your profile, so we need {detail} before you can withdraw.',
    hi: 'पैसे निकालने से पहले हमें {detail} चाहिए।',
  },
  wg_profile_cta: { en: 'Open profile', hi: 'प्रोफ़ाइल खोलें' },
  wg_missing_name: { en: 'your full name', hi: 'आपका पूरा नाम' },
  wg_missing_city: { en: 'your home city', hi: 'आपका शहर' },
  wg_missing_neighborhood: { en: 'your neighbourhood', hi: 'आपका मोहल्ला' },
  wg_missing_phone: { en: 'a verified phone number', hi: 'सत्यापित फ़ोन नंबर' },
  wg_step_pan: { en: 'Type your 10-character PAN', hi: '10 अक्षरों का अपना PAN लिखें' },
  wg_step_pan_photo: { en: 'Snap a photo of your PAN card', hi: 'PAN कार्ड की फ़ोटो लें' },
  wg_step_selfie: { en: 'Take a live selfie', hi: 'अपनी सेल्फ़ी लें' },
  wg_step_document: { en: 'Capture your Aadhaar or Driving Licence', hi: 'आधार या ड्राइविंग लाइसेंस की फ़ोटो लें' },
  wg_step_review: { en: 'Moderators review it within 48–72 hours', hi: 'मॉडरेटर 48–72 घंटे में जाँच करेंगे' },
  x_withdraw_gate_shee_your_pan_is_stored_privately: {
    en: 'Your PAN is stored privately and never shown on your profile.',
    hi: 'आपका PAN सिर्फ़ जाँच करने वाले देखते हैं। यह प्रोफ़ाइल पर कभी नहीं दिखता।',
  },
  x_withdraw_gate_shee_your_earnings_stay_safely_in: {
    en: 'Your earnings stay safely in your wallet until then.',
    hi: 'तब तक आपकी कमाई आपके वॉलेट में सुरक्षित है।',
  },
} satisfies Texts;
