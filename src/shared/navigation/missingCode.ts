import { tl } from '@/design/language/text';
import { showAlert } from '@/platform/alert';
import { getNewVersion, isOutdated } from '@/platform/update';

/** Nothing but the person's own press reloads the page: a form may be open. */
export function offerNewVersion() {
  showAlert(tl('outdated_title'), tl('outdated_body'), [
    { text: tl('upd_later'), style: 'cancel' },
    { text: tl('try_again_short'), onPress: () => void getNewVersion([]) },
  ]);
}

/** Says why what was pressed doesn't open: an `import()` has failed. */
export async function tellMissingCode() {
  if (await isOutdated()) offerNewVersion();
  else showAlert(tl('no_connection_title'), tl('no_connection_body'));
}
