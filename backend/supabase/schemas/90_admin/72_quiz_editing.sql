-- How admins write the quiz: its questions, their options and the pace at which people are asked.
create view public.quiz_question_counts with (security_invoker) as
select
  (select count(*) from public.quiz_options where question_id = question.id) as options_count,
  (select count(*) from public.quiz_answers where question_id = question.id) as answers_count,
  (select count(*) from public.quiz_showings where question_id = question.id) as shown_count,
  (select count(*) from public.quiz_skips where question_id = question.id) as skipped_count,
  question.*
from public.quiz_questions as question;

-- With each come the live offers that are aimed at its answers: without it they reach nobody.
create function public.admin_quiz_list_questions() returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return to_jsonb(array(
    select to_jsonb(question) || jsonb_build_object('live_offers', array(
      select title from public.hyperlocal_offers
      where status = 'published' and valid_until > now()
        and segment_filter -> 'quiz' @> jsonb_build_array(jsonb_build_object('question_key', question.key))
      order by title
    ))
    from public.quiz_question_counts as question order by sort_order, priority desc, key
  ));
end $$;

-- To be called right after the write. Its row is null where there was nothing to change.
create function public.audit_quiz_write(p_action text, p_row jsonb) returns void language plpgsql set search_path = '' as $$
begin
  perform public.refuse(case when p_row ->> 'id' is null then 'quiz_row_not_found' end, 'It has been deleted meanwhile.', 404);
  perform public.audit('quiz', p_action, p_row ->> 'id', p_meta => p_row);
end $$;

create function public.refuse_quiz_question_text() returns void language sql set search_path = ''
return public.refuse('invalid_quiz_question', 'A question needs its English text, and no text may pass 300 characters.');

-- "Do you own a car?" becomes DO_YOU_OWN_A_CAR, and with a number where that is taken.
create function public.new_quiz_key(p_question text) returns text language sql stable set search_path = ''
return (
  select candidate
  from coalesce(nullif(trim(left(regexp_replace(upper(p_question), '[^A-Z0-9]+', '_', 'g'), 60), '_'), ''), 'QUESTION') as stem,
    generate_series(1, (select count(*) + 1 from public.quiz_questions)) as n,
    concat(stem, '_' || nullif(n, 1)) as candidate
  where candidate not in (select key from public.quiz_questions) order by n limit 1
);

create function public.admin_quiz_create_question(
  p_question_en text, p_question_hi text default null, p_sub_en text default null, p_sub_hi text default null,
  p_icon text default null, p_answer_type text default 'single', p_sort_order integer default 100
) returns uuid language plpgsql security definer set search_path = '' as $$
declare
  question public.quiz_questions;
begin
  perform public.require_admin();
  select * into question from public.quiz_questions where write_key = public.write_key();
  if found then return question.id; end if;
  insert into public.quiz_questions (key, question_en, question_hi, sub_en, sub_hi, icon, answer_type, sort_order)
  values (
    public.new_quiz_key(p_question_en), trim(p_question_en), nullif(trim(p_question_hi), ''), nullif(trim(p_sub_en), ''),
    nullif(trim(p_sub_hi), ''), nullif(trim(p_icon), ''), coalesce(p_answer_type, 'single'), coalesce(p_sort_order, 100)
  ) returning * into question;
  perform public.audit_quiz_write('create_question', to_jsonb(question));
  return question.id;
exception when check_violation or not_null_violation then perform public.refuse_quiz_question_text();
end $$;

-- Null keeps a field; an empty text clears it.
create function public.admin_quiz_update_question(
  p_id uuid, p_question_en text default null, p_question_hi text default null, p_sub_en text default null,
  p_sub_hi text default null, p_icon text default null, p_sort_order integer default null, p_is_active boolean default null
) returns void language plpgsql security definer set search_path = '' as $$
declare
  question public.quiz_questions;
