// The longer statements of the jobs area. They lie apart from the warnings, which every jobs screen downloads.

export const GRIEVANCE = {
  /** Whoever runs Nuvato replaces the placeholders before launch: the IT Rules ask for a named officer. */
  officer: {
    name: '__GRIEVANCE_OFFICER_NAME__',
    designation: 'Grievance Officer',
    email: '__GRIEVANCE_OFFICER_EMAIL__',
    address: '__REGISTERED_OFFICE_ADDRESS__',
  },
  acknowledgeHours: 24,
  resolveDays: 15,
  copy: {
    title: { en: 'Complaints and grievances', hi: 'शिकायतें' },
    body: {
      en: 'If something on Nuvato has harmed you, or you believe that a post breaks the rules or the law, write to the Grievance Officer. Every complaint is acknowledged within 24 hours and resolved within 15 days.',
      hi: 'Nuvato पर किसी चीज़ से आपको नुकसान हुआ हो, या कोई पोस्ट नियम या कानून तोड़ती लगे, तो शिकायत अधिकारी को लिखें। हर शिकायत की पावती 24 घंटे में दी जाती है और निपटारा 15 दिन में होता है।',
    },
    cta: { en: 'Contact the Grievance Officer', hi: 'शिकायत अधिकारी से संपर्क करें' },
  },
};

/**
 * Answers true as soon as one value of the officer record still begins with two underscores. With
 * the record as it stands the name, the email and the address each do, while the designation is
 * already real text, so the result is true. Filling in the name and the email but leaving the
 * address still gives true; the answer turns to false when the last placeholder has gone. The
 * prefix is all that is tested, so real details must not begin with it, and a record without
 * entries gives false. Passing another record tests that one instead of the shared default.
 */
export const grievanceIncomplete = (officer: Record<string, string> = GRIEVANCE.officer) =>
  Object.values(officer).some((value) => value.startsWith('__'));

/**
 * Each item carries its wording beside its key, so an item can go to pick from the safety texts as
 * it is, while title and intro are picked one by one. The key is the same in both languages and
 * identifies a rule when the wording or the order changes, so keep it unique. The "rules" section
 * of FULL_TERMS sums up this list in its own words and does not read it: "personal_data" appears
 * there as "no requests for documents". A rule added or dropped here has to be carried over there
 * by hand, in both languages.
 */
export const PROHIBITED_CONTENT = {
  title: { en: 'What you must not post', hi: 'क्या पोस्ट करना मना है' },
  intro: {
    en: 'Posts that do any of the following are removed, and repeat offenders lose access to Nuvato.',
    hi: 'ऐसी पोस्ट हटा दी जाती हैं। बार-बार ऐसा करने वाले Nuvato इस्तेमाल नहीं कर पाएँगे।',
  },
  items: [
    {
      key: 'fee_from_worker',
      en: 'Asking a job seeker for any payment: registration, training, security, deposit, uniform or a refundable amount',
      hi: 'काम खोजने वाले से कोई भी पैसा माँगना: रजिस्ट्रेशन, ट्रेनिंग, सिक्योरिटी, डिपॉज़िट, वर्दी या वापस मिलने वाली रकम',
    },
    {
      key: 'fake',
      en: 'Fake jobs, companies or profiles, or posing as somebody else',
      hi: 'फ़र्ज़ी काम, कंपनी या प्रोफ़ाइल, या किसी और के नाम से पोस्ट करना',
    },
    {
      key: 'misleading',
      en: 'Pay, hours or duties that you know will not be offered',
      hi: 'ऐसे पैसे, समय या काम लिखना जो आप जानते हैं कि नहीं मिलेंगे',
    },
    {
      key: 'unlawful',
      en: 'Illegal work, including work by a minor, bonded or forced labour, and trafficking',
      hi: 'गैरकानूनी काम, जैसे बाल मज़दूरी, बंधुआ या जबरन मज़दूरी, और मानव तस्करी',
    },
    {
      key: 'discrimination',
      en: 'Refusing people by caste, religion, region or disability; a gender may be required only where the law permits it',
      hi: 'जाति, धर्म, इलाके या विकलांगता के आधार पर मना करना; पुरुष या महिला की शर्त सिर्फ़ वहीं जहाँ कानून इजाज़त दे',
    },
    {
      key: 'personal_data',
      en: 'Asking for Aadhaar, PAN, bank details or original documents before a job is agreed',
      hi: 'काम तय होने से पहले आधार, PAN, बैंक की जानकारी या असली दस्तावेज़ माँगना',
    },
    {
      key: 'obscene',
      en: 'Obscene, abusive, threatening or hateful content, or anything that harms a child',
      hi: 'अश्लील, गाली-गलौज, धमकी या नफ़रत भरी बातें, या बच्चों को नुकसान पहुँचाने वाली कोई चीज़',
    },
    {
      key: 'spam',
      en: 'Multi-level marketing, chain schemes, investment offers, or the same post many times',
      hi: 'मल्टी-लेवल मार्केटिंग, चेन स्कीम, निवेश के ऑफ़र, या एक ही पोस्ट बार-बार',
    },
    {
      key: 'ip',
      en: "Using somebody else's photos, logo or other protected work as your own",
      hi: 'किसी और की फ़ोटो, लोगो या रचना को अपना बताना',
    },
  ],
};

