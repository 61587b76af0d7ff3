/*
 * Shows what is saved in one module, page by page. The readers in `readSaved` return entries that
 * draw themselves, so nothing here depends on the kind of card. A removed entry leaves the list
 * before the request is sent, and comes back if the request fails.
 */
import { useState } from 'react';
import { StatePanel } from '@/design/basics/StatePanel';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/profile';
import { setItemSaved } from '@/lib/items/savedItems';
import { usePagedList } from '@/lib/loading/usePagedList';
import { useItemOpener } from '@/shared/items/useItemOpener';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { SavedList } from './SavedList';
import { readSaved, type SavedEntry } from './savedEntries';

export function SavedModuleList({ tab }: { tab: keyof typeof readSaved }) {
  const openItem = useItemOpener();
  const { lang } = useLanguage();
  const t = useText();
  // The language is part of the key because entries can hold texts in the language they were read
  // with.
  const list = usePagedList([tab, lang], {
    pageSize: 30,
    loadRows: (offset, limit) => readSaved[tab]({ limit, offset }, lang),
  });
  const [removalFailed, setRemovalFailed] = useState(false);

  // Wraps a read so that it also clears the removal notice. The reload inside `remove` goes
  // without it, or the notice would vanish at once.
  const afresh = (read: () => Promise<void>) => () => {
    setRemovalFailed(false);
    return read();
  };
  useReloadOnReturn({ reload: afresh(list.reload) });

  async function remove(entry: SavedEntry) {
    list.remove(entry.id);
    if ((await setItemSaved(tab, entry.id, false)).ok) return;
    setRemovalFailed(true);
    // The old position isn't kept, so the entry goes to the top until the reload has read the
    // order again.
    list.prepend(entry);
    await list.reload();
  }

  // A failed removal is named before a failed load. A failed next page isn't reported here, since
  // the rows already read still stand.
  const failure = removalFailed ? 'sr_err_remove' : list.error && !list.nextFailed ? 'sr_err_load' : null;
  return (
    <SavedList
      rows={list.status === 'loading' || list.status === 'failed' ? null : list.items}
      keyOf={({ id }) => id}
      renderRow={(entry) =>
        entry.draw({
          isSaved: true,
          // A tap on an entry that is gone does nothing. The opener may also give back no
          // function, hence the optional call.
          onPress: () => !entry.isGone && openItem({ module: tab, id: entry.id })?.(),
          onSave: () => remove(entry),
        })
      }
      failure={failure}
      empty={
        failure ? null : (
          <StatePanel icon="bookmark-outline" title={t('itx_saved_empty')} body={t('itx_saved_empty_hint')} />
        )
      }
      list={list}
      refreshing={list.refreshing}
      refresh={afresh(list.refresh)}
    />
  );
}
