-- The places of Prayagraj. The sights are real, the shops are made up. `npm run photos` draws the pictures;
-- `photo` says which of its category's stands first. A search reads the name and the short description, so between
-- them they hold both scripts and the everyday word for the place (पुलिस, स्कूल, अस्पताल).
create temporary table listed (
  n int generated always as identity, category text, neighborhood text, photo int, name text, about text, tags text,
  is_new boolean not null default false
);
insert into listed (category, neighborhood, photo, name, about, tags) values
  ('restaurant', 'civil_lines', 1, 'संगम रसोई', 'Sangam Rasoi: केले के पत्ते पर पूरा खाना। यहाँ की दाल सबसे मशहूर है।', 'thali, family'),
  ('restaurant', 'civil_lines', 3, 'The Neem Tree', 'बगीचे वाला रेस्टोरेंट, लकड़ी के ओवन का पिज़्ज़ा। Quiet on weekdays.', 'garden, pizza'),
  ('restaurant', 'civil_lines', 1, 'Red Oven', 'तंदूरी और रोल देर रात तक, सिनेमा के सामने वाला रेस्टोरेंट।', 'tandoori, late night'),
  ('restaurant', 'katra', 1, 'अपना ढाबा', 'Apna Dhaba: छात्रों की पसंद, 80 रुपये में भरपेट थाली।', 'thali, cheap'),
  ('restaurant', 'katra', 3, 'लक्ष्मी भोजनालय', 'Lakshmi Bhojanalaya: शुद्ध शाकाहारी भोजनालय, बिना प्याज़-लहसुन का खाना भी।', 'pure veg'),
  ('restaurant', 'chowk', 1, 'दादी की रसोई', 'Dadi ki Rasoi: पुराने चौक में घर जैसा खाना, दोपहर में जल्दी आएँ।', 'home food'),
  ('restaurant', 'kareli', 3, 'Nawab''s Kitchen', 'अवधी कबाब और निहारी, जुमे को बिरयानी। Friday is biryani day.', 'biryani, kebab'),
  ('restaurant', 'kareli', 1, 'ज़ायक़ा-ए-अवध', 'Zayka-e-Awadh: गलौटी कबाब और शीरमाल।', 'kebab, mughlai'),
  ('restaurant', 'george_town', 3, 'Southern Spice', 'डोसा, इडली और फ़िल्टर कॉफ़ी, सुबह सात बजे से।', 'dosa, breakfast'),
  ('restaurant', 'allahpur', 1, 'तृप्ति रेस्टोरेंट', 'Tripti Restaurant: पूरे परिवार के लिए पनीर और चाइनीज़ खाना।', 'family, chinese'),
  ('restaurant', 'naini', 3, 'ब्रिज व्यू ढाबा', 'Bridge View Dhaba: नैनी पुल के पास, तंदूर से सीधे गरम रोटी।', 'dhaba, highway'),
  ('restaurant', 'jhunsi', 1, 'गंगा किनारे', 'Ganga Kinare: नदी का नज़ारा और मिट्टी के चूल्हे की लिट्टी।', 'litti, river'),
  ('restaurant', 'teliyarganj', 1, 'पंजाबी तड़का', 'Punjabi Tadka: सर्दी में सरसों का साग, गर्मी में लस्सी।', 'punjabi'),
  ('restaurant', 'ashok_nagar', 3, 'Olive Room', 'छोटा इटैलियन रेस्टोरेंट। Eight tables, book for the weekend.', 'italian, pasta'),

  ('cafe', 'civil_lines', 1, 'Verandah Coffee', 'पुराना बंगला, बेंत की कुर्सियाँ और कड़क कॉफ़ी।', 'coffee, old bungalow'),
  ('cafe', 'civil_lines', 3, 'The Reading Cup', 'पुरानी किताबों वाला कैफ़े। जितनी देर चाहें बैठिए।', 'books, wifi'),
  ('cafe', 'civil_lines', 1, 'Loaf and Leaf', 'टोस्ट और आइस्ड टी का कैफ़े। Plugs at every table.', 'wifi, breakfast'),
  ('cafe', 'katra', 1, 'चाय पर चर्चा', 'Chai par Charcha: विश्वविद्यालय के सामने कुल्हड़ वाली चाय।', 'kulhad chai, students'),
  ('cafe', 'katra', 3, 'Notebook Cafe', 'कल परीक्षा है? यह कैफ़े रात ग्यारह तक खुला है।', 'students, wifi'),
  ('cafe', 'george_town', 1, 'Blue Door', 'मेडिकल कॉलेज के पीछे कोल्ड कॉफ़ी और बोर्ड गेम।', 'board games'),
  ('cafe', 'mumfordganj', 3, 'अड्डा 211', 'Adda 211: ओपन माइक हर शनिवार, चाय हर दिन।', 'open mic, music'),
  ('cafe', 'allahpur', 1, 'Ginger & Co.', 'चौदह तरह की चाय, एक तरह का बिस्कुट।', 'tea'),
  ('cafe', 'teliyarganj', 1, 'Campus Brew', 'इंजीनियरिंग कॉलेज के पास सस्ती कॉफ़ी।', 'coffee, students'),
  ('cafe', 'ashok_nagar', 3, 'Marigold', 'पौधों से भरी छत पर कैफ़े। Dogs are welcome.', 'dog friendly, terrace'),
  ('cafe', 'daraganj', 1, 'घाट कैफ़े', 'Ghat Cafe: सुबह की चाय और नाव देखने की सबसे अच्छी जगह।', 'river, chai'),
  ('cafe', 'naini', 1, 'Station Road Chai', 'अदरक वाली चाय और बन-मक्खन, सुबह पाँच बजे से।', 'bun maska, chai'),

  ('fast_food', 'civil_lines', 1, 'रोल जंक्शन', 'Roll Junction: बड़े तवे से उतरते अंडा और पनीर रोल।', 'rolls'),
  ('fast_food', 'civil_lines', 3, 'मोमो लेन', 'Momo Lane: स्टीम, फ़्राई या सूप वाले मोमो। हरी चटनी ज़रूर माँगें।', 'momos'),
  ('fast_food', 'katra', 1, 'कटरा चाट भंडार', 'Katra Chaat: टमाटर चाट और गोलगप्पे, शाम पाँच के बाद।', 'chaat, golgappa'),
  ('fast_food', 'katra', 3, 'बर्गर पॉइंट', 'Burger Point: छात्रों की जेब के हिसाब से बर्गर।', 'burger'),
  ('fast_food', 'chowk', 1, 'कचौड़ी गली', 'देसी घी की कचौड़ी और आलू की सब्ज़ी, सुबह ग्यारह तक।', 'kachori, breakfast'),
  ('fast_food', 'chowk', 3, 'लस्सी कॉर्नर', 'Lassi Corner: मलाई वाली लस्सी, गर्मियों में लंबी लाइन।', 'lassi'),
  ('fast_food', 'kareli', 1, 'Wasim Biryani', 'बिरयानी सिर्फ़ शुक्र और शनि को, देग ख़ाली होने तक।', 'biryani'),
  ('fast_food', 'kareli', 3, 'शामी कबाब सेंटर', 'पराठे के साथ शामी कबाब, रात एक बजे तक।', 'kebab, late night'),
  ('fast_food', 'allahpur', 1, 'डोसा एक्सप्रेस', 'Dosa Express: मसाला डोसा तीन मिनट में।', 'dosa'),
  ('fast_food', 'mumfordganj', 3, 'पाव भाजी हाउस', 'Pav Bhaji House: मक्खन, और मक्खन, और थोड़ी भाजी।', 'pav bhaji'),
  ('fast_food', 'teliyarganj', 1, 'हॉस्टल टिफ़िन', 'Hostel Tiffin: हॉस्टल के बगल में नौ तरह की मैगी।', 'maggi, students'),
  ('fast_food', 'naini', 1, 'चटकारा', 'Chatkara: दही बड़ा, पापड़ी चाट और आलू टिक्की।', 'chaat'),
  ('fast_food', 'jhunsi', 3, 'Highway Pizza', 'बस स्टॉप पर पतला पिज़्ज़ा। पहले से ऑर्डर कर दें।', 'pizza'),

  ('bakery_sweets', 'civil_lines', 1, 'Bertie''s Oven', 'पुरानी बेकरी, 1936 की विधि से बना प्लम केक।', 'cake, old shop'),
  ('bakery_sweets', 'civil_lines', 3, 'Sugar Street', 'जन्मदिन का केक, एक दिन पहले बता दें।', 'birthday cake'),
  ('bakery_sweets', 'chowk', 3, 'हीरा हलवाई', 'Heera Halwai: इमरती और बालूशाही, तीन पीढ़ियों से।', 'imarti, mithai'),
  ('bakery_sweets', 'chowk', 1, 'मिठास', 'Mithas: ताज़ा पेड़ा और खोया। त्योहार पर पहले से बता दें।', 'peda, mithai'),
  ('bakery_sweets', 'katra', 3, 'कामधेनु स्वीट्स', 'Kamdhenu Sweets: शुद्ध दूध की मिठाई और समोसे।', 'samosa, mithai'),
  ('bakery_sweets', 'kareli', 1, 'Farheen Bakes', 'घर के बने केक, कहने पर बिना अंडे के। Eggless on request.', 'eggless, home baker'),
  ('bakery_sweets', 'george_town', 1, 'Crumbs', 'बेकरी के बिस्कुट रोज़, ब्रेड मंगल और शुक्र को।', 'cookies, bread'),
  ('bakery_sweets', 'allahpur', 3, 'रस माधुरी', 'Ras Madhuri: छेने की मिठाइयाँ और ताज़ा दही।', 'rasgulla, dahi'),
  ('bakery_sweets', 'mumfordganj', 1, 'स्वीट कॉर्नर', 'Sweet Corner: मिठाई की दुकान, शाम छह बजे गरम गुलाब जामुन।', 'gulab jamun'),
  ('bakery_sweets', 'daraganj', 3, 'प्रयाग प्रसाद भंडार', 'संगम जाने वालों के लिए पेड़ा, लाई और इलायची दाना।', 'prasad'),
  ('bakery_sweets', 'naini', 1, 'मॉडर्न बेकरी', 'Modern Bakery: रस्क, खारी और बन, सुबह पाँच बजे से।', 'rusk, buns'),
  ('bakery_sweets', 'ashok_nagar', 1, 'La Petite', 'फ़्रेंच बेकरी। Croissants sell out before ten.', 'croissant'),

  ('grocery', 'chowk', 1, 'Kesarwani Kirana', 'केसरवानी किराना: सूखे मेवे, मसाले और दालें, चौक में तीसरी पीढ़ी।', 'dry fruits, spices'),
  ('grocery', 'chowk', 3, 'मसाला मंडी', 'Masala Mandi: साबुत मसाले सामने पिसवाएँ।', 'spices'),
  ('grocery', 'civil_lines', 1, 'Daily Basket', 'किराना, ताज़ा दूध और पनीर एक ही सुपरमार्केट में।', 'supermarket'),
  ('grocery', 'katra', 3, 'विद्यार्थी जनरल स्टोर', 'Vidyarthi Store: छोटे पैकेट, उधार डायरी।', 'students'),
  ('grocery', 'allahpur', 1, 'हरी सब्ज़ी भंडार', 'Green Grocer: फाफामऊ की सब्ज़ी, रोज़ सुबह सात बजे।', 'vegetables'),
  ('grocery', 'mumfordganj', 3, 'श्री राम प्रोविज़न', 'Shri Ram Provision: आटा, चावल और तेल, घर तक।', 'home delivery'),
  ('grocery', 'george_town', 1, 'नुक्कड़ किराना', 'Corner Needs: जो भूल गए, वह रात ग्यारह बजे तक यहाँ मिलेगा।', 'late night'),
  ('grocery', 'kareli', 1, 'अल नूर किराना स्टोर', 'Al Noor Store: खजूर, चावल और रसोई का सारा सामान।', 'dates, rice'),
  ('grocery', 'teliyarganj', 3, 'सहकारी भंडार', 'Sahkari Bhandar: सरकारी दाम पर दाल और चीनी।', 'ration'),
  ('grocery', 'naini', 1, 'नैनी सुपर मार्ट', 'Naini Super Mart: दो मंज़िल किराना, सामने पार्किंग।', 'supermarket, parking'),
  ('grocery', 'jhunsi', 3, 'गाँव से', 'Gaon Se: गुड़, सत्तू और सरसों का तेल सीधे किसानों से।', 'gur, sattu'),
  ('grocery', 'phaphamau', 1, 'अमरूद मंडी', 'इलाहाबादी अमरूद, नवंबर से फ़रवरी तक। Guavas by the crate.', 'guava, fruit'),
  ('grocery', 'ashok_nagar', 1, 'Organic Shelf', 'छोटे किसानों का जैविक अनाज, पूरी तौल।', 'organic'),

  ('shopping', 'civil_lines', 1, 'Sangam Square', 'चार मंज़िल का मॉल: कपड़े, जूते और फ़ूड कोर्ट।', 'mall, food court'),
  ('shopping', 'civil_lines', 3, 'सरदार पटेल मार्केट', 'Sardar Patel Arcade: इलेक्ट्रॉनिक सामान और घड़ियाँ। थोड़ा मोलभाव करें।', 'electronics'),
  ('shopping', 'civil_lines', 2, 'खादी कॉर्नर', 'Khadi Corner: खादी के कुर्ते और शॉल, अक्टूबर में छूट।', 'khadi, kurta'),
  ('shopping', 'chowk', 2, 'साड़ी महल', 'Saree Mahal: बनारसी और सूती साड़ियाँ, एक ही छत के नीचे।', 'saree, wedding'),
  ('shopping', 'chowk', 2, 'Soni Silver House', 'चाँदी की पायल और मरम्मत। Silver by weight.', 'silver, jewellery'),
  ('shopping', 'chowk', 2, 'लोकनाथ बैंगल्स', 'Loknath Bangles: हर साड़ी के रंग की चूड़ियाँ, मिठाई वाली गली में।', 'bangles'),
  ('shopping', 'katra', 2, 'कटरा फ़ुटवियर', 'Katra Footwear: जूते-चप्पल, 200 रुपये से।', 'shoes, cheap'),
  ('shopping', 'katra', 3, 'University Book Lane', 'नई और पुरानी किताबें। पढ़कर वापस भी बेच सकते हैं।', 'books'),
  ('shopping', 'kareli', 2, 'ज़री एम्पोरियम', 'Zari Emporium: ज़री और ज़रदोज़ी के कपड़े, ऑर्डर पर।', 'zari, wedding'),
  ('shopping', 'naini', 1, 'यमुना मॉल', 'Yamuna Mall: सिनेमा, गेम और सर्दी के कपड़े।', 'mall, cinema'),
  ('shopping', 'jhunsi', 2, 'मिट्टी', 'Mitti: दीये, कुल्हड़ और गमले, कुम्हार से सीधे।', 'pottery, diya'),
  ('shopping', 'mumfordganj', 2, 'Little Steps', 'बारह साल तक के बच्चों के कपड़े।', 'kids'),

  ('hospital', 'civil_lines', 1, 'मिशन रोड अस्पताल', 'Mission Road Hospital: 120 बिस्तर, इमरजेंसी दिन-रात।', 'emergency, icu'),
  ('hospital', 'civil_lines', 2, 'आशीर्वाद नर्सिंग होम', 'Ashirwad Nursing Home: प्रसूति और बाल रोग का अस्पताल।', 'maternity'),
  ('hospital', 'george_town', 3, 'मेडिकल कॉलेज अस्पताल', 'Medical College Hospital: बड़ा सरकारी अस्पताल, पर्ची सुबह आठ बजे से।', 'public, emergency'),
  ('hospital', 'george_town', 1, 'ज़िला महिला अस्पताल', 'City Women''s Hospital: महिलाओं और नवजात बच्चों का सरकारी इलाज।', 'women, maternity'),
  ('hospital', 'katra', 2, 'दृष्टि नेत्र अस्पताल', 'Drishti Eye Hospital: मोतियाबिंद का ऑपरेशन, हर महीने मुफ़्त शिविर।', 'eyes'),
  ('hospital', 'kareli', 3, 'शिफ़ा अस्पताल', 'Shifa Hospital: हड्डी और सामान्य रोग।', 'bones'),
  ('hospital', 'naini', 2, 'नैनी ट्रॉमा सेंटर', 'Naini Trauma Centre: हाईवे पर अस्पताल, दस मिनट में एंबुलेंस।', 'trauma, ambulance'),
  ('hospital', 'jhunsi', 3, 'सामुदायिक स्वास्थ्य केंद्र', 'Community Health Centre: सरकारी अस्पताल, टीके और जाँच मुफ़्त।', 'public, vaccines'),
  ('hospital', 'phaphamau', 1, 'गंगा पार अस्पताल', 'Ganga Paar Hospital: नदी के इस पार का अकेला ब्लड बैंक।', 'blood bank'),
  ('hospital', 'teliyarganj', 2, 'Rotary Heart Centre', 'दिल का अस्पताल, जाँच समय लेकर। By appointment.', 'heart'),
  ('hospital', 'ashok_nagar', 3, 'Ashok Child Care', 'बच्चों का अस्पताल, रात में भी डॉक्टर।', 'children'),
  ('hospital', 'mumfordganj', 1, 'स्वास्थ्य अस्पताल', 'Swasthya Hospital: ऑपरेशन, डायलिसिस और अच्छी कैंटीन।', 'dialysis'),

  ('clinic', 'mumfordganj', 1, 'Agarwal Physiotherapy', 'कमर, घुटने और कंधे का इलाज। डॉक्टर शाम को घर भी आती हैं।', 'physiotherapy, home visit'),
  ('clinic', 'civil_lines', 3, 'Smile Dental Studio', 'दाँतों के डॉक्टर, बिना डर के रूट कैनाल। Cards accepted.', 'dentist'),
  ('clinic', 'civil_lines', 1, 'Skin & Glow', 'त्वचा के डॉक्टर, सिर्फ़ समय लेकर।', 'skin'),
  ('clinic', 'katra', 3, 'डॉक्टर पाठक क्लिनिक', 'Dr. Pathak Clinic: सामान्य रोग, 100 रुपये फ़ीस, शाम को भीड़।', 'general'),
  ('clinic', 'george_town', 1, 'Little Hearts', 'बच्चों की डॉक्टर, पूरी बात धीरज से सुनती हैं।', 'children'),
  ('clinic', 'george_town', 3, 'Town Orthopaedics', 'हड्डी के डॉक्टर, प्लास्टर और एक्स-रे एक ही जगह।', 'bones, x-ray'),
  ('clinic', 'chowk', 1, 'वैद्य जी औषधालय', 'Vaidya Ji: आयुर्वेद, नाड़ी देखकर दवा।', 'ayurveda'),
  ('clinic', 'kareli', 3, 'नूर आई क्लिनिक', 'Noor Eye Clinic: आँखों के डॉक्टर, चश्मा एक दिन में।', 'eyes, glasses'),
  ('clinic', 'allahpur', 1, 'जच्चा-बच्चा क्लिनिक', 'Mother & Child Clinic: दो महिला डॉक्टर, सुबह और शाम।', 'women'),
  ('clinic', 'naini', 3, 'नैनी डेंटल केयर', 'Naini Dental Care: दाँतों के डॉक्टर, इलाज किस्तों में।', 'dentist'),
  ('clinic', 'teliyarganj', 1, 'शांति होम्योपैथी', 'Shanti Homeopathy: चालीस साल से वही डॉक्टर, वही मीठी गोलियाँ।', 'homeopathy'),
  ('clinic', 'ashok_nagar', 3, 'Mind Matters', 'मन के डॉक्टर, बात करने से मदद मिलती है। Hindi and English.', 'counselling'),

  ('pharmacy', 'civil_lines', 1, 'लाइफ़ लाइन केमिस्ट', 'Life Line Chemist: दवा की दुकान, रात भर खुली।', '24 hours'),
  ('pharmacy', 'george_town', 3, 'कॉलेज गेट मेडिकोज़', 'College Gate Medicos: गेट के सामने, दवा 24 घंटे।', '24 hours'),
  ('pharmacy', 'katra', 1, 'गुप्ता मेडिकल हॉल', 'Gupta Medical Hall: पर्चा व्हाट्सऐप करें, दवा घर पर।', 'home delivery'),
  ('pharmacy', 'chowk', 3, 'जनता दवाखाना', 'Janta Dawakhana: थोक दाम पर दवाएँ।', 'wholesale'),
  ('pharmacy', 'kareli', 1, 'Care Pharmacy', 'इंसुलिन फ़्रिज में, करेली में दवा घर तक।', 'insulin'),
  ('pharmacy', 'allahpur', 3, 'जन औषधि केंद्र', 'Jan Aushadhi: जेनेरिक दवाएँ, आधे से कम दाम।', 'generic, cheap'),
  ('pharmacy', 'mumfordganj', 1, 'Wellness Corner', 'दवाएँ, मास्क और बच्चों का आहार।', 'baby food'),
  ('pharmacy', 'naini', 3, 'नैनी मेडिकोज़', 'Naini Medicos: पुल से उतरते ही दवा की दुकान।', 'highway'),
  ('pharmacy', 'jhunsi', 1, 'संजीवनी मेडिकल', 'Sanjeevani: दवा रविवार को भी।', 'sunday'),
  ('pharmacy', 'phaphamau', 3, 'किसान मेडिकल', 'Kisan Medical: इंसानों की दवा भी, गाय-बकरी की भी।', 'animals'),
  ('pharmacy', 'teliyarganj', 1, 'Apex Chemist', 'दवा, सर्जिकल सामान और किराये पर व्हीलचेयर।', 'surgical'),
  ('pharmacy', 'daraganj', 3, 'प्रयाग मेडिकल स्टोर', 'Prayag Medical: संगम जाने वालों के लिए दवा और मरहम-पट्टी।', 'first aid'),

  ('school', 'civil_lines', 1, 'St. Catherine''s School', 'लड़कियों का स्कूल, नर्सरी से बारहवीं तक।', 'girls, icse'),
  ('school', 'civil_lines', 2, 'Hillside Boys'' School', 'लड़कों का स्कूल: बड़ा मैदान, पुराने पेड़, सख़्त घंटी।', 'boys, cricket'),
  ('school', 'george_town', 1, 'जगत विद्या मंदिर', 'Jagat Vidya Mandir: हिंदी माध्यम स्कूल, कक्षा 1 से 10।', 'hindi medium'),
  ('school', 'katra', 2, 'राजकीय बालिका इंटर कॉलेज', 'Government Girls School: लड़कियों का सरकारी स्कूल, कक्षा 6 से 12।', 'government, girls'),
  ('school', 'allahpur', 1, 'Little Flower Nursery', 'तीन से छह साल के बच्चों का स्कूल, सिर्फ़ सुबह।', 'nursery'),
  ('school', 'mumfordganj', 2, 'महर्षि पब्लिक स्कूल', 'Maharshi Public School: सीबीएसई, नैनी और झूँसी तक बस।', 'cbse, bus'),
  ('school', 'teliyarganj', 1, 'केंद्रीय विद्यालय रोड स्कूल', 'Kendriya Vidyalaya Road School: तबादले वाले परिवारों के लिए साल भर दाख़िला।', 'cbse'),
  ('school', 'kareli', 2, 'इक़रा पब्लिक स्कूल', 'Iqra Public School: अंग्रेज़ी और उर्दू, दसवीं तक।', 'urdu, english'),
  ('school', 'naini', 1, 'Riverside Convent', 'संगीत और विज्ञान की लैब के लिए मशहूर स्कूल।', 'icse, music'),
  ('school', 'jhunsi', 2, 'प्राथमिक विद्यालय झूँसी', 'Primary School Jhunsi: सरकारी स्कूल, दोपहर का भोजन।', 'government, primary'),
  ('school', 'phaphamau', 1, 'गंगा वैली स्कूल', 'Ganga Valley School: गाँव के बच्चों के लिए हॉस्टल भी।', 'hostel'),
  ('school', 'ashok_nagar', 2, 'Open Sky School', 'बिना यूनिफ़ॉर्म का स्कूल, ख़ूब मिट्टी और रंग।', 'art'),

  ('college', 'katra', 1, 'University of Allahabad', 'इलाहाबाद विश्वविद्यालय: पुराना सीनेट हॉल और उसका बरगद।', 'university, senate hall'),
  ('college', 'katra', 2, 'म्योर सेंट्रल कॉलेज', 'Muir Central Hall: 1886 की मीनार, अब विज्ञान संकाय।', 'science, historic'),
  ('college', 'teliyarganj', 3, 'Institute of Technology', 'इंजीनियरिंग कॉलेज। मिलने वाले मुख्य गेट पर आएँ।', 'engineering'),
  ('college', 'george_town', 3, 'मेडिकल कॉलेज', 'Medical College: दाख़िला नीट से।', 'medicine'),
  ('college', 'civil_lines', 1, 'यमुना क्रिश्चियन कॉलेज', 'Yamuna Christian College: नदी के किनारे, अपना बोट क्लब।', 'arts, river'),
  ('college', 'naini', 3, 'कृषि विश्वविद्यालय', 'Agriculture University: खेत, गौशाला और पौधों की दुकान।', 'agriculture'),
  ('college', 'jhunsi', 1, 'गणित संस्थान', 'Institute of Mathematics: गंगा पार का शांत कैंपस।', 'mathematics'),
  ('college', 'mumfordganj', 3, 'महिला डिग्री कॉलेज', 'Mahila Degree College: बीए, बी.कॉम और बी.एड।', 'women'),
  ('college', 'chowk', 1, 'सिटी लॉ कॉलेज', 'City Law College: शाम की कक्षाएँ।', 'law, evening'),
  ('college', 'phaphamau', 3, 'राजर्षि मुक्त विश्वविद्यालय', 'Rajarshi Open University: घर से पढ़ाई, साल में दो बार परीक्षा।', 'open university'),
  ('college', 'allahpur', 1, 'नर्सिंग कॉलेज', 'Nursing College: बी.एससी नर्सिंग, छात्रावास सहित।', 'nursing, hostel'),

  ('coaching', 'katra', 1, 'संकल्प आईएएस', 'Sankalp IAS: यूपीपीसीएस की कोचिंग, दो साल का कोर्स।', 'upsc, pcs'),
  ('coaching', 'katra', 2, 'Formula Physics', 'JEE और NEET की कोचिंग, एक बैच में साठ छात्र।', 'jee, neet'),
  ('coaching', 'katra', 1, 'Rank One SSC', 'एसएससी की कोचिंग, टेस्ट हर रविवार।', 'ssc, tests'),
  ('coaching', 'civil_lines', 3, 'Asha Spoken English', 'अंग्रेज़ी बोलने की कोचिंग: दस लोग, हफ़्ते में तीन शाम।', 'english, evening'),
  ('coaching', 'civil_lines', 2, 'Bank Ready', 'क्लर्क और पीओ परीक्षा की कोचिंग, पढ़ने का कमरा भी।', 'bank exams'),
  ('coaching', 'allahpur', 1, 'दृष्टिकोण क्लासेज़', 'Drishtikon: हिंदी माध्यम से सिविल सेवा की कोचिंग।', 'hindi medium'),
  ('coaching', 'mumfordganj', 3, 'Code Chowk', 'आठवीं से ऊपर के लिए कंप्यूटर कोचिंग। Python and web design.', 'coding'),
  ('coaching', 'teliyarganj', 2, 'GATE Circle', 'तीन पुराने टॉपरों की कोचिंग।', 'gate'),
  ('coaching', 'phaphamau', 1, 'Nidhi Maths Tuition', 'गणित की ट्यूशन, कक्षा 6 से 10।', 'maths, tuition'),
  ('coaching', 'teliyarganj', 3, 'Swati Kathak Kendra', 'कथक की कक्षाएँ, सात साल से ऊपर।', 'kathak, dance'),
  ('coaching', 'chowk', 1, 'फ़ातिमा उर्दू क्लास', 'Fatima Urdu Class: उर्दू और अरबी, बिल्कुल शुरू से।', 'urdu'),
  ('coaching', 'naini', 2, 'टैली पॉइंट', 'Tally Point: नब्बे दिन में अकाउंट और जीएसटी की कोचिंग।', 'tally, gst'),

  ('govt_office', 'civil_lines', 1, 'Nagar Nigam', 'नगर निगम: जन्म प्रमाण पत्र, गृहकर और सफ़ाई की शिकायत।', 'birth certificate, tax'),
  ('govt_office', 'civil_lines', 2, 'प्रधान डाकघर', 'Head Post Office: पार्सल, बचत खाता और आधार, चार बजे तक।', 'post, aadhaar'),
  ('govt_office', 'civil_lines', 3, 'पासपोर्ट सेवा केंद्र', 'Passport Seva Kendra: समय पर आएँ, असली काग़ज़ साथ लाएँ।', 'passport'),
  ('govt_office', 'katra', 1, 'कलेक्ट्रेट', 'Collectorate: आय, जाति और निवास प्रमाण पत्र।', 'certificates'),
  ('govt_office', 'katra', 2, 'तहसील सदर', 'Tehsil Sadar: खसरा-खतौनी और ज़मीन के काग़ज़।', 'land records'),
  ('govt_office', 'george_town', 3, 'बिजली उपकेंद्र', 'Electricity Sub-Station Office: बिजली का बिल, नया कनेक्शन।', 'electricity'),
  ('govt_office', 'daraganj', 1, 'जलकल दफ़्तर', 'Jal Kal Office: पानी की शिकायत, टैंकर बुकिंग।', 'water'),
  ('govt_office', 'naini', 2, 'आरटीओ नैनी', 'Regional Transport Office: ड्राइविंग लाइसेंस और नंबर प्लेट।', 'driving licence'),
  ('govt_office', 'jhunsi', 3, 'ब्लॉक दफ़्तर बहादुरपुर', 'Block Office Bahadurpur: मनरेगा, पेंशन और राशन कार्ड।', 'ration card'),
  ('govt_office', 'teliyarganj', 1, 'रोज़गार दफ़्तर', 'Employment Exchange: रोज़गार मेला हर महीने की पंद्रह तारीख़ को।', 'jobs'),
  ('govt_office', 'phaphamau', 2, 'कृषि विज्ञान केंद्र', 'Krishi Vigyan Kendra: किसानों के लिए बीज और मिट्टी की जाँच।', 'farmers'),

  ('police_fire', 'civil_lines', 1, 'पुलिस थाना सिविल लाइंस', 'Civil Lines Police Station: मुसीबत में 112 मिलाएँ।', 'police, 112'),
  ('police_fire', 'civil_lines', 2, 'मुख्य फ़ायर स्टेशन', 'Central Fire Station: पुलिस की दमकल सेवा। आग लगे तो 101 मिलाएँ।', 'fire, 101'),
  ('police_fire', 'civil_lines', 3, 'महिला थाना', 'Mahila Thana: महिला पुलिस, दिन-रात। Women police.', 'women, police'),
  ('police_fire', 'katra', 1, 'पुलिस थाना कर्नलगंज', 'Colonelganj Police Station: विश्वविद्यालय के पास।', 'police'),
  ('police_fire', 'chowk', 3, 'Kotwali', 'कोतवाली: शहर का सबसे पुराना पुलिस थाना। Police station.', 'police'),
  ('police_fire', 'george_town', 1, 'पुलिस थाना जॉर्ज टाउन', 'George Town Police Station: शिकायत और किरायेदार का सत्यापन।', 'police'),
  ('police_fire', 'daraganj', 3, 'पुलिस थाना दारागंज', 'Daraganj Police Station: मेले में खोए लोगों की सूचना यहाँ।', 'police, mela'),
  ('police_fire', 'kareli', 1, 'पुलिस थाना करेली', 'Kareli Police Station: मुख्य सड़क पर, महिला हेल्प डेस्क भी।', 'police'),
  ('police_fire', 'naini', 2, 'फ़ायर स्टेशन नैनी', 'Naini Fire Station: औद्योगिक क्षेत्र के लिए पुलिस की दमकल सेवा।', 'fire'),
  ('police_fire', 'jhunsi', 3, 'पुलिस थाना झूँसी', 'Jhunsi Police Station: शास्त्री पुल के ठीक बाद।', 'police'),

  ('bank', 'civil_lines', 1, 'मुख्य बैंक शाखा, सिविल लाइंस', 'Main Branch, Civil Lines: लॉकर, विदेशी मुद्रा और सोमवार को लंबी लाइन।', 'locker, forex'),
  ('bank', 'civil_lines', 3, 'प्रयाग सहकारी बैंक', 'Prayag Cooperative Bank: छोटे क़र्ज़, कम काग़ज़।', 'loans'),
  ('bank', 'civil_lines', 2, 'एटीएम सुभाष चौराहा', 'ATM Subhash Crossing: बैंक के बाहर दो मशीनें, एक अक्सर चलती है।', 'atm'),
  ('bank', 'katra', 1, 'विश्वविद्यालय बैंक शाखा', 'University Branch: छात्रों का खाता, ज़ीरो बैलेंस पर।', 'students'),
  ('bank', 'chowk', 3, 'चौक व्यापार बैंक', 'Chowk Bank of Trade: कटे-फटे नोट बदलने का काउंटर।', 'cash'),
  ('bank', 'george_town', 2, 'एटीएम मेडिकल चौराहा', 'ATM Medical Crossing: दिन-रात खुला, गार्ड के साथ।', 'atm'),
  ('bank', 'kareli', 1, 'ग्रामीण बैंक करेली', 'Gramin Bank Kareli: बचत खाता और पेंशन।', 'savings'),
  ('bank', 'allahpur', 2, 'एटीएम अल्लापुर बाज़ार', 'ATM Allahpur Market: सब्ज़ी मंडी के बगल में।', 'atm'),
  ('bank', 'naini', 1, 'औद्योगिक क्षेत्र बैंक शाखा', 'Industrial Area Branch: कारोबारी खाते, चेक दो बजे तक।', 'business'),
  ('bank', 'jhunsi', 3, 'जन धन शाखा', 'Jan Dhan: बैंक खाता खोलने के लिए आधार लाएँ।', 'new account'),
  ('bank', 'teliyarganj', 2, 'एटीएम कैंपस गेट', 'ATM Campus Gate: पैसे शनिवार तक निकाल लें, रविवार को ख़ाली।', 'atm'),

  ('heritage', 'civil_lines', 1, 'ख़ुसरो बाग़', 'Khusro Bagh: अमरूद के पेड़ों के बीच सत्रहवीं सदी के मुग़ल मक़बरे।', 'mughal, garden'),
  ('heritage', 'daraganj', 4, 'इलाहाबाद का क़िला', 'Allahabad Fort: अकबर ने 1583 में संगम के किनारे बनवाया।', 'akbar, fort'),
  ('heritage', 'daraganj', 5, 'अशोक स्तंभ', 'Ashoka Pillar: ईसा पूर्व तीसरी सदी के लेख।', 'ashoka, history'),
  ('heritage', 'george_town', 6, 'आनंद भवन', 'Anand Bhavan: नेहरू परिवार का घर, अब संग्रहालय।', 'nehru, museum'),
  ('heritage', 'george_town', 6, 'स्वराज भवन', 'Swaraj Bhavan: कभी आज़ादी की लड़ाई का दफ़्तर।', 'freedom, museum'),
  ('heritage', 'civil_lines', 3, 'मेयो हॉल', 'Mayo Memorial Hall: 1879 की मीनार और चित्रों वाली छत।', 'colonial'),
  ('heritage', 'civil_lines', 6, 'पब्लिक लाइब्रेरी', 'Public Library: पत्थर की पुरानी इमारत, कुछ रुपये में सदस्यता।', 'library, gothic'),
  ('heritage', 'jhunsi', 4, 'उल्टा क़िला', 'Ulta Qila: पुराने प्रतिष्ठानपुर के खंडहर।', 'ruins'),
  ('heritage', 'katra', 2, 'विजयनगरम हॉल', 'Vijayanagaram Hall: विश्वविद्यालय की सबसे पुरानी इमारतों में से एक।', 'university'),
  ('heritage', 'kareli', 3, 'ख़ुल्दाबाद सराय का फाटक', 'Khuldabad Sarai Gate: जहाँगीर के समय का दरवाज़ा।', 'mughal, gate'),

  ('tourist_spot', 'daraganj', 1, 'Triveni Sangam', 'त्रिवेणी संगम: जहाँ गंगा और यमुना मिलती हैं। सूरज उगते समय नाव लीजिए।', 'sangam, boat'),
  ('tourist_spot', 'daraganj', 5, 'सरस्वती घाट', 'Saraswati Ghat: यमुना की सीढ़ियों पर शाम की आरती।', 'aarti, river'),
  ('tourist_spot', 'daraganj', 1, 'बोट क्लब', 'Boat Club: सर्दियों में चप्पू और पैडल वाली नाव।', 'boating'),
  ('tourist_spot', 'civil_lines', 2, 'चंद्रशेखर आज़ाद पार्क', 'Chandra Shekhar Azad Park: यहीं आज़ाद शहीद हुए। सुबह पाँच बजे से सैर।', 'park, azad'),
  ('tourist_spot', 'civil_lines', 3, 'हाथी पार्क', 'Hathi Park: झूले, बत्तखें और पत्थर का हाथी।', 'children, park'),
  ('tourist_spot', 'civil_lines', 4, 'इलाहाबाद संग्रहालय', 'Allahabad Museum: पुरानी मूर्तियाँ, चित्र और आज़ाद की पिस्तौल।', 'museum'),
  ('tourist_spot', 'george_town', 6, 'जवाहर तारामंडल', 'Jawahar Planetarium: हिंदी और अंग्रेज़ी में शो।', 'planetarium, children'),
  ('tourist_spot', 'naini', 5, 'अरैल घाट', 'Arail Ghat: उस पार से संगम, भीड़ से दूर।', 'river, sunset'),
  ('tourist_spot', 'jhunsi', 1, 'छतनाग घाट', 'Chhatnag Ghat: रेत, चिड़ियाँ और सन्नाटा।', 'birds'),
  ('tourist_spot', 'phaphamau', 1, 'फाफामऊ घाट', 'Phaphamau Ghat: नवंबर से साइबेरिया के पंछी आते हैं।', 'birds, winter'),
  ('tourist_spot', 'kareli', 2, 'मिंटो पार्क', 'Minto Park: 1858 का घोषणापत्र यहीं पढ़ा गया था।', 'park, history'),

  ('iconic_place', 'chowk', 1, 'चौक घंटाघर', 'Chowk Ghanta Ghar: 1913 की घड़ी, जिसके नीचे सब मिलते हैं।', 'clock tower'),
  ('iconic_place', 'naini', 2, 'नया यमुना पुल', 'New Yamuna Bridge: तारों पर टिका, रात में जगमग।', 'bridge, night'),
  ('iconic_place', 'naini', 3, 'पुराना नैनी पुल', 'Old Naini Bridge: ऊपर रेल, नीचे गाड़ियाँ, 1865 से।', 'bridge, railway'),
  ('iconic_place', 'phaphamau', 3, 'कर्ज़न पुल', 'Curzon Bridge: सिर्फ़ पैदल वालों के लिए, डूबता सूरज यहीं से देखें।', 'bridge, walk'),
  ('iconic_place', 'civil_lines', 4, 'सुभाष चौराहा', 'Subhash Chauraha: शाम को पूरा शहर यहीं मिलता है।', 'crossing'),
  ('iconic_place', 'civil_lines', 5, 'High Court', 'इलाहाबाद उच्च न्यायालय: कहते हैं, एशिया में सबसे बड़ा।', 'court'),
  ('iconic_place', 'katra', 4, 'नेतराम चौराहा', 'Netram Crossing: जिधर देखो, कचौड़ी।', 'crossing, food'),
  ('iconic_place', 'chowk', 4, 'लोकनाथ की गली', 'Loknath Gali: मिठाई, चाट और कवि।', 'lane, food'),
  ('iconic_place', 'daraganj', 2, 'शास्त्री पुल', 'Shastri Bridge: गंगा के ऊपर दो किलोमीटर, झूँसी तक।', 'bridge'),

  ('religious', 'civil_lines', 3, 'पत्थर गिरजा', 'All Saints Cathedral: 1887 का चर्च, रंगीन काँच आज भी वैसे ही।', 'church, gothic'),
  ('religious', 'daraganj', 1, 'लेटे हनुमान मंदिर', 'Lete Hanuman Temple: क़िले के पास, मंगल और शनि को भीड़।', 'hanuman, temple'),
  ('religious', 'daraganj', 1, 'नागवासुकी मंदिर', 'Nagvasuki Temple: गंगा के किनारे, नाग पंचमी पर मेला।', 'temple'),
  ('religious', 'allahpur', 1, 'अलोपी देवी मंदिर', 'Alopi Devi Temple: यहाँ मूर्ति नहीं, पालने की पूजा होती है।', 'shaktipeeth, temple'),
  ('religious', 'george_town', 1, 'भारद्वाज आश्रम', 'Bharadwaj Ashram: आनंद भवन के सामने मंदिर और पुराने बरगद।', 'ashram'),
  ('religious', 'chowk', 2, 'जामा मस्जिद', 'Jama Masjid of the Chowk; जुमे को दोपहर एक बजे।', 'mosque'),
  ('religious', 'kareli', 2, 'मस्जिद-ए-नूर', 'Masjid-e-Noor: करेली की मस्जिद, पाँचों वक़्त की नमाज़।', 'mosque'),
  ('religious', 'civil_lines', 1, 'हनुमत निकेतन', 'Hanumat Niketan: शहर के बीच मंदिर और शांत बगीचा।', 'temple, garden'),
  ('religious', 'civil_lines', 3, 'St. Joseph''s Church', 'सेंट जोसेफ़ चर्च (गिरजाघर): प्रार्थना हिंदी में सात बजे, अंग्रेज़ी में नौ बजे।', 'church'),
  ('religious', 'jhunsi', 1, 'समुद्र कूप', 'Samudra Koop: टीले पर मंदिर और गहरा कुआँ।', 'well, temple'),
  ('religious', 'naini', 1, 'सोमेश्वर महादेव मंदिर', 'Someshwar Mahadev: अरैल में, सावन के सोमवार को भीड़।', 'shiva, temple'),
  ('religious', 'chowk', 4, 'गुरुद्वारा पक्की संगत', 'Pakki Sangat Gurudwara: लंगर हर दिन दोपहर में।', 'gurudwara, langar'),
  ('religious', 'ashok_nagar', 5, 'जैन मंदिर', 'Jain Mandir: अशोक नगर में, सुबह अभिषेक और शाम को आरती।', 'jain'),

  ('hotel_lodge', 'civil_lines', 1, 'Hotel Palm Court', 'लॉन के चारों ओर कमरे, होटल से भी पुराने ताड़ के पेड़।', 'garden, pool'),
  ('hotel_lodge', 'civil_lines', 2, 'Grand Prayag', 'होटल में मीटिंग हॉल और छत पर खाना। Rooftop restaurant.', 'rooftop'),
  ('hotel_lodge', 'civil_lines', 1, 'स्टेशन लॉज', 'Station Lodge: सस्ता होटल, आठ सौ से कमरे, रात में भी चेक-इन।', 'budget, station'),
  ('hotel_lodge', 'daraganj', 2, 'संगम धर्मशाला', 'Sangam Dharamshala: यात्रियों के लिए साफ़ कमरे, दान पर।', 'pilgrims, cheap'),
  ('hotel_lodge', 'daraganj', 4, 'गंगा टेंट', 'River Tents: जनवरी से मार्च तक रेती पर तंबू।', 'tents, mela'),
  ('hotel_lodge', 'katra', 2, 'Scholar''s Inn', 'बच्चों से मिलने आए माता-पिता के लिए होटल।', 'budget'),
  ('hotel_lodge', 'george_town', 1, 'Old Bungalow Homestay', 'तीन कमरे, एक दादी और घर का नाश्ता।', 'homestay'),
  ('hotel_lodge', 'naini', 2, 'हाईवे होटल', 'Highway Rest: ट्रक की पार्किंग, हर समय गरम पानी।', 'highway, parking'),
  ('hotel_lodge', 'jhunsi', 1, 'आश्रम अतिथि गृह', 'Ashram Guest House: सादे कमरे और सात्विक भोजन।', 'ashram'),
  ('hotel_lodge', 'mumfordganj', 2, 'City Nest', 'बस अड्डे के पास साफ़-सुथरा होटल।', 'budget'),
  ('hotel_lodge', 'ashok_nagar', 1, 'होटल अशोका रेज़िडेंसी', 'Hotel Ashoka Residency: चार सौ मेहमानों का शादी हॉल।', 'wedding'),

  ('gym_fitness', 'civil_lines', 1, 'Iron House', 'भारी वज़न और तेज़ गानों वाला जिम, सुबह साढ़े पाँच से।', 'gym, weights'),
  ('gym_fitness', 'civil_lines', 3, 'सूर्योदय योग', 'Sunrise Yoga: आज़ाद पार्क में सुबह छह बजे, चटाई लेकर आएँ।', 'yoga, park'),
  ('gym_fitness', 'katra', 1, 'Student Fitness', 'छात्रों का जिम, 400 रुपये महीना।', 'cheap, students'),
  ('gym_fitness', 'george_town', 1, 'Her Fitness', 'सिर्फ़ महिलाओं का जिम, बच्चों के लिए पालनाघर भी।', 'women'),
  ('gym_fitness', 'kareli', 1, 'Body Works', 'जिम, जहाँ ट्रेनर आपको नाम से जानते हैं।', 'trainer'),
  ('gym_fitness', 'mumfordganj', 1, 'Shuttle Court', 'घंटे के हिसाब से बैडमिंटन, जूते किराये पर।', 'badminton'),
  ('gym_fitness', 'naini', 3, 'नैनी अखाड़ा', 'Naini Akhara: मिट्टी की कुश्ती, सुबह-शाम।', 'kushti'),
  ('gym_fitness', 'teliyarganj', 4, 'कैंपस स्विमिंग पूल', 'Campus Pool: 25 मीटर, चार से पाँच बजे सिर्फ़ महिलाएँ।', 'swimming'),
  ('gym_fitness', 'allahpur', 1, 'Zumba with Rina', 'ज़ुम्बा, मंगल और शुक्र शाम छह बजे।', 'zumba'),
  ('gym_fitness', 'ashok_nagar', 1, 'Core Studio', 'कमर दर्द के लिए कसरत। Pilates.', 'pilates'),

  ('salon_spa', 'katra', 1, 'Pooja Beauty Parlour', 'कटरा में ब्यूटी पार्लर: थ्रेडिंग, फ़ेशियल और दुल्हन मेकअप।', 'bridal, threading'),
  ('salon_spa', 'civil_lines', 1, 'Mirror Mirror', 'सैलून में बालों का रंग, कटिंग और चाय।', 'hair colour'),
  ('salon_spa', 'civil_lines', 3, 'Gentlemen''s Chair', 'पुरुषों का सैलून, असली उस्तरे से दाढ़ी।', 'men, shave'),
  ('salon_spa', 'kareli', 1, 'Zoya Mehndi', 'शादी और ईद की मेहंदी, आपके घर पर भी।', 'mehndi, home visit'),
  ('salon_spa', 'chowk', 3, 'राजू हेयर कटिंग', 'Raju: बाल 50, दाढ़ी 30, बातें मुफ़्त।', 'men, cheap'),
  ('salon_spa', 'george_town', 1, 'Lotus Spa', 'तेल मालिश, समय लेकर आएँ।', 'massage'),
  ('salon_spa', 'allahpur', 1, 'श्रृंगार ब्यूटी पार्लर', 'Shringar: सिर्फ़ महिलाओं के लिए।', 'women'),
  ('salon_spa', 'mumfordganj', 3, 'Cut & Go', 'पंद्रह मिनट में कटिंग, सीधे सैलून आ जाइए।', 'unisex'),
  ('salon_spa', 'naini', 1, 'Glow Studio', 'ब्यूटी पार्लर, शनिवार को मेकअप की क्लास।', 'make-up'),
  ('salon_spa', 'teliyarganj', 3, 'हॉस्टल वाले नाई', 'Hostel Barber: बुधवार को छात्रों के लिए आधा दाम।', 'students'),

  ('transport', 'civil_lines', 2, 'प्रयागराज जंक्शन', 'Prayagraj Junction: बड़ा रेलवे स्टेशन: दिल्ली, कोलकाता और मुंबई की ट्रेन।', 'railway, station'),
  ('transport', 'civil_lines', 1, 'सिविल लाइंस बस अड्डा', 'Civil Lines Bus Station: लखनऊ, वाराणसी और कानपुर की रोडवेज़ हर आधे घंटे में।', 'bus, roadways'),
  ('transport', 'chowk', 1, 'ज़ीरो रोड बस अड्डा', 'Zero Road Bus Stand: रीवा, मिर्ज़ापुर और गाँवों की बसें।', 'bus'),
  ('transport', 'katra', 2, 'प्रयाग रेलवे स्टेशन', 'Prayag Station: लखनऊ और अयोध्या की ट्रेन।', 'railway'),
  ('transport', 'daraganj', 2, 'प्रयागराज संगम स्टेशन', 'Prayagraj Sangam Station: मेले के दिनों में सबसे पास का रेलवे स्टेशन।', 'railway, mela'),
  ('transport', 'naini', 2, 'नैनी जंक्शन', 'Naini Junction: जो ट्रेन शहर में नहीं आती, इस रेलवे स्टेशन पर रुकती है।', 'railway'),
  ('transport', 'jhunsi', 4, 'झूँसी ऑटो स्टैंड', 'Jhunsi Auto Stand: शास्त्री पुल पार के लिए साझा ऑटो।', 'auto'),
  ('transport', 'phaphamau', 2, 'फाफामऊ जंक्शन', 'Phaphamau Junction: गंगा पार का रेलवे स्टेशन।', 'railway'),
  ('transport', 'kareli', 4, 'करेली ई-रिक्शा स्टैंड', 'Kareli E-Rickshaw Stand: दस रुपये में चौक तक।', 'e-rickshaw'),
  ('transport', 'teliyarganj', 4, 'तेलियरगंज टेम्पो स्टैंड', 'Teliyarganj Tempo Stand: टेम्पो सिविल लाइंस और फाफामऊ के लिए।', 'tempo'),

  ('entertainment', 'civil_lines', 1, 'Regal Screens', 'तीन पर्दों का सिनेमा, सुबह का शो आधे दाम में।', 'cinema'),
  ('entertainment', 'civil_lines', 2, 'Level Up', 'बॉलिंग, गेम और जन्मदिन की पार्टी का कमरा।', 'bowling, games'),
  ('entertainment', 'civil_lines', 5, 'उत्तर मध्य सांस्कृतिक केंद्र', 'North Central Zone Hall: लोक नाटक और संगीत, अक्सर मुफ़्त।', 'theatre, music'),
  ('entertainment', 'katra', 2, 'Pixel Cafe', 'घंटे के हिसाब से वीडियो गेम।', 'gaming'),
  ('entertainment', 'chowk', 1, 'पैलेस टॉकीज़', 'Palace Talkies: पुरानी फ़िल्में, रविवार को।', 'cinema, old films'),
  ('entertainment', 'naini', 4, 'Splash Island', 'वॉटर पार्क, अप्रैल से सितंबर तक।', 'water park'),
  ('entertainment', 'george_town', 5, 'प्रयाग संगीत समिति', 'Prayag Sangeet Samiti: 1926 से संगीत की शिक्षा और मंच।', 'music, classical'),
  ('entertainment', 'mumfordganj', 2, 'Trampoline Yard', 'बच्चों की उछल-कूद, मोज़े गेट पर मिलते हैं।', 'children'),
  ('entertainment', 'jhunsi', 5, 'खुला रंगमंच', 'Open Air Stage: रामलीला और कवि सम्मेलन।', 'ramlila'),

  ('service_repair', 'chowk', 3, 'Mohit Mobile Repair', 'मोबाइल की मरम्मत, स्क्रीन हाथों-हाथ। पुराने फ़ोन भी।', 'mobile, screen'),
  ('service_repair', 'jhunsi', 1, 'पाल इलेक्ट्रिक', 'Pal Electric: बिजली का काम, बीस साल का अनुभव।', 'electrician'),
  ('service_repair', 'teliyarganj', 1, 'Suresh Plumber', 'प्लंबर: टंकी, मोटर, नल। उसी दिन आते हैं।', 'plumber'),
  ('service_repair', 'kareli', 1, 'Irfan Wood Works', 'लकड़ी का काम: दरवाज़े, पलंग, मरम्मत।', 'carpenter'),
  ('service_repair', 'civil_lines', 1, 'Radio Clinic', 'थॉमस जी पुराने रेडियो और ट्रांज़िस्टर की मरम्मत करते हैं।', 'radio, vintage'),
  ('service_repair', 'civil_lines', 3, 'Laptop Point', 'लैपटॉप की मरम्मत। डेटा न मिले तो पैसे नहीं।', 'laptop'),
  ('service_repair', 'katra', 1, 'Cool Care AC', 'AC और फ़्रिज की सर्विस, गर्मी से पहले बुक करें।', 'ac, fridge'),
  ('service_repair', 'katra', 1, 'साइकिल मरम्मत', 'Cycle Doctor: दस रुपये में पंक्चर।', 'cycle'),
  ('service_repair', 'naini', 1, 'नैनी मोटर्स', 'Naini Motors: कार और बाइक की मरम्मत, असली पुर्ज़े।', 'car, bike'),
  ('service_repair', 'mumfordganj', 1, 'Pure Drop RO', 'वॉटर प्यूरीफ़ायर की सर्विस और फ़िल्टर।', 'ro, water'),
  ('service_repair', 'allahpur', 1, 'Sunita Alterations', 'सिलाई और अल्टरेशन, दो दिन में।', 'tailor'),
  ('service_repair', 'ashok_nagar', 1, 'अख़्तर चाबी वाले', 'Key Maker Akhtar: ताला खुलवाना हो या चाबी बनवानी, किसी भी समय।', 'keys, locksmith'),
  ('service_repair', 'george_town', 3, 'घड़ी मरम्मत', 'Watch & Clock: सेल अभी, मशीन शुक्रवार तक।', 'watches');

