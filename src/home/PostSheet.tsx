import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useLanguage } from '@/design/language/language';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { at, atf, type TextKey } from '@/design/texts/common';
import { useAccessibility } from '@/design/theme/accessibility';
import { glyph } from '@/design/theme/icons';
import { COLOR, type FontTable, moduleTheme, RADIUS, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import { formatModuleFee, getModulePostFees, getPostGates, type PostGates } from '@/lib/items/postGates';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import type { PostContext } from '@/shared/posting/postContext';
import { useAuth } from '@/state/AuthProvider';
import { choicesFor, missingLevel, type PostChoice, type PostFees } from './postChoices';

const LONGEST_WAIT_MS = 1200;

const TITLES: Partial<Record<PostContext['key'], TextKey>> = { jobs: 'psox_jobs_title', events: 'evf_post_how' };

type Props = { visible: boolean; context?: PostContext; onClose(): void };

/** Asks what to post, and opens the form for it. Where only one thing can be meant, it opens that without asking. */
export function PostSheet({ visible, context, onClose }: Props) {
  const { lang } = useLanguage();
  const { isEasy } = useAccessibility();
  const { isAuthed } = useAuth();
  const { navigate } = useGatedNavigation();
  const styles = useFontStyles(sheetStyles);
  const [gates, setGates] = useState<PostGates>();
  const [fees, setFees] = useState<PostFees>();
  const [isLocked, setLocked] = useState(false);
  const choices = choicesFor(context);

  function open(choice: PostChoice) {
    onClose();
    choice.open(navigate, { isEasy, context });
  }
  function verify(focusLevel: number) {
    onClose();
    navigate('VerifyAccount', { focusLevel });
  }

  const openOnlyChoice = useEffectEvent((known?: PostGates) => {
    const [choice, another] = choices;
    if (!choice || another) return;
    if (missingLevel(choice, known)) setLocked(true);
    else open(choice);
  });

  useEffect(() => {
    if (!visible) return;
    let here = true;
    // Guests have no level: they are asked to sign in instead.
    const reading = isAuthed ? getPostGates() : Promise.resolve(undefined);
    void reading.then((answer) => here && setGates(answer));
    void getModulePostFees().then((answer) => here && setFees(answer));
    const inTime = new Promise<undefined>((pass) => setTimeout(pass, LONGEST_WAIT_MS));
    void Promise.race([reading, inTime]).then((answer) => here && openOnlyChoice(answer));
    return () => {
      here = false;
      setLocked(false);
    };
  }, [visible, isAuthed]);

  return (
    <SafeBottomSheet
      visible={visible && (choices.length > 1 || isLocked)}
      onClose={onClose}
      title={at((context && TITLES[context.key]) ?? 'psox_what_are_you_posting', lang)}
    >
      <Text style={styles.note}>{at('psox_fees_shown_before_you_start', lang)}</Text>
      {choices.map((choice) => {
        const { module, label, line, fee, icon = glyph(module, true) } = choice;
        const { accent, dark, tint } = moduleTheme(module);
        const need = missingLevel(choice, gates);
        const texts = {
          label: at(label, lang),
          line: line && at(line, lang),
          lock: need && atf('psox_needs_level_verify', lang, { need }),
          fee: fee && formatModuleFee(fees?.[fee], lang),
        };
        return (
          <Pressable
            key={label}
            accessibilityRole="button"
            accessibilityLabel={Object.values(texts).filter(Boolean).join('. ')}
            onPress={() => (need ? verify(need) : open(choice))}
            style={styles.choice}
          >
            <View style={[styles.tile, { backgroundColor: tint }]}>
              <Ionicons name={icon} size={isEasy ? 28 : 22} color={accent} />
            </View>
            <View style={styles.words}>
              <Text style={styles.label}>{texts.label}</Text>
              {texts.line && <Text style={styles.line}>{texts.line}</Text>}
              {texts.lock && <Text style={styles.lock}>{texts.lock}</Text>}
              {texts.fee && <Text style={[styles.fee, { color: dark }]}>{texts.fee}</Text>}
            </View>
            <Ionicons name={need ? 'lock-closed' : 'chevron-forward'} size={18} color={COLOR.muted} />
          </Pressable>
        );
      })}
    </SafeBottomSheet>
  );
}

const sheetStyles = (font: FontTable) =>
  StyleSheet.create({
    note: { marginBottom: SPACE.md, fontSize: font.meta, lineHeight: font.meta * 1.5, color: COLOR.muted },
    choice: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.lg,
      minHeight: 76,
      paddingVertical: SPACE.md,
      borderTopWidth: 1,
      borderTopColor: COLOR.line,
    },
    tile: { width: 46, height: 46, borderRadius: RADIUS.md, alignItems: 'center', justifyContent: 'center' },
    words: { flex: 1 },
    label: { fontSize: font.title, lineHeight: font.title * 1.5, fontWeight: '800', color: COLOR.ink },
    line: { fontSize: font.meta, lineHeight: font.meta * 1.5, color: COLOR.body },
    lock: { fontSize: font.meta, lineHeight: font.meta * 1.5, fontWeight: '700', color: COLOR.warn },
    fee: { fontSize: font.meta, lineHeight: font.meta * 1.5, fontWeight: '700' },
  });
