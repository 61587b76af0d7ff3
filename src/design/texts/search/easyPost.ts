import type { Texts } from '../../language/text';

export const easyPost = {
  ezp_titleMarket: { en: 'Sell something', hi: 'कुछ बेचें' },
  ezp_titleRentals: { en: 'Rent something out', hi: 'किराये पर दें' },
  ezp_step1: { en: '1. Add photos', hi: '1. फ़ोटो जोड़ें' },
  ezp_step2: { en: '2. Say what it is', hi: '2. बताएँ क्या है' },
  ezp_step3: { en: '3. Check it', hi: '3. जाँच लें' },
  ezp_addPhoto: { en: 'Add photo', hi: 'फ़ोटो जोड़ें' },
  ezp_holdToSpeak: { en: 'Hold and speak', hi: 'दबाकर बोलें' },
  ezp_listening: { en: 'Listening…', hi: 'सुन रहे हैं…' },
  ezp_thinking: { en: 'Writing it down…', hi: 'लिख रहे हैं…' },
  ezp_speakHint: {
    en: 'Say what it is, what shape it is in, and the price you want.',
    hi: 'बताएँ क्या है, हालत कैसी है, और कितने में देना है।',
  },
  ezp_again: { en: 'Say it again', hi: 'फिर से बोलें' },
  ezp_looksRight: { en: 'Looks right — continue', hi: 'सही है — आगे बढ़ें' },
  ezp_hearIt: { en: 'Hear it', hi: 'सुनें' },
  ezp_noPrice: {
    en: 'No price yet — you can add one on the next screen.',
    hi: 'कीमत नहीं बताई — अगली स्क्रीन पर जोड़ सकते हैं।',
  },
  ezp_unsure: { en: 'Check this one carefully — some of it may be wrong.', hi: 'इसे ध्यान से जाँच लें — कुछ ग़लत हो सकता है।' },
  ezp_needPhoto: { en: 'Add at least one photo first.', hi: 'पहले कम से कम एक फ़ोटो जोड़ें।' },
  ezp_failed: {
    en: 'Could not catch that. Try again in a quieter spot.',
    hi: 'सुनाई नहीं दिया। शांत जगह पर फिर कोशिश करें।',
  },
  ezp_micDenied: { en: 'Nuvato needs the microphone to hear you.', hi: 'सुनने के लिए Nuvato को माइक्रोफ़ोन चाहिए।' },
  ezp_serviceFailed: {
    en: 'Posting by voice is not working just now. Try again in a while.',
    hi: 'बोलकर पोस्ट करने की सेवा अभी नहीं चल रही। थोड़ी देर बाद फिर कोशिश करें।',
  },
  ezp_typeInstead: { en: 'Type it instead', hi: 'लिखकर पोस्ट करें' },
} satisfies Texts;
