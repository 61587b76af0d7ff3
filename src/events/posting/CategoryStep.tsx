import { Icon } from '@/design/basics/Icon';
import { LoadState } from '@/design/basics/LoadState';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { FormHeading } from '@/design/forms/FormHeading';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/events';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import type { EventCategory } from '@/lib/api/events/eventLists';
import { categoryLabel } from '@/lib/events/labels';
import type { LoadedItem } from '@/lib/loading/useItem';
import type { EventFormState } from './eventForm';

export function CategoryStep({
  categories,
  form,
  change,
}: EventFormState & { categories: LoadedItem<EventCategory[]> }) {
  const t = useText();
  const { lang } = useLanguage();
  const { dark } = MODULE.events;
  return (
    <>
      <FormHeading text={t('pe_what_type')} />
      <LoadState status={categories.status} error={categories.error} onRetry={categories.reload} color={dark}>
        <Row wrap align="stretch" accessibilityRole="radiogroup" style={{ columnGap: '2.5%', rowGap: SPACE.sm }}>
          {categories.item?.map(({ id, icon }) => {
            const selected = id === form.categoryId;
            return (
              <Tap
                key={id}
                center
                gap="xs"
                pad="md"
                radius={RADIUS.md}
                background={selected ? dark : COLOR.bg}
                border={selected ? dark : COLOR.lineStrong}
                role="radio"
                selected={selected}
                onPress={() => change({ categoryId: id })}
                style={{ width: '48.75%' }}
              >
                <Icon name={(icon || 'calendar') as Glyph} size={26} color={selected ? COLOR.onDark : dark} />
                <Text weight={700} align="center" tone={selected ? 'onDark' : 'ink'}>
                  {categoryLabel(id, lang)}
                </Text>
              </Tap>
            );
          })}
        </Row>
      </LoadState>
    </>
  );
}
