import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, Text, type TextInput, View } from 'react-native';
import { NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Field } from '@/design/forms/onboardingUi';
import { useLanguage } from '@/design/language/language';
import { at, atf } from '@/design/texts/common';
import { COLOR, type FontTable, RADIUS, SPACE } from '@/design/theme/theme';
import { useFontStyles } from '@/design/theme/useFontStyles';
import { suggestTags, type TagModule } from '@/lib/api/tags';
import { sameTag, typedTags, withTag } from './tagEntry';

const SUGGESTIONS = 8;
const PAUSE_MS = 250;

type Props = {
  value?: string[];
  onChange?: (tags: string[]) => void;
  module: TagModule;
  cityId?: string | null;
  categoryId?: string | null;
  max?: number;
  minLen?: number;
  maxLen?: number;
  placeholder?: string | null;
  disabled?: boolean;
};

/** Tags to type or to choose from those of others. */
export default function TagInput({
  value,
  onChange,
  module,
  cityId = null,
  categoryId = null,
  max = 5,
  minLen = 2,
  maxLen = 40,
  placeholder,
  disabled = false,
}: Props) {
  const { lang } = useLanguage();
  const styles = useFontStyles(makeStyles);
  const [text, setText] = useState('');
  const [isFocused, setFocused] = useState(false);
  const input = useRef<TextInput>(null);
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  const tags = Array.isArray(value) ? value : [];
  const limits = { max, minLen, maxLen };
  const isFull = tags.length >= max;
  const canAdd = text.trim().length >= minLen;
  const [suggestions, forget] = useSuggestions({
    module,
    cityId,
    categoryId,
    query: text.trim(),
    exclude: tags,
    enabled: isFocused && !disabled,
  });

  function add(entry: string) {
    const next = withTag(tags, entry, limits);
    if (!next) return;
    if (next !== tags) onChange?.(next);
    setText('');
    forget(entry);
    input.current?.focus();
  }

  function type(typed: string) {
    const next = typedTags(tags, typed, limits);
    if (next.tags !== tags) onChange?.(next.tags);
    setText(next.rest);
  }

  // In a browser a press on a suggestion takes the focus from the field, and must not take the suggestion away.
  const focus = {
    onFocus: () => {
      clearTimeout(leaving.current);
      setFocused(true);
    },
    onBlur: () => {
      leaving.current = setTimeout(setFocused, 0, false);
    },
  };
  useEffect(() => () => clearTimeout(leaving.current), []);

  return (
    <View {...focus} style={styles.input}>
      {tags.length > 0 && (
        <View style={styles.chips}>
          {tags.map((tag, place) => (
            <View key={tag} style={styles.tag}>
              <Text numberOfLines={1} style={styles.tagText}>
                {tag}
              </Text>
              <Pressable
                accessibilityRole="button"
                accessibilityLabel={atf('x2_tag_input_remove_tag', lang, { t: tag })}
                onPress={() => onChange?.(tags.filter((_, other) => other !== place))}
                style={styles.remove}
              >
                <Ionicons name="close" size={16} color={COLOR.brandDeep} />
              </Pressable>
            </View>
          ))}
        </View>
      )}
      <Field
        ref={input}
        icon="pricetag-outline"
        accessibilityLabel={at('x_tag_input_add_a_tag', lang)}
        placeholder={
          isFull ? atf('x_tag_input_max_tags', lang, { max }) : placeholder || at('x_tag_input_add_a_tag', lang)
        }
        value={text}
        onChangeText={type}
        editable={!disabled && !isFull}
        onSubmitEditing={() => add(text)}
        submitBehavior="submit"
        returnKeyType="done"
        autoCapitalize="none"
        {...NO_AUTOFILL}
        style={[styles.field, isFull && styles.dimmed]}
        trailing={
          canAdd &&
          !isFull && (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={at('x_tag_input_add_tag', lang)}
              onPress={() => add(text)}
              style={styles.add}
            >
              <Ionicons name="add-circle" size={26} color={COLOR.brandDeep} />
            </Pressable>
          )
        }
      />
      {isFocused && !isFull && suggestions.length > 0 && (
        <View style={styles.panel}>
          <Text style={styles.heading}>
            {at(canAdd ? 'x2_tag_input_suggestions' : 'x2_tag_input_popular_tags', lang)}
          </Text>
          <View style={styles.chips}>
            {suggestions.map((suggestion) => (
              <Pressable
                key={suggestion}
                accessibilityRole="button"
                accessibilityLabel={atf('x2_tag_input_add_suggested_tag', lang, { s: suggestion })}
                onPress={() => add(suggestion)}
                style={styles.suggestion}
              >
                <Ionicons name="add" size={16} color={COLOR.muted} />
                <Text numberOfLines={1} style={styles.suggestionText}>
                  {suggestion}
                </Text>
              </Pressable>
            ))}
          </View>
        </View>
      )}
      <Text style={styles.count}>
        {atf('x_tag_input_others_popular_tags_appear_as', lang, { length: tags.length, max })}
      </Text>
    </View>
  );
}