-- Posted lately.
alter table listed alter is_new set default true;
insert into listed (category, neighborhood, photo, name, about, tags) values
  ('cafe', 'katra', 3, 'Second Semester', 'लाइब्रेरी के पीछे की गली में नया कैफ़े।', 'students'),
  ('restaurant', 'naini', 1, 'यमुना तट रसोई', 'Yamuna Tat Rasoi: मछली-चावल, नदी के पास।', 'fish'),
  ('fast_food', 'george_town', 3, 'Waffle Window', 'एक खिड़की, गरम वॉफ़ल और लंबी लाइन।', 'waffle'),
  ('grocery', 'daraganj', 1, 'घाट किराना', 'Ghat Kirana: पूजा का सामान और दूध।', 'puja'),
  ('clinic', 'jhunsi', 1, 'डॉक्टर बिंद क्लिनिक', 'Dr. Bind Clinic: बुख़ार, खाँसी और टीके।', 'general'),
  ('salon_spa', 'jhunsi', 3, 'New Look', 'झूँसी बाज़ार में नया सैलून।', 'men'),
  ('gym_fitness', 'naini', 1, 'पावर पॉइंट जिम', 'Power Point Gym: पुरानी मशीनें, पक्की कसरत।', 'gym'),
  ('coaching', 'kareli', 2, 'Roshni Tuition', 'रोशनी: कक्षा 1 से 8, सभी विषय।', 'tuition'),
  ('service_repair', 'naini', 3, 'Pixel Repairs', 'टीवी और सेट-टॉप बॉक्स की मरम्मत।', 'tv'),
  ('tourist_spot', 'naini', 2, 'अरैल इको पार्क', 'Eco Park Arail: नए पेड़, एक तालाब और कुछ बेंच।', 'park'),
  ('shopping', 'teliyarganj', 2, 'Campus Threads', 'हॉस्टल के नाम वाली हुडी।', 'hoodies'),
  ('bakery_sweets', 'jhunsi', 3, 'गुड़ की मिठाई', 'Gud ki Mithai: चीनी बिल्कुल नहीं।', 'gur'),
  ('hotel_lodge', 'phaphamau', 2, 'Farm Stay', 'अमरूद के बाग़ में रात बिताइए।', 'farm'),
  ('entertainment', 'kareli', 2, 'Carrom Club', 'कैरम और शतरंज, शाम को।', 'carrom'),
  ('pharmacy', 'ashok_nagar', 1, 'Night Owl Chemist', 'दवा रात बारह बजे तक।', 'late night'),
  ('restaurant', 'phaphamau', 3, 'मक्के दी रोटी', 'Makke di Roti: आज सुबह के ताज़ा मक्खन के साथ।', 'punjabi'),
  ('cafe', 'jhunsi', 1, 'Bridge Toll Cafe', 'पुल के जाम में फँसे लोगों के लिए कॉफ़ी।', 'coffee');

