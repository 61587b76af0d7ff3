import { addRefusals } from '../../language/friendlyError';

addRefusals({
  event_not_found: { en: "This event isn't listed any more.", hi: 'यह इवेंट अब सूची में नहीं है।' },
  event_not_live: { en: "This event isn't live at the moment.", hi: 'यह इवेंट अभी लाइव नहीं है।' },
  event_not_yours: {
    en: 'Only its organiser can call this event off.',
    hi: 'इस इवेंट को सिर्फ़ इसके आयोजक रद्द कर सकते हैं।',
  },
  event_over: { en: 'This event is over.', hi: 'यह इवेंट खत्म हो चुका है।' },
  event_locked: { en: 'Unlock this event to comment.', hi: 'कमेंट करने के लिए इवेंट अनलॉक करें।' },
  duplicate_event: { en: 'This event is listed already.', hi: 'यह इवेंट पहले से सूची में है।' },
  event_title_too_short: { en: 'The title needs at least 5 letters.', hi: 'नाम में कम से कम 5 अक्षर लिखें।' },
  event_dates_required: { en: 'Pick at least one date that is still to come.', hi: 'आगे की कम से कम एक तारीख चुनें।' },
  event_too_many_dates: { en: 'An event can have up to 60 dates.', hi: 'एक इवेंट में 60 तारीखें तक हो सकती हैं।' },
  event_date_too_far: { en: 'Pick dates within the next 90 days.', hi: 'अगले 90 दिनों के अंदर की तारीखें चुनें।' },
  event_comment_length: { en: 'A comment can have 1 to 500 letters.', hi: 'कमेंट में 1 से 500 अक्षर लिखें।' },
  event_comment_not_found: { en: 'This comment has been removed.', hi: 'यह कमेंट हटाया जा चुका है।' },
  event_correction_empty: { en: 'Write what should change, or add a photo.', hi: 'लिखें कि क्या बदलना है, या फ़ोटो जोड़ें।' },
  event_corrections_waiting: {
    en: 'Your earlier corrections of this event are still being checked.',
    hi: 'इस इवेंट पर आपके पिछले सुधार अभी जाँचे जा रहे हैं।',
  },
  event_case_decided: { en: 'This has been decided already.', hi: 'इस पर फ़ैसला हो चुका है।' },
});
