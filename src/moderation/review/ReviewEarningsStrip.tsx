import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Spinner } from '@/design/basics/Spinner';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/moderation';
import { formatINR, getMyEarnings, isShareOpen } from '@/lib/api/earnings';
import { useItem } from '@/lib/loading/useItem';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';

const REFRESH_MS = 20_000;

/** What a reviewer's help is worth this month. It is read again for each `refreshKey`. */
export function ReviewEarningsStrip({ cityId, refreshKey }: { cityId: string; refreshKey: unknown }) {
  const t = useText();
  const isFocused = useIsFocused();
  const loaded = useItem([cityId, refreshKey], () => getMyEarnings(cityId));
  const { item: earnings, status, reload } = loaded;
  useReloadOnReturn(loaded);
  useEffect(() => {
    const timer = isFocused ? setInterval(reload, REFRESH_MS) : undefined;
    return () => clearInterval(timer);
  }, [isFocused, reload]);

  if (status === 'loading')
    return (
      <Card>
        <Spinner />
      </Card>
    );
  if (!earnings) return null;
  const { posts = 0, reviews = 0, votes = 0 } = earnings.work ?? {};
  return (
    <Card gap="sm">
      <Row gap="sm">
        <Icon name="trophy" size={17} tone="brand" />
        <Text grow size="meta" weight={700}>
          {t('x_review_earnings_st_this_month_s_city_reward')}
        </Text>
        <Text weight={900} tone="brandDeep">
          {formatINR(earnings.pool_inr)}
        </Text>
      </Row>
      {earnings.is_home_city ? (
        <>
          {isShareOpen(earnings) ? (
            <Text size="meta" tone="body">
              {t('we_share_open')}
            </Text>
          ) : (
            <Row gap="sm">
              <Text grow size="meta" tone="body">
                {t(earnings.is_paid ? 'we_paid_share' : 'we_your_share')}
              </Text>
              <Text size="h3" weight={900} tone="successDark">
                {formatINR(earnings.my_projected_inr)}
              </Text>
            </Row>
          )}
          {!earnings.eligible && (
            <Row gap="xs">
              <Icon name="lock-closed" size={13} tone="warn" />
              <Text grow size="meta" tone="warn">
                {t(earnings.id_waits ? 'we_id_waits' : 'x_review_earnings_st_verify_your_account_level_2')}
              </Text>
            </Row>
          )}
          <Row wrap gap="xs">
            <Pill icon="pencil" label={t(byCount('we_posts', posts), { n: posts })} />
            <Pill icon="checkmark-done" label={t(byCount('we_reviews', reviews), { n: reviews })} />
            <Pill icon="thumbs-up" label={t(byCount('x_review_earnings_st_votes', votes), { n: votes })} />
          </Row>
        </>
      ) : (
        <Text size="meta" tone="muted">
          {t('x_review_earnings_st_you_earn_rewards_in_your')}
        </Text>
      )}
    </Card>
  );
}
