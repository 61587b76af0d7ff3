import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { DEFINITION } from '../../../local/testing';

test('no edge function leaves the check of its caller to the platform', () => {
  const config = readFileSync(join(DEFINITION, 'config.toml'), 'utf8');
  const open = [...config.matchAll(/^\[functions\.([\w-]+)\]\nverify_jwt = false$/gm)].map(([, name]) => name);
  expect(open).toEqual(readdirSync(join(DEFINITION, 'functions')).filter((name) => /^[a-z]/.test(name)));
});
