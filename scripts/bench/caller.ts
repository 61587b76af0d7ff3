// The clients, in a process of their own, so that neither side of the comparison pays for them. Prints calls a second.
import { Agent, request } from 'node:http';
import { connect } from '../../backend/local/database';

const CLIENTS = 50;
const WARM_UP = { calls: 2000, ms: 700 };
const MEASURED = { calls: 40_000, ms: 2500 };
/** What every phone asks when the app starts. */
const PROCEDURE = 'app_version_policy';
const PLATFORM = 'android';

const [url = '', key = ''] = process.argv.slice(2);
const call = url.startsWith('http') ? throughGateway() : onDatabase();
await run(WARM_UP);
console.log(await run(MEASURED));
process.exit();

async function run({ calls, ms }: typeof MEASURED): Promise<number> {
  const start = performance.now();
  let made = 0;
  const client = async () => {
    while (made < calls && performance.now() < start + ms) {
      made++;
      await call();
    }
  };
  await Promise.all(Array.from({ length: CLIENTS }, client));
  return (made / (performance.now() - start)) * 1000;
}

function throughGateway() {
  const agent = new Agent({ keepAlive: true, maxSockets: CLIENTS });
  const headers = { apikey: key, authorization: `Bearer ${key}`, 'content-type': 'application/json' };
  const body = JSON.stringify({ p_platform: PLATFORM });
  return () =>
    new Promise((done, fail) => {
      const sent = request(`${url}/rest/v1/rpc/${PROCEDURE}`, { method: 'POST', agent, headers }, (answer) => {
        if (answer.statusCode !== 200) fail(new Error(`The gateway answers ${answer.statusCode}.`));
        answer.on('end', done).resume();
      });
      sent.on('error', fail).end(body);
    });
}

/** The transaction that any gateway must make: begin, take the caller's role and claims, call, commit. */
function onDatabase() {
  const db = connect(url);
  const guest = { role: 'anon' };
  return () => db.as(guest, (run) => run(`select public.${PROCEDURE}($1)`, [PLATFORM]));
}