begin
  perform public.require_admin();
  update public.quiz_questions set
    question_en = coalesce(trim(p_question_en), question_en),
    question_hi = nullif(coalesce(trim(p_question_hi), question_hi), ''),
    sub_en = nullif(coalesce(trim(p_sub_en), sub_en), ''), sub_hi = nullif(coalesce(trim(p_sub_hi), sub_hi), ''),
    icon = nullif(coalesce(trim(p_icon), icon), ''),
    sort_order = coalesce(p_sort_order, sort_order), is_active = coalesce(p_is_active, is_active)
  where id = p_id returning * into question;
  perform public.audit_quiz_write('update_question', to_jsonb(question));
exception when check_violation then perform public.refuse_quiz_question_text();
end $$;

-- Null keeps a field; an empty text or list clears it. With `p_clear_age` the two ages are replaced, also by none.
create function public.admin_quiz_update_targeting(
  p_id uuid, p_min_age integer default null, p_max_age integer default null, p_clear_age boolean default false,
  p_geo_types text[] default null, p_clear_geo boolean default false, p_life_stages text[] default null,
  p_clear_stages boolean default false, p_priority integer default null, p_is_sensitive boolean default null,
  p_category text default null
) returns void language plpgsql security definer set search_path = '' as $$
declare
  question public.quiz_questions;
begin
  perform public.require_admin();
  update public.quiz_questions set
    min_age = case when p_clear_age then p_min_age else coalesce(p_min_age, min_age) end,
    max_age = case when p_clear_age then p_max_age else coalesce(p_max_age, max_age) end,
    geo_types = case when p_clear_geo then '{}' else coalesce(p_geo_types, geo_types) end,
    life_stages = case when p_clear_stages then '{}' else coalesce(p_life_stages, life_stages) end,
    priority = coalesce(p_priority, priority), is_sensitive = coalesce(p_is_sensitive, is_sensitive),
    category = nullif(coalesce(trim(p_category), category), '')
  where id = p_id returning * into question;
  perform public.audit_quiz_write('update_targeting', to_jsonb(question));
exception when check_violation then
  perform public.refuse('invalid_quiz_targeting', 'A geo type or life stage is unknown, or the category passes 60 characters.');
end $$;

create function public.admin_quiz_delete_question(p_id uuid) returns void
language plpgsql security definer set search_path = '' as $$
declare
  question public.quiz_questions;
begin
  perform public.require_admin();
  delete from public.quiz_questions where id = p_id returning * into question;
  perform public.audit_quiz_write('delete_question', to_jsonb(question));
end $$;

create function public.admin_quiz_list_options(p_question_id uuid) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_admin();
  return to_jsonb(array(
    select to_jsonb(choice) from public.quiz_options as choice where question_id = p_question_id order by sort_order, value_text
  ));
end $$;

-- A number must be written as a phone sends it back ("7", not "07"), or nobody could ever choose it.
create function public.check_quiz_option() returns trigger language plpgsql set search_path = '' as $$
declare
  kind constant text := (select answer_type from public.quiz_questions where id = new.question_id);
begin
  if kind is null then
    perform public.refuse('quiz_row_not_found', 'The question has been deleted meanwhile.', 404);
  elsif (length(new.value_text) between 1 and 80 and length(new.label_en) between 1 and 120) is not true
    or length(new.label_hi) > 120 then
    perform public.refuse('invalid_quiz_option', 'A value takes 1 to 80 characters, a label up to 120.');
  elsif kind = 'int' and new.value_text !~ '^(0|-?[1-9][0-9]{0,8})$' then
    perform public.refuse('invalid_quiz_option', 'The values of a Number question are whole numbers.');
  elsif kind = 'bool' and new.value_text not in ('true', 'false') then
    perform public.refuse('invalid_quiz_option', 'The values of a Yes / No question are "true" and "false".');
  elsif exists (
    select from public.quiz_options where question_id = new.question_id and value_text = new.value_text and id <> new.id
  ) then
    perform public.refuse('quiz_option_exists', 'This question has an option with that value already.', 409);
  end if;
  return new;
