-- Post 7 has the id 44000000-0000-4000-8000-000000000007. The first six are: pinned, with a note, under review,
-- flagged, removed and expired. People 4 to 27 write and judge them.
create temporary table news (n serial, category text, area text, photo text, title text, story text);
insert into news (category, area, photo, title, story) values
  ('festival_updates', 'Daraganj', 'iconic_place-1', 'संगम स्नान के लिए रविवार को चार पीपा पुल खुलेंगे', 'सुबह चार बजे से पैदल जा सकेंगे। गाड़ियाँ परेड मैदान में खड़ी करें। बुज़ुर्गों के लिए ई-रिक्शा मुफ़्त हैं।'),
  ('lifeline', 'Kareli', null, 'करेली में कल पूरे दिन बिजली नहीं रहेगी', 'ट्रांसफ़ॉर्मर बदला जा रहा है। पानी की टंकी आज ही भर लें।'),
  ('crime_report', 'Katra', 'police_fire-1', 'Phone snatched near the Katra crossing', 'Two men on a bike, around 9 pm. The police are checking the cameras of the shops.'),
  ('marketplace_alert', 'Chowk', null, 'चौक में आधे दाम पर सोना मिल रहा है', 'सुना है एक दुकान बंद हो रही है। पहले से पैसे जमा करने होंगे।'),
  ('jobs_board', 'Naini', null, 'Railway job without an exam', 'Pay the registration fee today and join next week.'),
  ('weather_watch', 'Jhunsi', null, 'झूँसी में आज शाम तेज़ आँधी की चेतावनी', 'छत पर रखा सामान उतार लें और पेड़ों के नीचे गाड़ी न खड़ी करें।'),
  ('traffic_grid', 'Naini', 'transport-1', 'नए यमुना पुल की एक लेन बंद', 'जोड़ों की मरम्मत तीन दिन चलेगी। दफ़्तर के समय पुराने पुल से जाएँ।'),
  ('flavor_trail', 'Chowk', 'bakery_sweets-1', 'लोकनाथ में मलइयो शुरू हो गया', 'सुबह नौ बजे तक खत्म हो जाता है। कुल्हड़ चालीस रुपये का है।'),
  ('street_alert', 'Allahpur', null, 'Open drain outside the primary school', 'The slab broke last week. Residents have put a bamboo pole in it as a warning.'),
  ('local_heroes', 'Daraganj', 'tourist_spot-1', 'नाविक ने डूबते बच्चे को बचाया', 'दशाश्वमेध घाट पर पैर फिसल गया था। बच्चा अब ठीक है।'),
  ('campus_corner', 'Katra', 'college-1', 'University library stays open till midnight', 'Until the exams end. Carry your identity card.'),
  ('darshan_daily', 'Daraganj', 'religious-1', 'बड़े हनुमान जी की आरती अब छह बजे', 'मंगलवार को कतार लंबी रहती है, थोड़ा पहले पहुँचें।'),
  ('health_alert', 'George Town', 'hospital-1', 'B negative blood needed today', 'Two units, for an operation this evening. Ask at the blood bank counter.'),
  ('to_let_watch', 'Mumfordganj', 'hotel_lodge-1', 'मम्फ़ोर्डगंज में छात्राओं के लिए कमरे खाली', 'फ़व्वारा चौराहे के पास तीन कमरे हैं। मकान मालिक नीचे रहते हैं।'),
  ('green_city', 'Civil Lines', 'tourist_spot-2', 'Two hundred saplings planted in Azad Park', 'Volunteers water them every Sunday at seven. Bring a bucket.'),
  ('town_hall', 'Civil Lines', 'govt_office-1', 'गृहकर पर छूट इस महीने के अंत तक', 'ज़ोन दफ़्तर शनिवार को भी खुलेगा। पिछली रसीद साथ ले जाएँ।'),
  ('heritage_corner', 'Civil Lines', 'heritage-1', 'Free heritage walk on Saturday', 'It starts at the cathedral at eight and ends at Khusro Bagh.'),
  ('lost_found', 'Phaphamau', null, 'टेम्पो में मार्कशीट की फ़ाइल मिली', 'नीली फ़ाइल फाफामऊ चौकी पर जमा कर दी है।'),
  ('sports_scene', 'Civil Lines', 'gym_fitness-1', 'Under-16 cricket trials at the stadium', 'Report on Monday at seven with a birth certificate.'),
  ('bazaar_buzz', 'Katra', 'shopping-1', 'कटरा में कपड़ों की सेल लगी', 'नेतराम चौराहे से आगे की दुकानों में। शाम को भीड़ रहती है।'),
  ('exam_updates', 'Katra', 'coaching-1', 'Admit cards for the state prelims are out', 'Check your centre: some have moved to Naini.'),
  ('stray_animals', 'Teliyarganj', null, 'सब्ज़ी मंडी के पास साँड़ ने दो लोगों को गिराया', 'निगम को बता दिया है। बच्चों को अकेले न भेजें।'),
  ('good_deed', 'Kareli', null, 'Auto driver returns a bag of wedding jewellery', 'He drove back six kilometres and took only the fare.'),
  ('admin_speak', 'Civil Lines', 'govt_office-2', 'राशन कार्ड सुधार का शिविर गुरुवार को', 'तहसील में दस से चार बजे तक। कोई फ़ीस नहीं लगेगी।'),
  ('road_construction', 'Ashok Nagar', null, 'Sewer work closes the main lane', 'Two-wheelers can pass. The contractor says ten days.'),
  ('temple_mosque_news', 'Chowk', 'religious-2', 'जामा मस्जिद की मीनार की मरम्मत पूरी', 'पूरब वाला दरवाज़ा फिर खुल गया है।'),
  ('culture_calendar', 'Civil Lines', 'entertainment-1', 'Three evenings of Hindi theatre', 'From Friday at the cultural centre. Entry is free.'),
  ('pollution_alert', 'Naini', null, 'हर रात कूड़ा जलाया जा रहा है', 'रेलवे लाइन के किनारे धुआँ भर जाता है। खिड़कियाँ बंद रखें।'),
  ('review_spot', 'George Town', 'clinic-1', 'The new dispensary is quick and clean', 'I waited ten minutes, and all the medicines were in stock.'),
  ('city_vibe', 'Naini', 'iconic_place-2', 'यमुना पुल पर नई रोशनी', 'शाम सात बजे बोट क्लब से सबसे अच्छा दिखता है।'),
  ('flood_waterlog', 'Allahpur', null, 'Burst main floods the lane behind the market', 'The water is ankle deep. Go round by the temple.'),
  ('jobs_board', 'Naini', 'college-2', 'आईटीआई में बुधवार को रोज़गार मेला', 'बारह कंपनियाँ आ रही हैं। दो फ़ोटो और मार्कशीट लाएँ।'),
  ('kids_family', 'Civil Lines', 'entertainment-2', 'Planetarium adds a Sunday morning show', 'In Hindi, at eleven. Children under five go free.'),
  ('fire_incident', 'Chowk', 'police_fire-2', 'गोदाम की आग बुझाई गई, कोई घायल नहीं', 'शॉर्ट सर्किट से लगी थी। गली शाम तक बंद रहेगी।'),
  ('pet_corner', 'Ashok Nagar', null, 'Four puppies need a home', 'Eight weeks old and vaccinated. Meet them at the park gate in the evening.'),
  ('chai_pe_charcha', 'Katra', 'cafe-1', 'शहर की सबसे अच्छी चाय कहाँ मिलती है?', 'मेरा वोट यूनिवर्सिटी रोड वाले ठेले को। आप बताइए।'),
  ('red_zone', 'Jhunsi', null, 'No lights in the railway underpass', 'It has been dark for a week. Take the main road after seven.'),
  ('rentals_board', 'Kareli', null, 'शादी के मौसम में टेंट का किराया बढ़ा', 'तारीख पक्की हो तो अभी बुक कर लें।'),
  ('youth_buzz', 'George Town', 'cafe-2', 'Open mic for poets this Friday', 'Five minutes each, in any language.'),
  ('city_poll', 'Civil Lines', 'shopping-2', 'क्या रविवार को एमजी मार्ग पर गाड़ियाँ बंद हों?', 'व्यापार मंडल ने सुझाव दिया है। अपनी राय कमेंट में लिखें।'),
  ('night_life', 'Civil Lines', 'fast_food-1', 'Food stalls may now stay open till one', 'Near the bus stand, on Fridays and Saturdays.'),
  ('lifeline', 'Mumfordganj', null, 'नलकूप खराब, टैंकर दोपहर में आएगा', 'मोटर जल गई है। कल तक ठीक होने की उम्मीद है।'),
  ('traffic_grid', 'Teliyarganj', 'transport-2', 'Signal at the crossing is dead again', 'Expect twenty minutes of jam around school time.'),
  ('health_alert', 'Phaphamau', 'clinic-2', 'आँखों की मुफ़्त जाँच का शिविर', 'रविवार को पंचायत भवन में। चश्मा भी वहीं मिलेगा।'),
  ('flavor_trail', 'Civil Lines', 'restaurant-1', 'A thali for sixty rupees near the High Court', 'Run by a women''s group, from noon to three.'),
  ('street_alert', 'Jhunsi', null, 'पुल के ढाल पर गहरा गड्ढा', 'रात में दिखता नहीं। बाइक धीरे चलाएँ।'),
  ('heritage_corner', 'Chowk', 'heritage-2', 'The clock tower tells the time again', 'A local watchmaker mended it after nine silent years.'),
  ('campus_corner', 'Teliyarganj', 'school-1', 'सरकारी स्कूल में कंप्यूटर लैब खुली', 'पुराने छात्रों ने बीस कंप्यूटर दिए हैं।'),
  ('marketplace_alert', 'Katra', 'bank-1', 'Shopkeepers, beware of fake payment screens', 'Wait for your own bank''s message before you hand anything over.'),
  ('darshan_daily', 'Daraganj', 'religious-3', 'नागवासुकी मंदिर में सोमवार को भंडारा', 'दोपहर बारह बजे से। सेवा करने वाले दस बजे पहुँचें।'),
  ('local_heroes', 'Naini', null, 'Vegetable seller''s daughter wins state gold', 'She ran the 800 metres in borrowed shoes.'),
  ('town_hall', 'Allahpur', null, 'कूड़ा गाड़ी का समय बदला', 'अब सुबह सात बजे आएगी। गीला और सूखा कूड़ा अलग रखें।'),
  ('bazaar_buzz', 'Ashok Nagar', 'grocery-1', 'The first red guavas are in', 'Sixty rupees a kilo at the Saturday market.'),
  ('good_deed', 'Daraganj', null, 'घाट पर रोज़ सौ लोगों को खिचड़ी', 'मोहल्ले के दस परिवार बारी-बारी से बनाते हैं।'),
  ('lost_found', 'Civil Lines', 'transport-3', 'Keys found on platform one', 'Three keys on a red ring, left at the enquiry counter.'),
  ('festival_updates', 'Jhunsi', 'tourist_spot-3', 'मेले में दुकानों का आवंटन सोमवार से', 'फ़ॉर्म मेला दफ़्तर में मिलेंगे।'),
  ('sports_scene', 'Naini', null, 'Sunday cycling group starts at the old bridge', 'Twenty easy kilometres. Any bicycle will do.'),
  ('admin_speak', 'Kareli', null, 'मतदाता सूची में नाम जुड़वाने का आखिरी हफ़्ता', 'अपने बूथ पर रविवार को फ़ॉर्म भरें।'),
  ('weather_watch', 'Phaphamau', null, 'Poor visibility on the Ganga bridge at dawn', 'Keep your headlights low and leave a gap.'),
  ('green_city', 'Mumfordganj', 'tourist_spot-4', 'कूड़े के ढेर की जगह बना छोटा पार्क', 'बच्चों ने दीवार पर चित्र भी बनाए हैं।');

