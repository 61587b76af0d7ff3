/*
 * Shows the city a page is narrowed to and opens a sheet to change it. The parent owns the choice
 * through `selectedCityId`; the field itself keeps only the record last picked here, so that it
 * has a name to show without a request. An id that came from elsewhere is looked up.
 */
import { useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { C, LAYOUT, R, S } from '@/design/theme/admin';
import { type CityRecord, fetchCityById } from '@/lib/api/city';
import { AdminText } from './AdminText';
import { CitySheet } from './CitySheet';
import { Press } from './Press';
import { useReport } from './useReport';

type Props = {
  /** Empty for all cities. */
  selectedCityId?: string | null;
  /**
   * Gets null when the row for all cities is picked.
   */
  onPick(city: CityRecord | null): void;
  disabled?: boolean;
  label?: string;
};

/** The field by which a page is narrowed to one city. */
export function AdminCityPicker({ selectedCityId, onPick, disabled, label }: Props) {
  const [isOpen, setOpen] = useState(false);
  const [picked, setPicked] = useState<CityRecord | null>(null);
  // True if no city is selected or the record picked here is the selected one. When the parent
  // sets another id the two differ, and the lookup takes over.
  const isKnown = !selectedCityId || picked?.id === selectedCityId;
  const given = useReport(selectedCityId, isKnown ? null : () => fetchCityById(selectedCityId));
  // Falls back to the bare id while the lookup runs or if it brought no city, so the field still
  // shows that a filter is set.
  const name = selectedCityId ? ((isKnown ? picked : given.item)?.name ?? selectedCityId) : 'All Cities';

  return (
    <Stack gap={S.sm}>
      {label ? (
        <AdminText look="meta" size={12} weight={600} color={C.inkSoft}>
          {label}
        </AdminText>
      ) : null}
      <Press
        row
        gap={S.md}
        padX={S.lg}
        radius={R.lg}
        border={C.border}
        background={C.surface}
        label={`${label || 'City'}: ${name}`}
        disabled={disabled}
        onPress={() => setOpen(true)}
        style={{ minHeight: LAYOUT.input, opacity: disabled ? 0.5 : 1 }}
      >
        <Icon name="location-outline" size={16} color={selectedCityId ? C.accent : C.muted} />
        <AdminText grow look="rowTitle" color={selectedCityId ? C.accentText : C.ink} numberOfLines={1}>
          {name}
        </AdminText>
        <Icon name="chevron-down" size={16} color={C.muted} />
      </Press>
      <CitySheet
        visible={isOpen}
        title="Filter by City"
        allLabel="All Cities"
        chosen={selectedCityId}
        onPick={(city) => {
          // Record and id change in the same press, so a parent that stores the id at once is
          // drawn with the name already at hand.
          setPicked(city);
          onPick(city);
        }}
        onClose={() => setOpen(false)}
      />
    </Stack>
  );
}
