-- Event 7 has the id 42000000-0000-4000-8000-000000000007. It begins in `day` days at `hour` in India, and comes
-- `dates` times, once in `every` days. People go by their numbers.
create function pg_temp.event(n int) returns uuid
return ('42000000-0000-4000-8000-' || lpad(n::text, 12, '0'))::uuid;
create function pg_temp.resident(n int) returns uuid
return ('00000000-0000-4000-8000-' || lpad(n::text, 12, '0'))::uuid;

create temporary table sample_events (
  n int generated always as identity, status text, category text, title text, venue text, neighborhood text,
  day int, hour int, hours int, dates int, every int, poster int, description text
);
insert into sample_events (status, category, title, venue, neighborhood, day, hour, hours, dates, every, poster, description)
values
  ('live', 'religious', 'संगम पर संध्या गंगा आरती', 'संगम घाट', 'daraganj', 0, 18, 1, 7, 1, 16,
    'शंख और दीपों के साथ रोज़ की आरती। बैठने की जगह के लिए आधा घंटा पहले आएँ।'),
  ('live', 'music', 'Ghazal Evening by the Yamuna', 'Boat Club Lawns', 'civil_lines', 1, 19, 3, 1, 1, 9,
    'An evening of ghazals old and new, sung on the lawns above the river by three voices of the city, with tabla and sarangi. Seating is on mattresses and chairs, first come first served. Kulhad chai is served in the interval, and the last half hour belongs to requests from the audience. Bring a shawl.'),
  ('live', 'festival', 'शिल्प मेला', 'सांस्कृतिक केंद्र मैदान', 'civil_lines', -2, 11, 10, 10, 1, 12,
    'बीस राज्यों के कारीगर, लोक नृत्य और खाने के स्टॉल।'),
  ('live', 'food', 'चौक की चाट वाली सैर', 'लोकनाथ चौराहा', 'chowk', 2, 17, 2, 4, 7, 24,
    'दही जलेबी से कुल्फ़ी तक, छह पुरानी दुकानों का स्वाद।'),
  ('live', 'sports', 'Cycle Ride to Naini Bridge', 'Company Bagh Gate 3', 'george_town', 3, 6, 2, 6, 7, 42,
    'An easy 18 km ride. Helmets are a must.'),
  ('live', 'health', 'मुफ़्त आँख जाँच शिविर', 'सामुदायिक भवन', 'kareli', 1, 9, 5, 1, 1, 25,
    'जाँच और चश्मे का नंबर मुफ़्त। पुराना पर्चा साथ लाएँ।'),
  ('live', 'cultural', 'नाटक: अंधेर नगरी', 'विश्वविद्यालय सभागार', 'katra', 4, 18, 2, 2, 1, 8,
    'छात्रों की मंडली की हँसाती और चुभती प्रस्तुति।'),
  ('live', 'education', 'PCS Interview Guidance Seminar', 'Central Library Hall', 'katra', 5, 11, 3, 1, 1, 5,
    'Selected officers take mock interviews and questions.'),
  ('live', 'business', 'रोज़गार मेला', 'आईटीआई परिसर', 'naini', 6, 10, 6, 1, 1, 3,
    'तीस कंपनियाँ आएँगी। बायोडाटा और पहचान पत्र लाएँ।'),
  ('live', 'community', 'Plant Swap in the Park', 'Ashok Nagar Park', 'ashok_nagar', 2, 8, 2, 5, 7, 27,
    'Bring a cutting, take a cutting.'),
  ('live', 'religious', 'सुंदरकांड पाठ और भंडारा', 'बड़े हनुमान मंदिर', 'daraganj', 3, 16, 4, 1, 1, 30,
    'पाठ के बाद सबके लिए प्रसाद।'),
  ('live', 'music', 'कबीर भजन संध्या', 'रामलीला मैदान', 'allahpur', 0, 20, 2, 1, 1, 26,
    'निर्गुण गायकी की एक शाम।'),
  ('live', 'cultural', 'कवि सम्मेलन और मुशायरा', 'मेहता सभागार', 'civil_lines', 8, 20, 4, 1, 1, 33,
    'हिंदी और उर्दू के बारह कवि एक मंच पर।'),
  ('live', 'sports', 'मोहल्ला क्रिकेट कप', 'परेड ग्राउंड', 'daraganj', 9, 8, 8, 3, 1, 20,
    'टेनिस बॉल, आठ ओवर, सोलह टीमें।'),
  ('live', 'food', 'अमरूद महोत्सव', 'खुसरो बाग', 'chowk', 11, 10, 7, 2, 1, 36,
    'सुर्खा और सफ़ेदा, सीधे बाग़ से।'),
  ('live', 'education', 'बच्चों की विज्ञान कार्यशाला', 'तारामंडल', 'george_town', 7, 10, 3, 1, 1, 31,
    'आठ से चौदह साल के बच्चे अपनी दूरबीन बनाएँगे।'),
  ('live', 'health', 'सुबह का योग शिविर', 'आज़ाद पार्क', 'george_town', 1, 6, 1, 5, 1, 13,
    'अपनी चटाई लाएँ। हर उम्र के लिए।'),
  ('live', 'community', 'घाट सफ़ाई अभियान', 'अरैल घाट', 'naini', 5, 7, 3, 1, 1, 32,
    'दस्ताने और बोरे हम देंगे।'),
  ('live', 'business', 'महिला उद्यमी हाट', 'पंचायत भवन', 'teliyarganj', 12, 11, 7, 2, 1, 57,
    'स्वयं सहायता समूहों के अचार, पापड़ और कढ़ाई।'),
  ('live', 'festival', 'पतंग उत्सव', 'झूँसी कछार', 'jhunsi', 16, 12, 5, 1, 1, 28,
    'सिर्फ़ सूती माँझा चलेगा।'),
  ('live', 'music', 'Open Mic Night', 'Notebook Cafe', 'katra', 4, 19, 3, 4, 7, 48,
    'Songs, poems, stand-up: five minutes each.'),
  ('live', 'cultural', 'कथक की शाम', 'संगीत समिति हॉल', 'civil_lines', 14, 18, 2, 1, 1, 39,
    'नन्ही शिष्याओं की सालाना प्रस्तुति।'),
  ('live', 'education', 'पुस्तक मेला', 'एंग्लो बंगाली मैदान', 'george_town', 18, 11, 9, 9, 1, 18,
    'सौ प्रकाशक, हर किताब पर छूट।'),
  ('live', 'sports', 'Sangam Half Marathon', 'Stadium Main Gate', 'civil_lines', 24, 6, 4, 1, 1, 3,
    '21 km, 10 km and a family run of 3 km.'),
  ('live', 'health', 'रक्तदान शिविर', 'मेडिकल कॉलेज', 'george_town', 10, 9, 6, 1, 1, 29,
    'नाश्ता करके आएँ।'),
  ('live', 'religious', 'श्रीमद्भागवत कथा', 'शिव मंदिर प्रांगण', 'mumfordganj', 13, 15, 3, 7, 1, 34,
    'सात दिन की कथा, आखिरी दिन भंडारा।'),
  ('live', 'food', 'Home Bakers Pop-up', 'Kareli Club', 'kareli', 6, 16, 4, 1, 1, 6,
    'Twelve home bakers under one roof.'),
  ('live', 'community', 'पुराने कपड़ों का दान', 'गुरुद्वारा हॉल', 'ashok_nagar', 0, 10, 10, 2, 1, 53,
    'धुले हुए गरम कपड़े और कंबल लाएँ।'),
  ('live', 'business', 'दुकानदारों के लिए GST की क्लास', 'व्यापार मंडल भवन', 'chowk', 15, 14, 2, 1, 1, 12,
    'रिटर्न खुद भरना सीखें।'),
  ('live', 'cultural', 'Heritage Walk: Old Civil Lines', 'Cathedral Gate', 'civil_lines', 7, 7, 2, 3, 7, 33,
    'Two hours of verandas, bells and stories.'),
  ('live', 'festival', 'बसंत मेला', 'फाफामऊ बाज़ार', 'phaphamau', 35, 12, 9, 3, 1, 36,
    'झूले, जलेबी और बिरहा।'),
  ('live', 'music', 'बिरहा मुकाबला', 'नैनी बाज़ार', 'naini', 20, 21, 5, 1, 1, 32,
    'दो मंडलियाँ, रात भर सवाल-जवाब।'),
  ('live', 'education', 'Inter-College Quiz', 'Senate Hall', 'katra', 21, 14, 3, 1, 1, 54,
    'Teams of two. Register at the door.'),
  ('live', 'sports', 'दंगल: कुश्ती प्रतियोगिता', 'बजरंग अखाड़ा', 'jhunsi', 27, 13, 5, 1, 1, 7,
    'पूरे ज़िले के पहलवान उतरेंगे।'),
  ('live', 'health', 'घुटने के दर्द पर सलाह', 'वरिष्ठ नागरिक केंद्र', 'mumfordganj', 17, 11, 2, 1, 1, 13,
    'घर पर करने लायक कसरतें।'),
  ('live', 'community', 'मोहल्ला समिति की बैठक', 'प्राथमिक विद्यालय', 'allahpur', 19, 17, 2, 1, 1, 11,
    'नाली, स्ट्रीट लाइट और पार्क पर बात।'),
  ('live', 'food', 'बिरयानी और कबाब मेला', 'ईदगाह मैदान', 'kareli', 30, 17, 6, 2, 1, 50,
    'शहर के पंद्रह बावर्ची।'),
  ('live', 'cultural', 'मिट्टी के बर्तन बनाना सीखें', 'कुम्हार टोला', 'jhunsi', 22, 10, 3, 1, 1, 28,
    'चाक पर अपना दीया बनाकर घर ले जाएँ।'),
  ('live', 'religious', 'गुरबाणी कीर्तन और लंगर', 'गुरुद्वारा साहिब', 'ashok_nagar', 26, 9, 4, 1, 1, 27,
    'सबका स्वागत है।'),
  ('live', 'business', 'Startup Meetup', 'Co-work Hub', 'civil_lines', 40, 17, 2, 1, 1, 40,
    'Five founders tell what went wrong.'),
  ('live', 'music', 'शास्त्रीय संगीत सम्मेलन', 'संगीत समिति हॉल', 'civil_lines', 55, 18, 4, 3, 1, 23,
    'तीन शामें ख़याल और सितार के नाम।'),
  ('live', 'business', 'घर बैठे लाखों कमाएँ सेमिनार', 'होटल हॉल', 'naini', 9, 12, 2, 1, 1, 46,
    'सीट पक्की करने के लिए पहले फ़ीस भेजें।'),
  ('pending', 'music', 'पुराने फ़िल्मी गीतों की महफ़िल', 'रेलवे क्लब', 'civil_lines', 1, 18, 3, 1, 1, 45,
    'गाने वाले भी आएँ, सुनने वाले भी।'),
  ('pending', 'sports', 'बैडमिंटन डबल्स टूर्नामेंट', 'इनडोर हॉल', 'naini', 3, 9, 8, 2, 1, 32,
    'अपना रैकेट लाएँ।'),
  ('pending', 'education', 'मुफ़्त कंप्यूटर क्लास', 'जन सेवा केंद्र', 'phaphamau', 8, 16, 2, 4, 7, 31,
    'बिल्कुल शुरुआत से।'),
  ('pending', 'cultural', 'मेहँदी प्रतियोगिता', 'कन्या इंटर कॉलेज', 'kareli', 12, 11, 3, 1, 1, 15,
    'कोन वहीं मिलेंगे।'),
  ('pending', 'community', 'Adopt a Street Dog Day', 'Elgin Road Park', 'civil_lines', 10, 9, 3, 1, 1, 37,
    'Vaccinated pups looking for a sofa.'),
  ('in_review', 'health', 'शुगर और बीपी जाँच', 'धर्मशाला', 'teliyarganj', 5, 8, 4, 1, 1, 17,
    'खाली पेट आएँ।'),
  ('in_review', 'festival', 'लोहड़ी की रात', 'पंजाबी कॉलोनी', 'ashok_nagar', 18, 19, 3, 1, 1, 27,
    'ढोल, रेवड़ी और अलाव।'),
  ('in_review', 'food', 'बाटी-चोखा भोज', 'गंगा किनारा', 'jhunsi', 15, 13, 3, 1, 1, 41,
    'उपलों की आँच पर बनी बाटी।'),
  ('past', 'religious', 'दीपदान महोत्सव', 'बलुआघाट', 'chowk', -9, 18, 3, 1, 1, 58,
    'यमुना किनारे हज़ारों दीये।'),
  ('past', 'sports', 'स्कूली तैराकी प्रतियोगिता', 'स्टेडियम पूल', 'civil_lines', -5, 9, 5, 1, 1, 20,
    'सोलह साल से छोटे तैराकों के लिए।'),
  ('past', 'cultural', 'Photo Exhibition: The River', 'Museum Gallery', 'george_town', -14, 11, 6, 4, 1, 56,
    'Forty pictures of one river.'),
  ('past', 'music', 'सूफ़ी कव्वाली की रात', 'दरगाह परिसर', 'chowk', -3, 21, 3, 1, 1, 43,
    'ईशा की नमाज़ के बाद।'),
  ('rejected', 'business', 'सस्ते मोबाइल की महासेल', 'पता फ़ोन पर', 'chowk', 6, 10, 8, 1, 1, 52,
    'आधे दाम में नए फ़ोन।'),
  ('rejected', 'festival', 'फ़िल्मी सितारों का मेला', 'बड़ा मैदान', 'naini', 11, 18, 4, 1, 1, 52,
    'बड़े सितारे आ सकते हैं।'),
  ('removed', 'business', 'लकी ड्रॉ और इनाम', 'गेस्ट हाउस', 'phaphamau', 7, 12, 3, 1, 1, 52,
    'टिकट लें, कार जीतें।'),
  ('removed', 'education', 'पक्की नौकरी की गारंटी क्लास', 'कोचिंग गली', 'katra', 9, 10, 2, 1, 1, 52,
    'बिना परीक्षा चयन।'),
  ('expired_review', 'community', 'कैरम की शाम', 'चाय की दुकान', 'daraganj', 4, 18, 3, 1, 1, 22,
    'हारने वाला चाय पिलाएगा।'),
  ('expired_review', 'health', 'हँसी क्लब की सुबह', 'नेहरू पार्क', 'mumfordganj', 6, 6, 1, 1, 1, 47,
    'आधा घंटा खुलकर हँसें।');