create function pg_temp.post(n integer) returns uuid language sql
return ('44000000-0000-4000-8000-' || lpad(n::text, 12, '0'))::uuid;
-- The author of post n, or with a step somebody else.
create function pg_temp.neighbour(n integer, step integer default 0) returns uuid language sql
return ('00000000-0000-4000-8000-' || lpad((4 + (n + step) % 24)::text, 12, '0'))::uuid;

insert into city_news_posts (
  id, city_id, author_id, title, description, tag, category_key, neighborhood, images, created_at, expires_at
)
select pg_temp.post(n), 'prayagraj', pg_temp.neighbour(n), title, story, category, category, area,
  array_remove(array['http://localhost:8765/files/discover-photos/samples/' || photo || '.jpg'], null),
  posted, posted + interval '45 days'
from news, lateral (select now() - case n when 6 then 50 * 24 else n * n / 6 + 2 end * interval '1 hour' as posted) as time;

insert into city_news_votes (post_id, voter_id, type, weight)
select pg_temp.post(n), profiles.id,
  case when n in (3, 4, 5) and step > 1 then 'misleading' when (n + step) % 9 = 0 then 'outdated' else 'helpful' end,
  least(4, 1 + trust_rank / 100)
from news, generate_series(1, (n + 4) % 6) as step, profiles where profiles.id = pg_temp.neighbour(n, step);