end $$;
create trigger check_quiz_option before insert or update on public.quiz_options
  for each row execute function public.check_quiz_option();

create function public.admin_quiz_create_option(
  p_question_id uuid, p_value_text text, p_label_en text, p_label_hi text default null, p_sort_order integer default 100
) returns uuid language plpgsql security definer set search_path = '' as $$
declare
  choice public.quiz_options;
begin
  perform public.require_admin();
  insert into public.quiz_options (question_id, value_text, label_en, label_hi, sort_order)
  values (p_question_id, trim(p_value_text), trim(p_label_en), nullif(trim(p_label_hi), ''), coalesce(p_sort_order, 100))
  returning * into choice;
  perform public.audit_quiz_write('create_option', to_jsonb(choice));
  return choice.id;
end $$;

create function public.admin_quiz_update_option(
  p_id uuid, p_value_text text default null, p_label_en text default null, p_label_hi text default null,
  p_sort_order integer default null, p_is_active boolean default null
) returns void language plpgsql security definer set search_path = '' as $$
declare
  choice public.quiz_options;
begin
  perform public.require_admin();
  update public.quiz_options set
    value_text = coalesce(trim(p_value_text), value_text), label_en = coalesce(trim(p_label_en), label_en),
    label_hi = nullif(coalesce(trim(p_label_hi), label_hi), ''),
    sort_order = coalesce(p_sort_order, sort_order), is_active = coalesce(p_is_active, is_active)
  where id = p_id returning * into choice;
  perform public.audit_quiz_write('update_option', to_jsonb(choice));
end $$;

create function public.admin_quiz_delete_option(p_id uuid) returns void
language plpgsql security definer set search_path = '' as $$
declare
  choice public.quiz_options;
begin
  perform public.require_admin();
  delete from public.quiz_options where id = p_id returning * into choice;
  perform public.audit_quiz_write('delete_option', to_jsonb(choice));
end $$;

-- Null keeps a cap.
create function public.admin_quiz_update_config(
  p_daily_cap integer default null, p_weekly_cap integer default null, p_min_gap_minutes integer default null,
  p_skip_cooldown_days integer default null, p_max_skips integer default null
) returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  caps public.quiz_config;
begin
  perform public.require_admin();
  if p_daily_cap not between 1 and 3 or p_weekly_cap not between 1 and 6 then
    perform public.refuse('invalid_quiz_caps', 'Check bounds: 1-3/day, 1-6/week.');
  elsif p_min_gap_minutes not between 0 and 525600 or p_skip_cooldown_days not between 0 and 3650 or p_max_skips < 1 then
    perform public.refuse('invalid_quiz_caps', 'The gap may be up to a year, the cooldown up to ten, and skips start at 1.');
  end if;
  update public.quiz_config set
    daily_cap = coalesce(p_daily_cap, daily_cap), weekly_cap = coalesce(p_weekly_cap, weekly_cap),
    min_gap_minutes = coalesce(p_min_gap_minutes, min_gap_minutes),
    skip_cooldown_days = coalesce(p_skip_cooldown_days, skip_cooldown_days), max_skips = coalesce(p_max_skips, max_skips)
  where is_the_row returning * into caps;
  perform public.audit('quiz', 'update_config', p_meta => to_jsonb(caps) - 'is_the_row');
  return jsonb_build_object('ok', true);
end $$;

grant execute on function
  public.admin_quiz_list_questions, public.admin_quiz_create_question, public.admin_quiz_update_question,
  public.admin_quiz_update_targeting, public.admin_quiz_delete_question, public.admin_quiz_list_options,
  public.admin_quiz_create_option, public.admin_quiz_update_option, public.admin_quiz_delete_option,
  public.admin_quiz_update_config
to authenticated;
