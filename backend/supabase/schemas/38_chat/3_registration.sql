-- Makes a table the messages of a kind of chat; 6_friend_chat.sql is the example. The table comes with `id`, the
-- thread's column and whatever is its own. Here it gets the columns that every chat needs, its indexes, its rights and
-- realtime. With `p_module` phones may also insert voice messages (the table then needs `kind` and `payload`) and set
-- `is_read` themselves. Rows without a thread are left to the module's own policies.
create function public.register_chat_kind(
  p_kind text,
  p_threads regclass,
  p_messages regclass,
  p_thread_column name,
  p_text_column name,
  p_media_column name,
  p_meta_column name,
  p_media_bucket text,
  p_notification_type text,
  p_module text default null,
  p_deal_count regproc default null
) returns void language plpgsql set search_path = '' as $$
declare
  is_readable constant text := format(
    '%I = any ((select public.chat_readable_threads(%L))::uuid[])', p_thread_column, p_kind
  );
begin
  insert into public.chat_kinds values (
    p_kind, p_threads, p_messages, p_thread_column, p_text_column, p_media_column, p_meta_column, p_media_bucket,
    p_notification_type, p_module, p_deal_count
  );
  perform public.chat_seats(p_kind); -- a view with a wrong column fails now, not in somebody's chat

  execute format(
    $script$
      alter table %1$s
        add if not exists sender_id uuid references public.profiles on delete set null,
        add if not exists message_type text not null default 'text' check (length(message_type) <= 40),
        add if not exists %3$I text check (length(%3$I) <= 4000),
        add if not exists %4$I text check (length(%4$I) <= 1000),
        add if not exists %5$I jsonb not null default '{}' check (length(%5$I::text) <= 10000),
        add reply_to_id uuid references %1$s on delete set null,
        add reactions jsonb not null default '{}',
        add if not exists is_read boolean not null default false,
        add read_at timestamptz,
        add delivered_at timestamptz,
        add edited_at timestamptz,
        add deleted_at timestamptz,
        add is_hidden boolean not null default false,
        add hidden_reason text,
        -- By the clock, so that several rows of one transaction keep their order.
        add if not exists created_at timestamptz not null default clock_timestamp(),
        enable row level security;
      create index on %1$s (%2$I, created_at desc);
      create index on %1$s (sender_id, created_at);
      create index on %1$s (reply_to_id);
      create trigger chat_stamp_read before update of is_read on %1$s
        for each row when (new.is_read and not old.is_read) execute function public.chat_stamp_read();
      grant select on %1$s to authenticated;
      create policy "The two of a thread read it" on %1$s for select to authenticated using (%6$s);
      alter publication supabase_realtime add table %1$s;
    $script$,
    p_messages, p_thread_column, p_text_column, p_media_column, p_meta_column, is_readable
  );
  perform public.keeps_files(p_messages, p_media_column::text, p_meta_column::text);

  if p_module is not null then
    execute format(
      $script$
        grant insert (id, %2$I, sender_id, message_type, %3$I, kind, payload), update (is_read) on %1$s to authenticated;
        create policy "People add their own voice messages" on %1$s for insert to authenticated
          with check (sender_id = (select auth.uid()) and %4$s);
        create trigger chat_take_voice before insert on %1$s
          for each row when (current_user = 'authenticated') execute function public.chat_take_voice(%5$L);
        create policy "The receiver marks messages as read" on %1$s for update to authenticated
          using (sender_id is distinct from (select auth.uid()) and %4$s) with check (is_read);
      $script$,
      p_messages, p_thread_column, p_text_column, is_readable, p_kind
    );
    if p_meta_column <> 'payload' then
      perform public.keeps_files(p_messages, 'payload');
    end if;
  end if;
end $$;
