import pg from 'pg';

const PEOPLE = 1282;
const ITEMS = { rentals: 394, market: 313, discover: 160, events: 758, news: 770, jobs: 820, posts: 1389 };

/**
 * How many copies of its seeded rows a table gets: about 200,000 people, 50,000 items a module, a million messages, two
 * million movements of credits and as many notices. One that is not named gets as many as what its rows belong to.
 */
const COPIES: Record<string, number> = {
  ...{ profiles: PEOPLE, wallets: PEOPLE, friendships: PEOPLE, consent_records: PEOPLE },
  ...{ rental_items: ITEMS.rentals, market_listings: ITEMS.market, places: ITEMS.discover, city_events: ITEMS.events },
  ...{ city_news_posts: ITEMS.news, job_cards_v2: ITEMS.jobs, social_posts: ITEMS.posts },
  ...{ job_employer_profiles: 820, job_worker_profiles: 820, item_saves: 820, item_unlocks: 820, item_reviews: 820 },
  ...{ wallet_transactions: 4415, friend_messages: 7519, notifications: 110_000, live_items: 820, search_index: 1389 },
  ...{ user_events: 358, app_perf_events: 500, search_log: 5000, audit_log: 1000, moderator_decisions: 2000 },
  ...{ item_reports: 300, content_tags: 300, chat_reports: 300, post_reports: 300, job_reports_v2: 300 },
  ...{ pan_verification_requests: 200, verification_level2_requests: 200, identity_photos: 200 },
  ...{ account_recovery_requests: 100, moderator_applications: 100, job_category_requests: 100 },
  ...{ support_tickets: 1000, inr_withdraw_requests: 1000, task_enrollments: 1000 },
};
/** Operators write these, or they wait only for a moment. They refer to people, too. */
const KEPT =
  /^(credits_coupons|job_penalty_config|push_|pool_shares|fraud_|account_freezes|banned_contacts|moderator_task_|task_penalties|event_archive_log)/;

/** The system has one set of wallets, whoever's copy deals with it. */
const copyOfWallet = (id: string) => `case
  when ${id} in (select id from wallets where system_key is not null) then ${id}
  else growth.copy_of(${id}, 1 + (copy - 1) % ${PEOPLE})
end`;

/** What must differ from copy to copy, and what only few may be. */
const OWN_VALUES: Record<string, string> = {
  created_at: `seeded.created_at - copy * interval '1 minute'`,
  'wallet_transactions.created_at': `seeded.created_at - copy * interval '1 hour'`,
  user_code: `upper(left(md5(user_code || copy), 12))`,
  handle: `'user_' || left(md5(user_code || copy), 12)`,
  phone_e164: `'+9160' || lpad(copy::text, 4, '0') || right(phone_e164, 4)`,
  is_admin: 'false',
  is_moderator: 'is_moderator and copy % 40 = 0',
  moderator_city_id: 'case when copy % 40 = 0 then moderator_city_id end',
  'wallet_transactions.from_wallet_id': copyOfWallet('from_wallet_id'),
  'wallet_transactions.to_wallet_id': copyOfWallet('to_wallet_id'),
  'wallet_transactions.key': `key || ':' || copy`,
  'standing_changes.key': `key || ':' || copy`,
  'rental_signals.key': `key || ':' || copy`,
  repeat_key: `repeat_key || ':' || copy`,
  form_key: `form_key || ':' || copy`,
  ticket_code: `ticket_code || ':' || copy`,
};

type Column = { name: string; type: string; refers: string | null };
type Table = { name: string; columns: Column[] };

const TABLES = `
  select relname as name, json_agg(json_build_object('name', attname, 'type', atttypid::regtype, 'refers', (
    select confrelid::regclass from pg_constraint where conrelid = attrelid and contype = 'f' and conkey[1] = attnum limit 1
  ))) as columns
  from pg_class join pg_attribute on attrelid = pg_class.oid and attnum > 0 and not attisdropped
  where relnamespace = 'public'::regnamespace and relkind = 'r' and attgenerated = '' and attidentity = ''
  group by relname`;

