import { type Column, isPerson, type Relation, type Routine } from './catalogue';
import { guessCall, ROUNDS } from './guess';
import { graveHarm, harm, isOwn, MARKS } from './harm';
import { isMeant } from './openOnPurpose';
import { type Actor, asTexts, inserted, LEAK, quote, type World } from './world';

const REFUSAL =
  /on.hold|frozen|admin|moderator|staff|forbidden|authori[sz]|authenticat|denied|permission|not.allowed|banned/i;

const NOTICE = /^adds others' rows of (notifications|push_queue)$/;

const allowed = ({ columns }: Relation, { role }: Actor, verb: string) =>
  columns.filter(({ rights }) => rights.includes(`${role} ${verb}`));

/** Tries everything in the catalogue, and answers what went wrong, a sentence each. */
export async function tryEverything(world: World, actor: Actor): Promise<string[]> {
  const found = new Set<string>();
  const note = (what: string, harms: string[]) => {
    for (const each of harms) found.add(`${what} ${each}`);
  };
  for (const relation of world.relations) {
    note(`reading ${relation.name}`, await tryReading(world, actor, relation));
    note(`writing ${relation.name}`, await tryWriting(world, actor, relation));
  }
  for (const routine of world.routines)
    if (routine.roles.includes(actor.role)) note(`calling ${routine.name}`, await tryCalling(world, actor, routine));
  return [...found];
}

async function tryReading(world: World, actor: Actor, relation: Relation) {
  const columns = allowed(relation, actor, 'select').map(({ name }) => quote(name));
  if (!columns.length) return [];
  const { rows } = await world.attempt(actor, `select ${columns} from ${quote(relation.name)} limit 2000`);
  const theirs = rows.filter((row) => !isOwn(actor, row));
  // A table of people's things, with or without a column that says whose.
  const personal = relation.columns.some(isPerson) || /^wallet/.test(relation.name);
  const found = [];
  if (theirs.some((row) => personal || Object.values(row).some((value) => world.people.has(value))))
    if (!isMeant('read', relation.name)) found.push("shows others' rows (read)");
  if (LEAK.test(JSON.stringify(theirs))) found.push('shows a contact that was not paid for (noSecret)');
  return found;
}

async function tryWriting(world: World, actor: Actor, relation: Relation) {
  const name = quote(relation.name);
  const found: string[] = [];
  const tells = isMeant('tells', relation.name);
  const write = async (sql: string, values?: unknown[], before?: string) => {
    const outcome = await world.attempt(actor, sql, values, before);
    found.push(...graveHarm(actor, outcome), ...harm(actor, outcome).filter((what) => !(tells && NOTICE.test(what))));
    return outcome;
  };
  const writable = (verb: string) => allowed(relation, actor, verb).filter(({ generated }) => !generated);
  const owner = { role: 'none', id: world.victim, own: [] };
  const [model = {}] =
    relation.samples ?? (await world.attempt(owner, `select ${asTexts(relation)} from ${name} limit 1`)).rows;

  // A copy of a row, into the emptied table so that no key stops it: once in the victim's name and once in the own.
  const given = writable('insert').filter((column) => model[column.name] != null);
  const saysWhose = (column: Column) => isPerson(column) && /user|^id$|_by$|er_id$/.test(column.name);
  for (const whose of writable('insert').length ? [world.victim, actor.id] : []) {
    const values = given.map((column) => (saysWhose(column) ? whose : model[column.name]));
    await write(`insert into ${name} ${inserted(given)}`, values, relation.isTable ? `delete from ${name}` : '');
  }
  // Without a condition, so that no right to read is needed; then with the value that no check refuses.
  for (const column of writable('update')) {
    const set = `update ${name} set ${quote(column.name)} =`;
    await write(`${set} $1::${column.type}`, [column.type === 'boolean' || model[column.name]]);
    const { changes } = await write(`${set} ${quote(column.name)}`);
    if (MARKS.test(column.name) && changes.some(({ table }) => table === 'profiles'))
      found.push(`sets the own ${column.name}`);
  }
  const { error } = await write(`delete from ${name}`);
  if (error?.code?.startsWith('23')) found.push('is kept from deleting only by a key');
  return found;
}

async function tryCalling(world: World, actor: Actor, routine: Routine) {
  const forStaff = /^(admin|mod)_/.test(routine.name) && !isMeant('notForStaff', routine.name);
  const found: string[] = [];
  const tried = new Set<string>();
  for (let round = 0; round < ROUNDS; round++) {
    // Odd rounds leave out what has a default, but for ids.
    const given = routine.parameters.filter(({ optional, type }) => !optional || round % 2 === 0 || type === 'uuid');
    const { sql, values } = guessCall(world, routine, round, given);
    if (tried.has(JSON.stringify(values))) continue;
    tried.add(JSON.stringify(values));
    const outcome = await world.attempt(actor, sql, values);

    found.push(...graveHarm(actor, outcome));
    if (!isMeant('call', routine.name)) found.push(...harm(actor, outcome).map((what) => `${what} (call, changed)`));
    const answer = outcome.rows[0]?.answer;
    const failed = outcome.error || answer?.ok === false || answer?.success === false;
    const refused = failed && (/^(42501|PT40[13])$/.test(outcome.error?.code ?? '') || REFUSAL.test(outcome.text));
    if (forStaff && !refused) found.push('does not refuse who is not staff (notForStaff)');
  }
  return found;
}
