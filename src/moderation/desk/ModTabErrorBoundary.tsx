/*
 * Catches what its children throw while rendering and shows a message with buttons in their place.
 * React calls the static method to turn the error into state, then `componentDidCatch` to log it.
 * It has to be a class, since React offers these two hooks to classes alone.
 */
import { Component, type ErrorInfo, type ReactNode } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S, T } from '@/design/theme/moderation';
import { ActionButton } from '../kit/buttons';
import { ModText } from '../kit/ModText';

type Props = { onBack?(): void; children: ReactNode };
type State = { failure: string | null };

/** Keeps a moderator screen that fails from taking the profile down. Another `key` forgets the failure. */
export class ModTabErrorBoundary extends Component<Props, State> {
  override state: State = { failure: null };

  /**
   * Anything can be thrown, also undefined or an error without a message, so the text falls back
   * in turn.
   */
  static getDerivedStateFromError(error?: Error): State {
    return { failure: error?.message || String(error ?? 'unknown error') };
  }

  override componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    console.warn('[ModTabErrorBoundary]', error?.message, componentStack);
  }

  override render() {
    const { onBack, children } = this.props;
    // Compared with null and not by truthiness: an empty failure text still counts as a failure.
    // 'Try again' sets null, which mounts the children anew; if they throw again, the message
    // returns.
    if (this.state.failure === null) return children;
    return (
      <Stack grow center gap={S.md} pad={S.xl}>
        <Icon name="alert-circle" size={32} color={C.dangerInk} />
        <ModText align="center" style={T.cardTitle}>
          Something went wrong loading this screen.
        </ModText>
        <ModText align="center" numberOfLines={4} style={T.cardSub}>
          {this.state.failure.slice(0, 200)}
        </ModText>
        <Row wrap center gap={S.sm}>
          <ActionButton kind="secondary" flex={0} label="Try again" onPress={() => this.setState({ failure: null })} />
          {onBack && <ActionButton kind="secondary" flex={0} label="Back to your desk" onPress={onBack} />}
        </Row>
      </Stack>
    );
  }
}
