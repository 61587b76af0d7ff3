/*
 * Puts together the Discover page of the console from shared cards, each fed with the definitions
 * for places. It holds no state of its own. The categories card and the fees by city both read
 * through readPlaceCategories, so they start from the same unlock fees.
 */
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { CategoriesCard } from '../frame/categories/CategoriesCard';
import { pricedBy } from '../frame/categories/categoryRows';
import { FiguresCard } from '../frame/FiguresCard';
import { CityFeeOverrides } from '../frame/fees/CityFeeOverrides';
import { LiveListings } from '../frame/listings/LiveListings';
import { ModulePage } from '../frame/ModulePage';
import { Tiles } from '../frame/Tiles';
import { PlaceConfig } from './PlaceConfig';
import { PlaceModeration } from './PlaceModeration';
import { PLACE_CATEGORIES, readPlaceCategories } from './placeCategories';
import { placeFigures } from './placeFigures';
import { PLACE_LISTINGS } from './placeListings';

/**
 * The order of the cards is part of their wording: the note on fees by city and the text in
 * PlaceConfig both point to the categories "above". pricedBy gets 'unlockFee', the fee with the
 * default filled in, because the stored unlock_fee_nc can be null.
 */
export function TabDiscover() {
  return (
    <ModulePage noCity="Select a city from the header to manage Discover places.">
      <FiguresCard title="Discover Stats (This Month)" read={placeFigures} />
      <LiveListings listings={PLACE_LISTINGS} />
      <PlaceModeration key="Corrections" />
      <CategoriesCard categories={PLACE_CATEGORIES} />
      <CityFeeOverrides
        key="cityFees"
        module="discover"
        moduleLabel="Discover"
        loadCategories={() => readPlaceCategories().then(pricedBy('unlockFee'))}
        baseFeeNote="the category unlock fee above, or the Discover default fee when that is blank"
        levelNote="Discover is the one module with no verification level on unlock: unlock_discover_place takes the fee and opens the card for any signed-in account. Setting 0 here opens that card to everyone."
      />
      <PoolsCard />
      <PlaceConfig key="config" />
    </ModulePage>
  );
}

/**
 * Fixed text only: the tiles show words, not amounts, and nothing is loaded. Being a const below
 * its user is fine, as it is first read when the page renders.
 */
const PoolsCard = () => (
  <Card title="Monthly NC Pools" sub="Shared Pool System">
    <AdminText>
      Discover and Events share the same monthly Poster Pool and Reviewer Pool. CP earned from both modules draws from
      the same funded pool.
    </AdminText>
    <AdminText look="meta">
      To fund or distribute pools, go to Money › Earnings pool. The pool is managed centrally there.
    </AdminText>
    <Tiles
      tiles={[
        { label: 'MONEY', value: 'Fund + Distribute' },
        { label: 'DISCOVER', value: 'Shared Draw' },
      ]}
    />
  </Card>
);
