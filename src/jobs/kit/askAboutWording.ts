import { POSTER_WARNING, pick } from '@/constants/jobs/jobsSafety';
import { ask } from '@/design/overlays/ask';
import { v3ScanText } from '@/lib/api/jobs/posting';

/** Whether to go on and post. Wording that scans as high risk is pointed out first. */
export async function askAboutWording(text: string, lang: string): Promise<boolean> {
  if ((await v3ScanText(text)).level !== 'high') return true;
  const { title, body, fix, postAnyway } = POSTER_WARNING;
  return ask({ title: pick(title, lang), message: pick(body, lang), yes: pick(postAnyway, lang), no: pick(fix, lang) });
}