create temporary table neighborhood_places (neighborhood text primary key, lat float8, lng float8, road text);
insert into neighborhood_places values
  ('civil_lines', 25.4520, 81.8340, 'Sardar Patel Marg'), ('katra', 25.4600, 81.8520, 'University Road'),
  ('chowk', 25.4370, 81.8330, 'Grand Trunk Road'), ('george_town', 25.4555, 81.8610, 'Tagore Town Road'),
  ('allahpur', 25.4480, 81.8700, 'Matiyara Road'), ('daraganj', 25.4400, 81.8810, 'Bandh Road'),
  ('kareli', 25.4230, 81.8160, 'Kareli Main Road'), ('mumfordganj', 25.4680, 81.8540, 'Lal Bahadur Shastri Marg'),
  ('teliyarganj', 25.4900, 81.8640, 'Lucknow Road'), ('ashok_nagar', 25.4710, 81.8330, 'Nyaya Marg'),
  ('naini', 25.3900, 81.8700, 'Mirzapur Road'), ('jhunsi', 25.4330, 81.9180, 'Varanasi Road'),
  ('phaphamau', 25.5200, 81.8650, 'Pratapgarh Road');

-- When a kind of place is open, which drawing shows what it offers, and what the form was answered.
create temporary table kinds (category text primary key, opens text, closes text, free_day text, detail int, answers jsonb);
insert into kinds values
  ('restaurant', '11:00', '23:00', null, 2, '{"cuisine_types": ["north_indian", "chinese"], "dining_type": "dine_in", "price_range": "mid"}'),
  ('cafe', '08:00', '22:30', null, 2, '{"cafe_type": "coffee", "price_range": "mid"}'),
  ('fast_food', '16:00', '01:00', null, 2, '{"food_type": ["chaat", "rolls"], "veg_nonveg": "both", "price_range": "80"}'),
  ('bakery_sweets', '07:00', '22:00', null, 2, '{"bakery_type": "both", "speciality": ["traditional_sweets", "cakes"]}'),
  ('grocery', '07:00', '21:30', null, 2, '{"store_type": "general_store"}'),
  ('shopping', '10:30', '21:00', 'tuesday', null, '{"shop_type": ["clothing", "accessories"]}'),
  ('hospital', null, null, null, null, '{"hospital_type": "multi_specialty"}'),
  ('clinic', '10:00', '19:00', 'sunday', 2, '{}'),
  ('pharmacy', '08:00', '23:00', null, 2, '{"pharmacy_type": "retail"}'),
  ('school', '07:30', '14:00', 'sunday', 3, '{"levels": ["primary", "middle", "secondary"], "medium": "bilingual"}'),
  ('college', '09:30', '17:00', 'sunday', null, '{"courses": ["ba_bsc", "bcom", "masters"]}'),
  ('coaching', '06:30', '20:00', null, 2, '{"subjects": ["school_subjects"], "mode": "offline"}'),
  ('govt_office', '10:00', '17:00', 'sunday', null, '{"department": "other"}'),
  ('police_fire', null, null, null, null, '{"station_type": "police"}'),
  ('bank', '10:00', '16:00', 'sunday', null, '{"atm": true}'),
  ('heritage', '06:00', '18:00', null, null, '{"best_time": "October to March"}'),
  ('tourist_spot', '05:00', '20:00', null, null, '{"activities": ["photography", "picnicking"]}'),
  ('iconic_place', null, null, null, null, '{"landmark_type": "building"}'),
  ('religious', '05:00', '21:30', null, null, '{}'),
  ('hotel_lodge', null, null, null, 3, '{"hotel_type": "hotel", "price_range_category": "budget"}'),
  ('gym_fitness', '05:30', '22:00', 'sunday', 2, '{"gym_type": "mixed"}'),
  ('salon_spa', '10:00', '20:30', 'tuesday', 2, '{"salon_type": "unisex"}'),
  ('transport', null, null, null, null, '{"transport_type": "bus"}'),
  ('entertainment', '10:00', '00:30', null, 3, '{"venue_type": "theater"}'),
  ('service_repair', '09:30', '20:00', 'sunday', 2, '{"service_type": ["other"]}');

