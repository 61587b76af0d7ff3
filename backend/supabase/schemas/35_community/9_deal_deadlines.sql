-- How long a deal waits for somebody who doesn't come, and what the clock does then, so that every deal ends. A dispute stops
-- it, and can still be filed afterwards. The days are settings, 'deal_days_' and the step; 0 lets it wait without an end.
--
-- What changes hands is settled by whoever receives it: the owner has the thing back, the renter the deposit, the buyer the
-- goods, the seller the price, the employer the work, the worker the wage. So a deal ends with the word of the one to whom
-- money is still owed. That nobody has said something doesn't mean that it hasn't happened: silence is the yes of the one who
-- was asked, and never says what the other side has received.
create table public.deal_deadlines (
  step text primary key,
  -- 'free' gives the days to others and leaves the deal open. Without an outcome both are asked, and nothing ends by itself.
  outcome text check (outcome in ('cancel', 'free', 'return', 'complete')),
  -- What is said a day before to those who can still do something.
  notice text not null,
  notice_hi text not null
);
alter table public.deal_deadlines enable row level security;

with deadlines (step, days, waits_for, outcome, notice, notice_hi) as (
  values
    (
      'rental_answer', 2, 'the owner to answer a request', 'cancel',
      'Without an answer the request ends tomorrow', 'जवाब न मिला तो अनुरोध कल खत्म हो जाएगा'
    ),
    (
      'rental_pickup', 2, 'the pickup, from the first day on, where the owner has no deposit', 'free',
      'Has it begun? Say so, or others can ask for these days from tomorrow', 'बुकिंग शुरू हो गई? बताएँ, नहीं तो कल से दूसरे भी ये दिन माँग सकेंगे'
    ),
    (
      'rental_refund', 7, 'the renter to say that the deposit is back', 'cancel',
      'The rental ends tomorrow. No deposit back yet? Say so', 'बुकिंग कल खत्म हो जाएगी। डिपॉज़िट वापस नहीं मिला? चैट में बताएँ'
    ),
    ('rental_last_day', 1, 'the renter to bring it back', 'return', 'It is due back today', 'सामान आज लौटाना है'),
    (
      'rental_last_month', 2, 'what was rented by the month, which is often kept longer by word of mouth', null,
      'It was due back. Is it?', 'सामान लौटाने का दिन निकल गया। लौट आया?'
    ),
    (
      'rental_return', 7, 'both to say that the return is done', 'complete',
      'Anything still to return or pay? Write it in the chat by tomorrow', 'कुछ लौटाना या चुकाना बाकी है? कल तक चैट में लिखें'
    ),
    (
      'rental_second_mark', 7, 'the other side to say that the rental is complete', 'complete',
      'Isn''t the rental over yet? Say so by tomorrow', 'बुकिंग अभी खत्म नहीं हुई? कल तक चैट में बताएँ'
    ),
    (
      'market_handover', 14, 'the handover, after the last step or the meeting', 'cancel',
      'Not handed over yet? The deal ends tomorrow', 'सामान अभी नहीं दिया गया? सौदा कल रद्द हो जाएगा'
    ),
    (
      'market_second_mark', 7, 'the other side to confirm the deal', 'complete',
      'The deal closes tomorrow. Has nothing come? Say so', 'सौदा कल बंद हो जाएगा। कुछ नहीं मिला? बताएँ'
    ),
    (
      'job_proposal', 7, 'an answer to a proposal of work', 'cancel',
      'Without an answer the proposal ends tomorrow', 'जवाब न मिला तो प्रस्ताव कल खत्म हो जाएगा'
    ),
    (
      'job_work', 30, 'a word about agreed work, from its first day on', 'cancel',
      'Does the work go on, or is it done? Say so in the chat', 'काम चल रहा है या पूरा हो गया? चैट में बताएँ'
    ),
    (
      'job_second_mark', 7, 'the employer to say that the work is done', 'complete',
      'Tomorrow the work counts as done. Is it not? Say no', 'कल काम पूरा माना जाएगा। पूरा नहीं हुआ? "नहीं" कहें'
    ),
    (
      'job_wage', 7, 'the worker to say that the money has come', 'complete',
      'Is the work over and paid? Without a "no" that counts as yes tomorrow',
      'काम खत्म हुआ और पैसे मिल गए? "नहीं" न कहा तो कल इसे "हाँ" मान लेंगे'
    ),
    (
      'job_dispute', 14, 'two who disagree whether the work is done', 'cancel',
      'Is it settled? If you two don''t agree, it ends tomorrow', 'हिसाब हो गया? बात न बनी तो यह कल खत्म हो जाएगा'
    )
), settings as (
  insert into public.app_config (key, value, description)
  select 'deal_days_' || step, to_jsonb(days), format('For how many days a deal waits for %s', waits_for) from deadlines
)
insert into public.deal_deadlines select step, outcome, notice, notice_hi from deadlines;

-- What a deal waits for now, and until when.
create type public.deal_wait as (step text, ends_at timestamptz);

create function public.deal_wait_from(p_step text, p_since timestamptz) returns public.deal_wait
language sql stable set search_path = ''
return row(p_step, p_since + public.app_config_number('deal_days_' || p_step, null) * interval '1 day')::public.deal_wait;

-- What the clock does now, if anything. Nobody loses a deal unheard: it is cancelled or completed only a day after the
-- reminder of just this deadline, however long the clock itself stood still. `p_reminded_of` is the deadline that it named, and
-- `p_reminded_at` when.
create function public.deal_outcome(p_wait public.deal_wait, p_reminded_of timestamptz, p_reminded_at timestamptz) returns text
language sql stable set search_path = ''
return (
  select outcome from public.deal_deadlines
  where step = (p_wait).step and (p_wait).ends_at <= now() and (
    outcome in ('free', 'return') or p_reminded_of = (p_wait).ends_at and p_reminded_at <= now() - interval '1 day' + interval '1 hour'
  )
);

-- Money and things can still be on their way when a deal ends. For a week its two people go on writing, and what the clock has
-- ended is taken up again by the first who says that it took place. (No search path, so that lists can inline it.)
create function public.deal_is_past(p_ended_at timestamptz) returns boolean language sql stable
return p_ended_at <= now() - interval '7 days';
grant execute on function public.deal_is_past to authenticated;

-- Whether both have yet to be told that a deadline is near, or already past.
create function public.deal_needs_reminder(p_wait public.deal_wait, p_reminded_of timestamptz) returns boolean
language sql stable set search_path = ''
return coalesce((p_wait).ends_at <= now() + interval '1 day' and p_reminded_of is distinct from (p_wait).ends_at, false);
