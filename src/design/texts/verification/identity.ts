import type { Texts } from '@/design/language/text';

/** The check of a document and a selfie for level 2. */
export const identity = {
  x_verify_account_what_level_2_unlocks: {
    en: 'What Level 2 unlocks',
    hi: 'लेवल 2 से क्या खुलता है',
    easy: { en: 'What you can do then', hi: 'फिर आप क्या कर सकते हैं' },
  },
  va_unlocks_contacts: {
    en: 'Rent things, and see where to pick them up',
    hi: 'सामान किराये पर लें और लेने की जगह देखें',
    easy: { en: 'Rent things', hi: 'सामान किराये पर लें' },
  },
  va_unlocks_chats: {
    en: 'Read and answer requests for what you rent out',
    hi: 'अपने सामान को किराये पर लेने के अनुरोध पढ़ें और जवाब दें',
    easy: { en: 'Rent out your things', hi: 'अपना सामान किराये पर दें' },
  },
  va_unlocks_money: {
    en: 'Withdraw the money you earn',
    hi: 'अपनी कमाई निकालें',
  },
  x_verify_account_every_verified_member_is_id: {
    en: 'Every verified member is ID-checked, which is what keeps deals on Nuvato trustworthy. Your documents stay private and are seen only by the moderators reviewing them.',
    hi: 'हर वेरिफ़ाइड सदस्य की पहचान जाँची जाती है, इसी से Nuvato पर सौदे भरोसेमंद रहते हैं। आपके दस्तावेज़ निजी रहते हैं और सिर्फ़ जाँच करने वाले मॉडरेटर ही उन्हें देखते हैं।',
    easy: { en: 'Only those who check your ID see it.', hi: 'आपकी ID सिर्फ़ जाँच करने वाले देखते हैं।' },
  },
  x_verify_account_checking_your_request: { en: 'Checking your request…', hi: 'आपकी रिक्वेस्ट जाँची जा रही है…' },
  x_verify_account_submitted: { en: 'Submitted', hi: 'जमा किया' },
  x_verify_account_reviewer_s_note: { en: "Reviewer's note", hi: 'जाँचकर्ता का नोट' },
  rejected_without_note: {
    en: 'Most often a photo is blurred, or a name or number differs.',
    hi: 'ज़्यादातर फ़ोटो धुंधली होती है, या नाम या नंबर अलग होता है।',
  },
  x2_verify_account_you_have_full_access_across: {
    en: 'You have full access across Nuvato.',
    hi: 'Nuvato पर आपको हर सुविधा मिलती है।',
  },
  x2_verify_account_fix_the_issue_above_and: {
    en: 'Fix the issue above and submit again — as often as you need.',
    hi: 'ऊपर की समस्या ठीक करें और फिर से जमा करें — कितनी भी बार कोशिश कर सकते हैं।',
    easy: { en: 'Mend it and send it again.', hi: 'इसे ठीक करें और फिर भेजें।' },
  },
  x2_verify_account_typically_reviewed_within_48_72: {
    en: "Typically reviewed within 48–72 hours. We'll tell you as soon as it's decided.",
    hi: 'आम तौर पर 48–72 घंटे में जाँच होती है। फ़ैसला होते ही हम आपको बताएँगे।',
    easy: { en: 'It takes 2 to 3 days. We will tell you.', hi: '2 से 3 दिन लगते हैं। हम आपको बताएँगे।' },
  },
  x_verify_account_identity_document: {
    en: 'Identity document',
    hi: 'पहचान दस्तावेज़',
    easy: { en: 'Your ID', hi: 'आपका पहचान पत्र' },
  },
  x_verify_account_aadhaar_or_driving_licence_whichever: {
    en: 'Aadhaar or Driving Licence — whichever you have handy',
    hi: 'आधार या ड्राइविंग लाइसेंस — जो भी पास हो',
  },
  va_doc_aadhaar: { en: 'Aadhaar', hi: 'आधार' },
  va_doc_licence: {
    en: 'Driving Licence',
    hi: 'ड्राइविंग लाइसेंस',
  },
  x2_verify_account_aadhaar_number: { en: 'Aadhaar number', hi: 'आधार नंबर' },
  x2_verify_account_licence_number: { en: 'Licence number', hi: 'लाइसेंस नंबर' },
  va_aadhaar_example: { en: '12 digits', hi: '12 अंक' },
  va_licence_example: { en: 'e.g. UP70 20150012345', hi: 'जैसे UP70 20150012345' },
  va_need_aadhaar_number: {
    en: 'Enter your 12-digit Aadhaar number',
    hi: 'अपना 12 अंकों का आधार नंबर लिखें',
  },
  va_need_licence_number: {
    en: 'Enter your licence number',
    hi: 'अपना लाइसेंस नंबर लिखें',
  },
  x_verify_account_both_are_camera_only_so: {
    en: "Both are camera-only, so nobody can upload someone else's",
    hi: 'दोनों सिर्फ़ कैमरे से लिए जाते हैं, ताकि कोई किसी और का अपलोड न कर सके',
    easy: { en: 'Take both with the camera', hi: 'दोनों कैमरे से लें' },
  },
  x2_verify_account_aadhaar_photo: { en: 'Photo of your Aadhaar', hi: 'आधार की फ़ोटो' },
  x2_verify_account_licence_photo: { en: 'Photo of your licence', hi: 'लाइसेंस की फ़ोटो' },
  x_verify_account_lay_it_flat_and_avoid: {
    en: 'Lay it flat and avoid glare',
    hi: 'सपाट रखें और चमक से बचें',
    easy: { en: 'Put it on a table', hi: 'मेज़ पर सीधा रखें' },
  },
  x_verify_account_live_selfie: { en: 'Live selfie', hi: 'लाइव सेल्फ़ी' },
  x_verify_account_front_camera_taken_right_now: { en: 'Front camera, taken right now', hi: 'सामने का कैमरा, अभी ली गई' },
  x2_verify_account_open_camera: { en: 'Open camera', hi: 'कैमरा खोलें' },
  x2_verify_account_retake: { en: 'Retake', hi: 'फिर से लें' },
  x2_verify_account_capture_your_document_photo: { en: 'Take a photo of your document', hi: 'अपने दस्तावेज़ की फ़ोटो लें' },
  x2_verify_account_capture_your_live_selfie: { en: 'Take your live selfie', hi: 'अपनी लाइव सेल्फ़ी लें' },
  x2_verify_account_accept_the_declaration_to_submit: {
    en: 'Accept the declaration to submit',
    hi: 'जमा करने के लिए घोषणा स्वीकार करें',
    easy: { en: 'First say yes to the text below', hi: 'पहले नीचे लिखी बात पर हाँ कहें' },
  },
  va_declaration: {
    en: "I confirm the document and photo I've submitted are true and belong to me. I authorise Nuvato to verify them for identity and trust purposes. I understand false information can cause rejection, account restrictions or legal action.",
    hi: 'यह दस्तावेज़ और यह फ़ोटो असली हैं और मेरे ही हैं। मेरी पहचान पक्की करने के लिए Nuvato इनकी जाँच कर सकता है। मुझे पता है कि झूठी जानकारी देने पर अनुरोध नामंज़ूर हो सकता है, खाते पर रोक लग सकती है या कानूनी कार्रवाई हो सकती है।',
  },
  x_verify_account_submit_for_verification: {
    en: 'Submit for verification',
    hi: 'वेरिफ़िकेशन के लिए जमा करें',
    easy: { en: 'Send', hi: 'भेजें' },
  },
  x_verify_account_your_name_address_and_pincode: {
    en: 'Your name, address and pincode from Level 1 are attached automatically — no need to retype them.',
    hi: 'लेवल 1 से आपका नाम, पता और पिनकोड अपने आप जुड़ जाते हैं — दोबारा लिखने की ज़रूरत नहीं।',
    easy: { en: 'We have your name and address.', hi: 'आपका नाम और पता हमारे पास है।' },
  },
  va_alert_camera_title: { en: 'The camera is needed', hi: 'कैमरे की अनुमति चाहिए' },
  va_alert_camera_body: {
    en: "Allow Nuvato to use the camera in your phone's settings, then try again.",
    hi: 'फ़ोन की सेटिंग में Nuvato को कैमरे की अनुमति दें, फिर कोशिश करें।',
  },
  va_alert_submitted_title: { en: 'Submitted', hi: 'जमा हो गया' },
  va_alert_submitted_body: {
    en: "Your city's moderators will check it, usually within 48–72 hours.",
    hi: 'आपके शहर के मॉडरेटर इसकी जाँच करेंगे, आम तौर पर 48–72 घंटे में।',
  },
  va_alert_submit_failed: { en: "It wasn't submitted", hi: 'जमा नहीं हो पाया' },
} satisfies Texts;
