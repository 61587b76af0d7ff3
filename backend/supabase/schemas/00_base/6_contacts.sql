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
      || '|[0-9][0-9,]*(00|50|99)(?=[^0-9A-Za-z\u0900-\u097f]+[0-9][0-9,]*(00|50|99)(?![0-9]))'
      || '|[०-९][०-९,]*००(?=[^0-9A-Za-z\u0900-\u097f]+[०-९][०-९,]*००(?![०-९]))'
      || ')(?![0-9])',
    E'\\&\u0001', 'g'
  ),
  -- A mobile number with or without its prefix, a landline's with its 0, or any row of ten digits.
  '(?<![0-9०-९])((\+?[9९][1१][^0-9A-Za-z\u0900-\u097f\u0001]*|[0०])?[5-9५-९]|[0०][1-4१-४])'
    || '([^0-9A-Za-z\u0900-\u097f\u0001]*[0-9०-९]){9}(?![0-9०-९])|(?<![0-9०-९-])[0-9०-९]{10,}',
  '•••', 'g'
), E'\u0001', '');

-- A text without phone numbers, addresses for mail and payments, also spelled out ("ravi at gmail dot com"), and names in
-- other apps ("insta @ravi_99"). Web addresses stay, as does the name of a technology such as ASP.NET.
create function public.without_contacts(p_text text) returns text language sql immutable set search_path = ''
return regexp_replace(
  public.without_phone_numbers(p_text),
  '[\w.+-]+@(?!rs\M|rs\.?[0-9])[a-z][\w.-]+'
    || '|[\w.+-]+\W*(@|\mat( the rate( of)?)?\M)\W*'
    || '((gmail|yahoo|hotmail|outlook|rediff|icloud)(mail)?\M(\W*(dot)?\W*com\M)?|[\w-]+\W+dot\W+(com|co|in|org|net)\M)'
    || '|[\w.+-]+\W*@\W*(ok[a-z]+|ybl|ibl|axl|upi|paytm)\M'
    || '|(?<![\w/])@(?!rs\M|rs\.?[0-9])[a-z][a-z.]*[0-9_][\w.]*'
    || '|\m(insta(gram)?|telegram|snap(chat)?|facebook|fb|twitter)\M\W*((id|is|on|par|pe|my|name)\W+)*'
    || '(@[\w.]+|[a-z][a-z.]*[0-9_][\w.]*)'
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
    replace(lower(p_text), lower(own_links) || '/', 'nuvato://'),
    'nuvato://(rentals?|market(place)?|events?|discover|(city_)?news|jobs)/[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}',
    ' ', 'g'
  );
begin
  return coalesce(
    public.without_contacts(words) <> words
      or words ~ '[a-z]://|\mwww\.'
      -- "B.Com" is a degree, "25.in stock" a slip, ASP.NET a skill.
      or words ~ '[a-z0-9-]{2}(?<!\m(asp|vb))\.(com|net|org|io|ly|gl|xyz|info)\M|([a-z][a-z0-9-]|[0-9-][a-z])\.(app|link)\M'
      -- As in "Katra.in the morning", "B.Sc.in Maths" and "Theek hai.me aata hu".
      or words ~ ('([a-z][a-z0-9-]|[0-9-][a-z])(?<!\m([bm]\.?(a|sc|tech|com|ed|ca|ba|phil|pharm)|ph\.?d|ll\.?b|diploma'
        || '|hain?|hu|hun|hoon|ho|nahi|nhi|tha|thi|ok|ji))\.(in|me|co)\M(?!\s+(the|a|my)\M)')
      -- Shorteners and cheap hosts, whose endings are words or units too: only with a path.
      or words ~ ('[a-z0-9-]*[a-z][a-z0-9-]+\.(in|me|co|gle|do|be|at|to|is|gd|cc|ai|gg|so|us|ws|tv|tk|ml|ga|cf|gq|id|la|page|'
        || 'site|online|website|space|shop|store|live|'
        || 'club|click|top|vip|fun|icu|buzz|pro|biz|dev|tech|web|one|new|ink|lol|win|bio)/[a-z0-9]')
      or words ~ '\m[a-z]\.(co|ly|gl|me|mp|io)/[a-z0-9]',
    false
  );
end $$;
