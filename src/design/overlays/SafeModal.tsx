import type { ReactNode } from 'react';
import {
  type FocusEvent,
  KeyboardAvoidingView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal } from '@/platform/Modal';
import { Icon } from '../basics/Icon';
import { Scroll } from '../basics/Scroll';
import { Stack } from '../basics/Stack';
import { Tap } from '../basics/Tap';
import { Text } from '../basics/Text';
import { tl } from '../language/text';
import { useAccessibility } from '../theme/accessibility';
import { COLOR } from '../theme/theme';
import { useTakesTaps } from './useTakesTaps';

export type SafeModalProps = {
  visible: boolean;
  onClose?: () => void;
  title?: string;
  /** The name for screen readers where the content brings its own title. */
  label?: string;
  children?: ReactNode;
  layout?: 'centered' | 'sheet';
  closeOnBackdrop?: boolean;
  showCloseButton?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  /** For content that scrolls by itself, such as a list. */
  noScroll?: boolean;
};

const HIGHEST = 0.85;
const CLOSE_ICON = 22;

/** Focus events bubble out of a modal, and the page behind it would scroll to a field that isn't its own. */
const keepInside = (event: FocusEvent) => event.stopPropagation();

/** The app's one modal frame: clear of the system's bars and of the keyboard, as a card or as a sheet at the bottom. */
export function SafeModal({
  visible,
  onClose,
  title,
  label = title,
  children,
  layout = 'centered',
  closeOnBackdrop = true,
  showCloseButton = true,
  contentStyle,
  noScroll = false,
}: SafeModalProps) {
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const { tap } = useAccessibility();
  // What pays or sends often rises to where the button stands that has opened it.
  const isSettled = useTakesTaps(visible, false);
  const isSheet = layout === 'sheet';
  const padding = { paddingHorizontal: 18, paddingTop: 12, paddingBottom: 12 + (isSheet ? bottom : 0) };
  const reach = (tap - CLOSE_ICON) / 2;

  return (
    <Modal
      visible={visible}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={isSheet ? 'slide' : 'fade'}
      onRequestClose={onClose}
      accessibilityLabel={label}
    >
      <View onFocus={keepInside} style={[styles.backdrop, { paddingTop: top, paddingBottom: bottom }]}>
        <KeyboardAvoidingView behavior="padding" style={isSheet ? styles.below : styles.middle}>
          <View
            style={[
              styles.card,
              isSheet ? [styles.sheet, { marginBottom: -bottom }] : styles.centered,
              { maxHeight: height * HIGHEST - top - bottom, pointerEvents: isSettled ? 'auto' : 'none' },
              contentStyle,
            ]}
          >
            {(title || showCloseButton) && (
              <View style={styles.bar}>
                {title ? (
                  <Text heading grow size={17} weight={800} lines={1}>
                    {title}
                  </Text>
                ) : (
                  <Stack grow />
                )}
                {showCloseButton && (
                  <Tap center label={tl('close')} onPress={onClose} style={{ margin: -reach }}>
                    <Icon name="close" size={CLOSE_ICON} />
                  </Tap>
                )}
              </View>
            )}
            {noScroll ? (
              <View style={[styles.body, padding]}>{children}</View>
            ) : (
              <Scroll showsVerticalScrollIndicator style={styles.scroll} contentContainerStyle={padding}>
                {children}
              </Scroll>
            )}
          </View>
        </KeyboardAvoidingView>
        {closeOnBackdrop && (
          <Tap
            label={tl('dismiss')}
            pressedStyle={null}
            onPress={() => isSettled && onClose?.()}
            style={styles.behind}
          />
        )}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, zIndex: 0, backgroundColor: 'rgba(15, 23, 42, 0.55)' },
  // After the card in reading order, but drawn below it. Without the zIndex above, Android would put it out of reach.
  behind: { position: 'absolute', inset: 0, zIndex: -1 },
  middle: { flex: 1, justifyContent: 'center', alignItems: 'center', paddingHorizontal: 16, pointerEvents: 'box-none' },
  below: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  card: { width: '100%', flexShrink: 1, backgroundColor: COLOR.surface, overflow: 'hidden' },
  centered: { maxWidth: 480, borderRadius: 16 },
  sheet: { borderTopLeftRadius: 24, borderTopRightRadius: 24 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 18,
    paddingTop: 16,
    paddingBottom: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLOR.lineStrong,
  },
  body: { flexGrow: 1, flexShrink: 1 },
  scroll: { flexGrow: 0, flexShrink: 1 },
});
