import type { Texts } from '@/design/language/text';

/** What is asked before a step of a rental, told after it, and rated at its end. */
export const requestSteps = {
  rm_something_wrong: { en: 'Something went wrong.', hi: 'कुछ गड़बड़ हो गई।' },
  rm_approve_q: { en: 'Approve this request?', hi: 'यह अनुरोध मंज़ूर करें?' },
  rm_approve_msg: { en: 'These days will be booked for this renter.', hi: 'ये दिन इस किरायेदार के लिए बुक हो जाएँगे।' },
  rm_approved: { en: 'Request approved', hi: 'अनुरोध मंज़ूर हुआ' },
  rm_decline_q: { en: 'Decline this request?', hi: 'यह अनुरोध नामंज़ूर करें?' },
  rm_are_you_sure: { en: 'The renter will be told.', hi: 'किरायेदार को बता दिया जाएगा।' },
  rm_return_q: { en: 'Start the return?', hi: 'वापसी शुरू करें?' },
  x_rental_management_ready_to_return: {
    en: 'Are you ready to give the item back?',
    hi: 'क्या आप चीज़ लौटाने के लिए तैयार हैं?',
  },
  x_rental_management_return: { en: 'Return', hi: 'लौटाएँ' },
  rm_is_back_q: { en: 'Is it back with you?', hi: 'चीज़ आपको वापस मिल गई?' },
  rm_is_back_msg: {
    en: 'The rental then ends, and others can ask for it.',
    hi: 'इसके बाद बुकिंग खत्म होगी, और दूसरे इसे माँग सकेंगे।',
  },
  rm_is_back_msg_deposit: {
    en: 'Others can then ask for it, and you hand back the deposit.',
    hi: 'इसके बाद दूसरे इसे माँग सकेंगे, और आप डिपॉज़िट लौटाएँगे।',
  },
  rm_is_back: { en: 'Yes, it is back', hi: 'हाँ, मिल गई' },
  rm_cancel_rental_q: { en: 'Cancel this rental?', hi: 'इसे रद्द करें?' },
  rm_cancel_rental: { en: 'Cancel rental', hi: 'हाँ, रद्द करें' },
  rm_cannot_be_undone: { en: 'This cannot be undone.', hi: 'इसे बाद में बदला नहीं जा सकता।' },
  rm_cancel_owner_deposit: {
    en: 'The days are free for others at once. You must return any deposit you received directly to the renter. Nuvato does not hold or refund money.',
    hi: 'ये दिन तुरंत दूसरों के लिए खाली हो जाएँगे। लिया हुआ डिपॉज़िट आपको सीधे किरायेदार को लौटाना होगा। Nuvato पैसा न रखता है, न लौटाता है।',
  },
  rm_cancel_renter_deposit: {
    en: 'The days are free for others at once. Any deposit you handed over must be returned to you directly by the owner. Nuvato does not hold or refund money.',
    hi: 'ये दिन तुरंत दूसरों के लिए खाली हो जाएँगे। आपका दिया डिपॉज़िट मालिक सीधे आपको लौटाएँगे। Nuvato पैसा न रखता है, न लौटाता है।',
  },
  rm_owner_cancelled: { en: 'Cancelled by the owner', hi: 'मालिक ने रद्द किया' },
  rm_renter_cancelled: { en: 'Cancelled by the renter', hi: 'किरायेदार ने रद्द किया' },
  rm_cancel_waits: { en: 'The booking is cancelled', hi: 'बुकिंग रद्द कर दी गई' },
  rm_cancel_waits_body: {
    en: 'The owner still has to return the deposit. The renter then says in the chat that it has arrived.',
    hi: 'मालिक को डिपॉज़िट लौटाना बाकी है। मिलने पर किरायेदार चैट में बताएँगे।',
  },
  rm_cancel_failed: { en: 'Cancel failed.', hi: 'रद्द नहीं हो सका।' },
  x_rental_management_noted: { en: 'Noted', hi: 'दर्ज हुआ' },
  x_rental_management_the_owner_has_been_notified: {
    en: 'The owner has been told, and will confirm once they have the deposit.',
    hi: 'मालिक को बता दिया है। डिपॉज़िट मिलने पर वे यहाँ बताएँगे।',
  },
  rm_deposit_acknowledged: { en: 'Deposit acknowledged', hi: 'डिपॉज़िट मिलना दर्ज हुआ' },
  x_rental_management_the_renter_has_been_notified: {
    en: 'The renter has been told. Check their code when you meet.',
    hi: 'किरायेदार को बता दिया है। चीज़ देते समय उनका पिकअप कोड जाँचें।',
  },
  rm_reminder_sent: { en: 'Reminder sent', hi: 'याद दिला दिया' },
  rm_reminded_before: { en: 'They know already', hi: 'उन्हें पहले से पता है' },
  rm_reminded_before_body: {
    en: 'One reminder a day is enough. You can send the next one tomorrow.',
    hi: 'दिन में एक बार याद दिलाना काफ़ी है। अगली बार कल याद दिला सकते हैं।',
  },
  rm_reminder_sent_body: {
    en: 'Renter has been nudged about the pending deposit.',
    hi: 'किरायेदार को डिपॉज़िट की याद दिला दी गई है।',
  },
  rm_cash_return_logged: { en: 'Cash return logged', hi: 'पैसे लौटाना दर्ज हुआ' },
  rm_cash_return_logged_body: {
    en: "The renter has been notified. They'll confirm receipt to finalise the cancellation.",
    hi: 'किरायेदार को बता दिया है। वे बताएँगे कि पैसे मिल गए, तब बुकिंग रद्द होगी।',
  },
  rm_cash_return_failed: { en: 'Could not log cash return.', hi: 'पैसे लौटाना दर्ज नहीं हो सका।' },
  rm_cancellation_finalised: { en: 'Cancellation finalised', hi: 'रद्द करना पूरा हुआ' },
  rm_cancellation_finalised_body: {
    en: 'Both parties have been notified. The rental request is now cancelled.',
    hi: 'दोनों को बता दिया है। किराये का अनुरोध अब रद्द है।',
  },
  x_rental_management_logged: { en: 'Logged', hi: 'दर्ज हुआ' },
  rm_owner_notified_receipt: {
    en: "The owner has been notified. They'll confirm receipt.",
    hi: 'मालिक को बता दिया है। पैसे मिलने पर वे यहाँ बताएँगे।',
  },
  rm_cash_rent_confirmed_body: {
    en: 'Cash rent confirmed. The renter has been notified.',
    hi: 'नकद किराया मिलना दर्ज हुआ। किरायेदार को बता दिया है।',
  },
  rm_counter_how_to: {
    en: 'Open the keyboard at the bottom of the chat and type your new total, then tap Send. (A dedicated picker is coming soon.)',
    hi: 'चैट में नीचे अपनी नई कुल रकम लिखें और भेजें।',
  },
  rm_suggest_a_time: { en: 'Suggest a time', hi: 'समय सुझाएँ' },
  x_rental_management_send_a_free_text_message: {
    en: 'Write the time that suits you in the chat.',
    hi: 'जो समय आपको ठीक लगे, चैट में लिख दें।',
  },
  rm_confirmed: { en: 'Confirmed', hi: 'पक्का हो गया' },
  rm_waiting_deposit_renter: {
    en: 'Once your deposit is back, say so in the chat. Then the rental ends.',
    hi: 'डिपॉज़िट वापस मिल जाए तो चैट में बताएँ। उसके बाद बुकिंग खत्म होगी।',
  },
  rm_waiting_deposit_owner: {
    en: 'Now hand back the deposit. The rental ends once the renter says that it has arrived.',
    hi: 'अब डिपॉज़िट लौटाएँ। किरायेदार बता दें कि मिल गया, तब बुकिंग खत्म होगी।',
  },
  rm_not_yet_told: {
    en: 'The other side has been told.',
    hi: 'सामने वाले को बता दिया है।',
  },
  rm_waiting_other: { en: 'Waiting for the other side to mark it completed.', hi: 'अब सामने वाले का इंतज़ार है।' },

  rm_rental_complete_bang: { en: 'All done!', hi: 'बधाई हो!' },
  rm_earnings_summary: { en: 'EARNINGS SUMMARY', hi: 'कमाई का हिसाब' },
  rm_payment_summary: { en: 'PAYMENT SUMMARY', hi: 'भुगतान का हिसाब' },
  rm_rent_earned: { en: 'Rent earned', hi: 'किराया मिला' },
  rm_rent_paid: { en: 'Rent paid', hi: 'किराया दिया' },
  x_rental_management_settled_directly: { en: '₹{rentNC} (settled directly)', hi: '₹{rentNC} (सीधे लेन-देन)' },
  x_rental_management_total_paid_directly: { en: 'Total paid directly', hi: 'कुल सीधा भुगतान' },
  rm_rate_the_renter: { en: 'Rate the renter', hi: 'किरायेदार को रेटिंग दें' },
  rm_rate_owner_and_item: { en: 'Rate the Owner & Item', hi: 'मालिक और चीज़ को रेटिंग दें' },
  x_rental_management_completing_rentals_successfully_impr: {
    en: 'Every rental that ends well helps others to trust you.',
    hi: 'हर बुकिंग अच्छे से पूरी हो, तो लोगों का आप पर भरोसा बढ़ता है।',
  },
  rm_listing_performance: { en: 'Listing performance', hi: 'लिस्टिंग कैसी चल रही है' },
  rm_listing_performance_body: {
    en: "Track your listing's total earnings, rental count, views, and ratings from the My listings screen. A full analytics dashboard is coming.",
    hi: 'कमाई, रेटिंग और कितनों ने देखा: सब "मेरी लिस्टिंग" में है।',
  },
  rm_view_my_listings: { en: 'View my listings', hi: 'मेरी लिस्टिंग देखें' },
  rm_close: { en: 'Close', hi: 'बंद करें' },

  rate_title: { en: 'Rate this rental', hi: 'रेटिंग दें' },
  rate_permanent: { en: 'Be fair: a rating stays.', hi: 'सोच-समझकर दें: रेटिंग हमेशा रहती है।' },
  rate_owner: { en: 'The owner', hi: 'मालिक' },
  rate_renter: { en: 'The renter', hi: 'किरायेदार' },
  rate_comment_optional: { en: 'How was it? (optional)', hi: 'अनुभव कैसा रहा? (ज़रूरी नहीं)' },
  rate_item_section: { en: 'The item', hi: 'चीज़ कैसी थी' },
  rate_condition: { en: 'Condition', hi: 'हालत' },
  rate_accuracy: { en: 'As described', hi: 'जैसा बताया, वैसा' },
  rate_value: { en: 'Value for money', hi: 'पैसा वसूल' },
  rate_cleanliness: { en: 'Cleanliness', hi: 'सफ़ाई' },
  rate_item_comment_optional: { en: 'A word about the item (optional)', hi: 'चीज़ के बारे में कुछ लिखें (ज़रूरी नहीं)' },
  rate_submit: { en: 'Submit rating', hi: 'रेटिंग भेजें' },
  rate_permanent_full: {
    en: 'Ratings are public and cannot be changed later.',
    hi: 'रेटिंग सबको दिखती है और बाद में बदली नहीं जा सकती।',
  },
  rm_already_rated: { en: 'You have already rated this rental.', hi: 'आप इस बुकिंग को रेटिंग दे चुके हैं।' },
  rm_rating_closed: {
    en: 'The week for rating is over. You had not rated, so 3 stars were given.',
    hi: 'रेटिंग देने का एक हफ़्ता बीत गया। आपने रेटिंग नहीं दी थी, इसलिए 3 स्टार लग गए।',
  },
  rm_rating_submitted: { en: 'Thank you for your rating!', hi: 'रेटिंग के लिए धन्यवाद!' },
} satisfies Texts;
