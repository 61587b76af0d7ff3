import { type KeyOf, registerTexts } from '../language/text';
import { access } from './common/access';
import { browsing } from './common/browsing';
import { cities } from './common/cities';
import { comments } from './common/comments';
import { community } from './common/community';
import { guards } from './common/guards';
import { homeCity } from './common/homeCity';
import { items } from './common/items';
import { listings } from './common/listings';
import { maps } from './common/maps';
import { pickers } from './common/pickers';
import { postForms } from './common/postForms';
import { posting } from './common/posting';
import { rewardProgram } from './common/rewardProgram';
import { sharing } from './common/sharing';
import { shelves } from './common/shelves';
import { trust } from './common/trust';
import { unlock } from './common/unlock';
import { voiceSearch } from './common/voiceSearch';
import { welcome } from './common/welcome';
import { widgets } from './common/widgets';
import { workerBridges } from './common/workerBridges';

/** The texts of the widgets and gates that every area uses. */
export const texts = registerTexts({
  ...access,
  ...browsing,
  ...cities,
  ...comments,
  ...community,
  ...guards,
  ...homeCity,
  ...items,
  ...listings,
  ...maps,
  ...pickers,
  ...postForms,
  ...posting,
  ...rewardProgram,
  ...sharing,
  ...shelves,
  ...trust,
  ...unlock,
  ...voiceSearch,
  ...welcome,
  ...widgets,
  ...workerBridges,
});
export const { at, atf, tl, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