/**
 * The body promises that applying is free, and the same promise stands in MONEY_LINE, in the first
 * point of FIRST_ENTRY and in the "fees" section of FULL_TERMS, each typed out separately. Change
 * one and the others keep the old wording. The promise covers applying and no more: by the "fees"
 * section, employers pay to post and either side may spend NC to unlock a contact, so a broader
 * "everything is free" would contradict the terms.
 */
export const PAY_TO_APPLY_SCAM = {
  title: { en: 'Being asked for money?', hi: 'कोई पैसे माँग रहा है?' },
  body: {
    en: 'Applying on Nuvato is free. A registration or training fee, a security deposit, a refundable amount or a charge for processing documents is the most common job scam in India. Do not pay. Report it.',
    hi: 'Nuvato पर आवेदन मुफ़्त है। रजिस्ट्रेशन या ट्रेनिंग फ़ीस, सिक्योरिटी, वापस मिलने वाली रकम या कागज़ों का खर्च माँगना भारत में नौकरी की सबसे आम ठगी है। पैसे न दें, शिकायत करें।',
  },
  report: { en: 'Report this', hi: 'इसकी शिकायत करें' },
  dismiss: { en: 'Got it', hi: 'ठीक है' },
};

/**
 * A bare pair of languages without title or button, so the whole constant can be handed to pick.
 * Both versions say "here in the chat", which makes sense only where the conversation itself is on
 * the screen. It condenses two points of FIRST_ENTRY: settle pay and work in writing, and pay
 * nothing beforehand.
 */
export const CHAT_DEAL_LINE = {
  en: 'Agree the pay and the work here in the chat, and send no money in advance.',
  hi: 'पैसे और काम यहीं चैट में तय करें, और पहले से पैसे न भेजें।',
};

/**
 * FULL_TERMS uses this very object as the body of its "verification" section, so an edit here also
 * changes the terms. It must therefore stay a plain pair of languages, and it must stay above
 * FULL_TERMS: a const read before its own line has run throws while the module loads. The text
 * limits what a badge proves, namely identity and not honesty, pay or conditions. Labels such as
 * "ID verified" in WHY_LABELS are short, and this is where their meaning is spelled out.
 */
export const NO_VERIFICATION_STATEMENT = {
  en: "Identity documents are checked only for users who chose to get verified. A verified badge means that the person's identity was checked, not that the post is genuine or that they will treat you well. Claims about pay, company or working conditions are not confirmed.",
  hi: 'पहचान के दस्तावेज़ सिर्फ़ उनके जाँचे जाते हैं जो वेरिफ़िकेशन कराते हैं। सत्यापित बैज का मतलब है कि पहचान जाँची गई है, यह नहीं कि पोस्ट सच्ची है या वे आपसे अच्छा बर्ताव करेंगे। पैसे, कंपनी या काम के हालात के दावों की पुष्टि नहीं की जाती।',
};

