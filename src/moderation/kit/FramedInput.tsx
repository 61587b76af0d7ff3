/*
 * Draws a text field whose frame thickens and changes colour while it has focus.
 */
import { useState } from 'react';
import type { InputProps } from '@/design/basics/Input';
import { C, R } from '@/design/theme/moderation';
import { ModTextInput } from './ModText';

export function FramedInput(input: InputProps) {
  const [hasFocus, setHasFocus] = useState(false);
  // Taken off the padding so the text doesn't shift: 11 + 1 and 10 + 2 both make 12. The frame's
  // `style` follows the spread, so it replaces a caller's.
  const borderWidth = hasFocus ? 2 : 1;
  return (
    <ModTextInput
      size={14}
      placeholderTextColor={C.inkFaint}
      onFocus={() => setHasFocus(true)}
      onBlur={() => setHasFocus(false)}
      {...input}
      style={{
        minHeight: input.multiline ? 64 : 46,
        padding: 12 - borderWidth,
        borderWidth,
        borderColor: hasFocus ? C.accent : C.imgPlaceholderBorder,
        borderRadius: R.blockSmall,
        backgroundColor: C.surfaceAlt,
        opacity: input.editable === false ? 0.55 : 1,
      }}
    />
  );
}
