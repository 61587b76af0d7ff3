-- People ask in sentences, and no thing holds all their words. So a query is read by what its words are worth: a rare one
-- says more than a common one, and the name of a kind of thing more than any other. What nothing has is no word that
-- counts, and no list of those has to be complete.

-- In which share of all things each word stands. A part of a large index tells that as well.
create materialized view public.search_word_shares as
with counted as materialized (
  select word, ndoc from ts_stat((
    select format(
      'select words from public.search_index tablesample system (%s)', least(100, 5000000 / greatest(reltuples, 1))
    ) from pg_class where oid = 'public.search_index'::regclass
  ))
),
kind as materialized (
  select word from ts_stat('select kind_words from public.search_index')
  union select unnest(public.search_forms(words || ' ' || found)) from public.search_meanings
),
area as materialized (
  select distinct unnest(public.search_forms(concat_ws(' ', name, name_hi))) as word from public.neighborhoods
)
select
  word, case when ndoc > 0 then array_to_tsvector(array[word]) end as held, kind.word is not null as is_kind,
  word in (select word from area) as is_area, ndoc / (select sum(ndoc)::real from counted where word ~ '^=[a-z]+$') as share
from counted full join kind using (word) where word !~ '^[=$]';
create unique index on public.search_word_shares (word);
create index on public.search_word_shares using gin (held);
create index on public.search_word_shares using gin (word extensions.gin_trgm_ops) where is_kind;

create function public.count_search_words() returns integer language plpgsql set search_path = '' as $$
begin
  refresh materialized view concurrently public.search_word_shares;
  return 0;
end $$;
insert into public.timed_jobs (name, every) values ('count_search_words', '1 hour');

-- The name of a kind of thing that was meant by a word that nothing has. Wrong vowels count less than other letters, and
-- a word that is spelled right was meant. Nobody types much more than they mean: who begins "trainin" wants no train.
create function public.search_slip(p_word text) returns text
language plpgsql stable set search_path = '' set plan_cache_mode = force_custom_plan as $$
declare
  vowels constant text := 'aeiouअआइईउऊएऐओऔऑािीुूेैोौॉॅ';
begin
  return (
    select word
    from public.search_word_shares, lateral (
      select extensions.similarity(word, p_word)
        + case when translate(word, vowels, '') = translate(p_word, vowels, '') then 0.2 else 0 end as likeness
    ) as compared
    where is_kind and word operator(extensions.%) p_word and left(word, 1) = left(p_word, 1) and likeness >= 0.55
      and length(word) > length(p_word) - 2
      and length(p_word) > 3 and not exists (select from public.search_meanings where forms @> array[p_word])
    order by likeness desc, word limit 1
  );
end $$;

-- Two words that are written together: "securityguard". Both are known here, and one names a kind of thing. What
-- `search_words` makes one word stays one, or it would be cut again and again.
create function public.search_cut(p_word text) returns text language sql stable set search_path = ''
return (
  select one.word || ' ' || other.word
  from generate_series(3, length(p_word) - 3) as at
  join public.search_word_shares as one on one.word = left(p_word, at)
  join public.search_word_shares as other on other.word = substr(p_word, at + 1)
  where (one.is_kind or other.is_kind) and public.search_words(one.word || ' ' || other.word) <> array[p_word] limit 1
);

-- A query says what is wanted, and beside it often where, when, for whom, or which of its kind. These words stand aside, or
-- a "hotel near the station" would be a station:
--   where  what follows "near", "in", "to" or "with", or stands before के पास, में or वाला, a taxi or a coaching: "station ke
--          paas hotel", "AC wala kamra", "medical coaching". It is no kind of thing then, and weighs as little as the name
--          of an area.
--   when   the night, or that it is open now, which weighs as little.
--   shop   a shop behind a thing: "biryani shop". It weighs as little, unless `p_wants_shops`: to be let, or to work in.
--   for    what follows "for", or stands before के लिए: "hostel for girls". It is still a kind of thing, but weighs less.
--   which  what stands before a class or a training: "yoga class". It weighs no more than any word, but still says what is
--          wanted.
--   what   the class or the training itself. It weighs no more either, and nobody wants just any.
-- In Hindi the thing may come first: in "mandir sangam ke paas" only the sangam stands aside. A "to", "for" or "in" that
-- belongs to the word before it, and "near me", begin what is wanted: "looking for", "ready to", "live in". The answer has
-- the words as they were typed, slips and all, and where each belongs.
create function public.search_asides(p_query text, p_wants_shops boolean default false) returns jsonb
language plpgsql immutable set search_path = '' as $$
declare
  asides jsonb := '{}'::jsonb;
  word text;
  last text;
  follows text; -- where all belongs that follows an English "near" or "for"
  things text[] := '{}'::text[];
  stood text; -- where the things so far belong, if another one follows
  first text[] := '{}'::text[]; -- and what is wanted if none does
