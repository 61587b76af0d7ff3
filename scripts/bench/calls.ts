/*
 * Puts the same load on the gateway and on the bare database in turn, and judges the gateway by
 * its share of the database's rate. Each load comes from a child process, whose one printed number
 * is the rate. The gateway's memory is read between the two, right after its own load.
 */
import { execFile, execFileSync } from 'node:child_process';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { type Backend, count, type Figure, median } from './figure';

const ROUNDS = 3;

/** The gateway under load, against the bare database under the same. */
export async function calls({ url, publicKey, pid, database }: Backend): Promise<Figure[]> {
  const gateway: number[] = [];
  const bare: number[] = [];
  const memory: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    gateway.push(await callsPerSecond(url, publicKey));
    memory.push(Number(execFileSync('ps', ['-o', 'rss=', '-p', `${pid}`])) / 1024);
    bare.push(await callsPerSecond(database));
  }
  // Each round is divided by its own bare rate before the median is taken: 400 of 1000, 450 of 900
  // and 300 of 500 give 0.4, 0.5 and 0.6, so a share of 0.5.
  const share = median(gateway.map((calls, round) => calls / (bare[round] as number)));
  return [
    {
      what: 'Procedure calls a second through the gateway, 50 clients',
      found: `${count(median(gateway))} (${count(share * 100, '%')})`,
      aim: `half of the ${count(median(bare))} on the bare database`,
      met: share >= 0.5,
    },
    {
      what: 'Memory of the gateway under that load',
      found: count(Math.max(...memory), ' MiB'),
      aim: '200 MiB or less',
      met: Math.max(...memory) <= 200,
    },
  ];
}

async function callsPerSecond(...target: string[]): Promise<number> {
  const caller = join(import.meta.dirname, 'caller.ts');
  return Number((await promisify(execFile)(process.execPath, ['--import', 'tsx', caller, ...target])).stdout);
}
