import { ActivityIndicator } from 'react-native';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Spinner } from '@/design/basics/Spinner';
import { Row } from '@/design/basics/Stack';
import { StatePanel } from '@/design/basics/StatePanel';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/wallet';
import { useAccessibility } from '@/design/theme/accessibility';
import { COIN, COLOR } from '@/design/theme/theme';
import { NC_PACKS, type NcPack } from './storeBilling';
import { useStorePacks } from './useStorePacks';

export function BuyNcPacks({ onCredited }: { onCredited(nc: number): void }) {
  const t = useText();
  const { products, busyPack, buy, retry } = useStorePacks(onCredited);
  if (!products) return <Spinner />;
  if (products.length === 0)
    return (
      <StatePanel
        icon="cloud-offline-outline"
        body={t('brp_unavailable')}
        action={{ label: t('brp_retry'), onPress: retry }}
      />
    );
  return (
    <>
      <Row wrap justify="space-between" align="stretch" style={{ rowGap: 20 }}>
        {NC_PACKS.map((pack) => (
          <Pack
            key={pack.id}
            pack={pack}
            price={products.find(({ productId }) => productId === pack.id)?.localizedPrice}
            busyPack={busyPack}
            onPress={() => buy(pack.id)}
          />
        ))}
      </Row>
      <Text size="meta" leading={1.45} tone="muted">
        {t('brp_note')}
      </Text>
    </>
  );
}

type Props = { pack: NcPack; price?: string; busyPack: string | null; onPress(): void };

function Pack({ pack: { id, nc, discountPct }, price, busyPack, onPress }: Props) {
  const t = useText();
  const { font } = useAccessibility();
  const saving = discountPct && t('brp_save', { n: discountPct });
  return (
    <Card
      center
      gap="xs"
      padX="xs"
      border={saving ? COLOR.brandDeep : COLOR.lineStrong}
      label={[t('brp_buy_a11y', { nc, price: price ?? '—' }), saving].filter(Boolean).join(', ')}
      disabled={!price || busyPack !== null}
      onPress={onPress}
      style={{ width: font.minTap >= 56 || font.body >= 17 ? '48%' : '31%', opacity: price ? 1 : 0.5 }}
    >
      {saving ? (
        <Pill
          label={saving}
          color={COLOR.onDark}
          background={COLOR.brandDeep}
          style={{ position: 'absolute', top: -11, alignSelf: 'center' }}
        />
      ) : null}
      <Icon name="server" color={COIN.edge} />
      <Text weight={900}>{nc} NC</Text>
      <Text size="meta" tone="body">
        {price ?? '—'}
      </Text>
      {busyPack === id && <ActivityIndicator aria-hidden color={COLOR.brand} />}
    </Card>
  );
}
