type Steps = {
  rentals: 'create_listing' | 'verify_code' | 'pay_deposit' | 'acknowledge_cash' | 'mark_completed';
  marketplace: 'create_listing' | 'make_offer' | 'unlock_chat' | 'confirm_meetup' | 'mark_completed';
};
type Key = { [Module in keyof Steps]: `${Module}.${Steps[Module]}` }[keyof Steps];
/** A step that carries a legal or money risk. */
export type RiskyStep = { [Module in keyof Steps]: { module: Module; step: Steps[Module] } }[keyof Steps];

export type DisclaimerText = { title: string; bullets: string[] };
/** Raise the version with every change of meaning: everybody is then asked again. */
export type DisclaimerEntry = { version: number; en: DisclaimerText; hi?: DisclaimerText };

/** What people agree to before each step. A step without an entry asks nothing. */
export const DISCLAIMER_COPY: Partial<Record<Key, DisclaimerEntry>> = {
  'rentals.create_listing': {
    version: 1,
    en: {
      title: 'Before you publish the listing',
      bullets: [
        'It is yours to rent out, and your photos and details are true.',
        'Rent, deposit and damage are settled between you and the renter. Nuvato holds no money for you.',
        'Check who the renter is before you hand anything over.',
      ],
    },
    hi: {
      title: 'लिस्टिंग प्रकाशित करने से पहले',
      bullets: [
        'चीज़ किराये पर देने का हक आपका है, और फ़ोटो व जानकारी सही है।',
        'किराया, डिपॉज़िट और नुकसान का हिसाब आप और किरायेदार आपस में करेंगे। Nuvato आपका पैसा नहीं रखता।',
        'कुछ भी सौंपने से पहले जाँच लें कि किरायेदार कौन है।',
      ],
    },
  },
  'rentals.verify_code': {
    version: 1,
    en: {
      title: 'Before you enter the code',
      bullets: [
        'Enter it only when you stand together and the item changes hands.',
        'Look at the item together first, and take photos of its condition.',
        'The code counts as proof that the handover took place.',
      ],
    },
    hi: {
      title: 'कोड डालने से पहले',
      bullets: [
        'कोड तभी डालें जब दोनों साथ हों और चीज़ एक हाथ से दूसरे हाथ में जा रही हो।',
        'पहले चीज़ को साथ में देख लें और उसकी हालत की फ़ोटो ले लें।',
        'यह कोड इस बात का सबूत है कि चीज़ सौंप दी गई।',
      ],
    },
  },
  'rentals.pay_deposit': {
    version: 1,
    en: {
      title: 'Before you pay the deposit',
      bullets: [
        'The deposit goes straight to the owner. Nuvato does not hold it and cannot pay it back.',
        'See the item, and agree in the chat when and how you get the deposit back.',
        'Ask for a receipt, and keep it until the deposit is back.',
      ],
    },
    hi: {
      title: 'डिपॉज़िट देने से पहले',
      bullets: [
        'डिपॉज़िट सीधे मालिक को जाता है। Nuvato इसे न रखता है, न लौटा सकता है।',
        'चीज़ देख लें, और चैट में तय कर लें कि डिपॉज़िट कब और कैसे वापस मिलेगा।',
        'रसीद लें, और डिपॉज़िट वापस मिलने तक उसे सँभालकर रखें।',
      ],
    },
  },
  'rentals.acknowledge_cash': {
    version: 1,
    en: {
      title: 'Before you confirm the deposit',
      bullets: [
        'Confirm only once you have counted the money in your hand.',
        'From then on you owe it to the renter, less what you both agree for damage.',
        'Your confirmation is kept and counts in a dispute.',
      ],
    },
    hi: {
      title: 'डिपॉज़िट मिल गया, यह बताने से पहले',
      bullets: [
        'तभी पक्का करें जब पैसे हाथ में आ जाएँ और आपने गिन लिए हों।',
        'इसके बाद यह रकम किरायेदार को लौटानी है। नुकसान की कटौती वही होगी जो दोनों तय करें।',
        'आपने जो बताया, वह दर्ज रहता है और विवाद में माना जाता है।',
      ],
    },
  },
  'rentals.mark_completed': {
    version: 2,
    en: {
      title: 'Before you finish the rental',
      bullets: [
        'The item is back, and both of you have looked at it.',
        'Rent and damage are settled, or you have agreed how.',
        'If there is a deposit, it goes back next. The rental ends once the renter has it.',
      ],
    },
    hi: {
      title: 'बुकिंग पूरी करने से पहले',
      bullets: [
        'चीज़ वापस आ गई है और दोनों ने उसे देख लिया है।',
        'किराये और नुकसान का हिसाब हो चुका है, या तय है कि कैसे होगा।',
        'डिपॉज़िट दिया था, तो अब वह लौटेगा। किरायेदार को मिलते ही बुकिंग खत्म होगी।',
      ],
    },
  },
  'marketplace.create_listing': {
    version: 1,
    en: {
      title: 'Before you publish the listing',
      bullets: [
        'It is yours to sell, it is legal to sell, and your photos and details are true.',
        'You and the buyer settle payment and delivery. Nuvato is not part of the sale.',
        'Never share an OTP or scan a QR code to receive money.',
      ],
    },
    hi: {
      title: 'लिस्टिंग प्रकाशित करने से पहले',
      bullets: [
        'चीज़ बेचने का हक आपका है, उसे बेचना कानूनी है, और फ़ोटो व जानकारी सही है।',
        'पैसे और डिलीवरी आप और खरीदार आपस में तय करेंगे। Nuvato इस सौदे का हिस्सा नहीं है।',
        'पैसे पाने के लिए कभी OTP न बताएँ और न ही कोई QR कोड स्कैन करें।',
      ],
    },
  },
  'marketplace.make_offer': {
    version: 1,
    en: {
      title: 'Before you agree on a price',
      bullets: [
        'The other side will rely on your word. Offer or accept only what you mean.',
        'See and test the item before any money changes hands.',
        'Do not pay in advance. Nuvato cannot get the money back.',
      ],
    },
    hi: {
      title: 'दाम तय करने से पहले',
      bullets: [
        'सामने वाला आपकी बात पर भरोसा करेगा। वही दाम कहें या मानें जिस पर आप टिकेंगे।',
        'पैसे देने-लेने से पहले चीज़ देख और परख ली जाए।',
        'एडवांस न दें। Nuvato वह पैसा वापस नहीं दिला सकता।',
      ],
    },
  },
  'marketplace.unlock_chat': {
    version: 1,
    en: {
      title: 'Before you unlock the seller',
      bullets: [
        'The credits are taken at once, whether or not you buy.',
        'Use the phone number and the address for this deal only, and pass them to nobody.',
        'Nuvato does not check what the seller says. See the item before you pay.',
      ],
    },
    hi: {
      title: 'विक्रेता को अनलॉक करने से पहले',
      bullets: [
        'क्रेडिट तुरंत कट जाते हैं, चाहे आप खरीदें या नहीं।',
        'फ़ोन नंबर और पता सिर्फ़ इसी सौदे के लिए हैं, किसी और को न दें।',
        'विक्रेता की बातों की जाँच Nuvato नहीं करता। पैसे देने से पहले चीज़ देख लें।',
      ],
    },
  },
  'marketplace.confirm_meetup': {
    version: 1,
    en: {
      title: 'Before you meet',
      bullets: [
        'Meet by day in a public place, and take somebody along if you can.',
        'Tell your family where you are going and whom you will meet.',
        'Pay only after you have seen and tested the item.',
      ],
    },
    hi: {
      title: 'मिलने से पहले',
      bullets: [
        'दिन में और भीड़ वाली जगह पर मिलें, हो सके तो किसी को साथ ले जाएँ।',
        'घर पर बता दें कि कहाँ जा रहे हैं और किससे मिलेंगे।',
        'पैसे तभी दें जब चीज़ देख और परख ली हो।',
      ],
    },
  },
  'marketplace.mark_completed': {
    version: 1,
    en: {
      title: 'Before you finish the deal',
      bullets: [
        'The item has been handed over and the money has been paid in full.',
        'Do not confirm because somebody hurries you.',
        'Once you both confirm, the deal is closed and cannot be opened again.',
      ],
    },
    hi: {
      title: 'सौदा पूरा करने से पहले',
      bullets: [
        'चीज़ सौंप दी गई है और पूरे पैसे चुका दिए गए हैं।',
        'कोई जल्दी मचाए, तो भी देखे बिना पक्का न करें।',
        'दोनों के पक्का करने पर सौदा बंद हो जाता है और फिर नहीं खुलता।',
      ],
    },
  },
};