begin
  foreach word in array public.search_words(left(p_query, 120)) loop
    if public.search_tells_hours(word) then
      asides := asides || jsonb_build_object(word, 'when');
    elsif last || ' ' || word
      ~ '^((want|need|how|where|looking|search|searching|places?|ready) (to|for)|(live|all) in|near me)$'
      or last = 'near' and word = 'by' and things = '{}' -- but a "hotel near by the station" is a hotel
    then
      follows := null;
    elsif word in ('near', 'opposite', 'in', 'at', 'with', 'from', 'to', 'for') then
      follows := case word when 'for' then 'for' else 'where' end;
    elsif follows is not null then
      asides := jsonb_build_object(word, follows) || asides;
    elsif word in ('me', 'mein', 'में', 'se', 'से', 'tak', 'तक')
      or word in ('wala', 'wali', 'wale', 'वाला', 'वाली', 'वाले') and last !~ '(ne|ने)$' -- but a "banane wala" is wanted
    then
      stood := 'where';
      first := case when cardinality(things) > 1 or first = '{}' then things else first end;
    elsif word in ('paas', 'पास', 'liye', 'लिए') then
      stood := case when word in ('liye', 'लिए') then 'for' else 'where' end;
      first := case when cardinality(things) > 1 or first = '{}' then things[:1] else first end;
    elsif not public.search_is_filler(word) then
      if stood is not null then
        asides := asides || public.search_all_aside(things, stood);
        things := '{}';
        stood := null;
      end if;
      if word in ('taxi', 'cab', 'coaching', 'टैक्सी', 'कैब', 'कोचिंग') then
        asides := asides || public.search_all_aside(things, 'where');
      elsif word in ('class', 'classes', 'training', 'क्लास', 'ट्रेनिंग') then
        asides := asides || public.search_all_aside(things, 'which') || jsonb_build_object(word, 'what');
      elsif things <> '{}' and not p_wants_shops and public.search_is_shop(word) then
        asides := asides || jsonb_build_object(word, 'shop');
      end if;
      things := things || word;
    end if;
    last := word;
  end loop;
  return case when stood is null then asides else
    (asides || public.search_all_aside(things, stood)) - first
    || public.search_asides(array_to_string(first, ' '), p_wants_shops) -- "yoga class katra me" is a class
  end;
end $$;

create function public.search_all_aside(p_words text[], p_part text) returns jsonb language sql immutable set search_path = ''
return (select coalesce(jsonb_object_agg(word, p_part), '{}') from unnest(p_words) as word);

-- The words without those that stand aside so. Without where and for whom, they name the thing itself: a "room near the
-- station" is a room. A "room for a night" is none to live in.
create function public.search_things_of(p_words text[], p_asides jsonb, p_aside text[] default '{where,for}') returns text[]
language sql immutable set search_path = ''
return array(
  select word from unnest(p_words) with ordinality as words (word, nth)
  where (p_asides ->> word = any (p_aside)) is not true order by nth
);

-- The words of a query that anything has, each with what it may stand for and its weight. `heard` are those that are
-- typed, or meant by a slip. `says` tells how much a word says of what is wanted: 3 names a kind of thing, or which
-- class, 1 only where or when, and a number or two letters by themselves nothing.
create function public.search_parts(p_words text[], p_asides jsonb)
returns table (heard text[], part tsquery, weight real, says integer)
language plpgsql stable set search_path = '' set plan_cache_mode = force_custom_plan as $$
declare
  nth integer := 1;
  share real;
  is_kind boolean;
  is_area boolean;
  aside text;
  cut text;
begin
  while nth <= least(cardinality(p_words), 12) loop
    heard := p_words[nth:nth];
    -- Two that some write as one.
    if p_asides -> p_words[nth] is not distinct from p_asides -> p_words[nth + 1]
      and exists (select from public.search_meanings where forms @> array[p_words[nth] || p_words[nth + 1]])
    then
      heard := p_words[nth:nth + 1];
      part := public.search_all_of(heard);
    else
      part := public.search_term(heard[1], p_begun => case when nth = cardinality(p_words) then 2 else 4 end)::tsquery;
    end if;
    nth := nth + cardinality(heard);
    aside := p_asides ->> heard[1];
    select
      sum(its.share), bool_or(its.is_kind and (length(heard[1]) > 3 or strpos(part::text, ':*') = 0)), bool_or(its.is_area)
    into share, is_kind, is_area from public.search_word_shares as its where held @@ part;
    -- What is too new to be counted. (Asked for one, PostgreSQL would leaf through them all.)
    if share is null and (select count(*) from public.search_index as entry where entry.words @@ part) > 0 then
      share := 0.0001;
    end if;
    cut := case when share is null then public.search_cut(heard[1]) end;
    if cut is not null then
      p_words := public.search_query_words(cut) || p_words[nth:];
      p_asides := p_asides || public.search_asides(cut);
      nth := 1;
      continue;
    end if;
    if share is null and exists (select from public.search_meanings where forms @> heard[1:1]) then
      share := 0.0001; -- who asks for a sofa wants no other "set", even where there is no sofa
      is_kind := true;
    end if;
    if share is null and length(heard[1]) > 7 then -- "stitching", "stitched"
      part := format('%L:*', left(heard[1], -3))::tsquery;
      select sum(its.share), bool_or(its.is_kind) into share, is_kind
      from public.search_word_shares as its where held @@ part;
    end if;
    if share is null then
      heard[1] := public.search_slip(heard[1]);
      continue when heard[1] is null;
      part := public.search_term(heard[1])::tsquery;
      select coalesce(sum(its.share), 0.0001), true into share, is_kind
      from public.search_word_shares as its where held @@ part;
    end if;
    if aside <> 'for' then
      is_kind := false;
      is_area := aside in ('where', 'when', 'shop');
    end if;
    weight := sqrt(ln(1 + 1 / share)) * case when is_kind then 1.5 when is_area then 0.5 else 1 end
      * case when aside = 'for' then 0.75 else 1 end;
    says := case
      when is_kind or aside = 'which' then 3
      when heard[1] !~ '\D' or length(heard[1]) < 3 then 0
      when is_area then 1
      else 2
    end;
    return next;
  end loop;
