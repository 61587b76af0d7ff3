/**
 * The id of what an earlier try has posted, where the backend refuses the form because it was changed since; else null.
 * The refusal may have been answered or raised, and worded by an area.
 */
export function earlierPost(outcome: unknown): string | null {
  const { error, message, item_id, details, cause } = Object(outcome);
  if (!/already_posted/.test(`${error} ${message}`)) return null;
  return item_id ?? (details ? JSON.parse(details).item_id : earlierPost(cause));
}
