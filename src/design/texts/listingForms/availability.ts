import type { Texts } from '@/design/language/text';

/** Whether a rental is free or taken. */
export const availability = {
  x2_availability_contr_available: { en: 'Available', hi: 'उपलब्ध' },
  x2_availability_contr_unavailable: { en: 'Unavailable. {v}', hi: 'उपलब्ध नहीं। {v}' },
  x_availability_contr_not_available_right_now: { en: 'Not available right now', hi: 'अभी उपलब्ध नहीं' },
  x2_availability_contr_the_owner_has_marked_this: {
    en: 'The owner has marked this as taken.',
    hi: 'मालिक ने बताया है कि यह अभी खाली नहीं है।',
  },
  x_availability_contr_photos_details_and_everything_else: {
    en: 'Photos and details stay visible. The pickup place shows once it is free again.',
    hi: 'फ़ोटो और जानकारी दिखती रहेगी। लेने की जगह तब दिखेगी जब यह खाली होगा।',
  },
  x2_availability_contr_we_ll_tell_you_when: { en: "We'll tell you when it's free", hi: 'खाली होते ही हम आपको बताएँगे' },
  x2_availability_contr_tell_me_when_it_s: { en: "Tell me when it's free", hi: 'खाली होने पर मुझे बताएँ' },
  x_availability_contr_people_are_waiting_on_this: {
    en: '{waitingCount} people are waiting on this',
    hi: 'इंतज़ार करने वाले: {waitingCount}',
  },
  av_title: { en: 'Available right now?', hi: 'क्या यह अभी खाली है?' },
  av_yes: { en: "Yes, it's free", hi: 'हाँ, खाली है' },
  av_taken: { en: 'Taken', hi: 'खाली नहीं' },
  av_saving: { en: 'Saving…', hi: 'सेव हो रहा है…' },
  av_why: {
    en: 'Why? Renters see this. Tap to add, tap again to remove.',
    hi: 'वजह? यह किरायेदारों को दिखेगी। चुनने के लिए दबाएँ, हटाने के लिए फिर दबाएँ।',
  },
  av_reason_occupied: { en: 'Occupied right now', hi: 'अभी भरा हुआ है' },
  av_reason_maintenance: { en: 'Under maintenance', hi: 'मरम्मत चल रही है' },
  av_reason_offline: { en: 'Booked offline', hi: 'ऐप के बाहर बुक हो गया' },
  av_reason_break: { en: 'Taking a break', hi: 'थोड़ा विराम' },
  av_free_on: { en: 'Expect it free on (optional)', hi: 'कब तक खाली होगा (ज़रूरी नहीं)' },
  av_note_free: {
    en: 'Marking it taken keeps your listing live and costs nothing. You keep every day you paid for.',
    hi: '"खाली नहीं" चुनने पर भी लिस्टिंग दिखती रहेगी और कोई फ़ीस नहीं लगेगी। आपके खरीदे हुए दिन बने रहेंगे।',
  },
  av_note_taken: {
    en: 'Your listing stays live with an Unavailable tag. Switching back is instant, and anyone waiting gets told.',
    hi: 'लिस्टिंग "उपलब्ध नहीं" के साथ दिखती रहेगी। आप "हाँ, खाली है" चुनेंगे, तो इंतज़ार करने वालों को तुरंत खबर जाएगी।',
  },
  av_blocked_title: { en: 'Still showing as Unavailable', hi: 'अब भी "उपलब्ध नहीं" दिख रहा है' },
  av_blocked_body: {
    en: "You've set it to free, but all {total} are marked as taken. Free at least one to start getting enquiries again.",
    hi: 'आपने इसे खाली बताया है, पर सभी {total} भरे हुए दर्ज हैं। फिर से अनुरोध पाने के लिए कम से कम एक खाली करें।',
  },
  av_free_all: { en: 'Mark all as free', hi: 'सभी को खाली करें' },
  st_title: { en: 'How many do you have?', hi: 'आपके पास कितने हैं?' },
  st_total: { en: 'In total', hi: 'कुल' },
  st_out: { en: 'Out right now', hi: 'अभी किराये पर' },
  st_free: { en: '{n} free', hi: '{n} खाली' },
  st_note: {
    en: 'Renters see "{free} of {total} available". When none is left, it shows Unavailable.',
    hi: 'किरायेदारों को "{total} में से {free} उपलब्ध" दिखेगा। आखिरी वाला जाते ही कार्ड पर अपने आप "उपलब्ध नहीं" आ जाएगा।',
  },
} satisfies Texts;