-- Where the picture shows a kind of its own, the form says so too.
create temporary table pictured (category text, photo int, own_answers jsonb);
insert into pictured values
  ('religious', 1, '{"religion": "hindu"}'), ('religious', 2, '{"religion": "muslim"}'),
  ('religious', 3, '{"religion": "christian"}'), ('religious', 4, '{"religion": "sikh"}'),
  ('religious', 5, '{"religion": "jain"}'), ('police_fire', 2, '{"station_type": "fire"}'),
  ('transport', 2, '{"transport_type": "railway"}'), ('transport', 4, '{"transport_type": "auto"}');

-- What a clinic's tags say it treats.
create temporary table specialties (treats text primary key, specialty text);
insert into specialties values
  ('general', 'general_practice'), ('dentist', 'dental'), ('children', 'pediatric'), ('skin', 'dermatology'),
  ('women', 'gynecology'), ('bones, x-ray', 'orthopedic');

-- Listed by their owners; what the first three accounts have added for everybody.
create temporary table posters (name text primary key, handle text, type text);
insert into posters values
  ('Kesarwani Kirana', 'sanjay_kesar', 'owner'), ('Farheen Bakes', 'farheen_k', 'owner'),
  ('Agarwal Physiotherapy', 'neha_agarwal', 'owner'), ('Pooja Beauty Parlour', 'pooja_gupta', 'owner'),
  ('Mohit Mobile Repair', 'mohit_jaiswal', 'owner'), ('Wasim Biryani', 'wasim_akhtar', 'owner'),
  ('Asha Spoken English', 'asha_tripathi', 'owner'), ('Soni Silver House', 'prakash_soni', 'owner'),
  ('मिट्टी', 'dinesh_mitti', 'owner'), ('पाल इलेक्ट्रिक', 'rajesh_pal', 'owner'),
  ('Suresh Plumber', 'suresh_gaud', 'owner'), ('Irfan Wood Works', 'irfan_carpenter', 'owner'),
  ('Nidhi Maths Tuition', 'nidhi_kushwaha', 'owner'), ('Swati Kathak Kendra', 'swati_bajpai', 'owner'),
  ('Zoya Mehndi', 'zoya_ansari', 'owner'), ('Sunita Alterations', 'sunita_yadav', 'owner'),
  ('Radio Clinic', 'thomas_dsouza', 'owner'), ('Roshni Tuition', 'asha_tripathi', 'owner'),
  ('हाथी पार्क', 'asha_tripathi', 'general'), ('The Reading Cup', 'asha_tripathi', 'general'),
  ('University Book Lane', 'asha_tripathi', 'general'), ('सरस्वती घाट', 'asha_tripathi', 'general'),
  ('अरैल इको पार्क', 'asha_tripathi', 'general'), ('Carrom Club', 'asha_tripathi', 'general'),
  ('पुलिस थाना करेली', 'imran_s', 'moderator'), ('मस्जिद-ए-नूर', 'imran_s', 'moderator'),
  ('ज़ायक़ा-ए-अवध', 'imran_s', 'moderator'), ('Nagar Nigam', 'meera_joshi', 'admin'),
  ('Triveni Sangam', 'meera_joshi', 'admin'), ('पुलिस थाना सिविल लाइंस', 'meera_joshi', 'admin'),
  ('मुख्य फ़ायर स्टेशन', 'meera_joshi', 'admin');

