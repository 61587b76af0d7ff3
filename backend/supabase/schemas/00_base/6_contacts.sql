-- Ways to reach somebody outside the app, in what people write. Every area in which a contact is paid for, or waits for a
-- deal, asks here.

-- A text without its phone numbers. Nothing but a letter keeps the digits of a number apart. So dates, times, round
-- amounts before other amounts, and the 9 of a list that counts on to 10 first get a mark behind them that does.
create function public.without_phone_numbers(p_text text) returns text language sql immutable set search_path = ''
return translate(regexp_replace(
  regexp_replace(
    p_text,
    '(?<![0-9])('
      || '([0-2]?[0-9]|3[01])[-/.](0?[0-9]|1[0-2])[-/.]((19|20)[0-9]{2}|[23][0-9])|20[0-9]{2}-[01][0-9]-[0-3][0-9]'
      || '|([01]?[0-9]|2[0-4])[:.][0-5][0-9]|9(?=[^0-9A-Za-z\u0900-\u097f]+10(?![0-9]))'
      || '|[0-9][0-9,]*([05]0|9[09])(?=[^0-9A-Za-z\u0900-\u097f]+[0-9][0-9,]*([05]0|9[09])(?![0-9]))'
      || '|[०-९][०-९,]*००(?=[^0-9A-Za-z\u0900-\u097f]+[०-९][०-९,]*००(?![०-९]))'
      || ')(?![0-9])',
    E'\\&\u0001', 'g'
  ),
  -- Ten digits that begin with 6 to 9, with or without 0 or +91, or a landline's behind its 0. A longer row is something
  -- else, such as an IMEI.
  '(?<![0-9०-९])(\+?[0०]*([9९][1१][^0-9A-Za-z\u0900-\u097f\u0001]*)?[6-9६-९]|[0०][1-5१-५])'
    || '([^0-9A-Za-z\u0900-\u097f\u0001]*[0-9०-९]){9}(?![0-9०-९])',
  '•••', 'g'
), E'\u0001', '');

-- A text without phone numbers, addresses for mail and payments, also spelled out ("ravi at gmail dot com"), and names in
-- other apps ("insta @ravi_99"). Web addresses stay, as does the name of a technology such as ASP.NET.
create function public.without_contacts(p_text text) returns text language sql immutable set search_path = ''
return regexp_replace(
  public.without_phone_numbers(p_text),
  '[\w.+-]+@[\w-]+\.[a-z][\w.-]*'
    || '|[\w.+-]+\W*(@|\mat(\W+the\W+rate(\W+of)?)?\M)\W*'
    || '((gmail|yahoo|hotmail|outlook|rediff|icloud)(mail)?\M(\W*(dot)?\W*com\M)?|[\w-]+\W+dot\W+(com|co|in|org|net)\M)'
    || '|[\w.+-]+\W+(gmail|yahoo|hotmail|outlook|rediffmail|icloud)\W*(dot)?\W*com\M'
    || '|[\w.+-]+\W*@\W*(ok[a-z]+|pt[a-z]+|ybl|ibl|axl|apl|upi|paytm)\M|[\w.+-]+@[a-z]*(sbi|icici|hdfc|axis|bank)[a-z]*\M'
    || '|(?<![\w/])@(?!rs\M|rs\.?[0-9])[a-z][a-z.]*[0-9_][\w.]*'
    || '|\m(insta(gram)?|telegram|snap(chat)?|facebook|fb|twitter)\M\W*((id|is|on|par|pe|my|name)\W+)*'
    || '(@[\w.]+|[a-z][a-z.]*[0-9_][\w.]*|(?<=\mid\W+)[a-z]+\.[a-z.]+)'
    || '|\m(wa|t|m)\.me\M(/\S*)?',
  '•••', 'gi'
);

-- Whether a text holds any of these, or a link other than one to an item of the app.
create function public.has_contact(p_text text) returns boolean language plpgsql stable set search_path = '' as $$
declare
  own_links constant text := coalesce(
    (select rtrim(value #>> '{}', '/') from public.app_config where key = 'chat_item_link_base'), 'nuvato:/'
  );
  words constant text := regexp_replace(
    replace(normalize(lower(p_text), nfkc), lower(own_links) || '/', 'nuvato://'), -- which also reads full-width digits
    'nuvato://(rentals?|market(place)?|events?|discover|(city_)?news|jobs)/[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}',
    ' ', 'g'
  );
begin
  return coalesce(
    public.without_contacts(words) <> words
      or words ~ '[a-z]://|\mwww\.'
      -- Other web addresses have a path or end a line: "Flipkart.com par sasta hai" names a shop, and "Ghar.me hi hu" lacks
      -- a space. "B.Com" is a degree, ASP.NET a skill.
      or words ~ ('[a-z][a-z0-9-]*(?<!\m([bm]|asp|vb))\.('
        || '(com|in|me|co|net|org|io|ly|gl|xyz|info|app|link|shop|online)(/[a-z0-9@]|[^a-z0-9\u0900-\u097f]*($|[|\n]))'
        -- Endings that are words or units too: only with a path.
        || '|(gle|do|be|at|to|is|gd|cc|ai|gg|so|us|ws|tv|tk|ml|ga|cf|gq|id|la|mp|ee|gy|li|page|site|website|space|store|live|'
        || 'club|click|top|vip|fun|icu|buzz|pro|biz|dev|tech|web|one|new|ink|lol|win|bio)/[a-z0-9@])'),
    false
  );
end $$;

-- The same for what strangers are sent or read, such as a title or a name. There every word counts that looks like a web
-- address, as in "Confirm your KYC at kyc-desk.in today".
create function public.has_contact_in_public(p_text text) returns boolean language sql stable set search_path = ''
return public.has_contact(regexp_replace(p_text, '\s+|(?<=[a-z])(?!://)[^a-z0-9@./-]', E'\n', 'gi'));
