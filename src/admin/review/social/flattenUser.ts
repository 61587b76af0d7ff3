/*
 * Turns a person's record into pairs of field name and text for display, in an order that starts
 * with a fixed list.
 */
import type { Fact } from '../../kit/Facts';

const FIRST = [
  'id',
  'full_name',
  'user_code',
  'username',
  'phone_e164',
  'email',
  'home_city_id',
  'home_neighborhood_id',
  'verification_level',
  'is_banned',
  'is_moderator',
  'is_admin',
  'reputation',
  'trust_rank',
  'created_at',
];

/** A person's simple fields, those that tell who it is first. */
export function flattenUser(result: Record<string, unknown>): Fact[] {
  // The person may be wrapped in `profile` or `user`, or be the result itself.
  const source = (result.profile ?? result.user ?? result) as Record<string, unknown>;
  // The set drops repeated names. The filter drops nulls, objects, arrays and listed fields that
  // this record lacks; false and 0 stay, as 'false' and '0'.
  return [...new Set([...FIRST, ...Object.keys(source)])]
    .filter((field) => ['string', 'number', 'boolean'].includes(typeof source[field]))
    .map((field) => [field, String(source[field])]);
}
