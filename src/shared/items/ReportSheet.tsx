import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import NO_AUTOFILL from '@/design/basics/inputPresets';
import { useLanguage } from '@/design/language/language';
import { ActionButton } from '@/design/listings/listingKit';
import { Sheet } from '@/design/overlays/Sheet';
import { at, type TextKey } from '@/design/texts/common';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';
import { showAlert } from '@/platform/alert';

type Props<Code extends string> = {
  visible: boolean;
  onClose(): void;
  title: string;
  reasons: readonly { code: Code; labelKey: TextKey }[];
  send(reason: Code, details: string): Promise<{ ok?: boolean }>;
};

/** Asks what is wrong with an item. What was chosen and written stays until a report has arrived. */
export function ReportSheet<Code extends string>({ visible, onClose, title, reasons, send }: Props<Code>) {
  const { lang } = useLanguage();
  const { font, tap } = useAccessibility();
  const [reason, setReason] = useState<Code>();
  const [details, setDetails] = useState('');
  const [sending, setSending] = useState(false);

  async function submit() {
    if (!reason) return;
    setSending(true);
    const { ok } = await send(reason, details).catch((error) => {
      console.warn('Error submitting report:', error);
      return { ok: false };
    });
    setSending(false);
    if (ok === false) return showAlert(at('error', lang), at('dd_report_failed', lang));
    setReason(undefined);
    setDetails('');
    onClose();
    showAlert(at('success', lang), at('dd_report_submitted', lang));
  }

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={title}
      busy={sending}
      closeOnBackdrop={false}
      footer={
        <ActionButton
          a={{
            key: 'send',
            label: at('dd_submit_report', lang),
            tone: 'primary',
            disabled: !reason,
            busy: sending,
            onPress: submit,
          }}
        />
      }
    >
      <View accessibilityRole="radiogroup" accessibilityLabel={title}>
        {reasons.map(({ code, labelKey }) => (
          <Pressable
            key={code}
            accessibilityRole="radio"
            aria-checked={code === reason}
            onPress={() => setReason(code)}
            style={[styles.reason, { minHeight: tap }]}
          >
            <Ionicons
              name={code === reason ? 'radio-button-on' : 'radio-button-off'}
              size={20}
              color={code === reason ? COLOR.brandDeep : COLOR.muted}
            />
            <Text style={[styles.label, { fontSize: font.body }]}>{at(labelKey, lang)}</Text>
          </Pressable>
        ))}
      </View>
      <TextInput
        {...NO_AUTOFILL}
        multiline
        numberOfLines={4}
        accessibilityLabel={at('dd_additional_details', lang)}
        placeholder={at('dd_additional_details', lang)}
        placeholderTextColor={COLOR.muted}
        value={details}
        onChangeText={setDetails}
        style={[styles.details, { fontSize: font.body }]}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  reason: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md, paddingVertical: SPACE.xs },
  label: { flex: 1, fontWeight: '600', color: COLOR.ink },
  details: {
    minHeight: 90,
    marginTop: SPACE.sm,
    padding: SPACE.md,
    textAlignVertical: 'top',
    color: COLOR.ink,
    backgroundColor: COLOR.bg,
    borderWidth: 1,
    borderColor: COLOR.lineStrong,
    borderRadius: RADIUS.sm,
  },
});
