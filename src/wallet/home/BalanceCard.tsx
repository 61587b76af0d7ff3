import { ActivityIndicator } from 'react-native';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/wallet';
import { useSumSize } from '@/design/theme/textScale';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { inCredits } from './transactions';

/** A balance that didn't load is a dash, never 0. */
export function BalanceCard({ credits, isLoading }: { credits?: number; isLoading: boolean }) {
  const t = useText();
  const sumSize = useSumSize();
  return (
    <Stack gap="sm" pad="lg" radius={RADIUS.card} background={COLOR.brandDeep}>
      <Row gap="md">
        <IconTile name="wallet" color={COLOR.onDark} background={`${COLOR.onDark}26`} />
        <Stack grow>
          <Text weight={800} tone="onDark">
            {t('w_nc_credits')}
          </Text>
          <Text size="meta" tone="onDark">
            {t('w_nc_currency')}
          </Text>
        </Stack>
      </Row>
      <Row style={{ minHeight: 50 }}>
        {isLoading ? (
          <ActivityIndicator accessibilityLabel={t('loading')} color={COLOR.onDark} />
        ) : (
          <Text grow fixed size={sumSize(36)} weight={900} tone="onDark" numberOfLines={1} adjustsFontSizeToFit>
            {credits === undefined ? '—' : inCredits(credits)}
          </Text>
        )}
      </Row>
      <Text size="meta" tone="onDark">
        {t('w_powers')}
      </Text>
    </Stack>
  );
}
