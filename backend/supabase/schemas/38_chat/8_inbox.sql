-- The caller's threads of all kinds, newest first, and by kind how many messages are unread in those that aren't archived. Of one
-- that they may not read yet they get neither words nor a person.
create function public.chat_inbox(
  p_module text default null, p_archived boolean default false, p_limit integer default null
) returns jsonb language plpgsql stable security definer set search_path = '' as $$
declare
  of_each_kind constant text := (
    select string_agg(
      format(
        $query$
          select
            %1$L as kind, thread.*, coalesce(spoken_at, listed_at) as at, spoken_at, said ->> %5$L as words, said -> %6$L as meta,
            said ->> %7$L is not null as has_file, coalesce(nullif(said ->> 'kind', 'text'), said ->> 'message_type') as said_as,
            (
              select count(*) from %3$s
              where %4$I = thread.id and may_read and not is_read and sender_id is distinct from $1
                and deleted_at is null and not is_hidden
            ) as unread
          from (
            select id, listed_id, listed_at, facts, topic, 'a' as side, person_b as partner_id, a_may_read as may_read
            from %2$s where person_a = $1
            union all
            select id, listed_id, listed_at, facts, topic, 'b', person_a, b_may_read from %2$s where person_b = $1
            offset 0 -- so that nothing is worked out twice
          ) as thread
          left join lateral (
            select created_at as spoken_at from %3$s where %4$I = thread.id order by created_at desc limit 1
          ) as newest on may_read
          left join lateral (
            select coalesce(
              (
                select to_jsonb(message) from %3$s as message
                where %4$I = thread.id and (%8$L or %5$I is not null) order by created_at desc limit 1
              ),
              -- The bare steps of an offer that has ended say nothing in the talk that goes on, and all where there is none.
              (
                select to_jsonb(message) from %3$s as message
                where %4$I = thread.id and deleted_at is null and not is_hidden order by created_at desc limit 1
              )
            ) as said
          ) as quoted on may_read
          where facts is not null and coalesce(spoken_at, listed_at) is not null and (listed_id is not null or said is not null)
        $query$,
        coalesce(listed_as, kind), threads, messages, thread_column, text_column, meta_column, media_column, listed_as is null
      ),
      ' union all '
    )
    from public.chat_kinds
  );
  answer jsonb;
begin
  execute format(
    $query$
      with listed as (
        -- Those without a thread of their own share a row, which shows the newest.
        select distinct on (kind, listed_id) *, sum(unread) over (partition by kind, listed_id) as unread_in_row
        from (%s) as thread order by kind, listed_id, at desc
      ), kept as (
        select listed.*, coalesce(muted, false) as is_muted, coalesce(archived, false) as is_archived
        from listed
        left join public.chat_thread_state as state on user_id = $1 and module = kind and thread_id = listed_id
        left join public.chat_deletions as deletion
          on deletion.user_id = $1 and thread_kind = kind and deletion.thread_id = listed_id
        where deletion.deleted_at is null or spoken_at > deletion.deleted_at
      )
      select jsonb_build_object(
        'unread', (
          select coalesce(jsonb_object_agg(kind, unread), '{}')
          from (select kind, sum(unread_in_row) as unread from kept where not is_archived group by kind) as by_kind
        ),
        'threads', (
          select coalesce(jsonb_agg(jsonb_strip_nulls(jsonb_build_object(
            'kind', kind, 'id', listed_id, 'side', side, 'may_read', may_read, 'muted', is_muted, 'archived', is_archived,
            'partner_id', person.id, 'name', coalesce(full_name, first_name), 'avatar_url', avatar_url,
            'topic', topic, 'words', public.chat_quote(words, meta),
            'words_hi', left(meta ->> 'content_hi', 140), 'said_as', said_as, 'has_file', has_file,
            'at', at, 'unread', unread_in_row, 'facts', facts
          )) order by at desc, listed_id), '[]')
          from (
            select * from kept where is_archived = coalesce($3, false) and kind = coalesce($2, kind)
            order by at desc, listed_id limit $4
          ) as page
          left join public.profiles as person on person.id = partner_id and may_read
        )
      )
    $query$,
    of_each_kind
  ) into answer using auth.uid(), p_module, p_archived, greatest(least(coalesce(p_limit, 50), 1000), 1);
  return answer;
end $$;
grant execute on function public.chat_inbox to authenticated;