insert into city_news_likes (post_id, user_id)
select pg_temp.post(n), pg_temp.neighbour(n, step) from news, generate_series(1, n * 11 % 13) as step;

insert into city_news_comments (post_id, author_id, body, created_at)
select pg_temp.post(n), pg_temp.neighbour(n, step),
  (array['जानकारी के लिए धन्यवाद।', 'Thanks, I have told my neighbours.', 'यह खबर पक्की है?'])[step],
  now() - (100 - step * 20) * interval '1 minute'
from news, generate_series(1, (n + 2) % 4) as step;

insert into city_news_comments (post_id, author_id, parent_id, body, created_at)
select post_id, post.author_id, asked.id, 'जी हाँ, मैंने खुद पता किया है।', asked.created_at + interval '10 minutes'
from city_news_comments as asked join city_news_posts as post on post.id = post_id where body like '%?';

insert into item_reports (module, item_id, city_id, reporter_id, reason)
select 'news', pg_temp.post(n), 'prayagraj', pg_temp.neighbour(n, step), reason
from (values (3, 3, 'fake'), (4, 5, 'scam')) as reported (n, reports, reason), generate_series(1, reports) as step;

update city_news_posts set is_pinned = true, pinned_until = now() + interval '7 days', tags = '{mela,diversion}'
where id = pg_temp.post(1);
update city_news_posts set community_note = 'बिजली विभाग के अनुसार कटौती केवल दस से दो बजे तक रहेगी।' where id = pg_temp.post(2);
update city_news_posts set moderation_status = 'under_review', report_count = 3 where id = pg_temp.post(3);
update city_news_posts set moderation_status = 'flagged', report_count = 5 where id = pg_temp.post(4);
update city_news_posts set status = 'removed', deleted_at = now() where id = pg_temp.post(5);
update city_news_posts set status = 'expired' where id = pg_temp.post(6);

drop table news;
drop function pg_temp.post, pg_temp.neighbour;