insert into city_events (
  id, city_id, neighborhood_id, category_id, title, description, venue_name, photos, status, pioneer_id, poster_type,
  entry_fee_text, address, contact_phones, event_date, last_occurrence_end, review_window_end, view_count, created_at,
  approved_at, rejection_reason
)
select
  pg_temp.event(n), 'prayagraj', neighborhood, category, title, description, venue,
  array(
    select 'http://localhost:8765/files/event-photos/samples/' || category || '-' || 1 + (n / 10 + shown) % 2 || '.jpg'
    from generate_series(0, 1 - n % 2) as shown
  ),
  status, pg_temp.resident(poster), case when poster = 3 then 'admin' when is_owner then 'owner' else 'scout' end,
  case when is_owner then case n when 2 then '₹200' when 4 then '₹350' when 38 then '₹150' else 'Free' end end,
  venue || ', ' || (select name from neighborhoods where id = neighborhood) || ', Prayagraj',
  array['+91 555 042 ' || lpad(n::text, 4, '0')], now(), now(),
  case status when 'expired_review' then now() - interval '1 day' else now() + interval '30 days' end,
  case when status in ('live', 'past') then 300 / (n + 2) else 0 end,
  now() - case when status in ('pending', 'in_review') then n * interval '5 minutes' else interval '16 days' end,
  case when status in ('live', 'past', 'removed') then now() - interval '15 days' end,
  case when status in ('rejected', 'removed') then 'ऐसा कोई आयोजन नहीं है, पैसे ठगने की कोशिश है।' end
