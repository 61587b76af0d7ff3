import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useLanguage } from '@/design/language/language';
import { type ListingAction, ListingCard } from '@/design/listings/listingKit';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/profile';
import { unlistRentalItem } from '@/lib/api/rentals/posting';
import type { RentalItem } from '@/lib/api/rentals/records';
import { useAction } from '@/lib/loading/useAction';
import { formatDate } from '@/lib/values/dates';
import { formatNumber, formatRupees } from '@/lib/values/numbers';
import { showAlert } from '@/platform/alert';
import { rentalCategoryName } from '@/rentals/public/cardFacts';
import { RentalInventoryPanel } from '@/rentals/public/RentalInventoryPanel';
import { metaLine } from '../metaLine';
import type { MyListings } from '../useMyListings';
import { EditRentalSheet } from './EditRentalSheet';
import { RelistSheet } from './RelistSheet';
import { rentOf, rupeesFromPaise, unitOf } from './rent';
import { endsSoon, rentalState } from './rentalState';

const STATUS = {
  ACTIVE: { tone: 'live', label: 'ls_active' },
  EXPIRED: { tone: 'ended', label: 'ls_expired' },
  INACTIVE: { tone: 'paused', label: 'ls_paused' },
  /** Its owner has it running, but its category is switched off, or staff have hidden it. */
  HIDDEN: { tone: 'paused', label: 'ls_hidden' },
  TAKEN_DOWN: { tone: 'problem', label: 'ls_taken_down' },
} as const;
const DATE = { day: 'numeric', month: 'short', year: 'numeric' } as const;

/** The cards of one's own rental listings, and the sheets that their buttons open. */
export function useRentalRows({ lists: { RENTALS: list }, now, load, setTab }: MyListings) {
  const { navigate } = useNavigation();
  const { lang } = useLanguage();
  const t = useText();
  const [edited, setEdited] = useState<RentalItem | null>(null);
  const [relisted, setRelisted] = useState<RentalItem | null>(null);
  /** The listing whose types an edit has led to. */
  const [withTypesOpen, setTypesOpen] = useState<string | null>(null);

  const unlist = useAction(
    async (row: RentalItem) => {
      const question = {
        title: t('x_listings_unlist_this_item'),
        message: t('x_listings_this_will_make_your_listing'),
      };
      if (!(await ask({ ...question, yes: t('ls_unlist'), isDestructive: true }))) return;
      list.change(row.id, (shown) => ({ ...shown, is_active: false }));
      await unlistRentalItem({ itemId: row.id }).catch((error) => {
        list.change(row.id, () => row);
        throw error;
      });
      showAlert(t('mlist_unlisted'), t('mlist_listing_deactivated'));
      await load();
    },
    { title: t('error'), failed: t('mlist_could_not_unlist') },
  );

  function renderRental(row: RentalItem) {
    const state = rentalState(row, now);
    const isHidden = state === 'ACTIVE' && !row.is_live;
    const { tone, label } = STATUS[row.is_taken_down ? 'TAKEN_DOWN' : isHidden ? 'HIDDEN' : state];
    const { suffix } = unitOf(row);
    const deposit = row.deposit_mode === 'none' ? 0 : rupeesFromPaise(row.security_deposit_paise);
    const relist: ListingAction = {
      key: 'relist',
      label: t('ls_relist'),
      icon: 'refresh',
      tone: 'primary',
      onPress: () => setRelisted(row),
    };
    const actions: ListingAction[] =
      state === 'ACTIVE'
        ? [
            ...(endsSoon(row, now) ? [relist] : []),
            { key: 'edit', label: t('ls_edit'), icon: 'create-outline', onPress: () => setEdited(row) },
            {
              key: 'unlist',
              label: t('ls_unlist'),
              icon: 'eye-off-outline',
              tone: 'danger',
              disabled: unlist.busy,
              onPress: () => unlist.run(row),
            },
          ]
        : row.is_taken_down
          ? []
          : [relist];
    return (
      <ListingCard
        key={row.id}
        moduleKey="rentals"
        image={row.photos[0]}
        status={{ tone, label: t(label) }}
        title={row.title}
        price={formatRupees(rentOf(row)) + (suffix ? t(suffix) : '')}
        meta={metaLine(
          rentalCategoryName(row.category, lang),
          deposit > 0 ? t('mlist_deposit_amt', { n: formatNumber(deposit) }) : t('ls_no_deposit'),
          isHidden
            ? t('ls_hidden_why')
            : row.is_taken_down
              ? null
              : row.active_until &&
                t(state === 'EXPIRED' ? 'mlist_ended_on' : 'mlist_live_until', {
                  date: formatDate(row.active_until, lang, DATE),
                }),
        )}
        actions={actions}
        onPress={() => navigate('RentalDetail', { id: row.id })}
      >
        {state === 'ACTIVE' && (
          // Its own state is dropped when the edit leads here.
          <RentalInventoryPanel
            key={String(withTypesOpen === row.id)}
            startsOpen={withTypesOpen === row.id}
            item={row}
            onRefresh={load}
          />
        )}
      </ListingCard>
    );
  }

  const showRelisted = () => load().then(() => setTab('ACTIVE', 'RENTALS'));
  const sheets = (
    <>
      {edited && (
        <EditRentalSheet
          row={edited}
          onClose={() => setEdited(null)}
          onSaved={load}
          onEditTypes={() => {
            setEdited(null);
            setTypesOpen(edited.id);
          }}
        />
      )}
      {relisted && <RelistSheet row={relisted} onClose={() => setRelisted(null)} onRelisted={showRelisted} />}
    </>
  );
  return { renderRental, sheets };
}