// Whatever refers to an id finds its copy again.
const COPY_OF_ID = `
  create schema growth;
  create function growth.copy_of(id uuid, copy bigint) returns uuid language sql immutable parallel safe
  return md5(id::text || ':' || copy)::uuid;
  create function growth.copy_of(id text, copy bigint) returns text language sql immutable parallel safe
  return case when id ~ '^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$' then md5(id || ':' || copy)::uuid::text else id end`;

const COPY_ACCOUNTS = `
  insert into auth.users (id, email, encrypted_password, email_confirmed_at, created_at)
  select growth.copy_of(id, copy), 'c' || copy || '.' || email, encrypted_password, email_confirmed_at,
    created_at - copy * interval '1 minute'
  from auth.users, generate_series(1, ${PEOPLE}) as copy;
  insert into auth.identities (user_id, provider, provider_id, identity_data)
  select growth.copy_of(user_id, copy), provider, provider_id || ':' || copy, identity_data
  from auth.identities, generate_series(1, ${PEOPLE}) as copy`;

// The copied wallets hold money that never came in: the world outside owes it, so that the books add up again.
const SQUARE_THE_BOOKS = `
  update wallets as outside
  set balance_paise = balance_paise - (select sum(balance_paise) from wallets where currency = outside.currency)
  where system_key in ('OUTSIDE_NC', 'OUTSIDE_MONEY')`;

/** Makes a real city of a freshly seeded database, by copies of its whole world. Triggers and references are off meanwhile. */
export async function grow(database: string) {
  const options = '-c search_path=public,extensions -c session_replication_role=replica -c maintenance_work_mem=256MB';
  const pool = new pg.Pool({ connectionString: database, max: 6, options });
  try {
    await pool.query(COPY_OF_ID);
    const tables: Table[] = (await pool.query(TABLES)).rows;
    const copies = copiesOf(tables);
    const grown = tables.filter(({ name }) => copies.has(name));
    const most = (table: Table) => copies.get(table.name) as number;
    const statements = grown.sort((a, b) => most(b) - most(a)).map((table) => copyRows(table, copies));
    await Promise.all([COPY_ACCOUNTS, ...statements].map((statement) => pool.query(statement)));
    await pool.query(SQUARE_THE_BOOKS);
    await pool.query('drop schema growth cascade');
    await pool.query('vacuum analyze');
  } finally {
    await pool.end();
  }
}

/** The number of copies of each table that grows: those from which a chain of references leads to people. */
function copiesOf(tables: Table[]): Map<string, number> {
  const parents = new Map(tables.map(({ name, columns }) => [name, columns.flatMap(({ refers }) => refers ?? [])]));
  function count(name: string, children: string[] = []): number {
    if (KEPT.test(name) || children.includes(name)) return 0;
    const ofParents = (parents.get(name) ?? []).map((parent) => count(parent, [...children, name])).filter(Boolean);
    return COPIES[name] ?? (ofParents.length ? Math.min(...ofParents) : 0);
  }
  return new Map(tables.map(({ name }) => [name, count(name)] as const).filter(([, copies]) => copies));
}

function copyRows({ name: table, columns }: Table, copies: Map<string, number>): string {
  const hasModule = columns.some(({ name }) => name === 'module');
  const ofModule = `case seeded.module::text ${Object.entries(ITEMS)
    .map(([module, count]) => `when '${module}' then ${count}`)
    .join(' ')} else ${PEOPLE} end`;

  function copyOf({ name, type, refers }: Column): string {
    const own = OWN_VALUES[`${table}.${name}`] ?? OWN_VALUES[name];
    if (own) return own;
    const value = `seeded."${name}"`;
    if (name === 'id' && type === 'uuid') return `growth.copy_of(${value}, copy)`;
    const isId = type === 'uuid' || (type === 'text' && name.endsWith('_id'));
    if (!isId || (refers && !copies.has(refers))) return value; // one city, and the same categories
    return `growth.copy_of(${value}, 1 + (copy - 1) % ${copies.get(refers ?? '') ?? (hasModule ? ofModule : PEOPLE)})`;
  }
  // The index and the list of live items hold those of every module.
  const limit = table === 'search_index' || table === 'live_items' ? `where copy <= ${ofModule}` : '';
  return `insert into ${table} (${columns.map(({ name }) => `"${name}"`)}) select ${columns.map(copyOf)}
    from ${table} as seeded, generate_series(1, ${copies.get(table)}) as copy ${limit} on conflict do nothing`;
}
