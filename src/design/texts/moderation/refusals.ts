/*
 * Teaches the error lookup what to say, in English and Hindi, when the backend turns a request
 * down. Nothing is exported: the call runs once as the module is imported, and until then the
 * lookup has none of these sentences. refusals.test.ts finds this module by the end of its file
 * name, imports it for that effect and then checks the codes against the SQL schemas.
 */
import { addRefusals } from '../../language/friendlyError';

// Each key has to equal the code given to `refuse` in the SQL, letter for letter; a code renamed
// on one side alone loses its sentence. The test asks for `task_full: ×` in Hindi and takes the
// code as known only if Devanagari letters come back, so an `hi` text needs some.
addRefusals({
  case_decided: {
    en: 'This has been decided already. Nothing was changed.',
    hi: 'इस पर फ़ैसला पहले ही हो चुका है। कुछ नहीं बदला।',
  },
  not_a_level_rule: { en: 'This is no verification rule.', hi: 'यह वेरिफ़िकेशन का नियम नहीं है।' },
  level_unknown: { en: 'There is no such verification level.', hi: 'वेरिफ़िकेशन का ऐसा कोई लेवल नहीं है।' },
  invalid_setting: { en: "This setting can't have that value.", hi: 'इस सेटिंग में यह मान नहीं चलेगा।' },
  just_done: {
    en: 'Somebody else has just done the same to this person. Nothing was changed. If both are meant, try again in a minute.',
    hi: 'यही कार्रवाई अभी किसी और ने इस सदस्य पर की है। कुछ नहीं बदला। अगर दोनों ज़रूरी हैं, तो एक मिनट बाद फिर कोशिश करें।',
  },
  entry_not_found: { en: 'There is no such post in that module.', hi: 'उस मॉड्यूल में ऐसी कोई पोस्ट नहीं मिली।' },
  report_decided: { en: 'This report has been decided already.', hi: 'इस शिकायत पर फ़ैसला हो चुका है।' },
  poster_gone: { en: 'Whoever posted this has no account any more.', hi: 'इसे डालने वाले का खाता अब नहीं है।' },
  fraud_case_exists: { en: 'A case about this is open already.', hi: 'इस पर एक केस पहले से खुला है।' },
  fraud_case_not_found: { en: 'There is no such case.', hi: 'ऐसा कोई केस नहीं है।' },
  fraud_case_resolved: { en: 'This case is resolved.', hi: 'यह केस निपट चुका है।' },
  member_banned: { en: 'This account is banned already.', hi: 'यह खाता पहले से बंद है।' },
  action_voted: { en: 'You have voted on this already.', hi: 'आप इस पर वोट दे चुके हैं।' },
  action_executed: { en: 'This has been done already.', hi: 'यह कार्रवाई हो चुकी है।' },
  not_case_member: { en: 'This account is not part of the case.', hi: 'यह खाता इस केस में नहीं है।' },
  amount_not_positive: { en: 'Enter a whole amount above 0.', hi: '0 से बड़ी पूरी संख्या लिखें।' },
  task_not_found: { en: 'There is no such task.', hi: 'ऐसा कोई टास्क नहीं है।' },
  task_moved_on: {
    en: 'This task has moved on. Refresh to see where it stands.',
    hi: 'इस टास्क की स्थिति बदल चुकी है। रिफ़्रेश करके देखें।',
  },
  task_not_for_you: { en: 'This task is not open to you.', hi: 'यह टास्क आपके लिए नहीं है।' },
  task_over: { en: 'The time for this task is up.', hi: 'इस टास्क का समय खत्म हो गया है।' },
  task_full: { en: 'All slots of this task are taken.', hi: 'इस टास्क की सभी जगहें भर चुकी हैं।' },
  task_not_yours: { en: 'You are not working on this task.', hi: 'आप इस टास्क से जुड़े नहीं हैं।' },
  task_takes_no_claims: { en: 'Entries cannot be claimed for this task.', hi: 'इस टास्क में पोस्ट खुद से नहीं जोड़ी जा सकती।' },
  task_proof_empty: { en: 'Write what you have done.', hi: 'लिखें कि आपने क्या किया।' },
  task_proof_repeated: {
    en: 'You have sent this already. Say what is new.',
    hi: 'यह आप पहले ही भेज चुके हैं। लिखें कि नया क्या है।',
  },
  task_proofs_full: {
    en: 'You have sent as much as this task asks for. If something is rejected, you can send more.',
    hi: 'इस टास्क में जितना चाहिए, उतना आप भेज चुके हैं। कुछ नामंज़ूर हुआ, तो आप और भेज सकते हैं।',
  },
  task_hunt_is_moderators: {
    en: 'Only moderators can report posts for a task. Choose "Moderators", or another kind of task.',
    hi: 'टास्क के लिए शिकायत सिर्फ़ मॉडरेटर कर सकते हैं। "मॉडरेटर" या दूसरी तरह का टास्क चुनें।',
  },
  entry_not_yours: { en: 'You can claim only what you posted yourself.', hi: 'आप सिर्फ़ अपनी डाली पोस्ट जोड़ सकते हैं।' },
  entry_outside_task: {
    en: 'This post is not of the task’s module, city or time.',
    hi: 'यह पोस्ट इस टास्क के मॉड्यूल, शहर या समय की नहीं है।',
  },
  entry_counted: { en: 'This post has been counted already.', hi: 'यह पोस्ट पहले ही गिनी जा चुकी है।' },
  post_reported: { en: 'Your report of this post is still open.', hi: 'इस पोस्ट पर आपकी शिकायत अभी खुली है।' },
});