insert into places (
  id, city_id, category_id, neighborhood_id, place_name, short_description, long_description, photos, tags,
  category_data, operating_hours, address, geo_lat, geo_lng, geo_verified, owner_name, contact_phones,
  whatsapp, pioneer_id, poster_type, status, approved_at, decided_at, reject_reason, view_count,
  subscription_fee_nc, subscription_start, subscription_end, subscription_months, last_payment_at, created_at, updated_at,
  review_deadline
)
select
  ('40000000-0000-4000-8000-' || lpad(n::text, 12, '0'))::uuid, 'prayagraj', category, neighborhood, name, about,
  case when is_owner then about || E'\n\n' || 'आइए या फ़ोन कीजिए। Come by or call.' else '' end,
  array(
    select 'http://localhost:8765/files/discover-photos/samples/' || category || '-' || shown || '.jpg'
    from unnest(array[photo, nullif(detail, photo)]) as shown where shown is not null
  ),
  string_to_array(tags, ', '), answers || coalesce(own_answers, '{}') || coalesce(
    (select jsonb_build_object('specialty', specialty) from specialties where category = 'clinic' and treats = tags), '{}'
  ),
  case
    when tags like '%24 hours%' or tags = 'atm' or opens is null and category <> 'iconic_place' then '{"is24_7": true}'
    when opens is null then '{}'
    else (
      select jsonb_object_agg(
        day, jsonb_build_object('open', opens, 'close', closes, 'closed', coalesce(day = free_day, false))
      )
      from unnest(array['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday']) as day
    )
  end,
  n * 7 % 180 + 1 || ', ' || road || ', ' || (select neighborhoods.name from neighborhoods where id = neighborhood),
  lat + (n * 37 % 100 - 50) * 0.00012, lng + (n * 61 % 100 - 50) * 0.00012, true,
  case when is_owner then poster.full_name end, array[phone],
  case when is_owner then phone end,
  poster.id, coalesce(type, 'general'), status,
  case when status = 'live' then created + interval '2 days' end,
  case when status in ('live', 'rejected') then created + interval '2 days' end,
  case when status = 'rejected' then 'यह जगह पहले से सूची में है।' end,
  n * 131 % 90 + case when name = 'Triveni Sangam' then 2000 when is_highlight then 200 else 0 end,
  case when is_owner then place_owner_fee(category, 'prayagraj') end,
  case when pays then now() - interval '12 days' end, case when pays then now() + interval '18 days' end,
  pays::int, case when pays then now() - interval '12 days' end, created, created, now() + interval '30 days'
