import { type ComponentType, useEffect, useReducer, useState } from 'react';
import { Notice } from '@/design/basics/Notice';
import { Spinner } from '@/design/basics/Spinner';
import { useRetryWhenOnline } from '@/design/basics/useRetryWhenOnline';
import { tl } from '@/design/language/text';
import { useRetryWhileShown } from '@/lib/loading/useRetryWhileShown';
import { getNewVersion, isOutdated } from '@/platform/update';
import { offerNewVersion } from './missingCode';

type Options = {
  /**
   * It lies over a screen: nothing shows until it has loaded, and as there is no button to try again, it tries by itself.
   * With a property `visible` it is loaded once that is true.
   */
  isOverlay?: boolean;
};

const RETRY_MS = 5000;

/**
 * A screen whose code is loaded when it is first opened. In a browser that needs the network, so it can fail, and is
 * tried again when the network returns, and now and then. A phone has the code already.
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
    const [failed, setFailed] = useState<'offline' | 'outdated'>();
    const isWanted = !('visible' in props) || props.visible === true;
    const retry = () => setFailed(undefined);
    const isOnline = useRetryWhenOnline(failed === 'offline' ? retry : undefined);
    const [retryUnseen] = useState(() => () => ready().then(redraw, () => {}));
    useRetryWhileShown(failed === 'offline' && !isOverlay && retryUnseen);
    useEffect(() => {
      if (!failed || !isOverlay || !isWanted) return;
      if (failed === 'outdated') return offerNewVersion();
      const wait = setTimeout(() => setFailed(undefined), RETRY_MS);
      return () => clearTimeout(wait);
    }, [failed, isWanted]);
    useEffect(() => {
      if (Screen || failed || !isWanted) return;
      let here = true;
      ready().then(
        () => here && redraw(),
        async () => {
          const reason = (await isOutdated()) ? 'outdated' : 'offline';
          if (here) setFailed(reason);
        },
      );
      return () => {
        here = false;
      };
    }, [failed, isWanted]);
    if (Screen) return <Screen {...props} />;
    if (isOverlay) return null;
    if (!failed) return <Spinner />;
    const isOld = failed === 'outdated' && isOnline;
    return (
      <Notice
        icon={isOld ? 'refresh' : undefined}
        title={tl(isOld ? 'outdated_title' : 'no_connection_title')}
        body={isOld ? 'outdated_body' : 'no_connection_body'}
        action={{ label: 'try_again_short', onPress: isOld ? () => getNewVersion([]) : retry }}
      />
    );
  }
  return Object.assign(OnDemand, { preload: () => ready().catch(() => {}) });
}
