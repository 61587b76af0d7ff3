-- Whether a name could be taken for the operator's own: "Nuvato" anywhere in it, or nothing but "admin", "support" and the
-- like, also in Hindi, with letters that only look alike, with digits for letters or with gaps.
create function public.is_reserved_name(p_name text) returns boolean language sql immutable set search_path = ''
return coalesce((
  select
    plain ~ 'n+u+v+a+t+o+|\mn+\s*u+\s*v+\s*a+\s*t+\s*o+'
      or hindi ~ '(^|[^\u0900-\u097f])न\s*(्य)?[ुू]\s*[वब]\s*[ाॉै]?\s*[टतठ]\s*[ोौ]'
      or regexp_replace(plain, '\s', '', 'g') ~ role or regexp_replace(lower(p_name), '[^a-z]', '', 'g') ~ role
      or regexp_replace(hindi, '\s', '', 'g') ~ '^(एडमिन|सपोर्ट|मॉडरेटर|मोडरेटर|ऑफिशियल|आधिकारिक)$'
  from (
    select
      translate(
        regexp_replace(lower(replace(normalize(p_name, nfkd), 'Ν', 'n')), '[\u0300-\u036f\u200b-\u200f\u2060\ufeff]', '', 'g'),
        '_.-*`~·•|!1і3еε4@аα5$ѕ0оοօσ7тτпηոνѵυսцмрԁ',
        '        iiiieeeaaaasssoooootttnnnvvuuumpd'
      ) as plain,
      -- Without the dot below a letter, which many leave out.
      translate(regexp_replace(normalize(p_name, nfkd), '[\u093c\u200b-\u200f]', '', 'g'), '_.*-', '    ') as hindi,
      '^(admin|support|moderator|official)s?$' as role
  ) as forms
), false);
