import { type ComponentType, useEffect, useReducer, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Notice } from '@/design/basics/Notice';
import { tl } from '@/design/language/text';
import { COLOR } from '@/design/theme/theme';

type Options = {
  /** It lies over a screen: until it is there nothing shows, and nothing if it can't be had. */
  isOverlay?: boolean;
};

/**
 * A screen whose code is loaded when it is first opened. In a browser that takes the network, so it can fail and be
 * tried again; a phone has the code at hand.
 */
export function onDemand<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  { isOverlay = false }: Options = {},
): ComponentType<Props> & { preload(): Promise<unknown> } {
  let Screen: ComponentType<Props> | undefined;
  const ready = () =>
    load().then((loaded) => {
      Screen = loaded;
    });

  // biome-ignore lint/correctness/noComponentHookFactories: called once a screen, when its module loads
  function OnDemand(props: Props) {
    const [, redraw] = useReducer((n: number) => n + 1, 0);
    const [failed, setFailed] = useState(false);
    useEffect(() => {
      if (Screen || failed) return;
      let here = true;
      ready().then(
        () => here && redraw(),
        () => here && setFailed(true),
      );
      return () => {
        here = false;
      };
    }, [failed]);
    if (Screen) return <Screen {...props} />;
    if (isOverlay) return null;
    if (failed) {
      const retry = { label: 'try_again_short', onPress: () => setFailed(false) } as const;
      return <Notice title={tl('no_connection_title')} body="no_connection_body" action={retry} />;
    }
    return (
      <View style={styles.waiting}>
        <ActivityIndicator color={COLOR.brand} />
      </View>
    );
  }
  return Object.assign(OnDemand, { preload: () => ready().catch(() => {}) });
}

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: COLOR.bg },
});
