/*
 * Shows one consent as a switch, with its explanation and the time of its last change. The value
 * belongs to the parent: a tap sends the opposite of isOn, then onChanged hands the new value up,
 * and it comes back down as isOn.
 */
import { ActivityIndicator } from 'react-native';
import { Card } from '@/design/basics/Card';
import { Row } from '@/design/basics/Stack';
import { SwitchRow } from '@/design/basics/SwitchRow';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/profile';
import { COLOR } from '@/design/theme/theme';
import { type ConsentCategory, consentCategoryDescription, consentCategoryLabel, setConsent } from '@/lib/api/consent';
import { orThrow } from '@/lib/api/result';
import { useAction } from '@/lib/loading/useAction';
import { readableWhen } from './readableDates';

/**
 * Without changedAt the row says that the consent was never changed.
 */
type Props = { category: ConsentCategory; isOn: boolean; changedAt?: string; onChanged(isOn: boolean): unknown };

/** The switch moves only once the backend has recorded the change. */
export function ConsentRow({ category, isOn, changedAt, onChanged }: Props) {
  const { lang } = useLanguage();
  const t = useText();
  const toggleConsent = useAction(
    async () => {
      // A refusal throws here, so onChanged isn't called and the switch stays where it was.
      orThrow(await setConsent({ category: category.key, value: !isOn }));
      onChanged(!isOn);
    },
    { title: t('ns_save_failed'), failed: t('ns_please_try_again') },
  );
  // A required consent is locked whatever its value. Others are locked only while their own change
  // is under way, which keeps a second tap from sending it again.
  return (
    <Card gap="xs" pad="md" background={category.required ? COLOR.brandTintAlt : COLOR.surface}>
      <SwitchRow
        title={consentCategoryLabel(category, lang)}
        tag={category.required && t('ps_required')}
        body={consentCategoryDescription(category, lang)}
        value={isOn}
        disabled={category.required || toggleConsent.busy}
        onChange={() => toggleConsent.run()}
      />
      <Row gap="sm">
        <Text grow size="micro" tone="muted">
          {changedAt ? t('ps_last_changed', { when: readableWhen(changedAt, lang) }) : t('ps_never_changed')}
        </Text>
        {toggleConsent.busy && <ActivityIndicator aria-hidden size={14} color={COLOR.brand} />}
      </Row>
    </Card>
  );
}
