import { useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { InfoNote } from '@/design/basics/InfoNote';
import { LoadState } from '@/design/basics/LoadState';
import { Spinner } from '@/design/basics/Spinner';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/listingForms';
import { useWordWidth } from '@/design/theme/textScale';
import { COLOR } from '@/design/theme/theme';
import { AvailabilityTag } from './AvailabilityTag';
import { AvailabilityToggle } from './AvailabilityToggle';
import { resolveAvailability } from './cardTexts';
import { StockRow } from './StockRow';
import { UnitBuilder } from './UnitBuilder';
import { type StockedListing, useInventory } from './units/useInventory';

type Props = { item: StockedListing; onRefresh?: () => unknown; startsOpen?: boolean };

/** Under an owner's listing: whether it can be rented now, and how many are free. Every change is saved at once. */
export function RentalInventoryPanel({ item, onRefresh, startsOpen = false }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const [isOpen, setOpen] = useState(startsOpen);
  const tagWidth = useWordWidth(11, 2);
  const stock = useInventory(item, onRefresh, startsOpen);
  const { state, free, total, busy, loaded } = stock;
  const availability = resolveAvailability(
    {
      ...item,
      availability_state: state,
      units_total: total,
      units_available: free,
      is_available_now: state === 'available' && free > 0,
    },
    lang,
  );

  function toggle() {
    if (!isOpen) stock.load();
    setOpen(!isOpen);
  }

  return (
    <Stack gap="md">
      <Tap row wrap gap="sm" expanded={isOpen} onPress={toggle}>
        <Stack grow style={{ flexBasis: tagWidth }}>
          <AvailabilityTag size="md" availability={availability} />
        </Stack>
        {busy && <ActivityIndicator aria-hidden color={COLOR.brand} />}
        <Text weight={800} tone="brandDeep">
          {t(isOpen ? 'done' : 'rinv_manage')}
        </Text>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={16} tone="brandDeep" />
      </Tap>
      {isOpen && (loaded.status === 'loading' ? <Spinner /> : <Controls item={item} stock={stock} />)}
    </Stack>
  );
}

function Controls({ item, stock }: { item: StockedListing; stock: ReturnType<typeof useInventory> }) {
  const t = useText();
  const { lang } = useLanguage();
  const { state, free, total, busy, loaded, isMulti } = stock;
  const schema = loaded.item?.schema;
  const mode = isMulti ? 'units' : (schema?.inventoryMode ?? 'count');
  const isBooked = mode === 'none' && free <= 0;

  return (
    <>
      <AvailabilityToggle
        {...{ state, busy, lang }}
        reason={item.unavailable_reason}
        expectedFreeOn={item.expected_free_on}
        unitsAvailable={free}
        unitsTotal={total}
        savedAt={stock.savedAt}
        onChange={stock.setAvailability}
        onFreeUp={stock.freeAll}
        canFreeUp={loaded.status === 'ready' && (mode !== 'none' || isBooked)}
      />
      {isBooked && (
        <Card background={COLOR.warnTint} gap="sm">
          <Row gap="sm">
            <Icon name="calendar" size={17} tone="warn" />
            <Text grow weight={800} tone="warn">
              {t('av_booked_title')}
            </Text>
          </Row>
          <Text size="meta" leading={1.4} tone="body">
            {t('av_booked_body')}
          </Text>
          <Button color={COLOR.warn} label={t('av_free_now')} disabled={busy} onPress={stock.freeAll} />
        </Card>
      )}
      {/* Saving a list that could not be read would wipe the stored units. */}
      <LoadState
        status={loaded.status}
        error={loaded.error}
        onRetry={loaded.reload}
        failed={{ title: t('rinv_not_loaded') }}
      >
        {mode === 'count' && (
          <StockRow {...{ total, busy, lang }} occupied={stock.occupied} onChange={stock.setCounts} />
        )}
        {mode === 'units' && (
          <UnitBuilder
            mode="manage"
            template={schema?.unitTemplate}
            units={stock.units}
            pricingUnit={item.pricing_unit ?? schema?.pricingUnit}
            onChange={stock.editUnits}
            onSetOccupied={stock.setUnitTaken}
          />
        )}
        {stock.hasEdits && <Button label={t('save')} busy={busy} onPress={stock.saveUnits} />}
      </LoadState>
      <InfoNote text={t('rinv_free_note')} />
    </>
  );
}
