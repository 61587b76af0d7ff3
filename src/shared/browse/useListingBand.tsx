import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { OptionSheet } from '@/design/overlays/OptionSheet';
import { PickerPanel } from '@/design/overlays/PickerPanel';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { useText } from '@/design/texts/common';
import { COLOR } from '@/design/theme/theme';
import { formatRupees } from '@/lib/values/numbers';
import { maybePlayAudioTour } from '@/lib/voice/audioTour';
import type { Neighborhoods } from '../city/useNeighborhoods';
import { VoiceSearchModal } from '../speech/VoiceSearchModal';
import type { Browse } from './useBrowse';

export type AreaAndPrice = { neighborhoodId: string | null; priceCap: number | null };

type Band = {
  screen: 'Rentals' | 'Marketplace';
  browse: Omit<Browse<AreaAndPrice>, 'sortBy'>;
  noFilters: AreaAndPrice;
  areas: Neighborhoods;
  /** In rupees. */
  caps: number[];
  capLabel(cap: number): string;
  placeholder: string;
  onTranscript(text: string): void;
  openDeals(): void;
  openSaved(): void;
};

/** What the bands of rentals and of the marketplace share: shortcuts, spoken search, area and price, and their sheets. */
export function useListingBand({ screen, browse, areas, caps, capLabel, placeholder, ...on }: Band) {
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const [open, setOpen] = useState<'area' | 'price' | 'voice'>();
  const close = () => setOpen(undefined);
  const { neighborhoodId, priceCap } = browse.filters;
  const openMine = () => navigation.navigate('Listings', screen === 'Marketplace' ? { module: 'market' } : undefined);

  useEffect(() => void maybePlayAudioTour({ screen, lang }).catch(() => false), [screen, lang]);

  return {
    actions: [
      { key: 'mine', icon: 'pricetags-outline' as const, label: t('mlist_a11y_open'), onPress: openMine },
      { key: 'deals', icon: 'receipt-outline' as const, label: a11yLabel('a11y_my_deals'), onPress: on.openDeals },
      { key: 'saved', icon: 'bookmark-outline' as const, label: a11yLabel('a11y_save'), onPress: on.openSaved },
    ],
    search: {
      ...browse.field,
      placeholder,
      clearLabel: 'a11y_clear' as const,
      onVoice: () => setOpen('voice'),
    },
    chips: [
      ...(areas.isNone
        ? []
        : [
            {
              key: 'area',
              icon: 'location-outline' as const,
              label: areas.labelOf(neighborhoodId) || t('mp_all_areas'),
              active: neighborhoodId !== null,
              chevron: open === 'area',
              onPress: () => setOpen('area'),
            },
          ]),
      {
        key: 'price',
        icon: 'pricetag-outline' as const,
        label: priceCap ? `≤ ${formatRupees(priceCap)}` : t('mp_any_price'),
        active: priceCap !== null,
        chevron: open === 'price',
        onPress: () => setOpen('price'),
      },
    ],
    clearChip: (browse.isFiltered || browse.hasQuery) && {
      key: 'clear',
      tone: 'muted' as const,
      icon: 'close-circle' as const,
      label: t('hub_clear'),
      onPress() {
        browse.filter(on.noFilters);
        browse.setQuery('');
      },
    },
    sheets: (
      <>
        <SafeBottomSheet
          visible={open === 'area'}
          onClose={close}
          label={t('hub_select_area')}
          showCloseButton={false}
          noScroll
        >
          <PickerPanel
            items={areas.options}
            loading={areas.loading}
            value={neighborhoodId}
            lang={lang}
            title={t('hub_select_area')}
            searchPlaceholder={t('hub_find_area')}
            emptyText={t('mp_no_areas')}
            enableSort={false}
            allowClear
            clearLabel={t('mp_all_areas')}
            onClose={close}
            onPick={(area) => {
              browse.filter({ neighborhoodId: area && String(area.id) });
              close();
            }}
          />
        </SafeBottomSheet>
        <OptionSheet
          visible={open === 'price'}
          title={t('x2_marketplace_price_range')}
          options={[0, ...caps].map((cap) => ({ value: String(cap), label: cap ? capLabel(cap) : t('mp_any_price') }))}
          value={String(priceCap ?? 0)}
          color={COLOR.brandDeep}
          onPick={(cap) => browse.filter({ priceCap: Number(cap) || null })}
          onClose={close}
        />
        <VoiceSearchModal
          visible={open === 'voice'}
          defaultLang={lang}
          onTranscript={(text) => text && on.onTranscript(text)}
          onClose={close}
        />
      </>
    ),
  };
}
