import { isOffline } from '@/design/language/friendlyError';
import type { Lang } from '@/design/language/language';
import { authClaimHandle, handleForm } from '@/lib/api/auth';
import { claimWelcomeBonus, saveSignupProfile, uploadProfilePhoto } from '@/lib/api/onboarding';
import { readPatiently } from '@/lib/loading/readPatiently';
import { supabase } from '@/lib/supabase';
import type { CityContextValue } from '@/state/cityStore';
import { profileStore } from '@/state/profileStore';
import { homeOf, type SignupWizardState, type StepProps, splitName } from './signupRecord';

/** What a person would call the columns that the backend can refuse by themselves. */
const PARTS = {
  handle: 'username',
  home_country_id: 'city',
  home_state_id: 'city',
  home_city_id: 'city',
  current_city_id: 'city',
  home_neighborhood_id: 'neighborhood',
  avatar_url: 'photo',
} as const;
type Part = (typeof PARTS)[keyof typeof PARTS];

/** `unsaved` couldn't be saved; all the rest is. */
type Outcome = { saved: false } | { saved: true; handleTaken: boolean; unsaved: Part[] };

type Means = {
  lang: Lang;
  method: 'email_otp' | 'google_oauth';
  setHomeCity: CityContextValue['setHomeCity'];
  setPatch: StepProps['setPatch'];
};

/** Saves what the wizard has asked for, as far as the backend takes it. */
export async function commitSignup(state: SignupWizardState, means: Means): Promise<Outcome> {
  const { homeCityId, homeNeighborhoodId, avatarLocalUri } = state;
  const handle = handleForm(state.handle);
  // The wizard has one field for the whole name, and later steps need its parts.
  const { firstName, lastName } = state.lastName ? state : { ...state, ...splitName(state.firstName) };
  const write = await saveSignupProfile({
    first_name: firstName,
    last_name: lastName,
    handle,
    dob: state.dob,
    home_country_id: state.homeCountryId,
    home_state_id: state.homeStateId,
    home_city_id: homeCityId,
    home_neighborhood_id: homeNeighborhoodId,
    preferred_language: state.preferredLanguage ?? means.lang,
    signup_method: means.method,
  });
  if (!write.ok) return { saved: false };
  const unsaved = new Set((write.failedFields ?? []).map((field) => PARTS[field as keyof typeof PARTS]));

  const { city, neighborhood } = homeOf(state);
  if (city && !unsaved.has('city')) {
    // Without an answer the app would open without a city.
    await readPatiently(async () => {
      const saved = await means.setHomeCity(city, unsaved.has('neighborhood') ? null : neighborhood);
      if (!saved.ok && isOffline(saved.error)) throw saved.error;
    }).catch(warn);
  }

  const claim = await authClaimHandle(handle);
  if (claim.ok) unsaved.delete('username');
  const handleTaken = !claim.ok && claim.error === 'taken';
  void claimWelcomeBonus(0);

  if (avatarLocalUri) {
    const photo = await uploadProfilePhoto(avatarLocalUri);
    if (photo.ok) means.setPatch({ avatarLocalUri: null, avatarUrl: photo.url });
    else unsaved.add('photo');
  }

  const { session } = (await supabase.auth.getSession()).data;
  if (session) void profileStore.refresh(session.user.id).catch(warn);
  return { saved: true, handleTaken, unsaved: [...unsaved] };
}

const warn = (error: Error) => console.warn('[signup]', error.message);
