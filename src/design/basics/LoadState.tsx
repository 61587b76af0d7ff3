import type { ReactNode } from 'react';
import friendlyError, { isOffline } from '../language/friendlyError';
import { useLanguage } from '../language/language';
import { useText } from '../texts/common';
import { COLOR } from '../theme/theme';
import { Spinner } from './Spinner';
import { StatePanel, type StatePanelProps } from './StatePanel';
import { useRetryWhenOnline } from './useRetryWhenOnline';

type Wording = Partial<StatePanelProps>;

export type LoadStateProps = {
  status: 'loading' | 'failed' | 'missing' | 'empty' | 'ready';
  /** Why it failed. People see it in friendly words. */
  error?: unknown;
  /** Called by the button, and by itself when the network returns. */
  onRetry?: () => unknown;
  /** Adds a way back to a page that failed or is gone. */
  onBack?: () => void;
  /** A module's dark colour. */
  color?: string;
  /** In place of the spinner. */
  skeleton?: ReactNode;
  /** Each state has words of its own; these replace them. */
  empty?: Wording;
  missing?: Wording;
  failed?: Wording;
  offline?: Wording;
  /** Shown when ready. */
  children?: ReactNode;
};

/** The one look of content that is loading, offline, failed, gone or empty. */
export function LoadState({ status, error, onRetry, onBack, color, skeleton, children, ...wording }: LoadStateProps) {
  const t = useText();
  const { lang } = useLanguage();
  const isOnline = useRetryWhenOnline(status === 'failed' ? onRetry : undefined);

  if (status === 'ready') return children;
  if (status === 'loading' && isOnline) return skeleton ?? <Spinner color={color} />;
  if (status === 'empty')
    return (
      <StatePanel isNews icon="file-tray-outline" color={color} title={t('state_empty_title')} {...wording.empty} />
    );

  const back = onBack && { icon: 'arrow-back' as const, label: t('rd_go_back'), onPress: onBack };
  if (status === 'missing') {
    const gone = { title: t('dt_missing_title'), body: t('dt_missing_body'), ...wording.missing };
    return <StatePanel isNews icon="search-outline" color={color} action={back} {...gone} />;
  }

  const retry = onRetry && { icon: 'refresh' as const, label: t('try_again_short'), onPress: () => void onRetry() };
  const why: StatePanelProps =
    !isOnline || isOffline(error)
      ? {
          icon: 'cloud-offline-outline',
          title: t('no_connection_title'),
          body: t('no_connection_body'),
          ...wording.offline,
        }
      : {
          icon: 'alert-circle-outline',
          title: t('dt_failed_title'),
          body: error ? friendlyError(error, lang) : t('dt_failed_body'),
          ...wording.failed,
        };
  return (
    <StatePanel
      isNews
      color={color}
      iconColor={COLOR.muted}
      action={retry ?? back}
      secondAction={retry && back}
      {...why}
    />
  );
}
