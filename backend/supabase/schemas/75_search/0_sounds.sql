-- How words sound, so that कमरा, "kamra" and "kamara" are one, as are फ़र्नीचर, "farnichar" and "furniture". An "a" is
-- written or left out at will, and in a long word no vowel is sure. Capitals stand for breathed letters (kh, gh, …), and
-- an R for a last syllable, which "plumber" and प्लंबर have, and the slip "plumbr" hasn't.
create function public.search_sounds(p_words text[]) returns text[] language plpgsql immutable set search_path = '' as $$
declare
  latin constant text[] := array[
    ['tion', 'sn'], ['ture', 'char'], ['ck', 'k'], ['x', 'ks'], ['ay', 'e'], ['y ', 'i '], ['ph', 'f'],
    ['chh', 'C'], ['ch', 'C'], ['kh', 'K'], ['gh', 'G'], ['th', 'T'], ['dh', 'D'], ['bh', 'B'], ['jh', 'J'], ['sh', 's'],
    ['ce', 'se'], ['ci', 'si'], ['cy', 'sy'], ['c', 'k'], ['q', 'k'], ['w', 'v'], ['z', 'j']
  ];
  vowels constant text[] := array[['ee', 'i'], ['ea', 'i'], ['oo', 'u'], ['ai', 'e'], ['au', 'o']];
  pair text[];
  said text := ' ' || array_to_string(p_words, ' ') || ' '; -- all at once, as an expression costs the same for one word
begin
  if said ~ '[a-z]' then
    said := regexp_replace(said, '([^ s][^ s])s(?= )', '\1', 'g'); -- "books"
    said := regexp_replace(said, '([aeiou])r(?= )', '\1R', 'g');
    foreach pair slice 1 in array latin loop
      said := replace(said, pair[1], pair[2]);
    end loop;
  end if;
  said := translate(
    regexp_replace(said, '([^्])र(?= )', '\1R', 'g'),
    'कखगघङचछजझञटठडढणतथदधनपफबभमयरलवशषसहअआइईउऊऋएऐओऔऑऍािीुूृेैोौॉॅं्ः',
    'kKgGnCCjJntTdDntTdDnpfbBmyrlvssshaaiiuureeoooeaiiuureeoooen'
  );
  -- One thing and many: किताब, किताबें, किताबों; गाड़ी, गाड़ियाँ; "kapda", "kapde".
  said := regexp_replace(said, '([^ ][^ ])(?:[eo]n|(?<=i)(?:y[ao]*|[ao]+)n)(?= )', '\1', 'g');
  said := regexp_replace(said, '([^ ][^ e])e(?= )', '\1', 'g');
  said := regexp_replace(said, 'm([bpBf])', 'n\1', 'g'); -- प्लम्बर
  foreach pair slice 1 in array vowels loop
    said := replace(said, pair[1], pair[2]);
  end loop;
  said := regexp_replace(said, '[aeou]R(?= )', 'R', 'g');
  said := regexp_replace(said, '([^ ])a+', '\1', 'g');
  said := regexp_replace(said, '([^ \d])\1+', '\1', 'g');
  said := regexp_replace(said, '([^ ][^ ])e(?= )', '\1', 'g');
  return array(
    select case
      when length(translate(sound, 'aeiouy', '')) < 4 then sound
      else translate(left(sound, 1), 'eiou', 'aaaa') || translate(substr(sound, 2), 'aeiouy', '')
    end
    from unnest(string_to_array(trim(said), ' ')) as sound
  );
end $$;