from listed
join neighborhood_places using (neighborhood)
join kinds using (category)
join discover_categories on discover_categories.id = category
left join pictured using (category, photo)
left join posters using (name)
cross join lateral (
  select
    coalesce(type = 'owner', false) as is_owner, '+91 555 ' || lpad((n * 7919 % 10000000)::text, 7, '0') as phone,
    case
      when name = 'Carrom Club' then 'rejected' when not is_new then 'live' when n % 3 = 0 then 'in_review'
      else 'pending'
    end as status,
    now() - (n * 53 % 300 + 6) * case when is_new then interval '30 minutes' else interval '1 day' end as created
) as made
cross join lateral (select is_owner and status = 'live' as pays) as bill
join profiles as poster on poster.handle = coalesce(
  posters.handle, (array['vikram_singh', 'ananya_sri', 'rahul_mishra', 'alok_shukla', 'gurpreet_kaur', 'lakshmi_nair',
    'harish_patel', 'priya_pandey', 'salman_q', 'chitra_pathak', 'kabir_dg', 'aisha_rizvi'])[n % 12 + 1]
)
order by n;

-- A restaurant's form takes photos of its menu, which lie among its answers.
update places set category_data = category_data || jsonb_build_object('menu_photos', jsonb_build_array(photos[1]))
where category_id in ('restaurant', 'fast_food', 'cafe') and photos <> '{}';

