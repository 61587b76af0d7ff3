import { type ReactNode, useRef, useState } from 'react';
import { KeyboardAvoidingView, type StyleProp, View, type ViewStyle } from 'react-native';

const FILL = { flex: 1 };

/** Ends above the keyboard. Android draws edge to edge, so the window itself doesn't shrink for it. */
export function KeyboardSafe({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const frame = useRef<View>(null);
  const [top, setTop] = useState(0);
  // KeyboardAvoidingView measures against its parent, so it must be told how far down the window that starts.
  const measure = () => frame.current?.measure((_x, _y, _width, _height, _pageX, pageY) => setTop(pageY || 0));
  return (
    <View ref={frame} onLayout={measure} style={[FILL, style]}>
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={top} style={FILL}>
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}
