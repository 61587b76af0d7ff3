import { type KeyOf, registerTexts } from '../language/text';
import { access } from './common/access';
import { browsing } from './common/browsing';
import { cities } from './common/cities';
import { community } from './common/community';
import { guards } from './common/guards';
import { homeCity } from './common/homeCity';
import { items } from './common/items';
import { maps } from './common/maps';
import { pickers } from './common/pickers';
import { postForms } from './common/postForms';
import { posting } from './common/posting';
import { rewardProgram } from './common/rewardProgram';
import { screens } from './common/screens';
import { trust } from './common/trust';
import { unlock } from './common/unlock';
import { welcome } from './common/welcome';
import { widgets } from './common/widgets';

/** The texts of the widgets and gates that every area uses. */
export const texts = registerTexts({
  ...access,
  ...browsing,
  ...cities,
  ...community,
  ...guards,
  ...homeCity,
  ...items,
  ...maps,
  ...pickers,
  ...postForms,
  ...posting,
  ...rewardProgram,
  ...screens,
  ...trust,
  ...unlock,
  ...welcome,
  ...widgets,
});
export const { at, atf, tl, findText, useText } = texts;
export type TextKey = KeyOf<typeof texts>;
