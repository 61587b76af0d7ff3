/*
 * Fixes SafeModal to its sheet layout and puts a small handle above the content unless there is a
 * title.
 */
import { StyleSheet, View } from 'react-native';
import { COLOR } from '../theme/theme';
import { SafeModal, type SafeModalProps } from './SafeModal';

type Props = Omit<SafeModalProps, 'layout'> & {
  /** It stands at the sheet's top edge, so not below a title. */
  showHandle?: boolean;
};

/**
 * The title must come before showHandle here, because the default reads it. An explicit showHandle
 * wins over that default.
 */
export function SafeBottomSheet({ title, showHandle = !title, children, ...modal }: Props) {
  return (
    <SafeModal {...modal} title={title} layout="sheet">
      {showHandle && <View style={styles.handle} />}
      {children}
    </SafeModal>
  );
}

const styles = StyleSheet.create({
  handle: {
    alignSelf: 'center',
    width: 44,
    height: 4,
    marginTop: 8,
    marginBottom: 4,
    borderRadius: 2,
    backgroundColor: COLOR.lineStrong,
    pointerEvents: 'none',
  },
});
