import { adminGetEventStats } from '@/lib/api/admin/events';
import { CategoriesCard } from '../frame/categories/CategoriesCard';
import { pricedBy } from '../frame/categories/categoryRows';
import { type Figure, FiguresCard } from '../frame/FiguresCard';
import { CityFeeOverrides } from '../frame/fees/CityFeeOverrides';
import { LiveListings } from '../frame/listings/LiveListings';
import { ModulePage } from '../frame/ModulePage';
import { EventModeration } from './EventModeration';
import { EVENT_CATEGORIES, readEventCategories } from './eventCategories';
import { EVENT_LISTINGS } from './eventListings';

async function eventFigures(cityId: string): Promise<Figure[]> {
  const stats = await adminGetEventStats(cityId);
  return [
    { label: 'Total Events', value: stats.total_events },
    { label: 'Live', value: stats.live, tone: 'ok' },
    { label: 'Pending', value: stats.pending + stats.in_review, tone: 'warn' },
    { label: 'Rejected', value: stats.rejected, tone: 'bad' },
    { label: 'Removed', value: stats.removed, tone: 'bad' },
    { label: 'Expired Review', value: stats.expired_review, tone: 'neutral' },
    { label: 'Owner Events', value: stats.owner_events, tone: 'warn' },
    { label: 'Scout Events', value: stats.scout_events, tone: 'ok' },
    { label: 'Fee Revenue (NC)', value: stats.total_fee_revenue, tone: 'identity' },
    { label: 'Flagged', value: stats.flagged, tone: 'bad' },
    { label: 'Reports', value: stats.total_reports, tone: 'bad' },
  ];
}

export function TabEvents() {
  const fees = { module: 'events', moduleLabel: 'Events' };
  return (
    <ModulePage noCity="Select a city from the header to manage events.">
      <FiguresCard title="Events Stats (This Month)" read={eventFigures} />
      <LiveListings listings={EVENT_LISTINGS} />
      <EventModeration key="Corrections" />
      <CategoriesCard categories={EVENT_CATEGORIES} />
      <CityFeeOverrides
        key="cityFees"
        {...fees}
        loadCategories={() => readEventCategories().then(pricedBy('unlockFee'))}
        baseFeeNote="the category unlock fee above, or events_default_unlock_fee_nc when that is blank"
        levelNote="Free is about money, not about who is allowed in: event_unlock_contact still requires Level 1 verification and refuses banned accounts, even when the fee is 0."
      />
      <CityFeeOverrides
        key="cityFees organiser"
        {...fees}
        side="list"
        title="Organiser Fee by City"
        actionText="list an event as its organiser"
        verb="list as an organiser"
        loadCategories={() => readEventCategories().then(pricedBy('postingFee'))}
        baseFeeNote="the category posting fee above, or events_owner_base_fee_nc when that is blank"
        levelNote="Free is about money, not about who may post: event_create_owner still requires events_min_level_post and the category's own verification level, even when the fee is 0."
      />
    </ModulePage>
  );
}
