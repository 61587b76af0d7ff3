import { type ComponentProps, type PropsWithChildren, useState } from 'react';
import { AppFooter } from '@/design/basics/AppFooter';
import { BarButton } from '@/design/detail/detailKit';
import { friendlyError } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/common';
import { COLOR } from '@/design/theme/theme';
import type { SaveModule } from '@/lib/items/itemLinks';
import { useSaved } from '@/lib/items/savedItems';
import { showAlert } from '@/platform/alert';
import { ReportSheet } from '../items/ReportSheet';

// Each button's `a11y` names the item's kind ("Share this place"), and contains the word that the button shows.

/** The row of `BarButton`s below an item's page. */
export function DetailBar({ children }: PropsWithChildren) {
  return <AppFooter style={{ gap: 0, paddingTop: 4, paddingHorizontal: 4 }}>{children}</AppFooter>;
}

type SaveProps = { module: SaveModule; id: string; a11y?: { save: string; unsave: string } };

export function SaveButton({ module, id, a11y }: SaveProps) {
  const t = useText();
  const { lang } = useLanguage();
  const saved = useSaved(module);
  const isSaved = saved.has(id);

  // No `useAction`: the heart flips at once, and a second press must flip it back.
  async function toggle() {
    const result = await saved.toggle(id);
    if (!result.ok) showAlert(t('error'), friendlyError(result.error, lang, t('dd_err_save')));
  }

  return (
    <BarButton
      icon={isSaved ? 'heart' : 'heart-outline'}
      label={t(isSaved ? 'disc_saved' : 'disc_save')}
      a11y={isSaved ? a11y?.unsave : a11y?.save}
      color={isSaved ? COLOR.danger : undefined}
      selected={isSaved}
      onPress={toggle}
    />
  );
}

export function ShareButton(button: { a11y?: string; onPress: () => void }) {
  const t = useText();
  return <BarButton icon="share-social" label={t('disc_share')} {...button} />;
}

type ReportProps<Code extends string> = { a11y?: string } & Omit<
  ComponentProps<typeof ReportSheet<Code>>,
  'visible' | 'onClose'
>;

/** Brings its sheet along. */
export function ReportButton<Code extends string>({ a11y, ...sheet }: ReportProps<Code>) {
  const t = useText();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <BarButton icon="flag-outline" label={t('disc_report')} a11y={a11y} onPress={() => setIsOpen(true)} />
      <ReportSheet {...sheet} visible={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}