insert into discover_doctors (
  place_id, doctor_name, qualification, specialty, experience_years, consultation_fee, available_days, display_order
)
select places.id, doctor_name, qualification, specialty, years, fee, '["Mon", "Wed", "Fri"]', row_number() over ()
from (values
  ('Agarwal Physiotherapy', 'Dr. Neha Agarwal', 'BPT, MPT', 'Physiotherapy', 9, 400),
  ('मिशन रोड अस्पताल', 'Dr. R. K. Srivastava', 'MD', 'Medicine', 22, 600),
  ('मिशन रोड अस्पताल', 'डॉ. सीमा त्रिपाठी', 'MS', 'Surgery', 14, 700),
  ('Ashok Child Care', 'Dr. Anil Rastogi', 'MD', 'Paediatrics', 17, 500),
  ('Little Hearts', 'Dr. Farah Siddiqui', 'DCH', 'Paediatrics', 11, 350),
  ('Town Orthopaedics', 'Dr. Vivek Malviya', 'MS', 'Orthopaedics', 19, 500),
  ('Smile Dental Studio', 'Dr. Ritika Khanna', 'BDS', 'Dentistry', 6, 300)
) as doctor (place_name, doctor_name, qualification, specialty, years, fee)
join places using (place_name);

-- Everybody but the first account has read how rewards work, so the others may vote.
insert into reward_program_acks (user_id, version, source)
select id, 1, 'seed' from profiles where verification_level > 0 and handle <> 'asha_tripathi';
insert into item_reviews (module, item_id, reviewer_id, vote, weight, is_local, created_at)
select 'discover', places.id, voter.id, 'approve', vote_power(voter, false), false, places.created_at + interval '1 hour'
from places join profiles as voter on voter.handle in ('rohan_kapoor', 'usha_rani') where status = 'in_review';

insert into content_tags (module, tag, city_id, category_id, user_id)
select 'discover', tag, city_id, category_id, pioneer_id from places, unnest(tags) as tag on conflict do nothing;

-- What people keep.
insert into item_saves (user_id, module, item_id)
select profiles.id, 'discover', places.id
from places, profiles
where status = 'live' and verification_level > 0 and not is_moderator and not is_admin and handle <> 'asha_tripathi'
  and hashtext(places.id::text || profiles.id::text) % (case when view_count > 200 then 9 else 45 end) = 0;
insert into item_saves (user_id, module, item_id, created_at)
select profiles.id, 'discover', places.id, now() - row_number() over (order by places.id) * interval '1 day'
from places, profiles
where handle = 'asha_tripathi'
  and place_name in ('ख़ुसरो बाग़', 'आनंद भवन', 'कचौड़ी गली', 'हीरा हलवाई', 'लाइफ़ लाइन केमिस्ट');

drop table listed, neighborhood_places, kinds, pictured, posters;