/**
 * Unlike the statement on verification, this one is not built into FULL_TERMS, whose "role"
 * section describes the platform in separate words; FIRST_ENTRY has a third, shorter version under
 * "legal". Keep the three in agreement when one changes. The body also describes how the product
 * behaves: it says that Nuvato neither creates nor edits posts and does not choose who sees whom.
 * A feature that touches one of these points touches the truth of this text too.
 */
export const INTERMEDIARY_STATEMENT = {
  title: { en: "Nuvato's role", hi: 'Nuvato की भूमिका' },
  body: {
    en: 'Nuvato is an intermediary under the Information Technology Act, 2000. It provides the space where users publish job posts and worker profiles, and does not create or edit them or choose who sees whom. It is not an employer, recruiter, placement agency or labour contractor, and is no party to any contract between users.',
    hi: 'सूचना प्रौद्योगिकी अधिनियम, 2000 के तहत Nuvato एक मध्यस्थ है। यह वह जगह देता है जहाँ लोग काम और प्रोफ़ाइल पोस्ट करते हैं। यह उन्हें न बनाता है, न बदलता है, न तय करता है कि कौन किसे देखे। यह नियोक्ता, भर्ती करने वाला, प्लेसमेंट एजेंसी या लेबर ठेकेदार नहीं है, और लोगों के बीच किसी करार में शामिल नहीं है।',
  },
};

/**
 * The section numbers are typed into the headings in both languages, so inserting or moving a
 * section means renumbering the later ones by hand; the keys hold no number and can stay. Two
 * bodies are shared objects, from NO_VERIFICATION_STATEMENT and GRIEVANCE, and "updated" does not
 * move by itself when those or other texts change. The periods are typed out as well: going from
 * 15 to 20 days means changing resolveDays, the grievance body and the "moderation" section, the
 * last two in English and Hindi.
 */
export const FULL_TERMS = {
  title: { en: 'Jobs — terms and safety', hi: 'काम और नौकरी: शर्तें और सुरक्षा' },
  updated: '2026-07-31',
  sections: [
    {
      key: 'role',
      heading: { en: '1. What Nuvato is', hi: '1. Nuvato क्या है' },
      body: {
        en: 'A platform where users post work. Nuvato employs and places nobody, guarantees nothing about posts and takes no share of wages.',
        hi: 'एक मंच जहाँ लोग काम पोस्ट करते हैं। Nuvato किसी को काम पर नहीं रखता या लगवाता, पोस्ट की गारंटी नहीं देता और मज़दूरी में हिस्सा नहीं लेता।',
      },
    },
    {
      key: 'fees',
      heading: {
        en: '2. What you pay us, and what you never pay anyone',
        hi: '2. हमें क्या देना है, और किसी को क्या कभी नहीं देना',
      },
      body: {
        en: 'Searching and applying are free. Employers pay a posting fee in NC, and either side may spend NC to unlock a contact. Both are shown before they are charged and are paid to Nuvato, never to another user. Any request for money from a user breaks these terms.',
        hi: 'खोजना और आवेदन करना मुफ़्त है। काम देने वाले पोस्ट की फ़ीस NC में देते हैं, और कोई भी संपर्क अनलॉक करने में NC खर्च कर सकता है। दोनों कटने से पहले दिखाए जाते हैं और Nuvato को जाते हैं, किसी और को नहीं। किसी का आपसे पैसे माँगना इन शर्तों के खिलाफ़ है।',
      },
    },
    {
      key: 'verification',
      heading: { en: '3. What verification does and does not mean', hi: '3. वेरिफ़िकेशन का मतलब क्या है, और क्या नहीं' },
      body: NO_VERIFICATION_STATEMENT,
    },
    {
      key: 'your_risk',
      heading: { en: '4. Your dealings with other users', hi: '4. दूसरों से आपका लेन-देन' },
      body: {
        en: 'All dealings are between you and the other user. Nuvato is not liable for loss, injury, unpaid wages, damage or harm. Prefer payment on completion to paying in advance.',
        hi: 'हर लेन-देन आपके और दूसरे व्यक्ति के बीच है। घाटे, चोट, बकाया मज़दूरी या किसी नुकसान के लिए Nuvato ज़िम्मेदार नहीं है। एडवांस की जगह काम पूरा होने पर भुगतान करें।',
      },
    },
    {
      key: 'rules',
      heading: { en: '5. What you must not post', hi: '5. क्या पोस्ट करना मना है' },
      body: {
        en: "No fees from job seekers, nothing fake, misleading, unlawful, discriminating or obscene, no requests for documents, no spam and nobody else's work. Such posts are removed, and the account may be suspended.",
        hi: 'काम खोजने वालों से फ़ीस, फ़र्ज़ी, भ्रामक, गैरकानूनी, भेदभाव वाली या अश्लील बातें, दस्तावेज़ों की माँग, स्पैम और दूसरों की रचना मना है। ऐसी पोस्ट हटाई जाती हैं और खाता रोका जा सकता है।',
      },
    },
    {
      key: 'moderation',
      heading: { en: '6. Reporting, removal and appeals', hi: '6. शिकायत, हटाना और अपील' },
      body: {
        en: 'Every post and profile has a Report option. Moderators review reports, and our staff where needed. Valid orders of courts and authorities are acted on in the time the law requires. Appeals go to the Grievance Officer, are acknowledged within 24 hours and answered within 15 days.',
        hi: 'हर पोस्ट और प्रोफ़ाइल की शिकायत की जा सकती है। समीक्षा मॉडरेटर करते हैं, और ज़रूरत पर हमारा स्टाफ़। अदालतों और अधिकारियों के वैध आदेशों पर कानून के तय समय में कार्रवाई होती है। अपील शिकायत अधिकारी के पास जाती है: पावती 24 घंटे में, जवाब 15 दिन में।',
      },
    },
    {
      key: 'data',
      heading: { en: '7. Your information', hi: '7. आपकी जानकारी' },
      body: {
        en: 'Posts and profiles are shown to other users in your city. Your phone number stays hidden until your contact is unlocked. Never put an Aadhaar number, PAN, bank details or passwords into a post, profile or chat.',
        hi: 'पोस्ट और प्रोफ़ाइल आपके शहर के लोगों को दिखती हैं। संपर्क अनलॉक होने तक आपका नंबर छिपा रहता है। पोस्ट, प्रोफ़ाइल या चैट में आधार नंबर, PAN, बैंक की जानकारी या पासवर्ड कभी न लिखें।',
      },
    },
    { key: 'grievance', heading: { en: '8. Grievance Officer', hi: '8. शिकायत अधिकारी' }, body: GRIEVANCE.copy.body },
  ],
};

