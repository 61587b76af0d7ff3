import type { Texts } from '@/design/language/text';

/** An employer calls a worker who is needed at once. */
export const hireAlert = {
  huaox_urgent_hire_request: { en: 'Urgent work for you', hi: 'आपके लिए तुरंत का काम' },
  huaox_paused_request: { en: 'Work offer on hold', hi: 'काम का बुलावा, अभी रुका हुआ' },
  huaox_employer: { en: 'An employer', hi: 'काम देने वाले' },
  huaox_an_employer_urgently_wants_to: {
    en: 'You are needed for work right away.',
    hi: 'आपको अभी काम पर बुलाया जा रहा है।',
  },
  huaox_you_can_still_respond: { en: 'You can still answer.', hi: 'आप अब भी जवाब दे सकते हैं।' },
  huaox_attempt_of_3: { en: 'Call {attempt_no} of 3', hi: '3 में से कॉल {attempt_no}' },
  huaox_accept: {
    en: 'Accept',
    hi: 'हाँ, काम करना है',
    easy: { en: 'Yes, I want the work', hi: 'हाँ, काम करना है' },
  },
  huaox_pause_call_me_later: { en: 'Call me later', hi: 'मुझे बाद में बुलाएँ' },
  huaox_reject: { en: 'Decline', hi: 'मना करें', easy: { en: 'No, I can’t', hi: 'नहीं, नहीं हो पाएगा' } },
  huaox_later: { en: 'Close for now', hi: 'अभी बंद करें' },
  huaox_open_chat: { en: 'Open the chat', hi: 'चैट खोलें' },
  huaox_over: { en: 'The call is over', hi: 'बुलावा खत्म हो चुका है' },
  huaox_too_late: {
    en: 'Your answer came too late. If you still want the work, write to them in the chat.',
    hi: 'आपका जवाब देर से पहुँचा। काम अब भी करना हो, तो चैट में लिखें।',
  },

  huaox_when_will_you_be_available: { en: 'When should they call you?', hi: 'आपको कब बुलाएँ?' },
  huaox_in_1_hour: { en: 'In 1 hour', hi: '1 घंटे बाद' },
  huaox_in_3_hours: { en: 'In 3 hours', hi: '3 घंटे बाद' },
  huaox_tonight_7_pm: { en: 'Today at 7 pm', hi: 'आज शाम 7 बजे' },
  huaox_tomorrow_9_am: { en: 'Tomorrow at 9 am', hi: 'कल सुबह 9 बजे' },
  huaox_just_pause_no_time: { en: 'I can’t say yet', hi: 'अभी पता नहीं' },
  huaox_back: { en: 'Back', hi: 'वापस' },
} satisfies Texts;
