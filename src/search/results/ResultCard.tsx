import { memo } from 'react';
import { useLanguage } from '@/design/language/language';
import type { SearchItem } from '@/lib/search/searchResult';
import ModuleCard from '@/shared/cards/ModuleCard';
import { cardFor } from './cardFor';

type Props = { item: SearchItem; q: string; onOpen: (item: SearchItem) => void };

export const ResultCard = memo(function ResultCard({ item, q, onOpen }: Props) {
  const card = cardFor(item, useLanguage().lang, q);
  const speakText = [card.badge?.text, card.title, card.headline, card.where].filter(Boolean).join(', ');
  const facts = card.facts?.filter(Boolean);
  return <ModuleCard {...card} layout="row" item={item} facts={facts} speakText={speakText} onPress={onOpen} />;
});
