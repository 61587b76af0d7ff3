import type { Texts } from '@/design/language/text';

/** Where owners look after their places. */
export const ownerDashboard = {
  od_no_places: { en: 'You have not added a place yet.', hi: 'आपने अभी कोई जगह नहीं जोड़ी है।' },
  od_no_places_desc: { en: 'Add a place', hi: 'जगह जोड़ें' },

  od_not_yours: {
    en: "This place isn't there any more, or it isn't yours.",
    hi: 'यह जगह अब नहीं है, या आपकी नहीं है।',
  },

  od_status_live: { en: 'Live', hi: 'चालू' },
  od_status_review: { en: 'In review', hi: 'समीक्षा जारी', easy: { en: 'Being checked', hi: 'जाँच जारी' } },
  od_status_rejected: { en: 'Not approved', hi: 'मंज़ूर नहीं हुई' },
  od_status_reported: {
    en: 'Under review after reports',
    hi: 'शिकायतों के बाद जाँच जारी',
    easy: { en: 'Being checked', hi: 'जाँच जारी' },
  },
  od_status_draft: { en: 'Draft', hi: 'अधूरी' },
  od_live_since: { en: 'Live since {date}', hi: '{date} से सबको दिख रही है' },
  od_with_team: {
    en: 'Our team decides on it. You need not add it again.',
    hi: 'इस पर फ़ैसला हमारी टीम करेगी। दोबारा डालने की ज़रूरत नहीं है।',
  },
  od_under_review: {
    en: 'People from your city are checking it. Votes so far: {count}',
    hi: 'आपके शहर के लोग जाँच रहे हैं। अब तक वोट: {count}',
  },
  od_reported: {
    en: 'Several people have reported it. Nobody finds it until it has been checked; you will hear what comes of it.',
    hi: 'कई लोगों ने इसकी शिकायत की है। जाँच पूरी होने तक यह किसी को नहीं दिखेगी; जो फ़ैसला होगा, आपको बताया जाएगा।',
    easy: {
      en: 'People have reported it. We are checking.',
      hi: 'लोगों ने शिकायत की है। जाँच चल रही है।',
    },
  },

  od_store_status: { en: 'Open or closed', hi: 'खुला या बंद' },
  od_currently_open: { en: 'Open for customers', hi: 'ग्राहकों के लिए खुला' },
  od_currently_closed: { en: 'Closed for now', hi: 'फ़िलहाल बंद' },
  od_listed: { en: 'Show it on the list', hi: 'सूची में दिखाएँ' },
  od_listed_on: {
    en: 'Everybody finds it, and can buy its number.',
    hi: 'सबको यह जगह मिलती है, और वे इसका नंबर खरीद सकते हैं।',
  },
  od_listed_off: {
    en: 'Nobody finds it. Who has paid for the number sees it until their time ends. No month is charged.',
    hi: 'यह किसी को नहीं मिलती। जिसने नंबर के पैसे दिए हैं, उसे समय पूरा होने तक दिखेगी। महीने की फ़ीस नहीं कटेगी।',
  },
  od_listed_done: { en: 'Your place is on the list again.', hi: 'आपकी जगह फिर से सूची में है।' },
  od_unlisted_done: { en: 'Your place is off the list.', hi: 'आपकी जगह सूची से हट गई है।' },
  od_last_updated: { en: 'Changed: {when}', hi: 'बदला गया: {when}' },
  od_status_open: { en: 'People now see the place as open.', hi: 'लोगों को अब जगह खुली दिखेगी।' },
  od_status_hours: { en: 'Your hours say closed now.', hi: 'आपके समय के हिसाब से अभी बंद है।' },
  od_status_closed: { en: 'People now see the place as closed.', hi: 'लोगों को अब जगह बंद दिखेगी।' },
  od_error_update: { en: "This couldn't be changed. Please try again.", hi: 'बदलाव नहीं हो पाया। कृपया फिर कोशिश करें।' },

  od_photos: { en: 'Photos', hi: 'फ़ोटो' },
  od_photo_removed: { en: 'The photo was removed.', hi: 'फ़ोटो हट गई।' },
  od_remove_video: { en: 'Remove the video', hi: 'वीडियो हटाएँ' },
  od_remove_video_q: { en: 'Remove the video?', hi: 'वीडियो हटाएँ?' },
  od_video_removed: { en: 'The video was removed.', hi: 'वीडियो हट गया।' },

  od_analytics: { en: 'How it is doing', hi: 'जगह कैसी चल रही है' },
  od_analytics_empty: { en: 'No numbers right now.', hi: 'अभी कोई आँकड़े नहीं हैं।' },
  od_views: { en: 'Views', hi: 'देखा गया' },
  od_saves: { en: 'Saved', hi: 'सेव' },
  od_shares: { en: 'Shared', hi: 'शेयर' },
  od_reports: { en: 'Reports', hi: 'शिकायतें' },

  od_subscription: {
    en: 'Monthly subscription',
    hi: 'मासिक सदस्यता',
    easy: { en: 'Monthly fee', hi: 'हर महीने की फ़ीस' },
  },
  od_sub_status: { en: 'Status', hi: 'स्थिति' },
  od_sub_active: { en: 'Paid until {date}', hi: '{date} तक भुगतान हो चुका है' },
  od_sub_ending: { en: 'Ends on {date}', hi: '{date} को खत्म होगी' },
  od_sub_lapsed: { en: 'Ended', hi: 'खत्म हो गई' },
  od_sub_none: { en: 'Not started', hi: 'शुरू नहीं हुई' },
  od_sub_later: {
    en: 'The first month begins, and is paid, when the place goes live.',
    hi: 'पहला महीना जगह चालू होने पर शुरू होगा, और फ़ीस तभी कटेगी।',
    easy: { en: 'You pay only when the place goes live.', hi: 'जगह चालू होने पर ही फ़ीस कटेगी।' },
  },
  od_sub_renews: {
    en: 'The next month is then paid from your credits, until you cancel.',
    hi: 'उसके बाद हर महीने की फ़ीस आपके क्रेडिट से कटती रहेगी, जब तक आप रद्द न करें।',
    easy: { en: 'The fee is taken every month.', hi: 'फ़ीस हर महीने अपने आप कटेगी।' },
  },
  od_sub_note: {
    en: 'While you pay, your place has the official mark.',
    hi: 'जब तक भुगतान चालू है, आपकी जगह पर आधिकारिक निशान रहता है।',
  },
  od_renew: { en: 'Renew the subscription?', hi: 'सदस्यता रिन्यू करें?' },
  od_renew_confirm: { en: 'A month is paid from your credits now.', hi: 'एक महीने की फ़ीस अभी आपके क्रेडिट से कटेगी।' },
  od_resume_confirm: {
    en: 'This month is paid already. The subscription then goes on as before.',
    hi: 'इस महीने की फ़ीस दी जा चुकी है। सदस्यता पहले की तरह चलती रहेगी।',
  },
  od_renew_btn: { en: 'Renew', hi: 'रिन्यू करें' },
  od_renew_success: { en: 'You have it for another month.', hi: 'सदस्यता एक महीने के लिए बढ़ गई।' },
  od_resume_success: { en: 'The subscription goes on.', hi: 'सदस्यता चलती रहेगी।' },
  od_error_renew: {
    en: "The subscription couldn't be renewed. Please try again.",
    hi: 'सदस्यता रिन्यू नहीं हो पाई। कृपया फिर कोशिश करें।',
  },
  od_cancel_sub: { en: 'Cancel the monthly subscription?', hi: 'मासिक सदस्यता रद्द करें?' },
  od_cancel_sub_confirm: {
    en: 'It stays until the end of the paid month. Then your place loses the official mark.',
    hi: 'यह चुकाए गए महीने के आखिर तक चलेगी, फिर रिन्यू नहीं होगी। उसके बाद आपकी जगह से आधिकारिक निशान हट जाएगा।',
    easy: {
      en: 'No fee is taken next month. The official mark goes then.',
      hi: 'अगले महीने फ़ीस नहीं कटेगी। तब आधिकारिक निशान हट जाएगा।',
    },
  },
  od_keep_btn: { en: 'Keep it', hi: 'चालू रखें' },
  od_cancel_btn: { en: 'Cancel subscription', hi: 'सदस्यता रद्द करें' },
  od_cancel_success: { en: 'The subscription will not be renewed.', hi: 'सदस्यता अब रिन्यू नहीं होगी।' },
  od_error_cancel: {
    en: "The subscription couldn't be cancelled. Please try again.",
    hi: 'सदस्यता रद्द नहीं हो पाई। कृपया फिर कोशिश करें।',
  },

  od_doctors: { en: 'Doctors', hi: 'डॉक्टर' },
  od_no_doctors: { en: 'No doctors are listed yet.', hi: 'अभी कोई डॉक्टर दर्ज नहीं है।' },
  od_available_days: { en: 'Available days', hi: 'किन दिनों मिलते हैं' },
  od_add_doctor: { en: 'Add doctor', hi: 'डॉक्टर जोड़ें' },
  od_years: { en: '{count} years', hi: '{count} साल' },
  od_per_consultation: { en: '/consultation', hi: ' एक बार की फ़ीस' },
  od_doctor_added: { en: 'The doctor was added.', hi: 'डॉक्टर जुड़ गए।' },
  od_doctor_removed: { en: 'The doctor was removed.', hi: 'डॉक्टर सूची से हट गए।' },
  od_remove_doctor: { en: 'Remove the doctor?', hi: 'डॉक्टर हटाएँ?' },
  od_remove_doctor_confirm: { en: 'People will no longer see them here.', hi: 'लोगों को वे यहाँ नहीं दिखेंगे।' },
  od_remove_btn: { en: 'Remove', hi: 'हटाएँ' },
  od_error_fill_fields: { en: "Write the doctor's name.", hi: 'डॉक्टर का नाम लिखें।' },
  od_error_doctor: {
    en: "The doctor couldn't be added. Please try again.",
    hi: 'डॉक्टर नहीं जुड़ पाए। कृपया फिर कोशिश करें।',
  },
  od_error_doctor_remove: {
    en: "The doctor couldn't be removed. Please try again.",
    hi: 'डॉक्टर नहीं हट पाए। कृपया फिर कोशिश करें।',
  },

  od_quick_actions: { en: 'What next?', hi: 'अब क्या करें?' },
  od_edit_place: { en: 'Correct', hi: 'सुधारें' },
  od_add_again: { en: 'Add again', hi: 'दोबारा जोड़ें' },
  od_view_public: { en: 'View', hi: 'देखें' },
  od_share: { en: 'Share', hi: 'शेयर करें' },
} satisfies Texts;
