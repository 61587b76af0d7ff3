/*
 * Manages the quiz's questions and their answer options: listing, creating, changing and deleting
 * them. Forms use their own field names, and two small mappers turn these into the `p_` parameters
 * of the `rpc` calls, for creating and changing alike. A change may hold just some of the fields,
 * and those left out are passed on as undefined, which is kept apart from null and from an empty
 * text. Wording, the active switch and targeting are saved by separate functions.
 */
import { rpc } from '../../rpc';
import { dataOf } from '../result';

export type AnswerType = 'single' | 'multi' | 'bool' | 'int';

export type QuizTargeting = {
  category: string | null;
  /**
   * In `updateQuizTargeting` the mere presence of this key, even with null, sets `p_clear_age`. So
   * `{ min_age: null, max_age: null }` sends true, while `{ category: 'x' }` sends false. Don't
   * pass `min_age` along when the ages aren't meant to change.
   */
  min_age: number | null;
  max_age: number | null;
  geo_types: string[];
  life_stages: string[];
  is_sensitive: boolean;
};

export type QuizQuestion = QuizTargeting &
  Record<'question_hi' | 'sub_en' | 'sub_hi' | 'icon' | 'profile_column', string | null> &
  Record<'sort_order' | 'priority' | 'options_count' | 'answers_count' | 'shown_count' | 'skipped_count', number> & {
    id: string;
    key: string;
    question_en: string;
    answer_type: AnswerType;
    is_active: boolean;
    /** The titles of the live offers that are aimed at its answers. */
    live_offers: string[];
  };

export type QuizOption = {
  id: string;
  value_text: string;
  label_en: string;
  label_hi: string | null;
  sort_order: number;
  is_active: boolean;
};

/**
 * As a form holds it: a text that isn't filled in is an empty string here, though a loaded
 * `QuizQuestion` may have null in the same field.
 */
type Wording = Record<'question_en' | 'question_hi' | 'sub_en' | 'sub_hi' | 'icon', string> & {
  sort_order: number | null;
};
/**
 * Leaves out `sort_order`, as the two callers treat null differently: creating puts 100 in its
 * place, updating sends it on as it is. Creating also repeats the English question after the
 * spread, because the partial type here makes it possibly undefined.
 */
const wordingParameters = (wording: Partial<Wording>) => ({
  p_question_en: wording.question_en,
  p_question_hi: wording.question_hi,
  p_sub_en: wording.sub_en,
  p_sub_hi: wording.sub_hi,
  p_icon: wording.icon,
});

export const listQuizQuestions = () => dataOf(rpc('admin_quiz_list_questions'));

/** Returns the new question's id. */
export const createQuizQuestion = (wording: Wording, answerType: AnswerType) =>
  dataOf(
    rpc('admin_quiz_create_question', {
      ...wordingParameters(wording),
      p_question_en: wording.question_en,
      p_answer_type: answerType,
      p_sort_order: wording.sort_order ?? 100,
    }),
  );

/** What is left out stays as it is. */
export const updateQuizQuestion = (id: string, wording: Partial<Wording>) =>
  dataOf(
    rpc('admin_quiz_update_question', { p_id: id, ...wordingParameters(wording), p_sort_order: wording.sort_order }),
  );

/**
 * Uses the same procedure as `updateQuizQuestion` but sends just the id and the flag, so a switch
 * in a list needs no wording at hand.
 */
export const setQuizQuestionActive = (id: string, isActive: boolean) =>
  dataOf(rpc('admin_quiz_update_question', { p_id: id, p_is_active: isActive }));

/** What is left out stays as it is. The ages are given together. */
export const updateQuizTargeting = (id: string, aim: Partial<QuizTargeting & { priority: number | null }>) =>
  dataOf(
    rpc('admin_quiz_update_targeting', {
      p_id: id,
      p_min_age: aim.min_age,
      p_max_age: aim.max_age,
      p_clear_age: 'min_age' in aim,
      p_geo_types: aim.geo_types,
      p_life_stages: aim.life_stages,
      p_priority: aim.priority,
      p_is_sensitive: aim.is_sensitive,
      p_category: aim.category,
    }),
  );

export const deleteQuizQuestion = (id: string) => dataOf(rpc('admin_quiz_delete_question', { p_id: id }));

export const listQuizOptions = (questionId: string) =>
  dataOf(rpc('admin_quiz_list_options', { p_question_id: questionId }));

type OptionForm = Record<'value' | 'labelEn' | 'labelHi', string> & { sortOrder: number | null; isActive: boolean };

/**
 * Takes a partial form so that adding and changing can share it. `isActive` isn't mapped here;
 * `changeQuizOption` sends it itself.
 */
const optionParameters = ({ value, labelEn, labelHi, sortOrder }: Partial<OptionForm>) => ({
  p_value_text: value,
  p_label_en: labelEn,
  p_label_hi: labelHi,
  p_sort_order: sortOrder,
});

/**
 * The value and the English label are given again after the spread, since the shared mapper's
 * types allow them to be undefined and a new option must have both.
 */
export const addQuizOption = (questionId: string, form: OptionForm) =>
  dataOf(
    rpc('admin_quiz_create_option', {
      ...optionParameters(form),
      p_question_id: questionId,
      p_value_text: form.value,
      p_label_en: form.labelEn,
    }),
  );

/** What is left out stays as it is. */
export const changeQuizOption = (id: string, change: Partial<OptionForm>) =>
  dataOf(rpc('admin_quiz_update_option', { p_id: id, ...optionParameters(change), p_is_active: change.isActive }));

export const deleteQuizOption = (id: string) => dataOf(rpc('admin_quiz_delete_option', { p_id: id }));
