/*
 * Offers an optional place in a form: first a dashed button, then, once pressed, the full map step
 * with a button to remove the place. Whether it is open is kept here, while the place itself
 * belongs to the parent and travels through onChange.
 */
import { useState } from 'react';
import { Button } from '../basics/Button';
import { Card } from '../basics/Card';
import { useText } from '../texts/common';
import { COLOR, RADIUS } from '../theme/theme';
import { MapLocationStep, type PinnedLocation } from './MapLocationStep';

type Props = {
  value?: PinnedLocation | null;
  onChange: (value: PinnedLocation | null) => void;
  onTypeAddress?: (address: string) => void;
  title?: string;
  lang?: string;
};

/** For forms in which a place on the map is welcome, not needed. */
export function LocationPickerField({ value, onChange, onTypeAddress, title, lang }: Props) {
  const t = useText();
  // Read on the first render only, so a value that arrives later doesn't open the field.
  const [open, setOpen] = useState(value?.lat != null && value.lng != null);
  if (!open)
    return (
      <Button
        look="text"
        icon="location-outline"
        iconColor={COLOR.brandDeep}
        color={COLOR.ink}
        border={COLOR.faint}
        label={title || t('lpfx_pin_location_on_map_optional')}
        onPress={() => setOpen(true)}
        style={{ borderStyle: 'dashed' }}
      />
    );
  // Closing unmounts the map step. Its hook then counts searches still under way as outdated, so
  // no late answer reports a pin after this null.
  const remove = () => {
    setOpen(false);
    onChange(null);
  };
  return (
    <Card gap="sm" radius={RADIUS.md} border={COLOR.lineStrong}>
      <MapLocationStep
        initialLat={value?.lat}
        initialLng={value?.lng}
        initialAddress={value?.address}
        {...{ onChange, onTypeAddress }}
        lang={lang}
      />
      <Button look="text" icon="close-circle" color={COLOR.danger} label={t('lpfx_remove_location')} onPress={remove} />
    </Card>
  );
}
