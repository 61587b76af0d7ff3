-- When a listing's next month could last not be taken. It is tried again a day later, if it has not ended by then.
create table public.unpaid_place_months (
  place_id uuid primary key references public.places on delete cascade,
  tried_at timestamptz not null default now()
);
alter table public.unpaid_place_months enable row level security;

create index on public.places (subscription_end) where status = 'live' and not subscription_cancelled;

-- Takes the next month's fee for listings in their last day, and answers how many it tried. An owner without the credits, or
-- who has agreed to a lower price, is told, and can still renew by hand. After an outage it also comes for months that have
-- ended meanwhile, unless their owner has been told. Batches are small, as every payment in the app waits for the one under
-- way.
create function public.renew_due_places() returns integer language plpgsql set search_path = '' as $$
declare
  due constant uuid[] := array(
    select id from public.places
    where status = 'live' and not is_pulled and not subscription_cancelled
      and subscription_end > now() - interval '3 days' and subscription_end < now() + interval '25 hours'
      and not exists (
        select from public.unpaid_place_months
        where place_id = places.id
          and tried_at > case when subscription_end > now() then now() - interval '1 day' else subscription_end - interval '25 hours' end
      )
    order by subscription_end
    limit 25
    for update skip locked
  );
  place public.places;
  fee integer;
begin
  perform public.lock_wallets(variadic array(
    select public.user_wallet(pioneer_id) from public.places where id = any (due) and pioneer_id is not null
  ));
  for place in select * from public.places where id = any (due) loop
    fee := public.place_owner_fee(place.category_id, place.city_id);
    begin
      perform public.charge_place_month(place.id, fee, place.subscription_fee_nc);
      perform public.notify_of_place(
        place.pioneer_id, place, 'discover_subscription_renewed', ': next month paid',
        fee || ' NC were taken from your wallet. To end it, cancel the subscription under “My places”.',
        ': अगले महीने की फ़ीस कट गई',
        'आपके वॉलेट से ' || fee || ' NC कटे हैं। आगे न रखना हो, तो “मेरी जगहें” में सदस्यता रद्द करें।',
        '/discover/mine/'
      )
      where fee > 0;
    exception when sqlstate 'PT000' then
      insert into public.unpaid_place_months (place_id) values (place.id)
      on conflict (place_id) do update set tried_at = now();
      perform public.notify(
        place.pioneer_id, 'discover', 'discover_subscription_expiring', place.place_name || said.title, said.body,
        place.place_name || said.title_hi, said.body_hi,
        jsonb_build_object('deep_link', '/discover/mine/' || place.id, 'place_id', place.id), 'place:' || place.id
      )
      from (values
        (
          true, ': a month now costs ' || fee || ' NC',
          'Nothing was taken. If you agree to the new price, renew it under “My places” once this month has ended.',
          ': अब एक महीने के ' || fee || ' NC लगेंगे',
          'कुछ नहीं कटा है। नई कीमत मंज़ूर हो, तो महीना खत्म होने पर “मेरी जगहें” में “रिन्यू करें” दबाएँ।'
        ),
        (
          false, ': the next month is not paid',
          'Add credits, and once it has ended renew it under “My places”.',
          ': अगले महीने की फ़ीस नहीं कटी',
          'क्रेडिट लें। महीना खत्म होने पर “मेरी जगहें” में “रिन्यू करें” दबाएँ।'
        )
      ) as said (price_rose, title, body, title_hi, body_hi)
      where said.price_rose = (sqlerrm like 'price_changed%');
    end;
  end loop;
  return cardinality(due);
end $$;
insert into public.timed_jobs (name, every) values ('renew_due_places', '1 hour');
