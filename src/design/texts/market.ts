import { type KeyOf, registerTexts } from '../language/text';
import { texts as deals } from './deals';
import { addListing } from './market/addListing';
import { listingDetail } from './market/listingDetail';
import { marketList } from './market/marketList';
import { myDeals } from './market/myDeals';
import { offerChat } from './market/offerChat';

export const texts = registerTexts({ ...marketList, ...listingDetail, ...addListing, ...myDeals, ...offerChat }, deals);
export const { at, atf, tl, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
