/*
 * Reads one page of saved things from a module and turns each record into an entry with an id and
 * a function that draws its card. A list can thus treat the modules alike and hand in the actions
 * only when it draws. The market and events readers wait for `tapsArrived` before they ask for
 * their page. A reader doesn't catch a failure of its main request, so the caller has to.
 */
import type { ReactElement } from 'react';
import { atf } from '@/design/texts/profile';
import { SPACE } from '@/design/theme/theme';
import { EventCard } from '@/events/public/EventCard';
import { fetchSavedPlaces } from '@/lib/api/discover';
import { getMyEventSaves, listEventCategories } from '@/lib/api/events/eventLists';
import { listSavedListings } from '@/lib/api/market/listings';
import type { SaveModule } from '@/lib/items/itemLinks';
import { getMySavedJobs, tapsArrived } from '@/lib/items/savedItems';
import { payRange } from '@/lib/jobs/payRange';
import { roleLabel } from '@/lib/jobs/taxonomyLookups';
import ModuleCard, { type ModuleCardInput } from '@/shared/cards/ModuleCard';
import { useAreaName } from '@/shared/city/useAreaName';

/**
 * Each card brings its own side margin, as SavedList pads its content only at the top and bottom.
 */
const IN_LIST = { marginHorizontal: SPACE.lg };

type Page = { limit: number; offset: number };
type Actions = { isSaved: true; onPress(): void; onSave(): void };
/**
 * An entry with `isGone` is still drawn and can be removed, but the list doesn't open it.
 */
export type SavedEntry = { id: string; isGone?: boolean; draw(actions: Actions): ReactElement };

type PlacedProps = Omit<ModuleCardInput, 'where'> & { cityId?: string | null; where: (string | null | undefined)[] };

/**
 * A component because the area names come from a hook, which the async readers below can't call.
 */
function PlacedCard({ cityId, where, ...card }: PlacedProps) {
  const areaName = useAreaName(cityId);
  // Duplicates are dropped after naming, so an area and a neighborhood that share a name appear
  // once. Empty names go before the dots are put between.
  return <ModuleCard {...card} where={[...new Set(where.map(areaName))].filter(Boolean).join(' · ')} />;
}

const noLongerLive = (lang: string) => ({ text: atf('itx_no_longer_live', lang), tone: 'negative' });

async function market(page: Page, lang: string): Promise<SavedEntry[]> {
  await tapsArrived('market');
  return (await listSavedListings(page)).map((listing) => {
    // Only an explicit false in `is_active` rules a listing out, while a missing status does so as
    // well: undefined with 'reserved' is live, true with no status is not.
    const isLive = listing.is_active !== false && ['active', 'reserved'].includes(listing.status ?? '');
    // The entry goes by `listing_id`, and a record without `id` counts as gone. That is separate
    // from `isLive`, which only picks the badge, so a listing that is no longer live but has an
    // `id` can still be opened.
    return {
      id: listing.listing_id,
      isGone: !listing.id,
      draw: (actions) => (
        <PlacedCard
          {...actions}
          cityId={listing.city_id}
          module="market"
          layout="row"
          style={IN_LIST}
          image={listing.images?.find(Boolean)}
          title={listing.title || atf('mp_untitled', lang)}
          where={[listing.location_label || listing.locality]}
          badge={
            isLive ? { text: atf(listing.type === 'service' ? 'mp_service' : 'mp_product', lang) } : noLongerLive(lang)
          }
        />
      ),
    };
  });
}

/**
 * The categories are requested with the first page only and their result isn't used here. Waiting
 * for them holds the entries back until that request has ended either way.
 */
async function events(page: Page): Promise<SavedEntry[]> {
  await tapsArrived('events');
  // The cards name the categories; without their names the saved events still show.
  const [saved] = await Promise.all([
    getMyEventSaves(page),
    page.offset === 0 && listEventCategories().catch(() => []),
  ]);
  return saved.map((event) => ({
    id: event.id,
    draw: (actions) => <EventCard {...actions} showDay item={event} />,
  }));
}

async function discover({ limit, offset }: Page): Promise<SavedEntry[]> {
  return (await fetchSavedPlaces({ pageSize: limit, offset })).map((place) => ({
    id: place.id,
    // Area and neighborhood are both passed on, and PlacedCard merges them if their names agree.
    // Without photos the image is undefined.
    draw: (actions) => (
      <PlacedCard
        {...actions}
        cityId={place.cityId}
        module="discover"
        layout="row"
        style={IN_LIST}
        image={place.photos[0]}
        title={place.placeName}
        where={[place.area, place.neighborhoodName]}
      />
    ),
  }));
}

/**
 * Uses ModuleCard directly, since the line under the title is a role and needs no city. A custom
 * role goes before the one from the taxonomy, and the pay is left out when the job has no title.
 */
async function jobs(page: Page, lang: string): Promise<SavedEntry[]> {
  return (await getMySavedJobs(page)).map((card) => ({
    id: card.card_id,
    draw: (actions) => (
      <ModuleCard
        {...actions}
        textLed
        module="jobs"
        layout="row"
        style={IN_LIST}
        title={card.title || atf('mp_untitled', lang)}
        headline={card.title && payRange(card.pay_min_paise, card.pay_max_paise, card.pay_unit, lang)}
        where={card.custom_role || roleLabel(card.role, lang)}
        badge={card.status === 'active' ? null : noLongerLive(lang)}
      />
    ),
  }));
}

/** What somebody has saved in each module but rentals, the newest save first. */
export const readSaved = { market, events, discover, jobs } satisfies Record<
  Exclude<SaveModule, 'rentals'>,
  (page: Page, lang: string) => Promise<SavedEntry[]>
>;
