import { validateHandleLocal } from '@/lib/api/onboarding';
import { romanize } from '@/lib/search/searchTokens';

const LONGEST = 16;

/** Usernames that somebody of this name might choose, the simplest first: "सुनीता देवी" gives "suneeta_devi". */
export function handlesFrom(name: string, random = Math.random): string[] {
  const plain = name
    .split(/\s+/)
    .map((word) => (romanize(word).replace(/ee$/, 'i') || word).toLowerCase().replace(/[^a-z0-9]/g, ''))
    .filter(Boolean)
    .join('_')
    .slice(0, LONGEST)
    .replace(/_$/, '');
  const number = String(Math.floor(random() * 900) + 100);
  return [plain, plain && plain + number].filter((handle) => validateHandleLocal(handle).valid);
}
