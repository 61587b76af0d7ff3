import { expect, it } from 'vitest';
import { modT } from '@/design/language/phrases';
import type { Level2Row } from '@/lib/api/verification/level2';
import { verify } from './identityQueues';

it('warns in Hindi of all that an ID has in common with other accounts', () => {
  const row = { id: '1', submitted_at: new Date().toISOString(), warnings: ['number_taken', 'phone_shared'] };
  const { riskLabel, blocks = [] } = verify.adapt(row as Level2Row & { city: string }, {});
  for (const said of [riskLabel, blocks[0]?.k, blocks[0]?.v]) expect(modT(said, 'hi')).toMatch(/^[^a-z]{5,}$/i);
});