from sample_events, lateral (select n in (2, 3, 4, 19, 21, 22, 27, 38, 41) as is_owner) as role;

insert into event_occurrences (event_id, starts_at, ends_at)
select pg_temp.event(n), starts_at, starts_at + hours * interval '1 hour'
from sample_events, generate_series(0, dates - 1) as nth,
  lateral (select india_day_start() + make_interval(days => day + nth * every, hours => hour) as starts_at) as start;
-- One is on at whatever hour the seed runs.
update event_occurrences
set starts_at = date_trunc('hour', now()) - interval '1 hour', ends_at = date_trunc('hour', now()) + interval '3 hours'
where event_id = pg_temp.event(12);
select summarize_event_dates(id) from city_events;
insert into event_archive_log (event_id, city_id, title, event_date, view_count, rsvp_count, archived_at)
select id, city_id, title, event_date, view_count, rsvp_count, last_occurrence_end + interval '2 hours'
from city_events where status = 'past';

-- The ghazal evening has everything that can be unlocked.
update city_events set
  latitude = 25.4312, longitude = 81.8551, contact_email = 'mehfil@example.org', ticket_url = 'https://example.org/ghazal',
  upi_id = 'mehfil@example', social_instagram = 'example.mehfil', parking_info = 'Free, inside the club gate',
  dress_code = 'Something warm', tags = '{ghazal,live music}'
