import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Scroll } from '../basics/Scroll';
import { COLOR, SPACE } from '../theme/theme';
import { SafeBottomSheet } from './SafeBottomSheet';
import { SheetHead } from './SheetHead';

type Props = {
  visible: boolean;
  onClose?: () => void;
  title?: string;
  subtitle?: string;
  /** Holds the sheet open while its own action runs. */
  busy?: boolean;
  closeOnBackdrop?: boolean;
  children?: ReactNode;
  /** Stays in view below the scrolling body; mostly one primary button. */
  footer?: ReactNode;
  /** Stands in the heading, beside the button that closes the sheet. */
  action?: ReactNode;
  /** Takes the place of everything else, as a choice of one of the sheet's own fields does. */
  cover?: ReactNode;
};

/** An editor or a choice that slides up over the screen, with a heading and a place for its main button. */
export function Sheet({ busy = false, closeOnBackdrop, children, footer, cover, ...head }: Props) {
  const { visible, onClose, title } = head;
  return (
    <SafeBottomSheet
      visible={visible}
      onClose={busy ? undefined : onClose}
      label={title}
      closeOnBackdrop={closeOnBackdrop}
      showCloseButton={false}
      noScroll
    >
      {cover || (
        <>
          <SheetHead {...head} busy={busy} />
          <Scroll tabIndex={0} showsVerticalScrollIndicator style={styles.body} contentContainerStyle={styles.content}>
            {children}
          </Scroll>
          {footer ? <View style={styles.footer}>{footer}</View> : null}
        </>
      )}
    </SafeBottomSheet>
  );
}

const styles = StyleSheet.create({
  body: { flexGrow: 0, flexShrink: 1 },
  content: { paddingBottom: SPACE.md },
  footer: { paddingTop: SPACE.md, borderTopWidth: 1, borderTopColor: COLOR.line },
});
