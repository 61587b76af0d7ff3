import { Component, type ErrorInfo, type PropsWithChildren, useState } from 'react';
import { Platform, ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Text } from '@/design/basics/Text';
import { tl } from '@/design/language/text';
import { COIN, COLOR, TYPE } from '@/design/theme/theme';
import { copyText } from '@/platform/clipboard';
import { errorReport } from './errorReport';

type Props = PropsWithChildren<{ onError?: (error: unknown, components: ErrorInfo['componentStack']) => void }>;
type State = { hasError: boolean; error?: unknown; info?: ErrorInfo['componentStack']; retries: number };

/** Keeps a fault in any screen from closing the app: it can be started afresh, and the fault reported. */
export class ErrorBoundary extends Component<Props, State> {
  state: State = { hasError: false, retries: 0 };

  static getDerivedStateFromError(error: unknown): Partial<State> {
    return { hasError: true, error };
  }

  componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    console.error('[ErrorBoundary] Uncaught error:', error, componentStack);
    this.setState({ info: componentStack });
    try {
      this.props.onError?.(error, componentStack);
    } catch {}
  }

  handleRetry = () =>
    this.setState(({ retries }) => ({ hasError: false, error: undefined, info: undefined, retries: retries + 1 }));

  render() {
    const { hasError, error, info, retries } = this.state;
    if (!hasError) return this.props.children;
    return <RecoveryScreen key={retries} error={error} info={info} onRetry={this.handleRetry} />;
  }
}

const platform = () =>
  Platform.OS === 'web' ? `web ${navigator.userAgent}` : `${Platform.OS} ${String(Platform.Version)}`;

/** Stands outside the providers, which may have failed: default sizes, and the language as it was. */
function RecoveryScreen({ error, info, onRetry }: { error: unknown; info: State['info']; onRetry(): void }) {
  const { top, bottom } = useSafeAreaInsets();
  const [open, setOpen] = useState(false);
  const [copied, setCopied] = useState(false);
  const report = errorReport(error, info, platform());
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={[styles.content, { paddingTop: top + 24, paddingBottom: bottom + 24 }]}
    >
      <Text aria-hidden size={56}>
        😕
      </Text>
      <Text heading size={20} weight={800} align="center">
        {tl('x_err_title')}
      </Text>
      <Text lineHeight={20} tone="body" align="center" style={styles.body}>
        {tl('x_err_body')}
      </Text>
      <Button label={tl('try_again_short')} least={48} padX={28} onPress={onRetry} />
      <Button
        look="text"
        color={COLOR.muted}
        label={open ? 'Hide details' : 'What went wrong?'}
        expanded={open}
        text={{ size: 'meta', weight: 600, style: styles.link }}
        onPress={() => setOpen(!open)}
      />
      {open && (
        <Card border={COIN.border} style={styles.details}>
          <Text selectable size={13} weight={700} tone="dangerDark">
            {String((error as Partial<Error> | null)?.message || 'Unknown error')}
          </Text>
          <ScrollView style={styles.report} nestedScrollEnabled>
            <Text selectable size={10.5} lineHeight={15} tone="body" style={styles.code}>
              {report}
            </Text>
          </ScrollView>
          <Button
            look="tinted"
            color={COLOR.body}
            label={copied ? 'Copied ✓' : 'Copy error report'}
            onPress={async () => setCopied(await copyText(report))}
          />
        </Card>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COIN.tint },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 10, paddingHorizontal: 24 },
  body: { maxWidth: 420, marginBottom: 10 },
  link: { textDecorationLine: 'underline' },
  details: { alignSelf: 'stretch' },
  report: { maxHeight: 220 },
  code: { fontFamily: TYPE.familyMono },
});