end $$;

-- By which of its words a city has something. Of the five heaviest all sets are tried, and after the best one those that
-- are worth `p_least` of it find too, as long as there are no more than 300 things. Each has one of the words that say most
-- of what is wanted: of "pizza in Civil Lines" nobody wants just anything there. `parts` with their `weights` rank what is
-- found. `meant` has the words of the best set where some are missing in it.
create function public.search_read(
  p_city_id text, p_words text[], p_asides jsonb, p_also tsquery default null, p_here tsquery default null,
  p_least real default 0.5,
  out asked tsquery, out parts tsquery[], out weights real[], out meant text
) language plpgsql stable set search_path = '' set plan_cache_mode = force_generic_plan as $$
declare
  heard text[];
  say integer[];
  strongest integer[];
  tried record;
  -- Two words, as bits, that nothing here has both of. So no larger set with them needs to be counted.
  apart integer[];
  hits integer;
  best real;
begin
  select array_agg(array_to_string(its.heard, ' ')), array_agg(part), array_agg(weight), array_agg(says)
  into heard, parts, weights, say from public.search_parts(p_words, p_asides) as its;
  -- A module that the query names: "naukri near university" wants any job, "driver ki naukri" a driver's.
  if p_also is not null then
    heard := heard || null::text; parts := parts || p_also; weights := weights || 1.5::real; say := say || 2;
  end if;
  strongest := array(select nth from generate_subscripts(parts, 1) as nth order by weights[nth] desc limit 5);

  -- Set 0 has all the words, and of each other one the bits tell which.
  for tried in
    select
      bits, string_agg(heard[nth], ' ' order by nth) as words, sum(weights[nth]) as weight,
      string_agg(format('(%s)', parts[nth]), ' & ')::tsquery as part
    from (
      select 0 as bits, nth from generate_subscripts(parts, 1) as nth
      union all
      select bits, strongest[place]
      from generate_series(1, (1 << cardinality(strongest)) - 1) as bits, generate_subscripts(strongest, 1) as place
      where bits & (1 << place - 1) > 0 and (bits < (1 << cardinality(parts)) - 1 or cardinality(parts) > 5)
    ) as member
    group by bits
    having max(say[nth]) = greatest((select max(its) from unnest(say) as its), 1)
      or bits = 0 and cardinality(array_remove(heard, null)) >= cardinality(p_words)
    order by weight desc, bits
  loop
    exit when tried.weight < p_least * best;
    continue when exists (select from unnest(apart) as pair where tried.bits & pair = pair);
    hits := (
      select count(*) from (
        select from public.search_visible
        where city_id is not distinct from p_city_id and words @@ coalesce(asked || tried.part, tried.part)
          and (p_here is null or words @@ p_here)
        limit 301
      ) as entry
    );
    if hits = 0 and apart is null and cardinality(strongest) > 2 then
      apart := array(
        select (1 << one - 1) | (1 << other - 1)
        from generate_subscripts(strongest, 1) as one, generate_subscripts(strongest, 1) as other
        where one < other and not exists (
          select from public.search_visible
          where city_id is not distinct from p_city_id and words @@ (parts[strongest[one]] && parts[strongest[other]])
            and (p_here is null or words @@ p_here)
        )
      );
    end if;
    continue when hits = 0;
    exit when asked is not null and hits > 300;
    asked := coalesce(asked || tried.part, tried.part);
    if best is null then
      best := tried.weight;
      meant := nullif(tried.words, array_to_string(p_words, ' '));
      exit when meant is null and hits >= 10 and (p_also is null or tried.bits = 0);
    end if;
  end loop;
end $$;
