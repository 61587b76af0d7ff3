import { generateTypescript, sortGeneratorMetadata } from '@supabase/postgrest-typegen/generation';
import { introspect } from '@supabase/postgrest-typegen/introspection';
import pg from 'pg';

/** TypeScript of everything that the public schema offers. */
export async function typesOf(url: string): Promise<string> {
  const pool = new pg.Pool({ connectionString: url, max: 4 });
  try {
    const schema = await introspect(pool, { includedSchemas: ['public'] });
    return await generateTypescript(sortGeneratorMetadata(schema), {
      postgrestVersion: '13',
      detectOneToOneRelationships: true,
    });
  } finally {
    await pool.end();
  }
}
