/*
 * Walks through moderators and tasks, both reached from the People page.
 */
import { consoleVisit } from '../consoleVisit';
import type { Visits } from '../visit';

const people = { on: 'People', shows: 'Directory' };
/**
 * Follows `people` in a walk. Its "Tasks" opens the section, while "🎯 Tasks" is a tab inside it.
 */
const tasks = { on: 'Tasks', shows: 'Active tasks' };

export const visits: Visits = {
  Admin2: [
    consoleVisit(people, { on: 'Moderators', shows: 'Moderator Applications' }),
    consoleVisit(
      people,
      tasks,
      { on: '🎯 Tasks', shows: 'New task campaign' },
      { on: '✅ Verify', shows: '✓ Verify selected' },
    ),
    consoleVisit(people, tasks, { on: 'Legacy tasks', shows: 'Moderator Tasks' }),
  ],
};
