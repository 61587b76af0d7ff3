-- Support tickets and account recoveries in every status. The new tickets have waited 2, 30 and 50 hours.
do $$
declare
  ticket record;
  code text;
begin
  for ticket in select * from (values
    (2, 'new', 'payment', 'Pooja Yadav', 'pooja.yadav@example.org', 'prayagraj', true, 'पैसे कट गए, क्रेडिट नहीं आए',
      'कल रात ₹100 के क्रेडिट खरीदे थे। बैंक से पैसे कट गए पर वॉलेट में कुछ नहीं दिख रहा।', null),
    (30, 'new', 'account', 'Salim Ansari', 'salim.ansari@example.org', 'lucknow', false, 'Sign-in code does not arrive',
      'I have asked for the code three times since morning. Nothing in spam either.', null),
    (50, 'new', 'listing', 'Geeta Kesarwani', 'geeta.k@example.org', 'prayagraj', true, 'दुकान का पता गलत दिख रहा है',
      'हमारी दुकान कटरा में है, नक्शे पर मम्फ़ोर्डगंज में दिख रही है।', null),
    (70, 'in_progress', 'bug', 'Ankit Verma', 'ankit.verma@example.org', 'prayagraj', true, 'Photo upload stops halfway',
      'On mobile data the third photo never finishes.', 'Asked for the phone model.'),
    (96, 'waiting_user', 'verification', 'Rekha Nishad', 'rekha.n@example.org', 'prayagraj', true, 'सेल्फ़ी मंज़ूर नहीं हुई',
      'दो बार भेज चुकी हूँ। क्या कमी है?', 'Told her to retake it in daylight.'),
    (200, 'resolved', 'suggestion', 'Harpreet Kaur', 'harpreet@example.org', 'lucknow', false, 'Please add our mohalla',
      'I could not find Alambagh in the list.', 'It is listed; sent the steps.'),
    (260, 'spam', 'other', 'Best SEO', 'offers@example.org', null, false, 'Rank first in 7 days', 'Cheap links, reply now.', null)
  ) as sent (hours_ago, status, category, name, email, city_id, from_app, subject, message, notes) order by hours_ago desc
  loop
    code := public.support_ticket_create(
      ticket.name, ticket.email, ticket.subject, ticket.message, ticket.category,
      p_city_id => ticket.city_id, p_from_app => ticket.from_app
    ) ->> 'ticket_code';
    update public.support_tickets
    set status = ticket.status, admin_notes = ticket.notes, user_id = null,
      created_at = now() - ticket.hours_ago * interval '1 hour'
    where ticket_code = code;
  end loop;
end $$;
delete from public.counted_tries where what = 'support_ticket';

insert into public.account_recovery_requests (claimed_handle, claimed_email, id_doc_kind, status, admin_notes, created_at, decided_at)
values
  ('thomas_dsouza', null, 'aadhaar', 'pending', null, now() - interval '5 hours', null),
  ('neha_agarwal', null, 'dl', 'approved', 'The licence matches the profile.', now() - interval '9 days', now() - interval '8 days'),
  (null, 'raju.old@example.org', null, 'denied', 'No account has this email.', now() - interval '6 days', now() - interval '5 days'),
  ('guddu_bhaiya', null, 'aadhaar', 'expired', null, now() - interval '41 days', null);
