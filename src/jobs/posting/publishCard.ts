import { WordedError } from '@/design/language/friendlyError';
import { v2UpsertCompanyProfile } from '@/lib/api/jobs/companies';
import { type getFormSchema, submitFormResponse } from '@/lib/api/jobs/forms';
import { translateAndStoreCard } from '@/lib/api/jobs/jobTranslation';
import { v2CreateJobCard } from '@/lib/api/jobs/posting';
import { getCurrentPosition } from '@/lib/values/geoProximity';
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

const ANSWERS_MISSING = {
  en: "Your job is posted, but some of your answers didn't arrive. Press the button again to send them: nothing is posted or paid twice.",
  hi: 'आपका काम पोस्ट हो गया, पर आपके कुछ जवाब नहीं पहुँचे। उन्हें भेजने के लिए बटन फिर दबाएँ: न दोबारा पोस्ट होगी, न दोबारा पैसे कटेंगे।',
};

/**
 * The backend charges the fee as it creates the card. If the answers to the category's questions don't arrive after that,
 * the person is told to press again: the card stays the same, and only they are sent. Nothing is posted if the fee has
 * risen and the person doesn't want to pay it.
 */
export async function publishCard({ input, isRegular, cityId, userId, questions, price, submission }: Post) {
  const position = input.isHere ? await getCurrentPosition({ askPermission: true }) : null;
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
    }).catch(() => {
      throw new WordedError(ANSWERS_MISSING);
    });
  return card;
}
