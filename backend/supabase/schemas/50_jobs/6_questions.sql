-- Questions on a card and the employer's answers. Everybody reads them, so they keep no phone number.
create table public.job_card_comments (
  id uuid primary key default gen_random_uuid(),
  card_id uuid not null references public.job_cards_v2 on delete cascade,
  commenter_id uuid references public.profiles on delete set null,
  comment_text text not null check (length(comment_text) <= 1000),
  reply_text text check (length(reply_text) <= 1000),
  replied_at timestamptz,
  is_removed boolean not null default false,
  write_key text default public.write_key(),
  unique (commenter_id, write_key),
  created_at timestamptz not null default now()
);
create index on public.job_card_comments (card_id, created_at desc);
alter table public.job_card_comments enable row level security;
select public.keeps_words('public.job_card_comments', 'comment_text', 'reply_text');
select public.keeps_comments('public.job_card_comments', 'commenter_id', 30);
grant select on public.job_card_comments to anon, authenticated;
create policy "Everybody reads the questions of a card that they see" on public.job_card_comments for select
  using (not is_removed and exists (select from public.job_cards_v2 as card where card.id = card_id));

-- Read as if it were a column. With the owner's rights, as a name depends on who reads it.
create function public.commenter_display(public.job_card_comments) returns text
language sql stable security definer set search_path = ''
return (select coalesce(split_part(full_name, ' ', 1), first_name) from public.authors where id = ($1).commenter_id);
grant execute on function public.commenter_display(public.job_card_comments) to anon, authenticated;

-- Both run with the owner's rights, to write the table. A question bears the profile's name, whatever the phone sends.
create function public.job_v2_add_card_comment(p_card_id uuid, p_comment_text text, p_commenter_display text default null)
returns jsonb language plpgsql security definer set search_path = '' as $$
declare
  person public.profiles;
  card public.job_cards_v2;
  question public.job_card_comments;
begin
  person := public.require_job_actor();
  select * into card from public.job_cards_v2 where id = p_card_id and status <> 'removed' and not is_pulled;
  perform public.refuse(case when card.id is null then 'card_not_found' end);
  perform public.refuse_unreachable(card.employer_id);
  perform public.refuse(case
    when not public.job_card_is_open(card) then 'unlock_required'
    when length(trim(coalesce(p_comment_text, ''))) < 3 then 'comment_too_short'
  end);
  insert into public.job_card_comments (card_id, commenter_id, comment_text)
  values (card.id, person.id, public.without_contacts(trim(p_comment_text)))
  on conflict (commenter_id, write_key) do nothing returning * into question;
  if question.id is null then
    select * into question from public.job_card_comments where commenter_id = person.id and write_key = public.write_key();
    return jsonb_build_object('ok', true, 'comment_id', question.id);
  end if;
  perform public.tell_of_comment(card.employer_id, null, 'jobs', card.title, '/jobs/' || card.id);
  return jsonb_build_object('ok', true, 'comment_id', question.id);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

create function public.job_v2_reply_card_comment(p_comment_id uuid, p_reply_text text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  answer constant text := public.without_contacts(nullif(trim(p_reply_text), ''));
  question public.job_card_comments;
  card public.job_cards_v2;
begin
  perform public.require_actor();
  select * into question from public.job_card_comments where id = p_comment_id and not is_removed for update;
  select * into card from public.job_cards_v2 where id = question.card_id;
  perform public.refuse(case
    when question.id is null then 'comment_not_found'
    when card.employer_id <> auth.uid() then 'not_your_job'
    when question.reply_text is not null then 'already_answered'
    when answer is null then 'comment_too_short'
  end);
  update public.job_card_comments set reply_text = answer, replied_at = now() where id = question.id;
  perform public.tell_of_comment(null, array[question.commenter_id], 'jobs', card.title, '/jobs/' || card.id);
  return jsonb_build_object('ok', true);
exception when sqlstate 'PT000' then return public.refusal(sqlerrm);
end $$;

grant execute on function public.job_v2_add_card_comment, public.job_v2_reply_card_comment to authenticated;
