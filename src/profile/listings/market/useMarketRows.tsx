import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { marketCatLabel } from '@/constants/categoryLabelsHi';
import { ProgressBar } from '@/design/basics/ProgressBar';
import { useLanguage } from '@/design/language/language';
import { type ListingAction, ListingCard } from '@/design/listings/listingKit';
import { ActionMenu } from '@/design/overlays/ActionMenu';
import { useText } from '@/design/texts/profile';
import { COLOR } from '@/design/theme/theme';
import type { Listing } from '@/lib/api/market/types';
import { priceOrBand } from '@/lib/market/listingLabels';
import { metaLine } from '../metaLine';
import type { MyListings } from '../useMyListings';
import { EditMarketSheet } from './EditMarketSheet';
import { StockBar } from './StockBar';
import { useUnlistAndRelist } from './useUnlistAndRelist';

const ONE_BATCH = 10;

/** The cards of one's own marketplace listings, and the sheets that their buttons open. */
export function useMarketRows(mine: MyListings) {
  const { navigate } = useNavigation();
  const { lang } = useLanguage();
  const t = useText();
  const { unlist, relist } = useUnlistAndRelist(mine);
  const [stock, setStock] = useState<{ id: string; start: number } | null>(null);
  const [edited, setEdited] = useState<Listing | null>(null);
  const [menu, setMenu] = useState<{ title: string; actions: ListingAction[] } | null>(null);

  function actionsOf(row: Listing, total: number, available: number): ListingAction[] {
    const stockFrom = (start: number) => () => setStock({ id: row.id, start });
    const edit: ListingAction = {
      key: 'edit',
      label: t('ls_edit'),
      icon: 'create-outline',
      onPress: () => setEdited(row),
    };
    if (row.status === 'active')
      return [
        { key: 'stock', label: t('ls_stock'), icon: 'cube-outline', onPress: stockFrom(total) },
        {
          key: 'unlist',
          label: t('ls_unlist'),
          icon: 'eye-off-outline',
          tone: 'danger',
          disabled: unlist.busy,
          onPress: () => unlist.run(row),
        },
        edit, // also while it is listed: buyers pay for its number and its pin
      ];
    if (available === 0)
      return [
        edit,
        {
          key: 'add',
          label: t('ls_add_stock'),
          icon: 'add-circle-outline',
          tone: 'primary',
          onPress: stockFrom(total + ONE_BATCH),
        },
      ];
    return [
      edit,
      {
        key: 'relist',
        label: t('ls_relist'),
        icon: 'refresh',
        tone: 'primary',
        disabled: relist.busy,
        onPress: () => relist.run(row, available),
      },
      { key: 'stock', label: t('mlist_update_stock'), icon: 'cube-outline', onPress: stockFrom(total) },
    ];
  }

  function renderMarket(row: Listing) {
    const total = row.quantity_total || 1;
    const sold = row.quantity_sold ?? 0;
    const available = Math.max(0, total - sold);
    const isGift = row.price_inr === 0;
    const isSoldOut = row.status === 'sold_out' || available === 0;
    const [tone, label] =
      row.status === 'unlisted'
        ? (['paused', 'ls_unlisted'] as const)
        : isSoldOut
          ? (['ended', isGift ? 'ls_given' : 'ls_sold_out'] as const)
          : (['live', 'ls_active'] as const);
    const soldText = t(isGift ? 'mlist_given_n' : 'mlist_sold_n', { n: sold });
    return (
      <ListingCard
        key={row.id}
        moduleKey="market"
        image={row.images?.[0]}
        status={{ tone, label: t(label) }}
        title={row.title}
        price={priceOrBand(row)}
        meta={metaLine(
          marketCatLabel(row.category_id, row.category_label, lang),
          t('mlist_stock_left', { avail: available, total }),
          soldText,
        )}
        actions={actionsOf(row, total, available)}
        footer={
          stock?.id === row.id && (
            <StockBar listingId={row.id} start={stock.start} onClose={() => setStock(null)} onSaved={mine.load} />
          )
        }
        onMore={(actions) => setMenu({ title: row.title, actions })}
        onPress={() => navigate('MarketplaceDetail', { id: row.id })}
      >
        <ProgressBar percent={(sold / total) * 100} label={soldText} color={isSoldOut ? COLOR.danger : COLOR.success} />
      </ListingCard>
    );
  }

  const sheets = (
    <>
      {edited && <EditMarketSheet row={edited} onClose={() => setEdited(null)} onSaved={mine.load} />}
      <ActionMenu
        visible={menu !== null}
        title={menu?.title || t('mlist_options')}
        actions={menu?.actions}
        onClose={() => setMenu(null)}
      />
    </>
  );
  return { renderMarket, sheets };
}
