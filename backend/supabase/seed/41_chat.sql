-- Farheen, the home baker (farheen_k@nuvato.test), and her people. It loads after the places, as one is shared in a chat.
create function pg_temp.person(n int) returns uuid language sql
return ('00000000-0000-4000-8000-' || lpad(n::text, 12, '0'))::uuid;
create function pg_temp.chat_id(n int) returns uuid language sql
return ('38000000-0000-4000-8000-' || lpad(n::text, 12, '0'))::uuid;

insert into friendships (id, requester_id, addressee_id, status, created_at, accepted_at, blocked_by, blocked_at)
select
  pg_temp.chat_id(n), pg_temp.person(requester), pg_temp.person(addressee), status, since,
  case status when 'accepted' then since end,
  case status when 'blocked' then pg_temp.person(addressee) end, case status when 'blocked' then since end
from (values
  (11, 6, 13, 'accepted', 720), (12, 15, 6, 'accepted', 480), (13, 6, 8, 'accepted', 240), (14, 19, 6, 'accepted', 72),
  (15, 11, 6, 'pending', 3), (16, 25, 6, 'pending', 26), (17, 6, 27, 'pending', 50), (18, 24, 6, 'blocked', 120)
) as tie (n, requester, addressee, status, hours), lateral (select now() - hours * interval '1 hour' as since) as time;

insert into friend_conversations (id, friendship_id, created_at) values
  (pg_temp.chat_id(1), pg_temp.chat_id(11), now() - interval '4 days'),
  (pg_temp.chat_id(2), pg_temp.chat_id(12), now() - interval '6 days');

-- Three days of planning a birthday. Farheen and Neha take turns; Neha's last five are unread.
insert into friend_messages (id, conversation_id, sender_id, content, is_read, read_at, delivered_at, created_at)
select
  pg_temp.chat_id(1000 + n::int), pg_temp.chat_id(1), pg_temp.person(case when n % 2 = 1 and n <= 125 then 6 else 13 end),
  words, n <= 125, case when n <= 125 then sent end, sent, sent
