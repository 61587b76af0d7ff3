import { CORE_DUPLICATE_FIELD_KEYS, type FormField, getFormSchema } from '@/constants/discover/discoverCatalog';
import type { Missing } from '@/design/forms/Asked';
import type { PickedVideo } from '@/design/media/VideoPicker';
import { at, atf, type TextKey } from '@/design/texts/discover';
import type { DiscoverCategoryRow } from '@/lib/api/discover/placeOwners';
import type { OperatingHours } from '@/lib/api/discover/placeRecords';
import { isBrokenMobile } from '@/lib/values/validators';
import { CONTACT_FIELD_KEYS, HOURS_FIELD_KEYS, PRICE_FIELD_KEYS } from '../detail/placeDetailFormat';
import { type DoctorEntry, NO_DOCTOR } from '../fields/doctorEntry';

export const MAX_PHOTOS = 8;
export const MAX_VIDEO_MB = 25;
export const MAX_VIDEO_SECONDS = 60;

/** Where in the form each question stands. */
export const STEP = { mode: 0, category: 1, details: 2, location: 3, media: 4, preview: 5 };

export type Mode = 'general' | 'owner';

export const OWNER_FIELDS = [
  'ownerName',
  'phone1',
  'phone2',
  'phone3',
  'whatsapp',
  'email',
  'website',
  'instagram',
  'facebook',
  'youtube',
  'twitter',
] as const;
const PHONE_FIELDS = ['phone1', 'phone2', 'phone3', 'whatsapp'] as const;
export type OwnerField = (typeof OWNER_FIELDS)[number];

export type PlacePostForm = Record<OwnerField, string> & {
  step: number;
  mode: Mode | null;
  categoryId: string | null;
  placeName: string;
  address: string;
  neighborhoodId: string | null;
  /** The neighbourhood's name, which is all there is of it where a city's aren't listed yet. */
  area: string;
  hours: OperatingHours | null;
  shortDescription: string;
  longDescription: string;
  tags: string[];
  /** Their addresses on this phone, the cover first. */
  photos: string[];
  video: PickedVideo | null;
  /** Answers to the category's own questions, by their keys. */
  fieldValues: Record<string, unknown>;
  doctors: DoctorEntry[];
  newDoctor: DoctorEntry;
  fieldErrors: Record<string, string>;
  pinLat: number | null;
  pinLng: number | null;
};

export const emptyForm = (mode: Mode | null): PlacePostForm => ({
  ...(Object.fromEntries(OWNER_FIELDS.map((field) => [field, ''])) as Record<OwnerField, string>),
  step: mode ? STEP.category : STEP.mode,
  mode,
  categoryId: null,
  placeName: '',
  address: '',
  neighborhoodId: null,
  area: '',
  hours: null,
  shortDescription: '',
  longDescription: '',
  tags: [],
  photos: [],
  video: null,
  fieldValues: {},
  doctors: [],
  newDoctor: NO_DOCTOR,
  fieldErrors: {},
  pinLat: null,
  pinLng: null,
});

/** How many photos the operators ask for with such a place. */
export function leastPhotos({ mode }: PlacePostForm, category: DiscoverCategoryRow | undefined): number {
  return (mode === 'owner' ? category?.min_photos_owner : category?.min_photos_general) || 1;
}

export const effectiveMode = ({ mode }: Pick<PlacePostForm, 'mode'>): Mode => mode ?? 'general';

/** What counts as work that somebody would miss. */
export const isDirty = ({ placeName, photos, fieldValues }: PlacePostForm): boolean =>
  placeName.trim() !== '' || photos.length > 0 || Object.keys(fieldValues).length > 0;

/** The category's own questions, as far as nothing else on the page asks them. Owners have fields for their contacts. */
export const shownFields = (form: Pick<PlacePostForm, 'mode' | 'categoryId'>, lang: string): FormField[] =>
  getFormSchema(form.categoryId, effectiveMode(form), lang).filter(
    ({ key }) => form.mode !== 'owner' || !CONTACT_FIELD_KEYS.has(key),
  );

const NEVER_REQUIRED = ['hours', 'photos', 'videos', 'doctors'];

