import type { Ref } from 'react';
import { View, type ViewProps } from 'react-native';
import { type Layout, splitLayout } from './layout';

export type StackProps = ViewProps & Layout & { ref?: Ref<View> };

/** Children below one another. */
export function Stack(props: StackProps) {
  const [layout, view] = splitLayout(props);
  return <View {...view} style={[layout, view.style]} />;
}

/** Children side by side. */
export function Row(props: StackProps) {
  return <Stack row {...props} />;
}
