import { Button } from '@/design/basics/Button';
import { ListRow } from '@/design/basics/ListRow';
import { useLanguage } from '@/design/language/language';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/events';
import { EVENT_CARD } from '@/design/theme/eventCards';
import { COLOR } from '@/design/theme/theme';
import { getEventOwnerFeeQuote } from '@/lib/api/events/eventPosting';
import { formatModuleFee } from '@/lib/items/postGates';
import { useItem } from '@/lib/loading/useItem';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';

type Props = { visible: boolean; cityId: string | undefined; onClose: () => void };

/** Asks whose event is to be posted, and says what an organiser pays. */
export function PostingChooser({ visible, cityId, onClose }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const { navigate } = useGatedNavigation();
  const { item: quote } = useItem([cityId, visible], visible ? () => getEventOwnerFeeQuote(cityId) : null);
  const fee = quote && formatModuleFee({ fee: quote.min, from: quote.min !== quote.max }, lang);

  function post(mode: 'scout' | 'owner') {
    onClose();
    navigate('PostEvent', { mode });
  }

  return (
    <Sheet visible={visible} onClose={onClose} title={t('evf_post_how')} subtitle={t('evf_post_how_sub')}>
      <ListRow
        divider
        icon="people"
        color={COLOR.success}
        title={t('evf_mode_scout')}
        subtitle={t('evf_mode_scout_sub')}
        onPress={() => post('scout')}
      />
      <ListRow
        icon="star"
        color={EVENT_CARD.organizerStar}
        title={t('evf_mode_owner')}
        subtitle={fee ? t('evf_mode_owner_fee', { fee }) : t('evf_mode_owner_nofee')}
        onPress={() => post('owner')}
      />
      <Button look="text" label={t('cancel')} onPress={onClose} />
    </Sheet>
  );
}
