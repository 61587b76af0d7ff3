import { groupHasName } from '@/platform/screenReader';
import { questionAloud } from '../language/aloud';
import { Text, type TextProps } from './Text';

type Props = Omit<TextProps, 'children'> & { children: string; required?: boolean };

/**
 * The question above answers to choose from. Give the group `questionAloud` of it as its `aria-label`: browsers read that,
 * and phones, which pass over a group's name, read this.
 */
export function GroupLabel({ children: question, required, ...text }: Props) {
  return (
    <Text weight={700} aloud={questionAloud(question, required)} {...text} {...groupHasName}>
      {question}
      {required && <Text tone="danger"> *</Text>}
    </Text>
  );
}
