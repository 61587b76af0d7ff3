import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { inSentence, rentalCatLabel } from '@/constants/categoryLabelsHi';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/rentals';
import { getCategorySchema } from '@/lib/api/rentals/categories';
import { getMyLatestRentalRequest } from '@/lib/api/rentals/detailPage';
import type { RentalItem } from '@/lib/api/rentals/records';
import { getRentalUnitsOrThrow, joinRentalWaitlist, leaveRentalWaitlist } from '@/lib/api/rentals/stock';
import { useInterestTracker } from '@/lib/interests/useInterestTracker';
import { useAction } from '@/lib/loading/useAction';
import { type LoadedItem, useItem } from '@/lib/loading/useItem';
import { unitWords } from '@/lib/rentals/unitTypes';
import { showAlert } from '@/platform/alert';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { resolveAvailability } from '../public/cardTexts';
import { specLine } from './specs';
import { isFree } from './UnitPicker';
import { useRentalLevels } from './useRentalLevels';

export type RentalPage = ReturnType<typeof useRentalPage>;

/** A rental with all that its page shows around it, as this person stands to it. */
export function useRentalPage(item: RentalItem, detail: LoadedItem<RentalItem>) {
  const { id, category, subcategory } = item;
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const { user, requireAuth } = useAuth();
  const interests = useInterestTracker('rentals');
  const units = useItem(id, () => getRentalUnitsOrThrow({ itemId: id }));
  const schema = useItem([category, subcategory], () => getCategorySchema({ category, subcategory }));
  const request = useItem([id, user?.id], user ? () => getMyLatestRentalRequest(id) : null);
  useReloadOnReturn(request, units);
  useEffect(() => void interests.trackBrowse(category, subcategory), [interests, category, subcategory]);

  const [pickedId, pickUnit] = useState<string>();
  const inWords = unitWords(schema.item?.unitTemplate.fields, lang);
  const listedUnits = (units.item ?? []).map((each) => ({ ...each, label: inWords(each.label) }));
  const freeUnits = listedUnits.filter(isFree);
  const unit = freeUnits.find((free) => free.id === pickedId) ?? freeUnits[0];
  const isOwner = Boolean(user) && item.owner_id === user?.id;
  const hasAccess = isOwner || item.has_access;
  const availability = resolveAvailability(item, lang);
  const requireSignIn = () => requireAuth({ screen: 'RentalDetail', params: { id } });

  const waitlist = useAction(async (joins: boolean) => {
    if (!requireSignIn()) return;
    if (joins) await joinRentalWaitlist({ itemId: id, unitId: unit?.id });
    else await leaveRentalWaitlist({ itemId: id });
    detail.change((last) => ({ ...last, is_waiting: joins }));
    void detail.reload();
    if (joins) showAlert(t('rdsx_you_re_on_the_list'), t('rdsx_we_ll_let_you_know'));
  });

  return {
    item,
    reload: detail.reload,
    levels: useRentalLevels(),
    isOwner,
    hasAccess,
    availability,
    contactMasked: !isOwner && !item.has_deal && hasAccess && !availability.available,
    schema: schema.item,
    /** What kind of thing it is, for the middle of a sentence. */
    thing: lang === 'hi' ? rentalCatLabel(subcategory ?? category, '', lang) : inSentence(schema.item?.label ?? ''),
    units: { ...units, item: listedUnits },
    unitLine: (specs: unknown) => inWords(specLine(specs)),
    unit,
    pickUnit,
    request,
    waitlist,
    requireSignIn,
    noteInterest: () => interests.trackEngage(category, subcategory),
    openChat: (openChatRequestId = request.item?.id) =>
      navigation.navigate('RentalManagement', { initialTab: 'requests', openChatRequestId }),
  };
}
