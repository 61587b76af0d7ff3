import type { DiscoverCategory } from '@/constants/discover/discoverCatalog';
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { FormHeading } from '@/design/forms/FormHeading';
import { useText } from '@/design/texts/discover';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import { CategoryPicker } from '../fields/CategoryPicker';

type Props = {
  categoryId: string | null;
  categories: DiscoverCategory[];
  onPick: (categoryId: string | null) => void;
};

/** Three cards in a row, or fewer, so that the longest word of a label fits into its card. */
const cardWidth = (letters: number) => (letters <= 15 ? '31.6%' : letters <= 20 ? '48.75%' : '100%');

export function CategoryStep({ categoryId, categories, onPick }: Props) {
  const t = useText();
  const width = cardWidth(useAccessibility().font.meta);
  const { dark } = MODULE.discover;
  return (
    <>
      <FormHeading text={t('pd_category_hint')} />
      <CategoryPicker required categories={categories} value={categoryId} onChange={onPick} />
      <FormHeading text={t('pk_all_categories')} />
      <Row wrap align="stretch" accessibilityRole="radiogroup" style={{ columnGap: '2.5%', rowGap: SPACE.sm }}>
        {categories.map(({ id, icon, label }) => {
          const selected = id === categoryId;
          return (
            <Tap
              key={id}
              center
              gap="sm"
              padX={2}
              padY="sm"
              radius={RADIUS.md}
              background={selected ? dark : COLOR.bg}
              border={selected ? dark : COLOR.lineStrong}
              role="radio"
              selected={selected}
              onPress={() => onPick(id)}
              style={{ width, minHeight: 92 }}
            >
              <Icon name={icon as Glyph} size={26} color={selected ? COLOR.onDark : dark} />
              <Text size="meta" weight={700} align="center" tone={selected ? 'onDark' : 'ink'} numberOfLines={2}>
                {label}
              </Text>
            </Tap>
          );
        })}
      </Row>
    </>
  );
}
