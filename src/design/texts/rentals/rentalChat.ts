import type { Texts } from '@/design/language/text';

/** The chat of a rental request, and the cards that its steps leave there. */
export const rentalChat = {
  rm_late_fee: { en: 'Late return fee: ₹{fee} a day', hi: 'देर से लौटाने पर: रोज़ ₹{fee}' },
  rm_return_code_right: { en: 'Return code verified', hi: 'वापसी का कोड सही है' },
  rm_cancel_no_answer: { en: 'No answer in time', hi: 'समय पर जवाब नहीं आया' },
  rm_cancel_not_agreed: {
    en: 'Nobody said yes or no in time, so the request has ended.',
    hi: 'समय पर हाँ या ना नहीं हुई, इसलिए अनुरोध खत्म हो गया।',
  },
  rm_cancel_decided: {
    en: 'Ended after the decision on your dispute.',
    hi: 'विवाद पर फ़ैसले के बाद बुकिंग खत्म हुई।',
  },
  rm_not_returned_owner: {
    en: 'The decision: it was not returned. It stays marked as taken until you change that in My listings.',
    hi: 'फ़ैसला: चीज़ लौटाई नहीं गई। जब तक आप “मेरी लिस्टिंग” में न बदलें, वह किराये पर गई हुई दिखेगी।',
  },
  rm_not_returned_renter: {
    en: 'The decision: it was not returned to the owner.',
    hi: 'फ़ैसला: चीज़ मालिक को लौटाई नहीं गई।',
  },
  rm_cancel_not_begun: {
    en: 'Nobody said that it had begun. If it had, say so below within 7 days.',
    hi: 'किसी ने नहीं बताया कि बुकिंग शुरू हुई। शुरू हुई थी तो 7 दिन के अंदर नीचे बताएँ।',
  },
  rm_never_began_owner: {
    en: 'You said that it never began. If it did, the renter can say so within 7 days.',
    hi: 'आपने बताया कि बुकिंग शुरू नहीं हुई। शुरू हुई थी, तो किरायेदार 7 दिन के अंदर बता सकते हैं।',
  },
  rm_never_began_renter: {
    en: 'The owner says that it never began. If it did, say so below within 7 days.',
    hi: 'मालिक ने बताया कि बुकिंग शुरू नहीं हुई। शुरू हुई थी तो 7 दिन के अंदर नीचे बताएँ।',
  },
  rm_never_began_returns_cash: {
    en: 'The owner says that it never began, and will return the {depLabel}. If it did begin, say so below within 7 days.',
    hi: 'मालिक ने बताया कि बुकिंग शुरू नहीं हुई। वे {depLabel} लौटाएँगे। शुरू हुई थी तो 7 दिन के अंदर नीचे बताएँ।',
  },
  rm_t_begun_without_code: {
    en: 'Has it begun? Enter the code now, or say so below. If nobody came, cancel it.',
    hi: 'बुकिंग शुरू हो गई? अब कोड डालें, या नीचे बताएँ। कोई नहीं आया तो रद्द करें।',
  },
  rm_t_over_without_code: {
    en: 'The days are over. If it took place, say so below. If nobody came, cancel it.',
    hi: 'बुकिंग के दिन निकल गए। बुकिंग हुई थी तो नीचे बताएँ। कोई नहीं आया तो रद्द करें।',
  },
  rm_t_begun: { en: 'The rental is active', hi: 'बुकिंग चालू है' },
  rm_t_owner_says_begun: {
    en: 'The owner says that it has begun. If it hasn’t, cancel it below.',
    hi: 'मालिक ने बताया कि बुकिंग शुरू हो गई। नहीं हुई, तो नीचे से रद्द करें।',
  },
  rm_t_days_free: {
    en: 'Nobody has said that it has begun, so others can ask for these days. If it has, say so below.',
    hi: 'किसी ने नहीं बताया कि बुकिंग शुरू हुई, इसलिए दूसरे भी ये दिन माँग सकते हैं। शुरू हो गई है तो नीचे बताएँ।',
  },
  rm_t_days_were_free: {
    en: 'For a while others could ask for these days.',
    hi: 'कुछ समय तक दूसरे भी ये दिन माँग सकते थे।',
  },
  rm_t_deposit_is_next: {
    en: 'It is back. The rental ends once the renter has the deposit, too.',
    hi: 'चीज़ वापस आ गई। किरायेदार को डिपॉज़िट मिलते ही बुकिंग खत्म होगी।',
  },
  rm_t_it_is_back: { en: 'It is back with its owner.', hi: 'चीज़ मालिक को वापस मिल गई।' },
  rm_c_begun: { en: 'It has begun', hi: 'बुकिंग शुरू हो गई' },
  rm_c_not_yet: { en: 'Not yet', hi: 'अभी नहीं' },
  rm_c_deposit_not_back: { en: 'Money not received', hi: 'पैसे नहीं मिले' },
  rm_c_not_over: { en: 'It isn’t over yet', hi: 'बुकिंग अभी खत्म नहीं हुई' },
  rm_c_not_back: { en: 'It isn’t back', hi: 'चीज़ वापस नहीं मिली' },
  rm_c_is_back: { en: 'It is back', hi: 'चीज़ वापस मिल गई' },
  rm_t_not_back_owner: {
    en: 'You said that it isn’t back. It stays taken until you say that it is.',
    hi: 'आपने बताया कि चीज़ वापस नहीं मिली। जब तक आप न बताएँ कि मिल गई, वह किराये पर दिखेगी।',
  },
  rm_t_not_back_renter: {
    en: 'The owner says that it isn’t back.',
    hi: 'मालिक ने बताया कि चीज़ वापस नहीं मिली।',
  },
  rm_say_you_return_it: {
    en: 'Tap “Initiate return” when you bring it back, and also if you already have.',
    hi: 'लौटाते समय “वापसी शुरू करें” दबाएँ। लौटा चुके हैं, तो भी यही दबाएँ।',
  },
  rm_still_out_said: {
    en: 'It isn’t free yet. Ask the owner before you go. If you cancel, all of the rent goes back.',
    hi: 'अभी खाली नहीं है। जाने से पहले मालिक से पूछें। रद्द करें, तो पूरा किराया वापस मिलेगा।',
  },
  rm_still_out_maybe: {
    en: 'It may not be free yet. Ask the owner before you go.',
    hi: 'शायद अभी खाली नहीं है। जाने से पहले मालिक से पूछें।',
  },
  rm_return_or_not_back: {
    en: 'The days are over. Is it back with you? Hand back the {depLabel}, then tap below. If it isn’t back, say so.',
    hi: 'किराये के दिन पूरे हुए। चीज़ वापस मिल गई? तो {depLabel} लौटाकर नीचे दबाएँ। नहीं मिली, तो बताएँ।',
  },
  rm_t_place_changed: { en: 'The place has changed', hi: 'जगह बदल गई है' },
  rm_t_place_ask: { en: 'Agree here on where to meet.', hi: 'कहाँ मिलना है, यहीं तय कर लें।' },
  rm_c_show_start_code: { en: 'Show start code', hi: 'शुरू करने का कोड दिखाएँ' },
  rm_c_verify_start_code: { en: 'Verify start code', hi: 'शुरू करने का कोड जाँचें' },
  rm_return_deposit_owner: {
    en: 'The rental is over. Hand back the {depLabel}, less what you two agreed to deduct, then tap below.',
    hi: 'बुकिंग पूरी हुई। {depLabel} लौटाएँ (जो कटौती तय हुई हो, उसे घटाकर), फिर नीचे दबाएँ।',
  },
  rm_return_deposit_renter: {
    en: 'The rental is over. Tap below only once you have the {depLabel} back. Until then it stays open.',
    hi: 'बुकिंग पूरी हुई। {depLabel} वापस मिल जाएँ, तभी नीचे दबाएँ। तब तक बुकिंग खुली रहेगी।',
  },
  rm_deposit_missing_owner: {
    en: 'The renter hasn’t got the {depLabel} back yet. Hand it back, then tap below.',
    hi: 'किरायेदार को {depLabel} अभी वापस नहीं मिले। लौटाएँ, फिर नीचे दबाएँ।',
  },
  rm_deposit_missing_renter: {
    en: 'The owner still has to return the {depLabel}. Tap below only once you have it.',
    hi: 'मालिक से आपको {depLabel} वापस मिलने हैं। मिल जाएँ, तभी नीचे दबाएँ।',
  },
  rm_return_decided_owner: {
    en: 'Return what was decided, then tap below.',
    hi: 'फ़ैसले में जितना तय हुआ, उतना लौटाएँ, फिर नीचे दबाएँ।',
  },
  rm_return_decided_renter: {
    en: 'The owner has to return what was decided. Tap below only once you have it.',
    hi: 'मालिक को फ़ैसले में तय रकम लौटानी है। मिल जाए, तभी नीचे दबाएँ।',
  },
  rm_t_deposit_missing: { en: 'The deposit isn’t back yet', hi: 'डिपॉज़िट अभी वापस नहीं मिला' },
  rm_owner_said_returned: { en: 'The owner said that it was returned.', hi: 'मालिक ने बताया कि डिपॉज़िट लौटा दिया।' },
  rm_deposit_is_back: { en: 'The deposit is back with the renter.', hi: 'किरायेदार को डिपॉज़िट वापस मिल गया।' },
  rm_rental_chat: { en: 'Rental chat', hi: 'किराये की चैट' },
  rm_chat_with: { en: 'with {name}', hi: '{name} के साथ' },
  rm_cancel_collect_deposit: {
    en: 'Cancel & collect my deposit back directly',
    hi: 'रद्द करें और अपना डिपॉज़िट सीधे वापस लें',
  },
  rm_cancel_return_deposit: {
    en: 'Cancel & return the deposit to the renter',
    hi: 'रद्द करें और किरायेदार को डिपॉज़िट लौटाएँ',
  },
  x_rental_management_this_chat_is_closed_messaging: {
    en: 'This chat is closed. No more messages can be sent.',
    hi: 'यह चैट बंद है। अब संदेश नहीं भेजे जा सकते।',
  },
  x_rental_management_nuvato_never_holds_money_pay: {
    en: 'Nuvato never holds money. Pay only after you have seen the item.',
    hi: 'Nuvato पैसा नहीं रखता। चीज़ देखने के बाद ही पैसे दें।',
  },

  rm_c_decline: { en: 'Decline', hi: 'नामंज़ूर करें' },
  rm_c_send_reminder: { en: 'Send deposit reminder', hi: 'डिपॉज़िट की याद दिलाएँ' },
  rm_c_hand_deposit: { en: "I'll hand over the deposit directly", hi: 'डिपॉज़िट सीधे देने के लिए तैयार हूँ' },
  rm_c_cash_received_ack: { en: 'Cash received — acknowledge', hi: 'पैसे मिल गए' },
  rm_c_returned_cash: { en: 'I returned the cash', hi: 'मैंने पैसे लौटा दिए' },
  rm_c_got_cash_back: { en: 'Yes, got my cash back', hi: 'हाँ, पैसे वापस मिल गए' },
  rm_c_show_pickup_code: { en: 'Show pickup code', hi: 'पिकअप कोड दिखाएँ' },
  rm_c_verify_pickup_code: { en: 'Verify pickup code', hi: 'पिकअप कोड जाँचें' },
  rm_c_show_return_code: { en: 'Show return code', hi: 'वापसी कोड दिखाएँ' },
  rm_c_verify_return_code: { en: 'Verify return code', hi: 'वापसी कोड जाँचें' },
  rm_c_pickup_photos: { en: 'Pickup photos', hi: 'पिकअप की फ़ोटो' },
  rm_c_return_photos: { en: 'Return photos', hi: 'वापसी की फ़ोटो' },
  rm_c_mark_completed: { en: 'Mark completed', hi: 'पूरा हुआ' },
  rm_c_initiate_return: { en: 'Initiate return', hi: 'वापसी शुरू करें' },
  rm_c_paid_rent_cash: { en: 'I paid rent in cash', hi: 'मैंने किराया नकद दिया' },
  rm_c_cash_rent_received: { en: 'Cash rent received', hi: 'नकद किराया मिल गया' },
  rm_c_report_problem: { en: 'Report problem', hi: 'शिकायत करें' },
  rm_c_approve: { en: 'Approve', hi: 'मंज़ूर करें' },
  rm_c_accept: { en: 'Accept', hi: 'स्वीकार करें', easy: { en: 'Yes', hi: 'हाँ' } },
  rm_c_counter: { en: 'Counter', hi: 'अपना दाम दें' },
  rm_c_confirm_visit: { en: 'Confirm visit', hi: 'मिलना पक्का करें' },
  rm_c_suggest_time: { en: 'Suggest different time', hi: 'दूसरा समय सुझाएँ' },
  rm_c_agree_continue: { en: 'I agree — continue', hi: 'मैं सहमत हूँ — आगे बढ़ें', easy: { en: 'I agree', hi: 'मुझे मंज़ूर है' } },

  rm_t_request_opened: { en: 'Rental request opened', hi: 'किराये का अनुरोध' },
  rm_verified_l: { en: 'Verified · Level {n}', hi: 'सत्यापित · लेवल {n}' },
  rm_prior_rentals: { en: '{n} prior rentals', hi: 'पहले की बुकिंग: {n}' },
  x_rental_management_total_rent: { en: 'Total rent:', hi: 'कुल किराया:' },
  x_rental_management_note: { en: 'Note: {note}', hi: 'संदेश: {note}' },
  rm_deposit_word: { en: 'deposit', hi: 'डिपॉज़िट' },
  rm_t_you_approved: { en: 'You approved this request', hi: 'आपने यह अनुरोध मंज़ूर किया' },
  x2_rental_management_waiting_for_the_renter_to: {
    en: 'Waiting for the renter to hand over the {depLabel}. You can remind them:',
    hi: 'किरायेदार के {depLabel} देने का इंतज़ार है। आप उन्हें याद दिला सकते हैं:',
  },
  x2_rental_management_renter_committed_to_paying_in: {
    en: 'The renter has promised to pay the {depLabel} in cash. Confirm it on the next card.',
    hi: 'किरायेदार ने {depLabel} नकद देने का वादा किया है। मिलने की पुष्टि के लिए अगला कार्ड देखें।',
    easy: { en: 'The renter brings the {depLabel} in cash.', hi: 'किरायेदार {depLabel} नकद देंगे।' },
  },
  rm_t_cash_deposit_received: { en: 'Cash deposit received.', hi: 'नकद डिपॉज़िट मिल गया।' },
  rm_t_owner_approved: {
    en: 'Owner approved your request',
    hi: 'मालिक ने आपका अनुरोध मंज़ूर किया',
  },
  rm_t_deposit_waiting_body: {
    en: "You're handing the deposit to the owner directly. Waiting for the owner to acknowledge once received.",
    hi: 'आप डिपॉज़िट सीधे मालिक को दे रहे हैं। मिलने पर वे यहाँ बताएँगे।',
  },
  rm_waiting_on_owner: { en: 'WAITING ON OWNER', hi: 'मालिक का इंतज़ार' },
  rm_t_deposit_done_body: {
    en: 'Deposit settled directly between you — the owner has acknowledged it.',
    hi: 'मालिक ने बताया कि डिपॉज़िट मिल गया।',
  },
  rm_t_deposit_direct_body: {
    en: "Hand the security deposit to the owner directly (cash/UPI — whatever you both agree). Nuvato never holds it. Once you've agreed, tap below:",
    hi: 'डिपॉज़िट सीधे मालिक को दें (नकद या UPI, जैसा तय हो)। Nuvato इसे कभी नहीं रखता। बात तय होने पर नीचे दबाएँ:',
    easy: { en: 'Give the deposit to the owner yourself. Tap below:', hi: 'डिपॉज़िट खुद मालिक को दें। नीचे दबाएँ:' },
  },
  rm_t_agreement_first: {
    en: 'Before paying the {mode} you need to accept the rental agreement (see the “Rental agreement” card above). Tap “I agree — continue” there first.',
    hi: '{mode} देने से पहले किराये की शर्तें मान लें। ऊपर वाले कार्ड में “मैं सहमत हूँ — आगे बढ़ें” दबाएँ।',
  },
  rm_accept_to_unlock: {
    en: 'Accept the agreement above to unlock the deposit chips',
    hi: 'पहले ऊपर की शर्तें मान लें',
  },
  rm_t_renter_pays_cash: { en: 'Renter will pay you in cash', hi: 'किरायेदार आपको नकद देंगे' },
  rm_t_you_ack_cash: { en: 'You acknowledged cash receipt', hi: 'आपने बताया कि पैसे मिल गए' },
  x2_rental_management_acknowledge_here_once_you_have: {
    en: 'Acknowledge here once you have the {depLabel} in hand.{v}',
    hi: '{depLabel} हाथ में मिलने के बाद यहाँ पुष्टि करें।{v}',
    easy: { en: 'Got the {depLabel}? Tap here.{v}', hi: '{depLabel} मिल गए? यहाँ दबाएँ।{v}' },
  },
  x2_rental_management_marked_received_verify_the_pickup: {
    en: 'Marked the {depLabel} received. Verify the code when you meet.',
    hi: '{depLabel} मिला दर्ज हुआ। सौंपते समय पिकअप कोड जाँचें।',
    easy: { en: 'You have the {depLabel}. Next, check the code.', hi: '{depLabel} मिल गए। अब पिकअप कोड जाँचें।' },
  },
  rm_acknowledged: { en: '✓ ACKNOWLEDGED', hi: '✓ पैसे मिल गए' },
  rm_t_you_promised_cash: { en: 'You promised to pay cash', hi: 'आपने नकद देने का वादा किया' },
  rm_t_owner_ack_your_cash: { en: 'Owner acknowledged your cash', hi: 'मालिक ने बताया कि पैसे मिल गए' },
  x2_rental_management_bring_in_cash_at_pickup: {
    en: 'Bring the {depLabel} in cash when you meet. The owner will acknowledge it.',
    hi: 'पिकअप पर {depLabel} नकद लेकर आएँ। मिलने पर मालिक "स्वीकार" दबाएँगे।',
    easy: { en: 'Bring the {depLabel} in cash.', hi: '{depLabel} नकद लेकर आएँ।' },
  },
  x2_rental_management_owner_confirmed_receipt_of_you: {
    en: 'The owner confirmed receipt of the {depLabel}. You can now show your code.',
    hi: 'मालिक ने {depLabel} मिलने की पुष्टि कर दी। अब आप अपना पिकअप कोड दिखा सकते हैं।',
    easy: {
      en: 'The owner got the {depLabel}. Now show your code.',
      hi: 'मालिक को {depLabel} मिल गए। अब अपना कोड दिखाएँ।',
    },
  },
  rm_t_return_cash_to_renter: { en: 'Return cash to renter', hi: 'किरायेदार को पैसे लौटाएँ' },
  rm_t_you_confirmed_cash_return: { en: 'You confirmed cash return', hi: 'आपने बताया कि पैसे लौटा दिए' },
  x2_rental_management_renter_wants_to_cancel_physically: {
    en: 'The renter has cancelled. Hand back the {depLabel} you took, then tap below.',
    hi: 'किरायेदार ने रद्द कर दिया। डिपॉज़िट में लिए {depLabel} हाथ से वापस दें, फिर नीचे टैप करें।',
    easy: {
      en: 'The renter has cancelled. Give back the {depLabel}, then tap below.',
      hi: 'किरायेदार ने रद्द कर दिया। {depLabel} वापस दें, फिर नीचे दबाएँ।',
    },
  },
  rm_cancel_refund_share: {
    en: '{pct}% of the rent already paid has to be given back. Do this between yourselves.',
    hi: 'दिए जा चुके किराये का {pct}% लौटाना बनता है। इसे आपस में निपटा लें।',
  },
  rm_you_cancel_return_cash: {
    en: 'You have cancelled. Hand back the {depLabel} you took, then tap below.',
    hi: 'आपने रद्द कर दिया। {depLabel} वापस दें, फिर नीचे दबाएँ।',
  },
  rm_owner_cancels_returns_cash: {
    en: 'The owner has cancelled. The date is no longer yours. The {depLabel} is still to come back.',
    hi: 'मालिक ने रद्द कर दिया। यह तारीख अब आपकी नहीं है। {depLabel} वापस मिलना बाकी है।',
  },
  rm_t_cancel_came_late: { en: 'Not cancelled after all', hi: 'बुकिंग रद्द नहीं हुई' },
  rm_t_cancel_came_late_body: {
    en: 'It had begun before, so the rental goes on.',
    hi: 'बुकिंग इससे पहले शुरू हो चुकी थी, इसलिए वह चालू है।',
  },
  rmx_cash_marked: {
    en: 'You marked the {dep} returned.',
    hi: 'आपने {dep} लौटाया दर्ज किया।',
    easy: { en: 'You gave back the {dep}.', hi: 'आपने {dep} लौटा दिए।' },
  },
  rm_ack_waiting_renter: { en: '✓ ACKNOWLEDGED — WAITING ON RENTER', hi: '✓ दर्ज हुआ — किरायेदार का इंतज़ार' },
  x2_rental_management_cancellation_pending_waiting_for_cas: {
    en: 'Cancelled — waiting for your cash',
    hi: 'बुकिंग रद्द — नकद वापसी का इंतज़ार',
    easy: { en: 'Cancelled. Waiting for your money', hi: 'बुकिंग रद्द। आपके पैसों का इंतज़ार' },
  },
  rm_t_owner_returning_cash: { en: 'Owner is returning your cash', hi: 'मालिक आपके पैसे लौटा रहे हैं' },
  x2_rental_management_you_asked_to_cancel_owner: {
    en: 'You have cancelled. The owner will return the {depLabel}.',
    hi: 'आपने रद्द कर दिया। मालिक लिए गए {depLabel} लौटाएँगे।',
    easy: {
      en: 'You have cancelled. The owner gives back the {depLabel}.',
      hi: 'आपने रद्द कर दिया। मालिक {depLabel} लौटाएँगे।',
    },
  },
  x2_rental_management_owner_marked_your_returned_confirm: {
    en: 'The owner marked your {depLabel} returned. Confirm on the next card once you have it.',
    hi: 'मालिक ने आपका {depLabel} लौटाया दर्ज किया है। नकद मिलने के बाद अगले कार्ड में पुष्टि करें।',
    easy: {
      en: 'The owner says: {depLabel} given back. Got it? Say so on the next card.',
      hi: 'मालिक ने बताया कि {depLabel} लौटा दिए। मिल गए? अगले कार्ड में बताएँ।',
    },
  },
  rm_t_confirm_got_cash: { en: 'Confirm you got your cash back', hi: 'पैसे वापस मिल गए? यहाँ बताएँ' },
  rm_t_you_confirmed_receipt: { en: 'You confirmed receipt of cash', hi: 'आपने बताया कि पैसे वापस मिल गए' },
  x2_rental_management_owner_marked_returned_tap_below: {
    en: 'The owner marked the {depLabel} returned. Tap below only once you have it in hand.',
    hi: 'मालिक ने {depLabel} लौटाया दर्ज किया है। नकद हाथ में मिलने के बाद ही नीचे टैप करें।',
    easy: { en: 'Got the {depLabel} back? Only then tap below.', hi: '{depLabel} वापस मिल गए? तभी नीचे दबाएँ।' },
  },
  x2_rental_management_cancellation_finalised: { en: 'Cancellation finalised.', hi: 'रद्द करना पूरा हुआ।' },
  rm_confirmed_cancelled: { en: '✓ CONFIRMED — CANCELLED', hi: '✓ पैसे वापस मिले — बुकिंग रद्द' },
  rm_t_waiting_renter_cash: { en: 'Waiting for renter to confirm cash receipt', hi: 'किरायेदार के जवाब का इंतज़ार' },
  rm_t_renter_confirmed_receipt: { en: 'Renter confirmed receipt', hi: 'किरायेदार ने बताया कि पैसे मिल गए' },
  x2_rental_management_you_marked_the_returned_renter: {
    en: 'You marked the {depLabel} returned. The renter will confirm.',
    hi: 'आपने {depLabel} लौटाया दर्ज किया। किरायेदार पुष्टि करेंगे।',
    easy: {
      en: 'You gave back the {depLabel}. Waiting for the renter.',
      hi: 'आपने {depLabel} लौटा दिए। अब किरायेदार का इंतज़ार है।',
    },
  },
  rm_t_sent_reminder: { en: 'You sent a deposit reminder', hi: 'आपने डिपॉज़िट की याद दिलाई' },
  rm_t_sent_reminder_body: {
    en: "Renter has been nudged. Once they confirm the direct hand-over, you'll see the next step here.",
    hi: 'किरायेदार को याद दिला दिया है। उनके जवाब के बाद अगला कदम यहाँ दिखेगा।',
  },
  rm_t_owner_waiting_deposit: { en: 'Owner is waiting for your deposit', hi: 'मालिक आपके डिपॉज़िट का इंतज़ार कर रहे हैं' },
  x2_rental_management_first_accept_the_rental_agreement: {
    en: 'First accept the rental agreement above. "I agree — continue" opens the deposit step.',
    hi: 'पहले ऊपर दिया किराया समझौता स्वीकार करें। "मैं सहमत हूँ — आगे बढ़ें" दबाते ही डिपॉज़िट वाला हिस्सा खुल जाएगा।',
    easy: { en: 'First say yes to the terms above.', hi: 'पहले ऊपर की शर्तों पर हाँ कहें।' },
  },
  rm_t_hand_deposit_body: {
    en: 'Hand the deposit to the owner directly (cash/UPI as you both agree) — Nuvato never holds it:',
    hi: 'डिपॉज़िट सीधे मालिक को दें (नकद या UPI, जैसा तय हो)। Nuvato इसे कभी नहीं रखता:',
  },
  x_rental_management_accept_the_agreement_above: {
    en: 'Accept the agreement above first',
    hi: 'पहले ऊपर की शर्तें मान लें',
  },
  x2_rental_management_hand_over_confirmed_waiting_on: {
    en: '(Hand-over confirmed — waiting on the owner)',
    hi: '(सौंपना पक्का — मालिक की पुष्टि का इंतज़ार)',
    easy: { en: '(Waiting for the owner)', hi: '(मालिक का इंतज़ार)' },
  },
  x2_rental_management_deposit_settled: {
    en: '(Deposit settled)',
    hi: '(डिपॉज़िट निपट गया)',
    easy: { en: '(Deposit paid)', hi: '(डिपॉज़िट दे दिया)' },
  },
  rm_t_deposit_update: { en: 'Deposit update', hi: 'डिपॉज़िट की जानकारी' },
  rm_t_declined: { en: 'Declined', hi: 'नामंज़ूर' },
  rm_t_owner_declined_body: { en: 'Owner declined the request.', hi: 'मालिक ने अनुरोध नामंज़ूर किया।' },
  rm_t_deposit_settled_you: { en: 'Your deposit is settled', hi: 'मालिक को आपका डिपॉज़िट मिल गया' },
  rm_t_deposit_settled_renter: { en: "Renter's deposit is settled", hi: 'किरायेदार का डिपॉज़िट मिल गया' },
  rm_t_pickup_next: { en: 'Ready to begin', hi: 'अब शुरू कर सकते हैं' },
  rm_t_show_pickup_body: {
    en: 'Show your code when you meet: the owner checks it, and the rental begins.',
    hi: 'मिलने पर अपना कोड दिखाएँ। मालिक उसे जाँचेंगे, और बुकिंग शुरू हो जाएगी।',
  },
  rm_t_verify_pickup_body: {
    en: "Verify the renter's 6-digit code when you meet.",
    hi: 'मिलने पर किरायेदार का 6 अंकों का कोड जाँचें।',
  },
  rm_t_deposit_pickup_done: {
    en: 'The rental has begun.',
    hi: 'बुकिंग शुरू हो गई।',
  },
  rm_t_pickup_off: { en: 'This rental is cancelled.', hi: 'यह बुकिंग रद्द है।' },
  rm_handover_complete: { en: '✓ STARTED', hi: '✓ बुकिंग शुरू हो गई' },
  rm_t_pickup_verified: { en: 'Pickup verified — rental is active', hi: 'कोड सही है — बुकिंग चालू है' },
  rm_t_collected_body: {
    en: "You've collected the item. When you're ready to give it back, tap Initiate return.",
    hi: 'चीज़ आपको मिल गई है। लौटानी हो तो "वापसी शुरू करें" दबाएँ।',
  },
  rm_t_handed_over_body: {
    en: 'The renter has the item. When you have it again, tap “Mark completed”.',
    hi: 'चीज़ किरायेदार के पास है। आपको वापस मिल जाए, तब "पूरा हुआ" दबाएँ।',
  },
  rm_t_both_complete: {
    en: 'Both sides have marked this complete. Closing out…',
    hi: 'दोनों ने इसे पूरा बताया है। बंद किया जा रहा है…',
  },
  rm_t_active_renter_body: {
    en: "Rental is active. When you're done, tap Mark completed. Owner will also tap Mark completed to close it out.",
    hi: 'बुकिंग चालू है। काम हो जाने पर "पूरा हुआ" दबाएँ। मालिक के भी दबाने पर यह बंद होगी।',
  },
  rm_t_active_owner_body: {
    en: 'Rental is active. When the renter is done, both of you tap Mark completed to close it out.',
    hi: 'बुकिंग चालू है। खत्म होने पर आप दोनों "पूरा हुआ" दबाएँ।',
  },
  rm_t_other_marked_complete: {
    en: 'The {who} has marked this complete. Tap “Mark completed” once you agree and the rental will close. Auto-closes in 7 days if no one acts.',
    hi: '{who} ने इसे पूरा बताया है। आप सहमत हों तो "पूरा हुआ" दबाएँ। कुछ न करने पर यह 7 दिन में अपने आप बंद हो जाएगा।',
  },
  rm_t_you_marked_complete: {
    en: 'You marked this complete. Waiting for the other side to confirm.',
    hi: 'आपने इसे पूरा बताया है। अब सामने वाले का इंतज़ार है।',
  },
  rm_t_you_initiated_return: { en: 'You initiated the return', hi: 'आपने वापसी शुरू की' },
  rm_t_owner_verified_return: { en: 'Owner verified the return', hi: 'मालिक ने बताया कि चीज़ लौट आई' },
  rm_t_return_complete: { en: 'Return complete', hi: 'वापसी पूरी हुई' },
  rm_t_show_return_body: {
    en: 'Show your 6-digit return code so the owner can confirm. Take return photos for your records.',
    hi: 'मालिक को अपना 6 अंकों का वापसी कोड दिखाएँ। अपने पास रखने के लिए फ़ोटो भी ले लें।',
  },
  x2_rental_management_both_parties_confirmed_closing_out: {
    en: 'Both parties confirmed — closing out.',
    hi: 'दोनों ने पुष्टि कर दी — बंद किया जा रहा है।',
    easy: { en: 'You both said that it is done.', hi: 'दोनों ने बताया: हो गया।' },
  },
  rm_t_owner_verified_free: {
    en: 'The owner has marked it complete. Tap Mark completed to close out.',
    hi: 'मालिक ने वापसी पूरी बताई है। बुकिंग बंद करने के लिए "पूरा हुआ" दबाएँ।',
  },
  rm_t_waiting_renter_free: {
    en: 'Waiting for the renter to tap Mark completed too.',
    hi: 'किरायेदार के "पूरा हुआ" दबाने का इंतज़ार है।',
  },
  rm_t_renter_returning: { en: 'Renter is returning the item', hi: 'किरायेदार चीज़ लौटा रहे हैं' },
  rm_t_you_marked_completion: { en: 'You marked completion', hi: 'आपने इसे पूरा बताया' },
  rm_t_verify_return_body: {
    en: "Verify the renter's return code, take return photos for evidence, then tap Mark completed.",
    hi: 'किरायेदार का वापसी कोड जाँचें, सबूत के लिए फ़ोटो लें, फिर "पूरा हुआ" दबाएँ।',
  },
  rm_t_return_overdue: { en: 'The return is overdue', hi: 'लौटाने का दिन निकल गया' },
  rm_t_overdue_owner_body: {
    en: 'Is it back with you? Say so, and others can rent it. If it isn’t back, say that below: without a word from you two, the rental closes by itself.',
    hi: 'चीज़ वापस मिल गई? बताएँ, ताकि दूसरे उसे किराये पर ले सकें। नहीं मिली, तो नीचे बताएँ: दोनों ने कुछ न कहा, तो बुकिंग अपने आप बंद हो जाएगी।',
  },
  rm_t_overdue_renter_body: {
    en: 'Please bring it back, and show your return code there.',
    hi: 'चीज़ लौटा दें, और वहाँ अपना वापसी कोड दिखाएँ।',
  },
  rm_t_rental_closed: { en: 'Rental closed', hi: 'बुकिंग बंद हुई' },
  rm_t_rental_closed_body: {
    en: 'Nobody objected in time. Is something not back yet? Say so below within 7 days, or report it.',
    hi: 'समय पर किसी ने आपत्ति नहीं की। कुछ वापस नहीं मिला? 7 दिन के अंदर नीचे बताएँ, या शिकायत करें।',
  },
  rm_t_rental_complete: { en: 'Rental complete', hi: 'बुकिंग पूरी हुई' },
  rm_t_thanks_renter: {
    en: 'Thanks for renting through Nuvato. Leave a rating for the owner.',
    hi: 'Nuvato से किराये पर लेने के लिए धन्यवाद। मालिक को रेटिंग दें।',
  },
  rm_t_thanks_owner: {
    en: 'Thanks for renting out through Nuvato. Leave a rating for the renter.',
    hi: 'Nuvato से किराये पर देने के लिए धन्यवाद। किरायेदार को रेटिंग दें।',
  },
  rm_t_refund_initiated: { en: 'Deposit refund initiated', hi: 'डिपॉज़िट की वापसी शुरू हुई' },
  x2_rental_management_refund_of_nc_is_being: {
    en: 'A refund of ₹{v} is being processed.',
    hi: '₹{v} वापस आ रहे हैं।',
  },
  rm_t_request_cancelled_body: { en: 'Request cancelled.', hi: 'अनुरोध रद्द हुआ।' },
  x2_rental_management_counter_offer: {
    en: 'Counter offer',
    hi: 'जवाबी ऑफ़र',
    easy: { en: 'A new price', hi: 'नया दाम' },
  },
  rm_t_offer: { en: 'Offer', hi: 'ऑफ़र' },
  rmx_proposes: { en: '{who} proposes ₹{amount}', hi: '{who} का दाम: ₹{amount}' },
  x2_rental_management_was_nc: { en: ' (was ₹{v})', hi: ' (पहले ₹{v})' },
  rm_actioned: { en: '(actioned)', hi: '(जवाब दिया गया)' },
  rm_t_terms: { en: 'Rental terms', hi: 'किराये की शर्तें' },
  rm_t_agreement_accepted: { en: 'Agreement accepted', hi: 'शर्तें मान ली गईं' },
  rm_t_agreement_accepted_body: {
    en: 'Renter has accepted the rental terms.',
    hi: 'किरायेदार ने किराये की शर्तें मान ली हैं।',
  },
  rm_t_visit_confirmed: { en: 'Visit confirmed', hi: 'मिलना पक्का हुआ' },
  x2_rental_management_scheduled_for: { en: 'Scheduled for {v}.', hi: '{v} के लिए तय।' },
  rm_t_visit_confirmed_body: { en: 'Visit confirmed.', hi: 'मिलना पक्का हुआ।' },
  rm_t_offer_accepted: { en: 'Offer accepted', hi: 'ऑफ़र मंज़ूर हुआ' },
  x2_rental_management_new_total_nc: { en: 'New total: ₹{v}', hi: 'नया कुल: ₹{v}' },
  rm_t_visit_proposed: { en: 'Visit proposed', hi: 'मिलने का समय सुझाया' },
  x2_rental_management_proposed_time: {
    en: 'Proposed time: {v}{v2}',
    hi: 'प्रस्तावित समय: {v}{v2}',
    easy: { en: 'Time: {v}{v2}', hi: 'समय: {v}{v2}' },
  },
  rm_t_visit_proposed_body: { en: 'Visit proposed.', hi: 'मिलने का समय सुझाया गया है।' },
  rm_t_location_update: { en: 'Location update', hi: 'लोकेशन की जानकारी' },
  x2_rental_management_rental_agreement_action_required: {
    en: 'Rental agreement — action required',
    hi: 'किराया समझौता — कार्रवाई ज़रूरी',
    easy: { en: 'The terms: read them and say yes', hi: 'किराये की शर्तें: पढ़ें और हाँ कहें' },
  },
  x2_rental_management_review_and_accept_the_rental: {
    en: 'Review and accept the rental terms to open the deposit step:\n\n{v}',
    hi: 'डिपॉज़िट का चरण खोलने के लिए नीचे दी गई किराये की शर्तें पढ़कर स्वीकार करें:\n\n{v}',
    easy: { en: 'Read the terms and say yes:\n\n{v}', hi: 'शर्तें पढ़ें और हाँ कहें:\n\n{v}' },
  },
  rm_accept_terms_free: {
    en: 'Review and accept the rental terms. Then it can begin:\n\n{v}',
    hi: 'किराये की शर्तें पढ़कर हाँ कहें। फिर चीज़ ले सकते हैं:\n\n{v}',
  },
  rm_t_terms_then_pickup: {
    en: 'Once the renter has accepted the terms, it can begin.',
    hi: 'किरायेदार के शर्तें मानते ही बुकिंग शुरू हो सकती है।',
  },
  rm_t_standard_terms: { en: 'Standard rental terms apply.', hi: 'किराये की आम शर्तें लागू हैं।' },
  rm_t_update: { en: 'Update', hi: 'नई जानकारी' },
  rm_t_admin_note: { en: 'Admin note', hi: 'एडमिन का संदेश' },
  rm_t_admin_note_body: {
    en: 'A report has been filed and will be reviewed.',
    hi: 'शिकायत दर्ज हुई है। इसकी समीक्षा होगी।',
  },
} satisfies Texts;
