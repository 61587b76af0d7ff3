import { ActivityIndicator } from 'react-native';
import type { RentalCategory } from '@/constants/rentals/rentalCategories';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Chip } from '@/design/basics/Chip';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Asked } from '@/design/forms/Asked';
import { useText } from '@/design/texts/rentals';
import type { Glyph } from '@/design/theme/icons';
import { COLOR } from '@/design/theme/theme';
import { FactRow } from '../manage/FactRow';
import { StepHeading } from './StepHeading';
import type { Wizard } from './useRentalForm';

const iconOf = ({ icon }: RentalCategory) => (icon || 'cube-outline') as Glyph;

export function CategoryStep({ draft, categories, chooseCategory, chooseItemType }: Wizard) {
  const t = useText();
  const category = categories.parents.find(({ id }) => id === draft.category);
  const itemType = draft.itemTypes.find(({ id }) => id === draft.subcategory);

  if (categories.loading)
    return (
      <Stack center gap="md" pad="xxl">
        <ActivityIndicator aria-hidden color={COLOR.brand} />
        <Text tone="muted">{t('x_add_rental_loading_categories')}</Text>
      </Stack>
    );

  if (!category)
    return (
      <>
        <StepHeading title={t('ar_what_renting')}>{t('ar_choose_category')}</StepHeading>
        <Row wrap align="stretch" gap="sm">
          {categories.parents.map((each) => (
            <Card
              key={each.id}
              align="center"
              gap="sm"
              pad="md"
              border={COLOR.lineStrong}
              onPress={() => chooseCategory(each.id)}
              style={{ flexBasis: '48.5%' }}
            >
              <Icon name={iconOf(each)} size={28} tone="brand" />
              <Text size="meta" weight={700} align="center" lines={3}>
                {each.label}
              </Text>
            </Card>
          ))}
        </Row>
      </>
    );

  return (
    <>
      <StepHeading title={t('x_add_rental_steps_you_re_listing')} />
      <Chosen
        choice={category}
        note={draft.itemTypes.length > 0 && !itemType ? t('x_add_rental_steps_category_locked_in_pick_the') : ''}
        changeLabel={t('ar_change_category')}
        onChange={() => chooseCategory(null)}
      />
      {itemType ? (
        <>
          <StepHeading title={t('x_add_rental_item_type')} />
          <Chosen
            choice={itemType}
            note={t('x_add_rental_fill_the_details_below')}
            changeLabel={t('ar_change_item_type')}
            onChange={() => chooseItemType(null)}
          />
          {draft.feePerMonth !== null && (
            <FactRow strong label={t('ar_listing_fee')} value={t('ar_fee_a_month', { fee: draft.feePerMonth })} />
          )}
        </>
      ) : (
        draft.itemTypes.length > 0 && (
          <>
            <StepHeading title={t('magic_pick_subcategory')}>{t('magic_pick_subcategory_hint')}</StepHeading>
            <Asked name="itemType">
              <Row wrap gap="sm">
                {draft.itemTypes.map((each) => (
                  <Chip
                    key={each.id}
                    moduleKey="rentals"
                    icon={iconOf(each)}
                    label={each.label}
                    onPress={() => chooseItemType(each.id)}
                  />
                ))}
              </Row>
            </Asked>
          </>
        )
      )}
    </>
  );
}

type ChosenProps = { choice: RentalCategory; note: string; changeLabel: string; onChange: () => void };

function Chosen({ choice, note, changeLabel, onChange }: ChosenProps) {
  const t = useText();
  return (
    <Card row pad="md" background={COLOR.brandTint} border={COLOR.brandBorder}>
      <IconTile name={iconOf(choice)} size={42} iconSize={22} color={COLOR.onDark} background={COLOR.brand} />
      <Stack grow gap={2}>
        <Text size="title" weight={800}>
          {choice.label}
        </Text>
        {note ? (
          <Text size="label" tone="body">
            {note}
          </Text>
        ) : null}
      </Stack>
      <Button
        look="text"
        padX="xs"
        icon="swap-horizontal"
        label={t('hcp_change')}
        a11y={changeLabel}
        onPress={onChange}
      />
    </Card>
  );
}
