/*
 * Lists the terms as titled sections in the reader's language, with a note about the translation
 * above them for readers of Hindi. The paragraph objects only supply keys and their order; the
 * words come from t().
 */
import { useNavigation } from '@react-navigation/native';
import { COURT_CITY } from '@/constants/wallet/terms';
import { Screen } from '@/design/basics/Screen';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { type TextKey, useText } from '@/design/texts/wallet';
import { creditTerms } from '@/design/texts/wallet/creditTerms';
import { rewardTerms } from '@/design/texts/wallet/rewardTerms';
import { COLOR } from '@/design/theme/theme';
import AppHeader from '@/shared/header/AppHeader';
import { Note } from '../walletParts';

/**
 * Sections and paragraphs appear in the order written here and in the objects. The first has no
 * paragraphs, so it stands as a title above the others.
 */
const SECTIONS = [
  ['x_terms_and_conditio_terms_of_usage_refund_policy', {}],
  ['x_terms_and_conditio_section_rewards_redemption', rewardTerms],
  ['x_terms_and_conditio_section_nuvato_credits_nc_policy', creditTerms],
] as const;

/** A number and a few words, without a full stop. */
const isSubheading = (text: string) => /^\d\. [^.।]+$/.test(text);

export function TermsAndConditionsScreen() {
  const navigation = useNavigation();
  const t = useText();
  const { lang } = useLanguage();
  return (
    <Screen
      header={<AppHeader />}
      title={t('br_terms')}
      onBack={navigation.goBack}
      background={COLOR.surface}
      scrollProps={{ tabIndex: 0 }}
    >
      {lang === 'hi' && <Note icon="language-outline">{t('x_terms_translation_note')}</Note>}
      {SECTIONS.map(([title, paragraphs]) => (
        <Stack key={title} gap={10}>
          <Text heading size={18} weight={900}>
            {t(title)}
          </Text>
          {(Object.keys(paragraphs) as TextKey[]).map((key) => {
            // Looked up before the weight is chosen, because isSubheading() judges the translated
            // words: "1. Refunds" turns bold, "1. Refunds are final." doesn't, and neither does a
            // number of two digits.
            const text = t(key, { city: COURT_CITY[lang] });
            return (
              <Text key={key} size={14} lineHeight={20} tone="body" weight={isSubheading(text) ? 800 : 400}>
                {text}
              </Text>
            );
          })}
        </Stack>
      ))}
    </Screen>
  );
}
