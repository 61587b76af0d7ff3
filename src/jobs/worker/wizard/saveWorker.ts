import { CATCH_ALL_GROUP } from '@/constants/jobs/taxonomy';
import type { MetaCategory } from '@/constants/jobs/workerMetaCategories';
import { v2UpsertWorkerProfile } from '@/lib/api/jobs/workerProfiles';
import { v3SaveSkill } from '@/lib/api/jobs/workerSkills';
import { v3GetMyTraits, v3UpsertMyTraits } from '@/lib/api/jobs/workerTraits';
import { getRolesForGroup } from '../../catalogue/jobConstants';
import type { WorkerForm } from './workerForm';

/** The wizard's answers, as the search filters name them. */
const QUALIFICATIONS: Record<string, string | undefined> = {
  below_10: '8th_pass',
  '10th': '10th_pass',
  '12th': '12th_pass',
  post_grad: 'post_graduate',
};

/** Writes only what the wizard has asked for: pay, perks, photos and other kinds of work stay as they are. */
export async function saveProfile(form: WorkerForm, meta: MetaCategory, role: string, cityId: string) {
  const { languages, availableFor, workHours, travel, answers } = form;
  const { profile, traits } = await v3GetMyTraits();
  // A card that is there stays in its city, whichever is being looked at.
  const basics = { cityId: profile?.city_id ?? cityId, languages, availableFor, workHours };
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
}

/** Files the role under its own group, where employers search for it. A role that is on the card already is left alone. */
export async function saveFirstSkill({ answers }: WorkerForm, meta: MetaCategory, role: string) {
  // A band of years begins with its lower bound: "3_5", "10p".
  const years = Number.parseInt(String(answers.years_experience ?? answers.years_driving), 10) || 0;
  const categoryGroup = meta.jobGroups.find((group) => getRolesForGroup(group).includes(role)) ?? CATCH_ALL_GROUP;
  try {
    await v3SaveSkill({
      categoryGroup,
      role,
      skillLevel: 'intermediate',
      experienceMonths: years * 12,
      isPrimary: true,
    });
  } catch (error) {
    if ((error as { code?: string }).code !== 'duplicate_skill') throw error;
  }
}
