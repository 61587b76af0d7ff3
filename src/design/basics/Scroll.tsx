import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { RefreshControl, ScrollView, type ScrollViewProps } from 'react-native';
import { useFocusedInputInView } from '@/platform/focusedInput';
import { COLOR } from '../theme/theme';

export type ScrollProps = ScrollViewProps & {
  /** Pull to refresh. The spinner turns until the promise settles. */
  onRefresh?: () => unknown;
  ref?: Ref<ScrollView | null>;
};

/** Content that scrolls. It keeps the focused field in view, and a tap beside the keyboard counts the first time. */
export function Scroll({ onRefresh, ref, ...scroll }: ScrollProps) {
  const view = useRef<ScrollView>(null);
  useImperativeHandle<ScrollView | null, ScrollView | null>(ref, () => view.current);
  const focusEvents = useFocusedInputInView(view);
  const [isRefreshing, setRefreshing] = useState(false);

  async function refresh() {
    setRefreshing(true);
    try {
      await onRefresh?.();
    } finally {
      setRefreshing(false);
    }
  }

  return (
    <ScrollView
      ref={view}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      refreshControl={
        onRefresh && <RefreshControl refreshing={isRefreshing} onRefresh={refresh} colors={[COLOR.brand]} />
      }
      {...scroll}
      {...focusEvents}
    />
  );
}
