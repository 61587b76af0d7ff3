import { useNavigation } from '@react-navigation/native';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/profile';
import { quoteRelist, relistListing, unlistListing } from '@/lib/api/market/selling';
import type { Listing } from '@/lib/api/market/types';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { payAgreed } from '@/shared/credits/payAgreed';
import type { MyListings } from '../useMyListings';

export function useUnlistAndRelist({ lists, load, setTab }: MyListings) {
  const { navigate } = useNavigation();
  const t = useText();

  async function mktpUnlist(row: Listing) {
    const question = {
      title: t('x_listings_unlist_this_item_2'),
      message: t('x_listings_the_listing_hides_from_buyers'),
    };
    if (!(await ask({ ...question, yes: t('ls_unlist'), no: t('ls_keep_listed'), isDestructive: true }))) return;
    const { change } = lists.MARKETPLACE;
    change(row.id, (shown) => ({ ...shown, status: 'unlisted' }));
    const { offers_cancelled: n } = await unlistListing({ listingId: row.id }).catch((error) => {
      change(row.id, () => row);
      throw error;
    });
    const v = n > 0 ? t('mlist_offers_cancelled', { n }) : '';
    showAlert(t('ls_unlisted'), t('x2_listings_item_removed_from_marketplace_you', { v }));
    await load();
  }

  async function mktpRelist({ id: listingId }: Listing, avail: number) {
    const quote = await quoteRelist({ listingId }).catch(() => null);
    if (!quote?.ok) return showAlert(t('error'), t('ls_relist_fee_unreadable'));
    const { fee_nc: fee, balance_nc: bal } = quote;
    if (fee > 0 && !quote.affordable) {
      const message = t('x2_listings_relisting_costs_nc_and_your', { fee, bal, v: fee - bal });
      if (await ask({ title: t('ls_not_enough_nc'), message, yes: t('ls_get_nc'), no: t('ls_not_now') }))
        navigate('BuyCredits');
      return;
    }
    const money = fee > 0 ? t('x2_listings_this_costs_nc_the_listing', { fee, bal }) : t('ls_relist_free');
    const agrees = await ask({
      title: t('x_listings_relist_this_item'),
      message: t('x2_listings_your_listing_goes_live_again', { avail, money }),
      yes: fee > 0 ? t('x2_listings_relist_for_nc', { fee }) : t('ls_relist_now'),
    });
    if (!agrees) return;
    const relisted = await payAgreed(fee, (maxFeeNc) => relistListing({ listingId, maxFeeNc }));
    if (!relisted) return;
    const n = relisted.fee_charged;
    const v = n > 0 ? t('mlist_nc_deducted', { n }) : '';
    showAlert(t('x_listings_relisted'), t('x2_listings_your_item_is_live_again', { avail, v }));
    setTab('active', 'MARKETPLACE');
    await load();
  }

  const title = t('error');
  return { unlist: useAction(mktpUnlist, { title }), relist: useAction(mktpRelist, { title }) };
}
