/*
 * Checks that faulty input to the task, campaign, penalty and report calls is refused with the
 * right message. Each row pairs a message with a call that must reject with it; no backend is
 * started here, so a check that came only after the request would show up as a different error.
 */
import { expect, test } from 'vitest';
import { adminApplyModPenalty, adminCreateTaskCampaign } from '../admin/taskCampaigns';
import { adminCreateModeratorTask, adminRevokeModerator, moderatorAcceptTask } from './moderatorTasksApi';
import { reportBadPost } from './taskCampaigns';

/**
 * Each row that spreads this overrides or adds a single field, so the expected message can be put
 * down to that field.
 */
const campaign = { title: 'Add places', endsAt: '2099-01-01', moduleKey: 'discover' };

test.each<[string, () => Promise<unknown>]>([
  ['Title required', () => adminCreateModeratorTask({ title: ' ', deadlineAt: null, rewardAmount: 0 })],
  ['Deadline required', () => adminCreateModeratorTask({ title: 'Check', deadlineAt: null, rewardAmount: 0 })],
  [
    'Reward must be positive',
    () => adminCreateModeratorTask({ title: 'Check', deadlineAt: '2099-01-01', rewardAmount: 'x' }),
  ],
  ['Task ID required', () => moderatorAcceptTask('')],
  ['User ID required', () => adminRevokeModerator(null)],
  ['End date required', () => adminCreateTaskCampaign({ ...campaign, endsAt: null })],
  ['Pick a module', () => adminCreateTaskCampaign({ ...campaign, moduleKey: null })],
  ['Reward must be positive (or choose No reward)', () => adminCreateTaskCampaign({ ...campaign, rewardAmount: -5 })],
  ['User required', () => adminApplyModPenalty({ userId: null, reason: '' })],
  ['Pick a module', () => reportBadPost({ moduleKey: 'jobs', entryId: '', reason: '' })],
  ['Entry ID required', () => reportBadPost({ moduleKey: 'job', entryId: ' ', reason: '' })],
])('"%s" is said before anything is sent', (message, call) => expect(call()).rejects.toThrow(new Error(message)));
