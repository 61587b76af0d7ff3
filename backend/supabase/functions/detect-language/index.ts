// Tags a listing's title and description by the letters that they are written in.
import { bodyOf } from '../_shared/bodyOf.ts';

const headers = {
  'access-control-allow-origin': '*',
  'access-control-allow-headers': 'authorization, x-client-info, apikey, content-type',
};

function languageOf(text: unknown) {
  // Anything but a string counts 0, and so does a text without a match.
  const count = (letters: RegExp) => (typeof text === 'string' && text.match(letters)?.length) || 0;
  const [devanagari, latin] = [count(/[\u0900-\u097f]/g), count(/[a-z]/gi)];
  // Latin letters must outnumber Devanagari signs more than twice: 10 Devanagari and 20 Latin give
  // `hi`, 21 Latin give `en`. With neither script, both tests fail and `und` remains.
  if (latin > 2 * devanagari) return 'en';
  return devanagari > 0 ? 'hi' : 'und';
}

Deno.serve(async (request) => {
  if (request.method === 'OPTIONS') return new Response(null, { headers });
  const { title, description } = await bodyOf(request);
  return Response.json({ title_lang: languageOf(title), description_lang: languageOf(description) }, { headers });
});
