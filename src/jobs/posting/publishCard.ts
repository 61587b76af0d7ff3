import { v2UpsertCompanyProfile } from '@/lib/api/jobs/companies';
import { type getFormSchema, submitFormResponse } from '@/lib/api/jobs/forms';
import { translateAndStoreCard } from '@/lib/api/jobs/jobTranslation';
import { v2CreateJobCard } from '@/lib/api/jobs/posting';
import { recentPosition } from '@/platform/position';
import type { Price } from '@/shared/credits/usePrice';
import type { Submission } from '@/shared/posting/useSubmission';
import { cardOf, type JobCardInput } from './jobCardInput';

export type QuestionSet = Awaited<ReturnType<typeof getFormSchema>>;

type Post = {
  input: JobCardInput;
  isRegular: boolean;
  cityId: string;
  userId: string;
  questions: QuestionSet | null;
  price: Price;
  submission: Submission;
};

/**
 * The backend charges the fee as it creates the card. What fails after that doesn't undo the post. Nothing is posted if the
 * fee has risen and the person doesn't want to pay it.
 */
export async function publishCard({ input, isRegular, cityId, userId, questions, price, submission }: Post) {
  const position = await recentPosition(true).catch(() => null);
  if (isRegular)
    await v2UpsertCompanyProfile({ ...input.company, yearEstablished: Number(input.company.yearEstablished) });

  const fields = cardOf(input);
  const card = await price.pay((maxFeeNc) =>
    submission.post((formKey) =>
      v2CreateJobCard({
        ...fields,
        ...{ cityId, formKey, maxFeeNc },
        employerType: isRegular ? 'regular' : 'daily',
        latitude: position?.latitude,
        longitude: position?.longitude,
      }),
    ),
  );
  if (!card) return undefined;
  void translateAndStoreCard(card.id, fields.title, fields.description);
  if (questions?.id && Object.keys(input.formValues).length > 0)
    await submitFormResponse({
      schemaId: questions.id,
      schemaVersion: questions.version,
      module: 'jobs',
      side: 'employer',
      ownerUserId: userId,
      payload: input.formValues,
      cardId: card.id,
    }).catch(() => {});
  return card;
}
