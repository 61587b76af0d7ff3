import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import type { InputHandle } from '@/design/basics/Input';
import { NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/common';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';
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
  const t = useText();
  const [text, setText] = useState('');
  const [isFocused, setFocused] = useState(false);
  const input = useRef<InputHandle>(null);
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
    <Stack {...focus} gap="sm">
      {tags.length > 0 && (
        <Row wrap gap="sm">
          {tags.map((tag, place) => (
            <Row key={tag} radius={RADIUS.chip} background={COLOR.brandTint} style={[styles.chip, styles.tag]}>
              <Text shrink weight={700} tone="brandDeep" numberOfLines={1}>
                {tag}
              </Text>
              <Tap
                center
                label={t('x2_tag_input_remove_tag', { t: tag })}
                onPress={() => onChange?.(tags.filter((_, other) => other !== place))}
              >
                <Icon name="close" size={16} tone="brandDeep" />
              </Tap>
            </Row>
          ))}
        </Row>
      )}
      <Field
        ref={input}
        icon="pricetag-outline"
        accessibilityLabel={t('x_tag_input_add_a_tag')}
        placeholder={isFull ? t('x_tag_input_max_tags', { max }) : placeholder || t('x_tag_input_add_a_tag')}
        value={text}
        onChangeText={type}
        editable={!disabled && !isFull}
        onSubmitEditing={() => add(text)}
        submitBehavior="submit"
        returnKeyType="done"
        autoCapitalize="none"
        {...NO_AUTOFILL}
        style={isFull && styles.dimmed}
        trailing={
          canAdd &&
          !isFull && (
            <Tap center label={t('x_tag_input_add_tag')} onPress={() => add(text)} style={styles.add}>
              <Icon name="add-circle" size={26} tone="brandDeep" />
            </Tap>
          )
        }
      />
      {isFocused && !isFull && suggestions.length > 0 && (
        <Stack gap="sm" pad="md" radius={RADIUS.sm} background={COLOR.bg}>
          <Text size="label" weight={800} tone="muted" style={styles.heading}>
            {t(canAdd ? 'x2_tag_input_suggestions' : 'x2_tag_input_popular_tags')}
          </Text>
          <Row wrap gap="sm">
            {suggestions.map((suggestion) => (
              <Button
                key={suggestion}
                look="outlined"
                label={suggestion}
                a11y={t('x2_tag_input_add_suggested_tag', { s: suggestion })}
                icon="add"
                iconSize={16}
                iconColor={COLOR.muted}
                color={COLOR.ink800}
                text={{ weight: 600, numberOfLines: 1 }}
                gap="xs"
                padX="md"
                radius={RADIUS.chip}
                onPress={() => add(suggestion)}
                style={styles.chip}
              />
            ))}
          </Row>
        </Stack>
      )}
      <Text size="meta" tone="muted">
        {t('x_tag_input_others_popular_tags_appear_as', { length: tags.length, max })}
      </Text>
    </Stack>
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

/** The newest request counts: a late answer to an earlier one is dropped. */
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

const styles = StyleSheet.create({
  chip: { maxWidth: '100%' },
  tag: { paddingLeft: SPACE.md },
  dimmed: { opacity: 0.6 },
  add: { marginRight: -10 },
  heading: { textTransform: 'uppercase' },
});
