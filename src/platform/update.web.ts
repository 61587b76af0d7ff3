import { reloadPage } from './back.web';

export const newVersionsComeFrom = 'reload';

/** A page is as new as its last load. */
export async function getNewVersion(_addresses: string[]) {
  reloadPage();
}

/**
 * Whether the host has another build by now. It may have dropped the code that this page still asks for, and answers
 * everything that is gone with its first page.
 */
export async function isOutdated(): Promise<boolean> {
  const own = document.querySelector('script[defer]')?.getAttribute('src') ?? '';
  const page = await fetch('/', { cache: 'no-store', signal: AbortSignal.timeout(10_000) })
    .then((reply) => reply.text())
    .catch(() => '');
  return page.includes('/_expo/') && !page.includes(own);
}
