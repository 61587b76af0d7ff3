/*
 * Draws the sheet in which people pick categories and, for modules that have them, neighborhoods.
 * Each press on a chip puts a whole new filter into the draft, and the chips, the subtitle and the
 * buttons all read that draft or, before the first press, the saved filter. Saving hands the
 * result to `onSave` and closes the sheet if that succeeds.
 */
import { useState } from 'react';
import type { ItemModule } from '@/constants/modules';
import { Button } from '@/design/basics/Button';
import { Chip } from '@/design/basics/Chip';
import { Spinner } from '@/design/basics/Spinner';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/home';
import { COLOR, MODULE } from '@/design/theme/theme';
import { type FeedFilter, hasFilter, MODULE_FILTER_KINDS } from '@/lib/api/home/homePrefsService';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { toggled } from '@/lib/values/toggled';
import { showAlert } from '@/platform/alert';
import { useNeighborhoods } from '@/shared/city/useNeighborhoods';
import { useFeedCity } from '../feed/useFeedCity';
import { categoryOptions, type FilterOption } from './categoryOptions';

type Props = { module: ItemModule; saved: FeedFilter; onSave(chosen: FeedFilter): Promise<void>; onClose(): void };

/** Narrows what one module adds to the feed. Nothing changes until it is saved. */
export function ModuleCustomizeSheet({ module, saved, onSave, onClose }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const { cityId, cityName } = useFeedCity();
  const { dark } = MODULE[module];
  const hasAreas = MODULE_FILTER_KINDS[module].neighborhoods;
  // The language belongs to the key because the labels are made in it.
  const categories = useItem([module, lang], () => categoryOptions(module, lang));
  const areas = useNeighborhoods(hasAreas ? cityId : null);
  // Stays undefined until the first press, so `saved` shows through until then. An emptied filter
  // is a draft too, and isn't mistaken for an untouched one.
  const [draft, setDraft] = useState<FeedFilter>();
  const chosen = draft ?? saved;
  // A failed save shows the alert and leaves the sheet open with the draft intact, so people can
  // try again. As the second argument of `then`, the alert answers for `onSave` alone, not for an
  // error in `onClose`.
  const save = useAction(() => onSave(chosen).then(onClose, () => showAlert(t('mcsx_failed'), t('rail_retry'))));

  const heading = (title: string) => (
    <Text heading size="label" weight={800} tone="muted" style={{ textTransform: 'uppercase' }}>
      {title}
    </Text>
  );
  // `list` names the half of the filter that is both read and written; the spread keeps the other
  // half. With categories ['a'] and neighborhoods ['n'], a press in the categories leaves ['n'] as
  // it was.
  const chips = (list: keyof FeedFilter, options: FilterOption[]) => (
    <Row wrap gap="sm">
      {options.map(({ id, label }) => (
        <Chip
          key={id}
          role="checkbox"
          moduleKey={module}
          label={label}
          active={chosen[list].includes(id)}
          icon={chosen[list].includes(id) ? 'checkmark' : undefined}
          onPress={() => setDraft({ ...chosen, [list]: toggled(chosen[list], id) })}
        />
      ))}
    </Row>
  );

  // The button for everything only empties the draft, so it needs a save as well. It is disabled
  // when there is nothing to empty, and during a save.
  return (
    <Sheet
      visible
      title={`${t('mcsx_title')} · ${t(`rail_${module}`)}`}
      subtitle={t(hasFilter(chosen) ? 'mcsx_picked' : 'mcsx_none')}
      onClose={onClose}
      footer={
        <Row gap="md" align="stretch">
          <Button
            grow
            look="outlined"
            color={COLOR.ink}
            label={t('mcsx_everything')}
            disabled={!hasFilter(chosen) || save.busy}
            onPress={() => setDraft({ categories: [], neighborhoods: [] })}
          />
          <Button grow color={dark} label={t('mcsx_save')} busy={save.busy} onPress={() => save.run()} />
        </Row>
      }
    >
      <Stack gap="md">
        {heading(t('mcsx_categories'))}
        {categories.status === 'loading' ? <Spinner color={dark} /> : chips('categories', categories.item ?? [])}
        {/* After the categories, which would push the areas away from under a finger. */}
        {hasAreas && categories.status !== 'loading' && (
          <>
            {heading(t('mcsx_areas', { city: cityName }))}
            {areas.loading ? <Spinner color={dark} /> : chips('neighborhoods', areas.options)}
            {!areas.loading && areas.options.length === 0 && <Text tone="muted">{t('mcsx_no_areas')}</Text>}
          </>
        )}
      </Stack>
    </Sheet>
  );
}
