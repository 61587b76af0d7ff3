import { useNavigation } from '@react-navigation/native';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { LinkChip, LinkRow, Note, StatStrip, useStyles } from '@/design/listings/listingKit';
import { useText } from '@/design/texts/profile';
import { formatRupees } from '@/lib/values/numbers';
import type { MyListings } from './useMyListings';

export function ListHeader({ module, sales }: Pick<MyListings, 'module' | 'sales'>) {
  const { navigate } = useNavigation();
  const t = useText();
  const styles = useStyles();
  if (module === 'EVENTS') return null;
  if (module === 'NEWS') return <Note tone="coin" icon="trophy" text={t('mlist_news_earns')} style={styles.inList} />;
  if (module === 'RENTALS')
    return (
      <LinkRow
        icon="swap-horizontal"
        moduleKey="rentals"
        label={t('mlist_open_rental_deals')}
        onPress={() => navigate('RentalManagement')}
      />
    );
  return (
    <>
      {sales && (
        <StatStrip
          title={t('mlist_your_sales')}
          right={sales.avgRating ? `★ ${sales.avgRating}/10` : undefined}
          items={[
            { value: sales.activeListings, label: t('mlist_active') },
            // What has brought nothing was given away.
            {
              value: sales.totalUnitsSold,
              label: t(sales.totalUnitsSold > 0 && sales.totalEarnings === 0 ? 'mlist_given' : 'mlist_sold'),
            },
            { value: formatRupees(sales.monthEarnings), label: t('mlist_earned_month') },
            { value: formatRupees(sales.totalEarnings), label: t('mlist_earned_total') },
          ]}
        />
      )}
      <LinkRow
        icon="swap-horizontal"
        moduleKey="market"
        label={t('mlist_open_mktp_deals')}
        onPress={() => navigate('MarketplaceManagement', { initialTab: 'sent' })}
      />
    </>
  );
}

/** Links to job cards and places, which are managed elsewhere. */
export function OtherPosts({ counts }: { counts: MyListings['otherPosts'] }) {
  const { navigate } = useNavigation();
  const t = useText();
  if (!counts?.jobs && !counts?.places) return null;
  return (
    <Stack gap="sm" pad="lg">
      <Text size="micro" weight={800} tone="muted" style={{ textTransform: 'uppercase' }}>
        {t('mlist_also_yours')}
      </Text>
      <Row wrap gap="sm">
        {counts.jobs > 0 && (
          <LinkChip
            icon="briefcase"
            label={t('mlist_also_jobs')}
            onPress={() => navigate('MyApplications', { initialTab: 'posted' })}
          />
        )}
        {counts.places > 0 && (
          <LinkChip icon="storefront" label={t('mlist_also_discover')} onPress={() => navigate('OwnerDashboard')} />
        )}
      </Row>
    </Stack>
  );
}
