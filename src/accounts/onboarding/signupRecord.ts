import type { Lang } from '@/design/language/language';
import type { CityRecord, NeighborhoodRecord } from '@/lib/api/city';
import type { Tables } from '@/lib/database';

/** All that the wizard knows of somebody who signs up. Ids are texts. */
export type SignupWizardState = {
  preferredLanguage: Lang | null;
  /** The whole name as typed, unless a profile already knew its parts. */
  firstName: string;
  lastName: string;
  email: string;
  handle: string;
  handleChecked: boolean;
  handleAvailable: boolean;
  /** A photo picked on this phone, and the one that the profile has already. */
  avatarLocalUri: string | null;
  avatarUrl: string | null;
  /** YYYY-MM-DD */
  dob: string;
  computedAge: number | null;
  homeCountryId: string;
  homeStateId: string | null;
  homeStateName: string | null;
  homeStateNameHi: string | null;
  homeCityId: string | null;
  homeCityName: string | null;
  homeCityNameHi: string | null;
  homeNeighborhoodId: string | null;
  homeNeighborhoodName: string | null;
  homeNeighborhoodNameHi: string | null;
  otp: string;
  password: string;
  /** The account has this password already. */
  passwordSaved: boolean;
  /** A code is on its way to the address, and the wizard waits for it. */
  codeSent: boolean;
  emailVerified: boolean;
  /** The person is signed in and only the profile is missing. */
  completeMode?: boolean;
  /** The profile's username. Once chosen it is for good. */
  originalHandle?: string | null;
  resumingSignup?: boolean;
};

export const NEW_RECORD: SignupWizardState = {
  preferredLanguage: null,
  firstName: '',
  lastName: '',
  email: '',
  handle: '',
  handleChecked: false,
  handleAvailable: false,
  avatarLocalUri: null,
  avatarUrl: null,
  dob: '',
  computedAge: null,
  homeCountryId: 'IN',
  homeStateId: null,
  homeStateName: null,
  homeStateNameHi: null,
  homeCityId: null,
  homeCityName: null,
  homeCityNameHi: null,
  homeNeighborhoodId: null,
  homeNeighborhoodName: null,
  homeNeighborhoodNameHi: null,
  otp: '',
  password: '',
  passwordSaved: false,
  codeSent: false,
  emailVerified: false,
};

export type Profile = Pick<
  Tables<'my_profile'>,
  | 'handle'
  | 'handle_is_provisional'
  | 'first_name'
  | 'last_name'
  | 'full_name'
  | 'dob'
  | 'preferred_language'
  | 'avatar_url'
  | 'onboarding_completed'
>;

/** Fills the record from a profile. A username that the app gave out counts as none. */
export function withProfile(state: SignupWizardState, profile: Profile): SignupWizardState {
  const { first_name, last_name, full_name, preferred_language } = profile;
  const handle = (!profile.handle_is_provisional && profile.handle) || null;
  return {
    ...state,
    ...(first_name || last_name ? { firstName: first_name ?? '', lastName: last_name ?? '' } : splitName(full_name)),
    handle: handle ?? '',
    originalHandle: handle,
    handleChecked: handle !== null,
    handleAvailable: handle !== null,
    dob: profile.dob ?? '',
    avatarUrl: profile.avatar_url,
    preferredLanguage: (preferred_language as Lang | null) ?? state.preferredLanguage,
  };
}

/** A single word may be either name, so it is neither. */
export function splitName(fullName: string | null) {
  const [firstName = '', ...others] = fullName?.trim().split(/\s+/) ?? [];
  return others.length > 0 ? { firstName, lastName: others.join(' ') } : {};
}

/** Where somebody lives, as all other code knows it. */
export function homeOf(state: SignupWizardState): { city: CityRecord | null; neighborhood: NeighborhoodRecord | null } {
  const { homeCityId, homeNeighborhoodId } = state;
  const city = homeCityId && {
    id: homeCityId,
    name: state.homeCityName ?? '',
    name_hi: state.homeCityNameHi,
    state_id: state.homeStateId,
    state_name: state.homeStateName,
    state_name_hi: state.homeStateNameHi,
    country_id: state.homeCountryId,
  };
  const neighborhood = city &&
    homeNeighborhoodId && {
      id: homeNeighborhoodId,
      name: state.homeNeighborhoodName,
      name_hi: state.homeNeighborhoodNameHi,
      city_id: city.id,
    };
  return { city: city || null, neighborhood: neighborhood || null };
}

export function inRecord(city: CityRecord, neighborhood: NeighborhoodRecord | null): Partial<SignupWizardState> {
  return {
    homeCityId: city.id,
    homeCityName: city.name,
    homeCityNameHi: city.name_hi ?? null,
    homeStateId: city.state_id ?? null,
    homeStateName: city.state_name ?? null,
    homeStateNameHi: city.state_name_hi ?? null,
    homeCountryId: city.country_id ?? 'IN',
    homeNeighborhoodId: neighborhood?.id ?? null,
    homeNeighborhoodName: neighborhood?.name ?? null,
    homeNeighborhoodNameHi: neighborhood?.name_hi ?? null,
  };
}

export const STEPS = ['identity', 'location', 'secure'] as const;
export const LAST_STEP = STEPS.length - 1;

/** How far somebody has come. `step` counts from 0. */
export type Progress = { state: SignupWizardState; step: number };

/** Whether there is anything to lose. */
export const isBegun = ({ firstName, handle, dob, avatarLocalUri }: SignupWizardState): boolean =>
  Boolean(firstName || handle || dob || avatarLocalUri);

export type Commit = 'saved' | 'handle taken' | 'failed';

/** What the wizard gives each of its steps. */
export type StepProps = {
  state: SignupWizardState;
  setPatch(patch: Partial<SignupWizardState>): void;
  next(): void;
  goToFirstStep(): void;
  /** Saves the record. What the backend refuses by itself is told to the person, and all else is kept. */
  commit(): Promise<Commit>;
  /** True while the wizard itself saves, after its last step. */
  saving: boolean;
  onGoogle?(): void;
  googleBusy: boolean;
  googleErr: string;
};