where id = pg_temp.event(2);

insert into event_rsvps (event_id, user_id, status)
select pg_temp.event(n), pg_temp.resident(person), case when person % 3 = 0 then 'interested' else 'going' end
from sample_events, generate_series(4, 50) as person where status = 'live' and n < 30 and (person + n) % (n + 2) = 0;

insert into event_comments (id, event_id, author_id, parent_id, body, created_at)
select
  pg_temp.event(100 + n), pg_temp.event(event), pg_temp.resident(author), pg_temp.event(100 + parent), body,
  now() - (20 - n) * interval '1 hour'
from (values
  (1, 2, 23, null, 'Can we bring children?'),
  (2, 2, 9, 1, 'Of course. Under twelve come free.'),
  (3, 2, 30, null, 'पिछले साल भी गए थे, बहुत सुंदर शाम थी।'),
  (4, 2, 18, null, 'The side gate is closer to the parking.'),
  (5, 1, 22, null, 'नाव से आरती देखने का अलग ही आनंद है।'),
  (6, 3, 19, null, 'कार्ड चलता है या सिर्फ़ नकद?'),
  (7, 3, 12, 6, 'ज़्यादातर स्टॉल पर UPI चल जाता है।')
) as comment (n, event, author, parent, body);

insert into event_corrections (id, event_id, city_id, enricher_id, venue_name, description, note) values
  (pg_temp.event(201), pg_temp.event(7), 'prayagraj', pg_temp.resident(5), 'सीनेट हॉल', null, 'जगह बदल गई है, नोटिस बोर्ड पर लिखा है।'),
  (pg_temp.event(202), pg_temp.event(9), 'prayagraj', pg_temp.resident(32), null,
    'तीस कंपनियाँ आएँगी। बायोडाटा की तीन कॉपी, दो फ़ोटो और पहचान पत्र लाएँ।', 'फ़ोटो भी माँग रहे हैं।');

insert into item_reviews (module, item_id, reviewer_id, vote, weight, is_local)
select 'events', event.id, voter.id, 'approve', vote_power(voter, false), false
from city_events as event, profiles as voter where event.status = 'in_review' and voter.id = pg_temp.resident(54);
update city_events set total_votes = 1 where status = 'in_review';

insert into item_reports (module, item_id, city_id, reporter_id, reporter_vp, reason, details)
select 'events', pg_temp.event(event), 'prayagraj', id, vote_power(reporter, false), reason, details
from (values
  (42, 23, 'scam', 'पहले पैसे माँग रहे हैं, होटल का नाम तक नहीं बताते।'),
  (42, 18, 'misleading', null),
  (14, 26, 'wrong_date', 'मैच एक हफ़्ते आगे बढ़ गए हैं।')
) as report (event, person, reason, details)
join profiles as reporter on id = pg_temp.resident(person);
update city_events set report_count = pending_reports('events', id), is_flagged = id = pg_temp.event(42);

drop table sample_events;
drop function pg_temp.event, pg_temp.resident;
