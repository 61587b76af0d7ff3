/**
 * Holds the messages of the dictation field in English and Hindi, and picks a set by the start of
 * the language tag. "hi", "hi-en" and "Hinglish" all begin with "hi" and get Hindi; any other tag
 * gets English. `recording` and `transcribing` must keep the names of the dictation states, since
 * `VoiceField` looks them up by state.
 */
const en = {
  recording: 'Recording… tap stop when done',
  transcribing: 'Transcribing…',
  permTitle: 'Microphone permission needed',
  permBody: 'Enable microphone access in your device settings to use voice input.',
  shortTitle: 'Hold the mic a bit longer',
  shortBody: 'Tap and speak for at least half a second.',
  failTitle: "Couldn't transcribe",
  failBody: 'Voice service unavailable right now. Please type instead.',
};
/**
 * Typed after `en`, so a key missing here fails to compile.
 */
const hi: typeof en = {
  recording: 'रिकॉर्ड हो रहा है… हो जाए तो स्टॉप दबाएं',
  transcribing: 'लिखा जा रहा है…',
  permTitle: 'माइक की अनुमति चाहिए',
  permBody: 'बोलकर लिखने के लिए फ़ोन की सेटिंग में माइक चालू करें।',
  shortTitle: 'माइक थोड़ा देर दबाए रखें',
  shortBody: 'कम से कम आधा सेकंड बोलें।',
  failTitle: 'लिखा नहीं जा सका',
  failBody: 'वॉइस सेवा अभी उपलब्ध नहीं है। कृपया टाइप करें।',
};

/** A dictation field speaks the language that it listens for, whatever the app's is. */
export const voiceFieldTexts = (lang: string) => (/^hi/i.test(lang) ? hi : en);
