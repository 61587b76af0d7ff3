import { Component, type ErrorInfo, type PropsWithChildren, useState } from 'react';
import { Platform, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { tl } from '@/design/language/text';
import { COIN, COLOR, RADIUS, TYPE } from '@/design/theme/theme';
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

/** Stands on nothing that may have failed: fixed sizes, and the language as it was. */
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
      <Text style={styles.face}>😕</Text>
      <Text accessibilityRole="header" style={styles.title}>
        {tl('x_err_title')}
      </Text>
      <Text style={styles.body}>{tl('x_err_body')}</Text>
      <Pressable accessibilityRole="button" onPress={onRetry} style={styles.retry}>
        <Text style={styles.retryText}>{tl('try_again_short')}</Text>
      </Pressable>
      <Pressable
        accessibilityRole="button"
        accessibilityState={{ expanded: open }}
        onPress={() => setOpen(!open)}
        style={styles.link}
      >
        <Text style={styles.linkText}>{open ? 'Hide details' : 'What went wrong?'}</Text>
      </Pressable>
      {open && (
        <View style={styles.details}>
          <Text selectable style={styles.headline}>
            {String((error as Partial<Error> | null)?.message || 'Unknown error')}
          </Text>
          <ScrollView style={styles.report} nestedScrollEnabled>
            <Text selectable style={styles.reportText}>
              {report}
            </Text>
          </ScrollView>
          <Pressable
            accessibilityRole="button"
            onPress={async () => setCopied(await copyText(report))}
            style={styles.copy}
          >
            <Text style={styles.copyText}>{copied ? 'Copied ✓' : 'Copy error report'}</Text>
          </Pressable>
        </View>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COIN.tint },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24 },
  face: { fontSize: 56 },
  title: { marginTop: 12, fontSize: 20, fontWeight: '800', color: COLOR.ink, textAlign: 'center' },
  body: { marginTop: 8, maxWidth: 420, fontSize: 13.5, lineHeight: 20, color: COLOR.body, textAlign: 'center' },
  retry: {
    marginTop: 20,
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 28,
    borderRadius: RADIUS.md,
    backgroundColor: COLOR.brandDeep,
  },
  retryText: { fontSize: 14, fontWeight: '800', color: COLOR.onDark },
  link: { marginTop: 8, minHeight: 48, justifyContent: 'center', paddingHorizontal: 12 },
  linkText: { fontSize: 12.5, fontWeight: '600', color: COLOR.muted, textDecorationLine: 'underline' },
  details: {
    alignSelf: 'stretch',
    gap: 10,
    padding: 14,
    borderRadius: RADIUS.md,
    borderWidth: 1,
    borderColor: COIN.border,
    backgroundColor: COLOR.surface,
  },
  headline: { fontSize: 13, fontWeight: '700', color: COLOR.dangerDark },
  report: { maxHeight: 220 },
  reportText: { fontFamily: TYPE.familyMono, fontSize: 10.5, lineHeight: 15, color: COLOR.body },
  copy: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.sm,
    backgroundColor: COLOR.fill,
  },
  copyText: { fontSize: 12, fontWeight: '700', color: COLOR.body },
});
