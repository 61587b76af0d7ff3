/*
 * Lists the deliberate exceptions to the access rules, each with the reason why it stands. The
 * names are functions, views, tables or single columns, grouped by the kind of access they are
 * excepted from. It holds data only and runs nothing.
 */
import type { OpenOnPurpose } from '../base/stranger/openOnPurpose';

/**
 * `satisfies` checks the shape against `OpenOnPurpose` but keeps the exact keys in the type. A
 * name may need an entry in more than one group, as `auth_recovery_request_create` does. Reasons
 * reading `the same` lean on the entry above, so moving one without its neighbour loses its
 * meaning.
 */
export default {
  guestsCall: {
    auth_check_age_eligible: 'people give their birthday before they have an account',
    auth_email_exists: 'it leads guests to signing in or signing up',
    auth_recovery_request_create: 'whoever has lost an account is a guest',
    check_handle_available: 'people choose a handle before they have an account',
    check_signup_eligibility: 'the same, with an address',
    config_get_num: 'guests see the same home screen and prices',
    consent_set: 'it tells those whose session has ended',
    is_admin: 'views that guests read ask it of every reader',
    is_moderator: 'the same',
    is_staff: 'the same',
    moderated_city: 'the same',
  },
  ownersView: {
    my_profile: 'shows private columns, and only the own row',
  },
  read: {
    profiles: 'the public columns of a profile',
  },
  call: {
    auth_recovery_request_create: 'whoever has lost an account is a guest',
  },
  again: {
    consent_records: 'the same answer once more says that it still holds',
    user_interests: 'it counts how often',
  },
  blockedAdd: {
    presence: 'it only says when they were last there',
    profile_views: 'a counter',
    chat_blocks: 'either may block the other',
  },
  onHoldAdd: {
    chat_blocks: 'anybody may block',
  },
  bannedAdd: {
    user_attributions: 'nobody else sees it',
    account_deletion_requests: 'anybody may leave',
    account_recovery_requests: 'guests may ask too',
    consent_records: 'anybody may withdraw a consent',
    disclaimer_acks: 'it only says what they have read',
    presence: 'it only says when they were last there',
    profile_views: 'a counter',
    user_interests: 'only they see them',
  },
  unread: {
    'account_recovery_requests.device_fingerprint': 'no phone sends one',
    neighborhood_requests: 'no screen asks for a neighbourhood that is missing',
  },
} satisfies OpenOnPurpose;