type Wanted = {
  module: TagModule;
  cityId: string | null;
  categoryId: string | null;
  query: string;
  exclude: string[];
  enabled: boolean;
};

/** The newest question counts: an answer to an earlier one that comes late is dropped. */
function useSuggestions({ module, cityId, categoryId, query, exclude, enabled }: Wanted) {
  const [suggestions, setSuggestions] = useState<string[]>([]);
  const newest = useRef(0);
  const excluded = exclude.join('\n');
  useEffect(() => {
    if (!enabled) return;
    const timer = setTimeout(async () => {
      const own = ++newest.current;
      const known = excluded ? excluded.split('\n') : [];
      const found = await suggestTags({ module, query, cityId, categoryId, exclude: known, limit: SUGGESTIONS });
      if (own === newest.current) setSuggestions(found.slice(0, SUGGESTIONS));
    }, PAUSE_MS);
    return () => clearTimeout(timer);
  }, [enabled, module, query, cityId, categoryId, excluded]);
  const forget = (tag: string) => setSuggestions((all) => all.filter((other) => !sameTag(tag)(other)));
  return [suggestions, forget] as const;
}

const makeStyles = (font: FontTable) =>
  StyleSheet.create({
    input: { gap: SPACE.sm },
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
    tag: {
      flexDirection: 'row',
      alignItems: 'center',
      maxWidth: '100%',
      paddingLeft: SPACE.md,
      backgroundColor: COLOR.brandTint,
      borderRadius: RADIUS.chip,
    },
    tagText: { flexShrink: 1, fontSize: font.body, fontWeight: '700', color: COLOR.brandDeep },
    remove: { minWidth: font.minTap, minHeight: font.minTap, alignItems: 'center', justifyContent: 'center' },
    field: { marginTop: 0 },
    dimmed: { opacity: 0.6 },
    add: {
      width: font.minTap,
      height: font.minTap,
      marginRight: -10,
      alignItems: 'center',
      justifyContent: 'center',
    },
    panel: { gap: SPACE.sm, padding: SPACE.md, backgroundColor: COLOR.bg, borderRadius: RADIUS.sm },
    heading: { fontSize: font.label, fontWeight: '800', textTransform: 'uppercase', color: COLOR.muted },
    suggestion: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.xs,
      maxWidth: '100%',
      minHeight: font.minTap,
      paddingHorizontal: SPACE.md,
      backgroundColor: COLOR.surface,
      borderWidth: 1,
      borderColor: COLOR.lineStrong,
      borderRadius: RADIUS.chip,
    },
    suggestionText: { flexShrink: 1, fontSize: font.body, fontWeight: '600', color: COLOR.ink800 },
    count: { fontSize: font.meta, color: COLOR.muted },
  });
