import type { Decision } from './Queue';

type Moderate = (action: 'approve' | 'remove', reason?: string) => Omit<Decision, 'label'>;

/** What an admin can do with a flagged item. Neither asks first. */
export const flagDecisions = (moderate: Moderate): Decision[] => [
  { label: 'Keep Live', ...moderate('approve') },
  { label: 'Remove', kind: 'danger', ...moderate('remove', 'Admin removed') },
];
