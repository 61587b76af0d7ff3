// From 1 to 99 every number has a word of its own, in both scripts. Latin letters are compared by sound.
const UP_TO_99 = `
एक ek,दो do,तीन teen,चार chaar,पाँच paanch,छह chhe,सात saat,आठ aath,नौ nau,दस das,
ग्यारह gyarah,बारह barah,तेरह terah,चौदह chaudah,पंद्रह pandrah,सोलह solah,सत्रह satrah,अठारह atharah,उन्नीस unnis,बीस bees,
इक्कीस ikkis,बाईस bais,तेईस teis,चौबीस chaubis,पच्चीस pachchis,छब्बीस chhabbis,सत्ताईस sattais,अट्ठाईस atthais,उनतीस untis,तीस tees,
इकतीस iktis,बत्तीस battis,तैंतीस taintis,चौंतीस chauntis,पैंतीस paintis,छत्तीस chhattis,सैंतीस saintis,अड़तीस adtis,उनतालीस untalis,चालीस chalis,
इकतालीस iktalis,बयालीस bayalis,तैंतालीस taintalis,चवालीस chavalis,पैंतालीस paintalis,छियालीस chhiyalis,सैंतालीस saintalis,अड़तालीस adtalis,उनचास unchas,पचास pachas,
इक्यावन ikyavan,बावन bavan,तिरपन tirpan,चौवन chauvan,पचपन pachpan,छप्पन chhappan,सत्तावन sattavan,अट्ठावन atthavan,उनसठ unsath,साठ saath,
इकसठ iksath,बासठ basath,तिरसठ tirsath,चौंसठ chaunsath,पैंसठ painsath,छियासठ chhiyasath,सड़सठ sadsath,अड़सठ adsath,उनहत्तर unhattar,सत्तर sattar,
इकहत्तर ikhattar,बहत्तर bahattar,तिहत्तर tihattar,चौहत्तर chauhattar,पचहत्तर pachhattar,छिहत्तर chhihattar,सतहत्तर sathattar,अठहत्तर athhattar,उनासी unasi,अस्सी assi,
इक्यासी ikyasi,बयासी bayasi,तिरासी tirasi,चौरासी chaurasi,पचासी pachasi,छियासी chhiyasi,सत्तासी sattasi,अट्ठासी atthasi,नवासी navasi,नब्बे nabbe,
इक्यानवे ikyanve,बानवे banve,तिरानवे tiranve,चौरानवे chauranve,पचानवे pachanve,छियानवे chhiyanve,सत्तानवे sattanve,अट्ठानवे atthanve,निन्यानवे ninyanve`;

/** Recognisers and people spell as they like: "pachees", "pachchis", पाँच, पांच. Sixty keeps its h: seven is "saat". */
const soundOf = (word: string) =>
  word
    .normalize('NFD')
    .replace(/\u093c/g, '')
    .replace(/\u0901/g, '\u0902')
    .replace(/ee/g, 'i')
    .replace(/oo/g, 'u')
    .replace(/w/g, 'v')
    .replace(/(ch)+h?/g, 'ch')
    .replace(/(.)\1+/g, '$1');

const NUMBERS = new Map(
  UP_TO_99.trim()
    .split(/,\s*/)
    .flatMap((spellings, below) => spellings.split(' ').map((word) => [soundOf(word), below + 1])),
);
const MORE = { che: 6, chah: 6, panch: 5, aadha: 0.5, आधा: 0.5, dedh: 1.5, डेढ़: 1.5, dhai: 2.5, ढाई: 2.5 };
for (const [word, value] of Object.entries(MORE)) NUMBERS.set(soundOf(word), value);

/** What a word adds to the number behind it: "saadhe teen" is 3.5, "paune do" 1.75. */
const PARTS = new Map(
  Object.entries({ saadhe: 0.5, साढ़े: 0.5, sava: 0.25, सवा: 0.25, paune: -0.25, पौने: -0.25 }).map(([word, part]) => [
    soundOf(word),
    part,
  ]),
);

export const numberWord = (word: string) => NUMBERS.get(soundOf(word));
export const partWord = (word: string) => PARTS.get(soundOf(word));