from string_to_table(
  'नेहा, कैसी हो?|बढ़िया! तुम बताओ|ठीक हूँ, आज तीन केक निकाले|वाह! एक मुझे भी चाहिए|किसके लिए?|मम्मी का जन्मदिन है|कब है?|'
  'इस इतवार को|कौन-सा वाला?|साठवाँ|अरे वाह, बड़ा मौक़ा है|हाँ, सरप्राइज़ रखना है|कितने लोग होंगे?|पच्चीस के आसपास|'
  'तो ढाई किलो ठीक रहेगा|कम तो नहीं पड़ेगा?|तीन कर लो, बच्चे भी होंगे|ठीक है, तीन किलो|फ़्लेवर?|उन्हें पाइनएप्पल पसंद है|'
  'रसमलाई वाला भी बनाती हूँ|वो कैसा होता है?|हल्का मीठा, केसर-पिस्ता|सुनकर ही भूख लग गई|कल चखने आ जाओ|पक्का|'
  'बिना अंडे का?|हाँ, बिल्कुल|शुगर तो नहीं है उन्हें?|थोड़ी है|चीनी आधी रखूँगी|Perfect|ऊपर क्या लिखना है?|सोचकर बताती हूँ|'
  'कोई जल्दी नहीं|कितने का पड़ेगा?|तुमसे क्या लूँ|नहीं, पूरा लेना होगा|अच्छा, 2100 दे देना|Done|अब ओवन देख लूँ|जाओ, कल मिलते हैं|'
  'शुभ रात्रि|Good night|सुप्रभात!|आज कितनी ठंड है|कोहरे में पुल ही नहीं दिखा|मेरे दो मरीज़ नहीं आए|तो जल्दी आ जाओ|चार बजे?|'
  'चलेगा|गली कौन-सी है?|मस्जिद के बाद दूसरी|नीला गेट?|हाँ वही|स्कूटी खड़ी हो जाएगी?|अंदर कर लेना|निकल रही हूँ|चाय चढ़ा दी|'
  'फाटक बंद है|आराम से आओ|पहुँच गई|आई!|घर आ गई। रसमलाई वाला ही फ़ाइनल|कहा था न|भैया को भी पसंद आया|शुक्रिया|'
  'सजावट का क्या करूँ?|गेंदे के फूल लगाओ|कहाँ मिलेंगे?|नैनी की मंडी में, सुबह|कितने बजे तक?|आठ से पहले|उठना पड़ेगा|'
  'मेहंदी भी रखोगी?|अच्छा आइडिया है|ज़ोया से कह दूँ?|हाँ, पूछ लो|वो दोपहर में ख़ाली है|बुला लो|खाना कहाँ से आएगा?|'
  'घर पर ही बनेगा|क्या-क्या?|कचौड़ी, दम आलू, खीर|फिर तो मैं भी रुकूँगी|तुम्हें तो रुकना ही है|कल बात करते हैं|ठीक है|'
  'उठ गईं?|कब से|मंडी गई थीं?|भैया के साथ|भीड़ थी?|बहुत|'
  'फूल मिल गए?|हाँ, ऑर्डर दे दिया|कितने के?|छह सौ के|सही दाम है|केक पर लिखना: हमारी प्यारी माँ|हिंदी में?|हाँ|रंग?|'
  'हल्का पीला|मोमबत्ती मैं रख दूँगी|छह और शून्य वाली|हाँ हाँ|फ़्रिज में कितनी देर रहेगा?|पूरा दिन|लेने कब आऊँ?|मैं ले आऊँगी|'
  'अकेले कैसे?|आरिफ़ भाई के ऑटो से|किराया मैं दूँगी|देखा जाएगा|मम्मी को शक हो गया है|कैसे?|मौसी ने फ़ोन कर दिया|हाय अल्लाह|'
  'बात टाल दी मैंने|उन्हें सुबह बाहर ले जाओ|कहाँ ले जाऊँ?|संगम घुमा लाओ|नाव भी हो जाएगी|तब तक हम घर सजा देंगे|'
  'पापा मान गए|वो मम्मी को नौ बजे ले जाएँगे|तुम दस तक आ जाना|चाबी पड़ोस में रहेगी|केक की फ़ोटो ज़रूर भेजना 🎂',
  '|'
) with ordinality as line (words, n),
  lateral (
    select now() - (2 - (n - 1) / 44) * interval '1 day' - (47 - (n - 1) % 44) * interval '2 minutes' as sent
  ) as time;

update friend_messages set reply_to_id = pg_temp.chat_id(1122) where id = pg_temp.chat_id(1123);
update friend_messages set reactions = jsonb_build_object('❤️', jsonb_build_array(pg_temp.person(13)))
where id = pg_temp.chat_id(1125);
update friend_messages
set
  content = place_name || E'\n' || link,
  metadata = jsonb_build_object('share', true, 'kind', 'discover_place', 'id', places.id, 'name', place_name, 'url', link)
from places, lateral (select 'https://nuvato.example/discover/' || places.id as link) as share
where friend_messages.id = pg_temp.chat_id(1123) and place_name = 'Triveni Sangam';

insert into friend_messages (id, conversation_id, sender_id, content, is_read, read_at, delivered_at, created_at)
select pg_temp.chat_id(2000 + n), pg_temp.chat_id(2), pg_temp.person(sender), words, true, sent, sent, sent
from (values
  (1, 6, 'ज़ोया, इतवार को मेहंदी लगा सकोगी?'), (2, 15, 'दोपहर में ख़ाली हूँ, आपा'), (3, 6, 'ठीक है, पता भेजती हूँ')
) as line (n, sender, words), lateral (select now() - interval '25 hours' + n * interval '3 minutes' as sent) as time;

insert into chat_thread_state (user_id, module, thread_id, last_read_at)
select reader, 'friend', conversation_id, max(created_at) filter (where is_read or sender_id = reader)
from friend_messages, lateral (
  select unnest(array[user_a, user_b]) as reader from friend_conversations where id = conversation_id
) as two
group by reader, conversation_id;

drop function pg_temp.person, pg_temp.chat_id;
