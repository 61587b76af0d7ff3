import { Button } from '@/design/basics/Button';
import { Pill } from '@/design/basics/Pill';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/wallet';
import { formatINR, isShareOpen, type MyEarnings } from '@/lib/api/earnings';
import { formatNumber } from '@/lib/values/numbers';
import { Note, ValueRow } from '../walletParts';
import { Banner } from './Banner';

export function MonthTab({ month, city, onEarn }: { month: MyEarnings; city: string; onEarn(): void }) {
  const t = useText();
  if (!month.city_id)
    return (
      <Text tone="muted" align="center">
        {t('we_pick_city')}
      </Text>
    );
  const { posts = 0, reviews = 0 } = month.work ?? {};
  return (
    <>
      <Banner
        tint="brand"
        label={t('we_this_month_of', { city })}
        figure={formatINR(month.pool_inr)}
        below={t('we_total_pool')}
      />
      <ValueRow
        strong
        tone="successDark"
        label={t(month.is_paid ? 'we_paid_share' : 'we_your_share')}
        value={isShareOpen(month) ? '—' : formatINR(month.my_projected_inr)}
      />
      {isShareOpen(month) && <Note icon="people-outline">{t('we_share_open')}</Note>}
      <ValueRow label={t('we_your_cp_month')} value={`${formatNumber(month.my_cp)} CP`} />
      {!month.eligible && (
        <Note icon="lock-closed" tint="warn">
          {t(!month.is_home_city ? 'we_gate_home_only' : month.id_waits ? 'we_id_waits' : 'we_gate_verify')}
        </Note>
      )}
      <Row wrap gap="sm">
        <Pill icon="create-outline" label={t(byCount('we_posts', posts), { n: posts })} />
        <Pill icon="checkmark-done-outline" label={t(byCount('we_reviews', reviews), { n: reviews })} />
      </Row>
      <Button size="large" icon="rocket" label={t('we_start_earning')} onPress={onEarn} />
    </>
  );
}
