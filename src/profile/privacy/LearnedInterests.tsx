/*
 * Lists learned interests as removable chips and offers to clear them all. The rows are grouped
 * anew on each render, and one chip stands for all rows of its group. A removal marks its target
 * in `removing`, has the backend delete the rows, reads the list again and only then releases the
 * buttons. The parent asks for another read by raising `reloads`.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Spinner } from '@/design/basics/Spinner';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { findText, useText } from '@/design/texts/profile';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';
import { getMyInterests, type LearnedInterest, removeInterests } from '@/lib/api/profile';
import { useItem } from '@/lib/loading/useItem';
import { SectionHead } from '../SectionHead';
import { groupInterests } from './groupInterests';
import { loadInterestLabeler } from './interestLabeler';

/**
 * Counts groups and not rows: of 11 groups, 8 show at first and the button offers the other 3.
 */
const SHOWN_AT_FIRST = 8;

/** What the app has learned about somebody's interests, each with a way to remove it. */
export function LearnedInterests({ isConsented, reloads }: { isConsented: boolean | undefined; reloads: number }) {
  const { lang } = useLanguage();
  const t = useText();
  const { item: rows, reload } = useItem('interests', getMyInterests);
  // Labels depend on the language, hence the key. They load apart from the rows, so chips may
  // appear before them.
  const labeler = useItem(lang, async () => ({ labelFor: await loadInterestLabeler(lang) })).item;
  const [showsAll, setShowsAll] = useState(false);
  // The key of the group being removed, 'all' while everything is cleared, or null. Any value but
  // null disables every remove button and the clear button, so removals don't overlap.
  const [removing, setRemoving] = useState<string | null>(null);
  // Zero is the starting count, so mounting asks for no extra read.
  useEffect(() => {
    if (reloads > 0) reload();
  }, [reloads, reload]);

  async function remove(key: string, unwanted: LearnedInterest[]) {
    setRemoving(key);
    await removeInterests(unwanted);
    // The list isn't edited here; what is left comes from this read. It must finish before
    // `removing` is reset, or a chip already removed could be pressed again.
    await reload();
    setRemoving(null);
  }
  async function clearAll() {
    const question = { title: t('ps_int_clear_q'), message: t('ps_int_clear_body'), yes: t('ps_int_clear') };
    // Takes all rows, also those in groups not shown yet. Nothing is locked while the question is
    // open.
    if (await ask({ ...question, isDestructive: true })) remove('all', rows ?? []);
  }

  const groups = groupInterests(rows ?? []);
  const shown = showsAll ? groups : groups.slice(0, SHOWN_AT_FIRST);
  // isConsented is undefined while the consents aren't known, and then neither explanation shows.
  // The chips don't depend on it: rows that exist can be removed with or without the consent.
  return (
    <>
      <SectionHead title={t('ps_int_title')} />
      {isConsented !== undefined && (
        <Text size="meta" tone="muted">
          {t(isConsented ? 'ps_int_sub' : 'ps_int_off')}
        </Text>
      )}
      {!rows && <Spinner />}
      {rows?.length === 0 && isConsented && <Text tone="muted">{t('ps_int_empty')}</Text>}
      <Row wrap gap="sm">
        {shown.map((group) => {
          // Shows the raw category until the labels have loaded, or if they hold none for it. The
          // same text goes into the remove button's label, which tells the buttons apart for a
          // screen reader.
          const label = labeler?.labelFor(group.module, group.category) ?? group.category;
          return (
            <Row
              key={group.key}
              radius={RADIUS.sm}
              background={COLOR.surface}
              border={COLOR.lineStrong}
              style={{ paddingLeft: SPACE.md, maxWidth: '100%' }}
            >
              <Stack style={{ flexShrink: 1 }}>
                <Text weight={800} lines={1}>
                  {label}
                </Text>
                <Text size="micro" tone="muted">
                  {findText(`ps_int_m_${group.module}`, lang) ?? group.module}
                </Text>
              </Stack>
              <Tap
                center
                label={t('ps_int_remove_a11y', { label })}
                disabled={removing !== null}
                onPress={() => remove(group.key, group.rows)}
              >
                {removing === group.key ? (
                  <ActivityIndicator aria-hidden color={COLOR.brand} />
                ) : (
                  <Icon name="close" size={18} tone="muted" />
                )}
              </Tap>
            </Row>
          );
        })}
      </Row>
      {shown.length < groups.length && (
        <Button
          look="text"
          icon="chevron-down"
          label={t('ps_int_more', { n: groups.length - shown.length })}
          onPress={() => setShowsAll(true)}
        />
      )}
      {groups.length > 0 && (
        <Button
          look="text"
          color={COLOR.danger}
          icon="trash-outline"
          label={t('ps_int_clear')}
          disabled={removing !== null}
          busy={removing === 'all'}
          onPress={clearAll}
        />
      )}
    </>
  );
}
