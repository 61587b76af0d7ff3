// Runs before the commands of package.json: installs the packages that package-lock.json names, unless they are there.
import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';

/**
 * The comparison is numeric, so 22.9 counts as older than 22.10, which plain text order would turn
 * round.
 */
const oldest = JSON.parse(readFileSync('package.json', 'utf8')).engines.node.replace('>=', '');
if (process.versions.node.localeCompare(oldest, 'en', { numeric: true }) < 0) {
  console.error(`This needs Node ${oldest} or newer, and here is ${process.versions.node}. Get it from nodejs.org.`);
  process.exit(1);
}

/**
 * A lock that is missing or unreadable gives no packages, so a folder without node_modules counts
 * as stale instead of failing here.
 */
function packages(lock) {
  try {
    return JSON.parse(readFileSync(lock, 'utf8')).packages;
  } catch {
    return {};
  }
}

/**
 * The entry with the empty path is the project itself. It is no installed package and would look
 * missing on every run.
 */
const { '': _, ...wanted } = packages('package-lock.json');
const installed = packages('node_modules/.package-lock.json'); // npm's own note of what it has done
/**
 * A missing optional package doesn't count, since npm leaves out those made for other systems.
 */
const stale = Object.entries(wanted).some(([path, { version, integrity, optional }]) => {
  const found = installed[path];
  return found ? found.version !== version || found.integrity !== integrity : !optional;
});

if (stale) {
  console.error('Installing packages. This takes a minute, and only when they have changed.');
  const { status } = spawnSync('npm ci --no-audit --no-fund', { shell: true, stdio: ['ignore', 2, 2] });
  if (status !== 0) {
    console.error('The packages could not be installed: see above, mend that and start again.');
    process.exit(1);
  }
}
