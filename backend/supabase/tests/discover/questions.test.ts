import { expect, test } from 'vitest';
import { questionsSql } from './questionsSql';

test("the backend knows the questions of the app's forms", async () => {
  await expect(questionsSql()).toMatchFileSnapshot('../../schemas/40_discover/0_questions.sql');
});
