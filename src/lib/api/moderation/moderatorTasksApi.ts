/*
 * Wraps the procedures for moderator tasks on both sides: an admin drafts, publishes, verifies or
 * cancels a task, and a moderator accepts, submits or leaves it. Required texts are checked here
 * before the call, empty optional ones mostly become null, and `dataOf` handles each reply. The
 * functions that check their input are `async`, so a missing id reaches the caller as a rejected
 * promise and not as a throw at the call itself.
 */
import type { Json } from '@/lib/database';
import { rpc } from '@/lib/rpc';
import { dataOf } from '../result';
import { type Page, pageOf, required } from './calls';

type Text = string | null | undefined;
/**
 * A number or its text; `adminCreateModeratorTask` converts it with `Number` before sending.
 */
type Figure = number | string | null | undefined;

export type ModeratorTaskStatus =
  'DRAFT' | 'PUBLISHED' | 'IN_PROGRESS' | 'COMPLETED' | 'PAID' | 'CANCELLED' | 'EXPIRED';
type TaskFacts = {
  title: string;
  description: string | null;
  instructions: string | null;
  city_id: string | null;
  deadline_at: string;
  duration_hours: number | null;
  /** Whole credits, or paise. */
  reward_amount: number;
  reward_currency: 'NC' | 'MONEY';
  split_equally: boolean;
  max_assignees: number;
  created_at: string;
  published_at: string | null;
};
/** A task as a moderator sees it. */
export type ModeratorTaskRow = TaskFacts & {
  /**
   * An admin's row, `ModeratorTask`, has these two as plain `id` and `status`.
   */
  task_id: string;
  task_status: ModeratorTaskStatus;
  assignment_id: string | null;
  assignment_status: string | null;
  current_assignee_count: number;
  payout_amount: number | null;
};
/** A task as an admin sees it. */
export type ModeratorTask = TaskFacts & {
  id: string;
  status: ModeratorTaskStatus;
  target_user_id: string | null;
  escrow_funded: boolean;
  escrow_refunded: boolean;
};
export type ModeratorTaskAssignment = {
  assignment_id: string;
  user_id: string;
  full_name: string | null;
  assignment_status: string;
  accepted_at: string;
  submitted_at: string | null;
  submission_note: string | null;
  payout_amount: number;
};

type NewTask = {
  title: Text;
  description?: Text;
  instructions?: Text;
  cityId?: Text;
  targetUserId?: Text;
  deadlineAt: Text;
  durationHours?: Figure;
  rewardCurrency?: Text;
  rewardAmount: Figure;
  maxAssignees?: Figure;
  splitEqually?: boolean;
  meta?: Json;
};

/** Saves a draft, and returns its id. */
export async function adminCreateModeratorTask(task: NewTask) {
  const title = required(task.title, 'Title required');
  const deadline = required(task.deadlineAt, 'Deadline required');
  // Negating `>` refuses NaN as well: 'x' becomes NaN, and a test for `<= 0` would be false and
  // let it through. Null and an empty string become 0 and are refused too.
  if (!(Number(task.rewardAmount) > 0)) throw new Error('Reward must be positive');
  // The fallbacks use `||`, so zero and unreadable figures take them as well: a duration of 0 or
  // 'x' is sent as null, and 0 assignees as 1. A missing currency or 'CREDITS' goes out as 'NC',
  // and the reward is split unless `splitEqually` is exactly false.
  return dataOf(
    rpc('admin_create_moderator_task', {
      p_title: title,
      p_description: task.description || null,
      p_instructions: task.instructions || null,
      p_city_id: task.cityId || null,
      p_target_user_id: task.targetUserId || null,
      p_deadline_at: deadline,
      p_duration_hours: Number(task.durationHours) || null,
      p_reward_currency: !task.rewardCurrency || task.rewardCurrency === 'CREDITS' ? 'NC' : task.rewardCurrency,
      p_reward_amount: Number(task.rewardAmount),
      p_max_assignees: Number(task.maxAssignees) || 1,
      p_split_equally: task.splitEqually !== false,
      p_meta: task.meta ?? {},
    }),
  );
}

/**
 * Builds the parameter that the calls about a single task share, with the id trimmed; a blank id
 * throws before any request is made.
 */
const named = (taskId: Text) => ({ p_task_id: required(taskId, 'Task ID required') });

export const adminPublishModeratorTask = async (taskId: Text) =>
  dataOf(rpc('admin_publish_moderator_task', named(taskId)));

export const adminVerifyModeratorTask = async (taskId: Text, note?: Text) =>
  dataOf(rpc('admin_verify_moderator_task', { ...named(taskId), p_note: note || null }));

export const adminCancelModeratorTask = async (taskId: Text, note?: Text) =>
  dataOf(rpc('admin_cancel_moderator_task', { ...named(taskId), p_note: note || null }));

/**
 * Newest first unless `newestFirst` is exactly false. A limit of 0 counts as none given, so
 * `pageOf` sends 50.
 */
export const adminListModeratorTasks = (
  query: Page & { cityId?: Text; status?: Text; newestFirst?: boolean; id?: string } = {},
) =>
  dataOf(
    rpc('admin_list_moderator_tasks', {
      p_city_id: query.cityId || null,
      p_status: query.status || null,
      p_newest_first: query.newestFirst !== false,
      p_id: query.id,
      ...pageOf(query),
    }),
  );

export const adminListTaskAssignments = async (taskId: Text) =>
  dataOf(rpc('admin_list_task_assignments', named(taskId)));

export const adminRevokeModerator = async (userId: Text, note?: Text) =>
  dataOf(rpc('admin_revoke_moderator', { p_user_id: required(userId, 'User ID required'), p_note: note || null }));

export const moderatorAcceptTask = async (taskId: Text) => dataOf(rpc('moderator_accept_task', named(taskId)));

export const moderatorSubmitTask = async (taskId: Text, note?: Text, meta?: Json) =>
  dataOf(rpc('moderator_submit_task', { ...named(taskId), p_note: note || null, p_meta: meta ?? {} }));

export const moderatorLeaveTask = async (taskId: Text) => dataOf(rpc('moderator_leave_task', named(taskId)));

/**
 * An empty or missing filter is sent as 'AVAILABLE', so a caller who wants another list must name
 * it.
 */
export const moderatorListMyTasks = (query: Page & { filter?: Text } = {}) =>
  dataOf(rpc('moderator_list_my_tasks', { p_filter: query.filter || 'AVAILABLE', ...pageOf(query) }));
