import { Input, type InputProps } from '@/design/basics/Input';
import { Text, type TextProps } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { modT } from '@/design/language/phrases';

/** `modT` in the reader's language, drawing again when that changes. */
export function useModT() {
  const { lang } = useLanguage();
  return <Value,>(text: Value) => modT(text, lang);
}

/** Shows English words in Hindi to people who read Hindi. Each piece of a list is looked up by itself. */
export function ModText({ children, accessibilityLabel, ...text }: TextProps) {
  const mt = useModT();
  return (
    <Text {...text} accessibilityLabel={mt(accessibilityLabel)}>
      {Array.isArray(children) ? children.map(mt) : mt(children)}
    </Text>
  );
}

export function ModTextInput({ placeholder, accessibilityLabel = placeholder, ...input }: InputProps) {
  const mt = useModT();
  return <Input {...input} placeholder={mt(placeholder)} accessibilityLabel={mt(accessibilityLabel)} />;
}
