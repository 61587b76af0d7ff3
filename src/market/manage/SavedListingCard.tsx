import { useNavigation } from '@react-navigation/native';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/market';
import { COLOR } from '@/design/theme/theme';
import { toggleSaveListing } from '@/lib/api/market/listings';
import type { SavedListing } from '@/lib/api/market/types';
import { useAction } from '@/lib/loading/useAction';
import { priceOrBand } from '@/lib/market/listingLabels';
import { formatDate } from '@/lib/values/dates';
import { showAlert } from '@/platform/alert';
import { useAreaName } from '@/shared/city/useAreaName';
import { MARKET } from '../deals/dealFacts';
import { Thumbnail } from './cardParts';

export function SavedListingCard({ item, onRemoved }: { item: SavedListing; onRemoved(): unknown }) {
  const t = useText();
  const { lang } = useLanguage();
  const areaName = useAreaName(item.city_id);
  const navigation = useNavigation();
  const open = () =>
    item.id
      ? navigation.navigate('MarketplaceDetail', { id: item.id })
      : showAlert(t('mm_not_available'), t('mm_listing_gone'));
  const remove = useAction(
    async () => {
      await toggleSaveListing({ listingId: item.listing_id, saved: false });
      await onRemoved();
    },
    { title: t('mm_remove_failed'), failed: t('mm_try_again') },
  );
  const saved = t('x_marketplace_manage_saved', { v: formatDate(item.saved_at, lang, 'dayMonth') });

  return (
    <Card pad="md" gap="sm">
      <Tap row gap="md" onPress={open}>
        <Thumbnail uri={item.images?.[0]} size={72} />
        <Stack grow>
          <Text weight={800} lines={2}>
            {item.title || t('mm_listing')}
          </Text>
          <Text weight={800} color={MARKET.dark}>
            {item.is_active ? priceOrBand(item) : t('mm_not_available')}
          </Text>
          <Text size="meta" tone="muted">
            {[areaName(item.locality), saved].filter(Boolean).join(' · ')}
          </Text>
        </Stack>
      </Tap>
      <Row gap="sm">
        <Button
          grow
          look="tinted"
          icon="eye-outline"
          color={MARKET.dark}
          label={t('mm_view')}
          disabled={remove.busy}
          onPress={open}
        />
        <Button
          grow
          look="outlined"
          icon="trash-outline"
          color={COLOR.body}
          label={t('mm_remove')}
          a11y={`${t('mm_remove')}: ${item.title || t('mm_listing')}`}
          busy={remove.busy}
          onPress={() => remove.run()}
        />
      </Row>
    </Card>
  );
}
