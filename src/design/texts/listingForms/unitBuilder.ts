import type { Texts } from '@/design/language/text';

/** The kinds of rooms, bikes or halls that one listing holds. */
export const unitBuilder = {
  ar_rent: { en: 'Rent', hi: 'किराया' },
  ar_deposit: { en: 'Deposit', hi: 'डिपॉज़िट' },
  x_unit_builder_prompt: { en: 'Add your {noun}s', hi: '{noun}: प्रकार जोड़ें' },
  x_unit_builder_type_one: { en: '1 type', hi: '1 प्रकार' },
  x_unit_builder_type: { en: '{n} types', hi: '{n} प्रकार' },
  x_unit_builder_free_now: { en: '{free} free now', hi: 'अभी {free} खाली' },
  x2_unit_builder_start_from_a_common_setup: { en: 'Start from a common setup', hi: 'इनमें से चुनकर शुरू करें' },
  x2_unit_builder_add_another: { en: 'Add another', hi: 'एक और जोड़ें' },
  x2_unit_builder_add_a_type: { en: 'Add a {noun} type', hi: 'नया प्रकार जोड़ें: {noun}' },
  x2_unit_builder_add_another_type: { en: 'Add another {noun} type', hi: 'एक और प्रकार जोड़ें: {noun}' },
  x_unit_builder_renting_out_just_one_skip: {
    en: 'Renting out just one {noun}? Skip this and use the single price.',
    hi: 'किराये पर देने को एक ही {noun} है? इसे छोड़ दें और एक ही कीमत भरें।',
  },
  x_unit_builder_that_is_a_lot_of: { en: 'That is a lot of types', hi: 'बहुत सारे प्रकार हो गए' },
  x_unit_builder_thirty_is_the_limit_group: {
    en: 'Thirty is the limit. Group similar ones and raise their count.',
    hi: 'तीस से ज़्यादा नहीं हो सकते। एक जैसे प्रकार मिलाकर उनकी गिनती बढ़ाएँ।',
  },
  x_unit_builder_someone_is_in_there: { en: 'Someone is in there', hi: 'इसमें अभी कोई है' },
  x_unit_builder_remove_anyway: {
    en: '{n} of these are marked taken. Remove it anyway?',
    hi: 'इनमें से भरे हुए: {n}। फिर भी हटाएँ?',
  },
  x2_unit_builder_name_this: { en: 'Name this {v}', hi: '{v}: नाम लिखें' },
  x_unit_builder_counts: {
    en: '{free} free · {taken} taken · {total} in total',
    hi: '{free} खाली · {taken} भरे · कुल {total}',
  },
  x_unit_builder_of_these: { en: '{total} of these', hi: 'ऐसे {total}' },
  x_unit_builder_remove_this_unit_type: { en: 'Remove this unit type', hi: 'यह प्रकार हटाएँ' },
  x_unit_builder_how_many: { en: 'How many', hi: 'कितने हैं' },
  x_unit_builder_total: { en: 'total', hi: 'कुल गिनती' },
  x_unit_builder_taken_right_now: { en: 'Taken right now', hi: 'अभी भरे हुए' },
  x_unit_builder_taken: { en: 'taken', hi: 'भरे हुए' },
  x2_unit_builder_details_needed: { en: 'Details needed', hi: 'जानकारी भरना बाकी है' },
  x2_unit_builder_hide_details: { en: 'Hide details', hi: 'जानकारी छिपाएँ' },
} satisfies Texts;
