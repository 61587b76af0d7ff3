/*
 * Joins the console's four areas into one map; a procedure declared in two areas compiles only
 * with identical types.
 */
import type { ModulesReplies } from './admin/modules';
import type { MoneyReplies } from './admin/money';
import type { OperationsReplies } from './admin/operations';
import type { PeopleReplies } from './admin/people';

export interface AdminReplies extends ModulesReplies, MoneyReplies, OperationsReplies, PeopleReplies {}
