import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import type { JobCardRow } from '@/lib/api/jobs/cardTypes';
import { C } from './jobsKit';

type Words = Pick<JobCardRow, 'title' | 'description' | 'translated_payload'>;

const plain = (text: string) => text.replace(/\s+/g, ' ').trim();

/** A job's words in the reader's language, with the way to what its employer wrote. */
export function useCardWords(card?: Words) {
  const t = useText();
  const { lang } = useLanguage();
  const [isOriginal, setOriginal] = useState(false);
  const { title = '', description = '', translated_payload: translated } = card ?? {};
  const own = { title, description };
  const inMine = {
    title: translated?.[`${lang}_title`] || title,
    description: translated?.[`${lang}_description`] || description,
  };
  // A post in the reader's own language comes back from the translator as it was.
  const isTranslated = plain(inMine.title) !== plain(title) || plain(inMine.description) !== plain(description);
  return {
    ...(isTranslated && !isOriginal ? inMine : own),
    toggle: isTranslated && (
      <Button
        look="text"
        padX={0}
        padY={0}
        least={32}
        hitSlop={8}
        icon="language-outline"
        iconSize={14}
        text={{ size: 'meta' }}
        color={C.primaryDark}
        label={t(isOriginal ? 'jcd_original' : 'jcd_translated')}
        onPress={() => setOriginal(!isOriginal)}
        style={{ alignSelf: 'flex-start' }}
      />
    ),
  };
}
