import { access } from './access';
import { accessibility } from './accessibility';
import { account } from './account';
import { cities } from './cities';
import { community } from './community';
import { consent } from './consent';
import { guards } from './guards';
import { hireAlert } from './hireAlert';
import { items } from './items';
import { maps } from './maps';
import { notifications } from './notifications';
import { onboarding } from './onboarding';
import { ownerDashboard } from './ownerDashboard';
import { pickers } from './pickers';
import { placeBrowse } from './placeBrowse';
import { placeCorrection } from './placeCorrection';
import { placeDetail } from './placeDetail';
import { placePosting } from './placePosting';
import { postForms } from './postForms';
import { posting } from './posting';
import { profile } from './profile';
import { rewardProgram } from './rewardProgram';
import { screens } from './screens';
import { signIn } from './signIn';
import { unlock } from './unlock';
import { welcome } from './welcome';
import { widgets } from './widgets';

export const laterTexts = {
  ...access,
  ...accessibility,
  ...account,
  ...cities,
  ...community,
  ...consent,
  ...guards,
  ...hireAlert,
  ...items,
  ...maps,
  ...notifications,
  ...onboarding,
  ...ownerDashboard,
  ...pickers,
  ...placeBrowse,
  ...placeCorrection,
  ...placeDetail,
  ...placePosting,
  ...postForms,
  ...posting,
  ...profile,
  ...rewardProgram,
  ...screens,
  ...signIn,
  ...unlock,
  ...welcome,
  ...widgets,
};
