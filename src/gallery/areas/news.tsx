/*
 * Reads up to three city news posts with their authors from Supabase and shows each as a card.
 * useItem runs the query, its status and error drive LoadState, and a retry calls reload.
 */
import { LoadState } from '@/design/basics/LoadState';
import { dataOf } from '@/lib/api/result';
import { useItem } from '@/lib/loading/useItem';
import { supabase } from '@/lib/supabase';
import { OrvCityNewsPostCard } from '@/news/public/OrvCityNewsPostCard';
import { showAlert } from '@/platform/alert';

/**
 * Kept outside the component so that useItem is given the same function on each render. The select
 * names the foreign key to say which link to profiles supplies the author.
 */
const readRows = () =>
  dataOf(
    supabase
      .from('city_news_posts')
      .select(
        '*, author:profiles!city_news_posts_author_id_fkey(full_name, trust_rank, reputation, verification_level, avatar_url)',
      )
      .order('id')
      .limit(3),
  );

export default function News() {
  const { item, status, error, reload } = useItem([], readRows);
  return (
    <LoadState status={status} error={error} onRetry={reload}>
      {item?.map((post) => (
        <OrvCityNewsPostCard key={post.id} post={post} onPress={() => showAlert(post.title)} />
      ))}
    </LoadState>
  );
}
