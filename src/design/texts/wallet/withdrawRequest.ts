import type { Texts } from '@/design/language/text';

export const withdrawRequest = {
  x2_withdraw_request_your_account_is_restricted_from: {
    en: 'Your account is restricted from withdrawing.',
    hi: 'आपके खाते से निकासी पर रोक है।',
  },
  x2_withdraw_request_please_complete_your_full_name: {
    en: 'Please complete your full name first.',
    hi: 'पहले अपना पूरा नाम भरें।',
  },
  x2_withdraw_request_please_set_your_home_city: {
    en: 'Please set your home city in your profile.',
    hi: 'प्रोफ़ाइल में अपना घर का शहर चुनें।',
  },
  x2_withdraw_request_please_set_your_home_neighborhood: {
    en: 'Please set your neighbourhood in your profile.',
    hi: 'प्रोफ़ाइल में अपना मोहल्ला चुनें।',
  },
  x2_withdraw_request_please_verify_your_phone_number: {
    en: 'Please verify your phone number first.',
    hi: 'पहले अपना फ़ोन नंबर वेरिफ़ाई करें।',
  },
  wd_pick_neighborhood: { en: 'Choose neighbourhood', hi: 'मोहल्ला चुनें' },
  x_withdraw_request_open_profile: { en: 'Open Profile', hi: 'प्रोफ़ाइल खोलें' },
  x_withdraw_request_available_earnings: {
    en: 'Available earnings',
    hi: 'उपलब्ध कमाई',
    easy: { en: 'You can take out', hi: 'निकाल सकते हैं' },
  },
  x_withdraw_request_daily_limit_left: { en: 'Daily limit left', hi: 'आज की बची सीमा' },
  x_withdraw_request_monthly_limit_left: { en: 'Monthly limit left', hi: 'इस महीने की बची सीमा' },
  x_withdraw_request_how_much_do_you_want: { en: 'How much do you want to withdraw?', hi: 'आप कितना निकालना चाहते हैं?' },
  x_withdraw_request_min_max_per_request: {
    en: 'Min ₹{v} · Max ₹{v2} per request',
    hi: 'हर रिक्वेस्ट में कम से कम ₹{v} · ज़्यादा से ज़्यादा ₹{v2}',
    easy: { en: 'From ₹{v} to ₹{v2}', hi: '₹{v} से ₹{v2} तक' },
  },
  x_withdraw_request_reward_balance_you_are_redeeming: {
    en: 'Reward balance you are redeeming',
    hi: 'आप जो रिवॉर्ड बैलेंस रिडीम कर रहे हैं',
    easy: { en: 'You take out', hi: 'आप निकाल रहे हैं' },
  },
  w_amount_after_fee: { en: 'You receive', hi: 'आपको मिलेंगे' },
  x_withdraw_request_stays_with_your_city: {
    en: '₹{v} stays with your city.',
    hi: '₹{v} आपके शहर में ही रहते हैं।',
    easy: { en: '₹{v} stay in your city.', hi: '₹{v} आपके शहर में रहेंगे।' },
  },
  x_withdraw_request_it_goes_straight_back_into: {
    en: "It goes straight back into next month's reward pool for",
    hi: 'यह सीधे अगले महीने के रिवॉर्ड पूल में वापस जाता है —',
  },
  x_withdraw_request_no_fee_nothing_kept_by: {
    en: '— no fee, nothing kept by Nuvato. Rewards here are funded by the community and returned to it.',
    hi: 'के लिए। कोई फ़ीस नहीं, Nuvato कुछ नहीं रखता। यहाँ के रिवॉर्ड समुदाय से आते हैं और उसी को लौटते हैं।',
  },
  x_withdraw_request_processed_after_a_day_review: {
    en: 'Processed after a {holdDays}-day review hold. You can track the countdown in your withdrawal history.',
    hi: '{holdDays} दिन की जाँच के बाद प्रोसेस होता है। निकासी हिस्ट्री में उलटी गिनती देख सकते हैं।',
    easy: { en: 'The money comes after {holdDays} days.', hi: 'पैसे {holdDays} दिन बाद आएँगे।' },
  },
  wr_returned: {
    en: '{v} of it came back to you, and its days of waiting count. Withdraw that much or less, and {days} are left.',
    hi: 'इनमें से {v} लौटकर आए हैं, और उनके इंतज़ार के दिन गिने जाते हैं। इतने या इससे कम निकालें, तो {days} बाकी हैं।',
  },
  wr_returned_ready: {
    en: '{v} of it came back to you and has waited long enough. Withdraw that much or less, and our team checks it at once.',
    hi: 'इनमें से {v} लौटकर आए हैं और उनका इंतज़ार पूरा हो चुका है। इतने या इससे कम निकालें, तो हमारी टीम तुरंत जाँचेगी।',
  },
  wr_no_wait: {
    en: 'This money has waited long enough. Our team checks it next.',
    hi: 'इन पैसों का इंतज़ार पूरा हो चुका है। अब हमारी टीम इसे जाँचेगी।',
  },
  w_agree_terms: { en: 'I agree to the', hi: 'मुझे मंज़ूर हैं' },
  w_withdraw_rules_title: { en: 'Withdrawal rules', hi: 'निकासी के नियम' },
  x_withdraw_request_rewards_redeem_at: { en: '— rewards redeem at', hi: '— रिवॉर्ड' },
  x_withdraw_request_paid_after_a: { en: '%, paid after a', hi: '% दर पर रिडीम होते हैं, भुगतान' },
  x_withdraw_request_day_review: { en: '-day review.', hi: ' दिन की जाँच के बाद।' },
  x_withdraw_request_minimum_withdrawal_per_request: {
    en: '• Minimum withdrawal: ₹{v} per request.',
    hi: '• न्यूनतम निकासी: हर रिक्वेस्ट में ₹{v}।',
  },
  x_withdraw_request_maximum_per_request: { en: '• Maximum per request: ₹{v}.', hi: '• हर रिक्वेस्ट में अधिकतम: ₹{v}।' },
  x_withdraw_request_daily_cap_monthly_cap: {
    en: '• Daily cap: ₹{v}. Monthly cap: ₹{v2}.',
    hi: '• रोज़ की सीमा: ₹{v}। महीने की सीमा: ₹{v2}।',
  },
  x_withdraw_request_redemption_rate_locked_onto_this: {
    en: '• Redemption rate {redemptionPercent}% — locked onto this request when you submit it. A later change never affects a request already made.',
    hi: '• रिडेम्पशन दर {redemptionPercent}% — जमा करते समय इस रिक्वेस्ट पर तय हो जाती है। बाद का कोई बदलाव पहले से की गई रिक्वेस्ट पर असर नहीं डालता।',
    easy: {
      en: 'You get the rate that you see today: {redemptionPercent}%.',
      hi: 'आज जो दर दिख रही है, वही मिलेगी: {redemptionPercent}%।',
    },
  },
  x_withdraw_request_the_rest_returns_to_your: {
    en: "• The rest returns to your city's reward pool. Nuvato charges no fee and keeps none of it.",
    hi: '• बाकी आपके शहर के रिवॉर्ड पूल में लौटता है। Nuvato कोई फ़ीस नहीं लेता और इसमें से कुछ नहीं रखता।',
  },
  x_withdraw_request_paid_via_bank_transfer_or: {
    en: '• Paid via bank transfer or UPI. Account holder name must match your verified profile.',
    hi: '• भुगतान बैंक ट्रांसफ़र या UPI से। खाताधारक का नाम आपकी वेरिफ़ाइड प्रोफ़ाइल से मेल खाना चाहिए।',
  },
  x_withdraw_request_payout_is_processed_after_a: {
    en: '• Payout is processed after a {holdDays}-day review hold from the time you request — no earlier.',
    hi: '• भुगतान रिक्वेस्ट के समय से {holdDays} दिन की जाँच के बाद ही प्रोसेस होता है — उससे पहले नहीं।',
  },
  x_withdraw_request_you_can_cancel_a_request: {
    en: '• You can cancel a request any time while it is still pending; the amount returns to your earnings.',
    hi: '• रिक्वेस्ट लंबित रहने तक आप उसे कभी भी रद्द कर सकते हैं; राशि आपकी कमाई में लौट आती है।',
  },
  x_withdraw_request_level_2_aadhaar_verification_is: {
    en: '• Level 2 (Aadhaar) verification is required to withdraw.',
    hi: '• निकासी के लिए लेवल 2 (आधार) वेरिफ़िकेशन ज़रूरी है।',
  },
  x_withdraw_request_reusing_the_same_bank_upi: {
    en: '• Reusing the same bank/UPI across multiple accounts is flagged for review.',
    hi: '• कई खातों में एक ही बैंक/UPI इस्तेमाल करने पर जाँच होती है।',
  },
  x_withdraw_request_suspected_fraud_results_in_account: {
    en: '• Suspected fraud results in account freeze and forfeiture per Terms of Service.',
    hi: '• धोखाधड़ी का शक होने पर सेवा शर्तों के अनुसार खाता रोका जाता है और राशि ज़ब्त होती है।',
  },
  x_withdraw_request_daily_request_limit_reached_in: {
    en: 'Daily request limit reached ({countLast24h}/{velocityMaxDay} in last 24h). Try again later.',
    hi: 'आज की रिक्वेस्ट सीमा पूरी ({countLast24h}/{velocityMaxDay} पिछले 24 घंटे में)। बाद में कोशिश करें।',
  },
  x_withdraw_request_you_requested_a_withdrawal_in: {
    en: 'You requested a withdrawal in the last hour ({countLastHour}/{velocityMaxHour}). Frequent requests are flagged for review.',
    hi: 'आपने पिछले एक घंटे में निकासी की रिक्वेस्ट की है ({countLastHour}/{velocityMaxHour})। बार-बार की रिक्वेस्ट की जाँच होती है।',
  },
  x2_withdraw_request_continue: { en: 'Continue · ₹{v}', hi: 'आगे बढ़ें · ₹{v}' },
  x2_withdraw_request_enter_amount: { en: 'Enter amount', hi: 'राशि लिखें', easy: { en: 'How much?', hi: 'कितने?' } },
  x2_withdraw_request_too_many_withdrawal_requests_in: {
    en: 'Too many withdrawal requests in the last 24 hours (limit: {velocityMaxDay}). Please try again later.',
    hi: 'पिछले 24 घंटे में बहुत ज़्यादा निकासी रिक्वेस्ट (सीमा: {velocityMaxDay})। कृपया बाद में कोशिश करें।',
  },
  x2_withdraw_request_minimum_per_request: { en: 'Minimum ₹{v} per request.', hi: 'हर रिक्वेस्ट में कम से कम ₹{v}।' },
  x2_withdraw_request_maximum_per_request: { en: 'Maximum ₹{v} per request.', hi: 'हर रिक्वेस्ट में अधिकतम ₹{v}।' },
  x2_withdraw_request_insufficient_earnings_you_need_balan: {
    en: 'Insufficient earnings. You need ₹{v}. Balance: ₹{v2}.',
    hi: 'कमाई कम है। आपको ₹{v} चाहिए। बैलेंस: ₹{v2}।',
    easy: { en: 'You have only ₹{v2}.', hi: 'आपके पास ₹{v2} ही हैं।' },
  },
  x2_withdraw_request_daily_limit_left: { en: 'Daily limit left: ₹{v}.', hi: 'आज की बची सीमा: ₹{v}।' },
  x2_withdraw_request_monthly_limit_left: { en: 'Monthly limit left: ₹{v}.', hi: 'इस महीने की बची सीमा: ₹{v}।' },

  x_withdraw_history_your_withdrawals: { en: 'Your withdrawals', hi: 'आपकी निकासी' },
  x_withdraw_history_redeemed_at: { en: 'redeemed at', hi: 'निकाले, दर' },
  x_withdraw_history_processes_in: { en: 'Processes in', hi: 'भुगतान में बाकी:' },
  x_withdraw_history_after_the_30_day_review: { en: '(after the 30-day review)', hi: '(30 दिन की जाँच के बाद)' },
  x_withdraw_history_paid_on: { en: 'Paid on {v}', hi: '{v} को भुगतान हुआ' },
  x_withdraw_history_cancel_withdrawal: { en: 'Cancel this withdrawal?', hi: 'यह निकासी रद्द करें?' },
  x2_withdraw_history_paid: { en: 'Paid', hi: 'भुगतान हुआ' },
  wh_hold_over: {
    en: 'The 30 days are over. Our team checks it next.',
    hi: '30 दिन पूरे हो गए। अब हमारी टीम इसे जाँचेगी।',
  },
  wh_will_return: {
    en: '{v} will return to your earnings. If you ask again, the 30 days begin anew.',
    hi: '{v} आपकी कमाई में लौट आएँगे। दोबारा माँगने पर 30 दिन फिर से शुरू होंगे।',
  },
  wh_will_return_waited: {
    en: '{v} will return to your earnings. If you ask again for that much or less, the days of waiting still count.',
    hi: '{v} आपकी कमाई में लौट आएँगे। दोबारा इतने या इससे कम माँगने पर इंतज़ार के पिछले दिन भी गिने जाएँगे।',
  },
  wh_returned: { en: '{v} returned to your earnings.', hi: '{v} आपकी कमाई में लौट आए।' },
  ed_rejected: { en: 'Rejected', hi: 'नामंज़ूर' },
  wh_failed: { en: 'Payment failed', hi: 'भुगतान नहीं हो पाया' },
  wh_rejected_by_admin: { en: 'An admin did not approve it.', hi: 'एडमिन ने इसे मंज़ूर नहीं किया।' },
  wh_payment_failed: {
    en: 'The bank sent the money back. It is in your earnings again. Withdraw it anew, and check the account number or UPI ID. For {v} or less, the days of waiting still count.',
    hi: 'बैंक ने पैसे लौटा दिए। वे फिर आपकी कमाई में हैं। दोबारा निकालें, और खाता नंबर या UPI ID ठीक से देखकर लिखें। {v} या इससे कम माँगने पर इंतज़ार के पिछले दिन भी गिने जाएँगे।',
  },
  errx_cancel: { en: "It couldn't be cancelled. Please try again.", hi: 'रद्द नहीं हो सका। कृपया फिर कोशिश करें।' },
  errx_load: { en: "This didn't load. Please try again.", hi: 'लोड नहीं हो सका। कृपया फिर कोशिश करें।' },
} satisfies Texts;
