/*
 * Turns a search item into a row card, adding the area's name and a sentence for screen readers.
 * It is memoised, so `onOpen` must keep its identity between renders, or each further page would
 * draw all held cards again.
 */
import { memo } from 'react';
import { useLanguage } from '@/design/language/language';
import type { SearchItem } from '@/lib/search/searchResult';
import ModuleCard from '@/shared/cards/ModuleCard';
import { useAreaName } from '@/shared/city/useAreaName';
import { useCity } from '@/state/CityProvider';
import { cardFor } from './cardFor';

type Props = { item: SearchItem; q: string; onOpen: (item: SearchItem) => void };

export const ResultCard = memo(function ResultCard({ item, q, onOpen }: Props) {
  const card = cardFor(item, useLanguage().lang, q);
  const where = useAreaName(useCity().selectedCity?.id)(card.where);
  const speakText = [card.badge?.text, card.title, card.headline, where].filter(Boolean).join(', ');
  const facts = card.facts?.filter(Boolean);
  // The props after `card` replace its own `where` and `facts`, so their order matters.
  return <ModuleCard {...card} {...{ item, where, facts }} layout="row" speakText={speakText} onPress={onOpen} />;
});
