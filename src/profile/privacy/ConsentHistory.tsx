/*
 * Shows a line that unfolds the past consent changes, with their number beside it. The changes and
 * the time of the last review come in as props; the only state kept here is whether the list is
 * open, and it starts closed. Nothing is sorted, so the rows appear in the order they were given.
 */
import { useState } from 'react';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/profile';
import { CONSENT_CATEGORIES, type ConsentChange, consentCategoryLabel } from '@/lib/api/consent';
import { readableDate } from './readableDates';

type Props = { changes: ConsentChange[]; lastReviewed?: string | null };

export function ConsentHistory({ changes, lastReviewed }: Props) {
  const { lang } = useLanguage();
  const t = useText();
  const [isOpen, setOpen] = useState(false);
  // Falls back on the raw category when no label is found, so that a change of an unlisted
  // category still has a name in its row.
  const nameOf = (category: string) =>
    consentCategoryLabel(
      CONSENT_CATEGORIES.find(({ key }) => key === category),
      lang,
    ) || category;
  // The number is visible while the list is closed, but not when it is zero; an empty list opens
  // to a text of its own. Under each change, filter(Boolean) drops a missing notice version, so
  // that no loose dot trails the date.
  return (
    <>
      <Tap row gap="sm" expanded={isOpen} onPress={() => setOpen(!isOpen)}>
        <Icon name={isOpen ? 'chevron-down' : 'chevron-forward'} size={16} tone="brandDeep" />
        <Text shrink weight={800} tone="brandDeep">
          {t(isOpen ? 'ps_history_hide' : 'ps_history_show')}
        </Text>
        {changes.length > 0 && (
          <Row>
            <Pill tone="brand" label={changes.length} />
          </Row>
        )}
      </Tap>
      {isOpen && (
        <Card gap="sm">
          <Text size="meta" tone="muted">
            {t('ps_history_sub')} {lastReviewed && t('ps_last_reviewed', { date: readableDate(lastReviewed, lang) })}
          </Text>
          {changes.length === 0 && <Text tone="muted">{t('ps_history_empty')}</Text>}
          {changes.map(({ id, category, new_value: isOn, changed_at, notice_version }) => (
            <Row key={id} gap="sm">
              <Icon name={isOn ? 'checkmark-circle' : 'close-circle'} size={18} tone={isOn ? 'success' : 'muted'} />
              <Stack grow>
                <Text
                  size="meta"
                  weight={700}
                >{`${nameOf(category)} — ${t(isOn ? 'ps_history_on' : 'ps_history_off')}`}</Text>
                <Text size="label" tone="muted">
                  {[readableDate(changed_at, lang), notice_version].filter(Boolean).join(' · ')}
                </Text>
              </Stack>
            </Row>
          ))}
        </Card>
      )}
    </>
  );
}