/** Of somebody who only knows the place, nothing is demanded but choices. */
const requiredFields = (form: PlacePostForm, lang: string): FormField[] =>
  shownFields(form, lang).filter(
    ({ required, type }) =>
      required &&
      (form.mode === 'owner' ? !NEVER_REQUIRED.includes(type) : type === 'select' || type === 'multiselect'),
  );

const isHeld = (value: unknown): boolean =>
  value !== null &&
  value !== undefined &&
  !(typeof value === 'string' && value.trim() === '') &&
  !(Array.isArray(value) && value.length === 0);

type Problem = { key: string; error: string; blocker: string };

/**
 * What the details still lack, in the order in which the page asks for it. Where a city lists no neighbourhoods, nobody has
 * to name one.
 */
export function detailsProblems(form: PlacePostForm, lang: string, hasNoAreas = false): Problem[] {
  const problems: Problem[] = [];
  const rule = (holds: boolean, key: string, error: TextKey, blocker: TextKey) => {
    if (!holds) problems.push({ key, error: at(error, lang), blocker: at(blocker, lang) });
  };
  rule(form.placeName.trim().length >= 3, 'placeName', 'pd_name_min', 'pdx_blk_name');
  rule(form.address.trim() !== '', 'address', 'pd_address_required', 'pdx_blk_address');
  rule(hasNoAreas || form.area.trim() !== '', 'neighborhood', 'pd_neighborhood_required', 'pdx_blk_area');
  for (const field of form.mode === 'owner' ? PHONE_FIELDS : [])
    rule(!isBrokenMobile(form[field]), field, 'phone_broken', 'phone_broken');
  for (const { key, type } of shownFields(form, lang))
    if (type === 'phone') rule(!isBrokenMobile(form.fieldValues[key]), key, 'phone_broken', 'phone_broken');
  for (const { key, label } of requiredFields(form, lang)) {
    if (isHeld(form.fieldValues[key])) continue;
    const error = atf('pd_field_required', lang, { field: label });
    problems.push({ key, error, blocker: error });
  }
  return problems;
}

export const errorsOf = (problems: Problem[]): Record<string, string> =>
  Object.fromEntries(problems.map(({ key, error }) => [key, error]));

/** Why the present step isn't done, if it isn't. */
export function missingIn(
  form: PlacePostForm,
  minPhotos: number,
  lang: string,
  hasNoAreas = false,
): Missing | undefined {
  const [problem] = form.step === STEP.details ? detailsProblems(form, lang, hasNoAreas) : [];
  switch (form.step) {
    case STEP.mode:
      return form.mode ? undefined : { text: at('pdx_blk_mode', lang), field: 'mode' };
    case STEP.category:
      return form.categoryId ? undefined : { text: at('pdx_blk_category', lang), field: 'category' };
    case STEP.details:
      return problem && { text: problem.blocker, field: problem.key };
    case STEP.location:
      return form.pinLat !== null || form.address.trim().length >= 5
        ? undefined
        : { text: at('pdx_blk_pin', lang), field: 'pin' };
    case STEP.media:
      return form.photos.length >= minPhotos
        ? undefined
        : { text: atf('pdx_blk_photos', lang, { n: minPhotos }), field: 'photos' };
    default:
      return undefined;
  }
}

/**
 * The answers to the chosen category's questions as they are kept with the place, without what has a column of its own.
 * `photoSets` are uploaded already.
 */
export function categoryData(form: PlacePostForm, photoSets: Record<string, string[]>): Record<string, unknown> {
  const asked = (['general', 'owner'] as const)
    .flatMap((mode) => getFormSchema(form.categoryId, mode))
    .filter(({ type }) => type !== 'photos')
    .map(({ key }) => key);
  const elsewhere = [HOURS_FIELD_KEYS, CORE_DUPLICATE_FIELD_KEYS];
  if (form.mode === 'owner') elsewhere.push(CONTACT_FIELD_KEYS, PRICE_FIELD_KEYS);
  const answers = Object.entries(form.fieldValues).filter(
    ([key, value]) =>
      value !== null &&
      value !== undefined &&
      value !== '' &&
      asked.includes(key) &&
      !elsewhere.some((keys) => keys.has(key.toLowerCase())),
  );
  return { ...Object.fromEntries(answers), ...photoSets };
}
