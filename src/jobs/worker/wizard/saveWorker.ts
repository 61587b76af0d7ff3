import type { MetaCategory } from '@/constants/jobs/workerMetaCategories';
import type { Lang } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { at, atf } from '@/design/texts/jobs';
import { placeName } from '@/lib/api/city';
import { v2UpsertWorkerProfile } from '@/lib/api/jobs/workerProfiles';
import { saveSkillYears, v3SaveSkill } from '@/lib/api/jobs/workerSkills';
import { v3GetMyTraits, v3UpsertMyTraits } from '@/lib/api/jobs/workerTraits';
import type { Position } from '@/lib/values/geoProximity';
import { bandOf, groupOf, monthsOf, type WorkerForm, yearsField } from './workerForm';

/** The wizard's answers, as the search filters name them. */
const QUALIFICATIONS: Record<string, string | undefined> = {
  below_10: '8th_pass',
  '10th': '10th_pass',
  '12th': '12th_pass',
  post_grad: 'post_graduate',
};

type City = { id: string; name: string; name_hi?: string | null };

/** Writes only what the wizard has asked for: pay, perks, photos and other kinds of work stay as they are. */
export async function saveProfile(
  form: WorkerForm,
  meta: MetaCategory,
  role: string,
  city: City,
  lang: Lang,
  /** Where the phone is, if that is in the city. */
  position?: Position | null,
) {
  const { languages, availableFor, workHours, travel, answers } = form;
  const { profile, traits } = await v3GetMyTraits();
  // The selected city may only be one that is being looked at, so a card moves there when its owner says so.
  const moves =
    !profile ||
    (profile.city_id !== city.id &&
      (await ask({
        title: atf('wpc_move_card', lang, { city: placeName(city, lang) }),
        yes: at('wpc_move_card_yes', lang),
      })));
  const where = moves ? { cityId: city.id, neighborhoodId: null } : { cityId: profile.city_id };
  const basics = { ...where, languages, availableFor, workHours };
  const qualification = answers.highest_qualification?.toString();
  await v2UpsertWorkerProfile({
    ...basics,
    scope: 'city',
    currentStatus: 'looking',
    availableNow: true,
    highestQualification: qualification && (QUALIFICATIONS[qualification] ?? qualification),
  });
  await v3UpsertMyTraits({
    ...basics,
    answeredWorkType: meta.key,
    preferences: { ...traits.preferences, travel_radius: travel, picked_role: role, [meta.key]: { role, ...answers } },
  });
  // The card is saved without it too, and nobody waits for it.
  if (position && where.cityId === city.id) v2UpsertWorkerProfile({ cityId: city.id, ...position }).catch(() => {});
}

/** Of a role that is on the card already, only years that were changed. */
export async function saveFirstSkill({ answers }: WorkerForm, meta: MetaCategory, role: string) {
  const field = yearsField(meta);
  const band = field && answers[field.key]?.toString();
  const experienceMonths = band ? monthsOf(band) : null;
  const group = groupOf(meta, role);
  try {
    await v3SaveSkill({
      categoryGroup: group,
      role,
      skillLevel: 'intermediate',
      experienceMonths,
      isPrimary: true,
    });
  } catch (error) {
    if ((error as { code?: string }).code !== 'duplicate_skill') throw error;
    if (!field || experienceMonths === null) return;
    const skill = (await v3GetMyTraits()).skills.find((one) => one.category_group === group && one.role === role);
    if (skill && bandOf(field, skill.experience_months) !== band) await saveSkillYears(skill.id, experienceMonths);
  }
}