/**
 * The signs have no key, so a list built from them can tell them apart only by position or text.
 * Four of the six match codes in RISK_LABELS: money before work with asks_for_money, high pay with
 * too_good_to_be_true, the push to WhatsApp or Telegram with off_platform_contact, and demanded
 * papers with asks_for_documents. Being hired without an interview and being rushed have no such
 * code, so for these the reader's own attention is what counts.
 */
export const FRAUD_ALERT = {
  title: { en: 'Job fraud alert', hi: 'नौकरी की ठगी से सावधान' },
  line: {
    en: 'Nuvato never charges you for finding work, and never asks for Aadhaar, PAN or bank details for it.',
    hi: 'Nuvato काम दिलाने के पैसे कभी नहीं लेता, और इसके लिए आधार, PAN या बैंक की जानकारी नहीं माँगता।',
  },
  cta: { en: 'How to spot a fake job', hi: 'फ़र्ज़ी नौकरी कैसे पहचानें' },
  signs: [
    { en: 'Money is asked for before any work', hi: 'काम से पहले पैसे माँगे जाएँ' },
    { en: 'The pay is far above the usual rate', hi: 'पैसे आम रेट से बहुत ज़्यादा हों' },
    { en: 'You are hired without any interview or test', hi: 'बिना बातचीत या जाँच के रख लिया जाए' },
    { en: 'You are pushed to WhatsApp or Telegram at once', hi: 'तुरंत WhatsApp या टेलीग्राम पर बुलाया जाए' },
    { en: 'Aadhaar, PAN or original documents are demanded up front', hi: 'पहले ही आधार, PAN या असली दस्तावेज़ माँगे जाएँ' },
    { en: 'You are rushed: "only today", "two seats left"', hi: 'जल्दी मचाई जाए: "सिर्फ़ आज", "दो जगह बची हैं"' },
  ],
};
