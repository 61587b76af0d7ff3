import { type RefObject, useState } from 'react';
import type { FieldProps } from '@/design/basics/Field';
import type { InputHandle } from '@/design/basics/Input';
import { SendField } from '@/design/forms/SendField';
import { useAction } from '@/lib/loading/useAction';

/** `unsent` where something stood in the way and the person has been told, or asked to sign in. */
export type Sent = 'unsent' | undefined;

type Props = Omit<FieldProps, 'value' | 'onChangeText'> & {
  ref?: RefObject<InputHandle | null>;
  color: string;
  onSend(text: string): Promise<Sent>;
  /** The alert's title, and its sentence for a failure that has none of its own. */
  alertTitle?: string;
  failed?: string;
  /** Keeps what was typed while a closed sheet has taken the box away. */
  draft?: RefObject<string>;
};

/**
 * A field with a button that sends what was typed. The text stays until it has arrived. Typing redraws nothing else.
 */
export function SendBox({ onSend, alertTitle, failed, draft, ...field }: Props) {
  const [text, setText] = useState(() => draft?.current ?? '');
  function type(words: string) {
    if (draft) draft.current = words;
    setText(words);
  }
  const send = useAction(async (words: string) => (await onSend(words)) !== 'unsent' && type(''), {
    title: alertTitle,
    failed,
  });
  return <SendField {...field} value={text} onChangeText={type} busy={send.busy} onSend={send.run} />;
}
