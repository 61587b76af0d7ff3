-- The places of Prayagraj. The sights are real, the shops are made up. scripts/sample-photos.ts draws the pictures;
-- `photo` says which of its category's stands first.
create temporary table listed (
  n int generated always as identity, category text, neighborhood text, photo int, name text, about text, tags text,
  is_new boolean not null default false
);
insert into listed (category, neighborhood, photo, name, about, tags) values
  ('restaurant', 'civil_lines', 1, 'Sangam Rasoi', 'North Indian thali on banana leaf. संगम रसोई की दाल सबसे मशहूर।', 'thali, family'),
  ('restaurant', 'civil_lines', 3, 'The Neem Tree', 'Garden restaurant with a wood oven; quiet on weekdays.', 'garden, pizza'),
  ('restaurant', 'civil_lines', 1, 'Red Oven', 'Tandoori and rolls until late, opposite the cinema.', 'tandoori, late night'),
  ('restaurant', 'katra', 1, 'अपना ढाबा', 'Apna Dhaba: छात्रों की पसंद, 80 रुपये में भरपेट थाली।', 'thali, cheap'),
  ('restaurant', 'katra', 3, 'Lakshmi Bhojanalaya', 'शुद्ध शाकाहारी भोजनालय, बिना प्याज़-लहसुन का खाना भी।', 'pure veg'),
  ('restaurant', 'chowk', 1, 'दादी की रसोई', 'Dadi ki Rasoi: पुराने चौक में घर जैसा खाना, दोपहर में जल्दी आएँ।', 'home food'),
  ('restaurant', 'kareli', 3, 'Nawab''s Kitchen', 'Awadhi kebabs and nihari. Friday is biryani day.', 'biryani, kebab'),
  ('restaurant', 'kareli', 1, 'ज़ायक़ा-ए-अवध', 'Zayka-e-Awadh: गलौटी कबाब और शीरमाल।', 'kebab, mughlai'),
  ('restaurant', 'george_town', 3, 'Southern Spice', 'Dosa, idli and filter coffee from seven in the morning.', 'dosa, breakfast'),
  ('restaurant', 'allahpur', 1, 'Tripti Restaurant', 'Paneer dishes and Chinese for the whole family.', 'family, chinese'),
  ('restaurant', 'naini', 3, 'Bridge View Dhaba', 'नैनी पुल के पास। Truck drivers know where the roti is hot.', 'dhaba, highway'),
  ('restaurant', 'jhunsi', 1, 'गंगा किनारे', 'Ganga Kinare: नदी का नज़ारा और मिट्टी के चूल्हे की लिट्टी।', 'litti, river'),
  ('restaurant', 'teliyarganj', 1, 'Punjabi Tadka', 'Sarson ka saag in winter, lassi in summer.', 'punjabi'),
  ('restaurant', 'ashok_nagar', 3, 'Olive Room', 'Small Italian place, eight tables, book for the weekend.', 'italian, pasta'),

  ('cafe', 'civil_lines', 1, 'Verandah Coffee', 'An old bungalow, cane chairs and strong coffee.', 'coffee, old bungalow'),
  ('cafe', 'civil_lines', 3, 'The Reading Cup', 'Shelves of second-hand books. Nobody hurries you.', 'books, wifi'),
  ('cafe', 'civil_lines', 1, 'Loaf and Leaf', 'Sourdough toast, iced tea, and plugs at every table.', 'wifi, breakfast'),
  ('cafe', 'katra', 1, 'चाय पर चर्चा', 'Chai par Charcha: विश्वविद्यालय के सामने कुल्हड़ वाली चाय।', 'kulhad chai, students'),
  ('cafe', 'katra', 3, 'Notebook Cafe', 'Open till eleven for everybody with an exam tomorrow.', 'students, wifi'),
  ('cafe', 'george_town', 1, 'Blue Door', 'Cold brew and board games behind the medical college.', 'board games'),
  ('cafe', 'mumfordganj', 3, 'Adda 211', 'ओपन माइक हर शनिवार। Open mic on Saturdays.', 'open mic, music'),
  ('cafe', 'allahpur', 1, 'Ginger & Co.', 'Fourteen kinds of tea, one kind of biscuit.', 'tea'),
  ('cafe', 'teliyarganj', 1, 'Campus Brew', 'Cheap cappuccino near the engineering college.', 'coffee, students'),
  ('cafe', 'ashok_nagar', 3, 'Marigold', 'Terrace with plants; dogs are welcome.', 'dog friendly, terrace'),
  ('cafe', 'daraganj', 1, 'घाट कैफ़े', 'Ghat Cafe: सुबह की चाय और नाव देखने की सबसे अच्छी जगह।', 'river, chai'),
  ('cafe', 'naini', 1, 'Station Road Chai', 'अदरक वाली चाय और बन-मक्खन, सुबह पाँच बजे से।', 'bun maska, chai'),

  ('fast_food', 'civil_lines', 1, 'Roll Junction', 'Egg and paneer rolls off a huge tawa.', 'rolls'),
  ('fast_food', 'civil_lines', 3, 'Momo Lane', 'Steamed, fried or in soup; ask for the green chutney.', 'momos'),
  ('fast_food', 'katra', 1, 'कटरा चाट भंडार', 'Katra Chaat: टमाटर चाट और गोलगप्पे, शाम पाँच के बाद।', 'chaat, golgappa'),
  ('fast_food', 'katra', 3, 'Burger Point', 'Student burgers with too much sauce.', 'burger'),
  ('fast_food', 'chowk', 1, 'कचौड़ी गली', 'देसी घी की कचौड़ी और आलू की सब्ज़ी, सुबह ग्यारह तक।', 'kachori, breakfast'),
  ('fast_food', 'chowk', 3, 'लस्सी कॉर्नर', 'Lassi Corner: मलाई वाली लस्सी, गर्मियों में लंबी लाइन।', 'lassi'),
  ('fast_food', 'kareli', 1, 'Wasim Biryani', 'Friday and Saturday only, until the pot is empty.', 'biryani'),
  ('fast_food', 'kareli', 3, 'शामी कबाब सेंटर', 'पराठे के साथ शामी कबाब, रात एक बजे तक।', 'kebab, late night'),
  ('fast_food', 'allahpur', 1, 'Dosa Express', 'मसाला डोसा तीन मिनट में।', 'dosa'),
  ('fast_food', 'mumfordganj', 3, 'Pav Bhaji House', 'Butter, more butter, and a little bhaji.', 'pav bhaji'),
  ('fast_food', 'teliyarganj', 1, 'Hostel Tiffin', 'Maggi in nine versions next to the hostels.', 'maggi, students'),
  ('fast_food', 'naini', 1, 'चटकारा', 'Chatkara: दही बड़ा, पापड़ी चाट और आलू टिक्की।', 'chaat'),
  ('fast_food', 'jhunsi', 3, 'Highway Pizza', 'Thin crust at the bus stop. Order ahead.', 'pizza'),

  ('bakery_sweets', 'civil_lines', 1, 'Bertie''s Oven', 'Plum cake from a recipe of 1936.', 'cake, old shop'),
  ('bakery_sweets', 'civil_lines', 3, 'Sugar Street', 'Birthday cakes with a day''s notice.', 'birthday cake'),
  ('bakery_sweets', 'chowk', 3, 'हीरा हलवाई', 'Heera Halwai: इमरती और बालूशाही, तीन पीढ़ियों से।', 'imarti, mithai'),
  ('bakery_sweets', 'chowk', 1, 'मिठास', 'Mithas: ताज़ा पेड़ा और खोया। त्योहार पर पहले से बता दें।', 'peda, mithai'),
  ('bakery_sweets', 'katra', 3, 'Kamdhenu Sweets', 'शुद्ध दूध की मिठाइयाँ और समोसे।', 'samosa, mithai'),
  ('bakery_sweets', 'kareli', 1, 'Farheen Bakes', 'Home-baked cakes, eggless on request.', 'eggless, home baker'),
  ('bakery_sweets', 'george_town', 1, 'Crumbs', 'Cookies by the jar, bread on Tuesdays and Fridays.', 'cookies, bread'),
  ('bakery_sweets', 'allahpur', 3, 'रस माधुरी', 'Ras Madhuri: छेने की मिठाइयाँ और ताज़ा दही।', 'rasgulla, dahi'),
  ('bakery_sweets', 'mumfordganj', 1, 'Sweet Corner', 'गुलाब जामुन गरम मिलते हैं, शाम छह बजे।', 'gulab jamun'),
  ('bakery_sweets', 'daraganj', 3, 'प्रयाग प्रसाद भंडार', 'संगम जाने वालों के लिए पेड़ा, लाई और इलायची दाना।', 'prasad'),
  ('bakery_sweets', 'naini', 1, 'Modern Bakery', 'Rusk, khari and buns from five in the morning.', 'rusk, buns'),
  ('bakery_sweets', 'ashok_nagar', 1, 'La Petite', 'Croissants that sell out before ten.', 'croissant'),

  ('grocery', 'chowk', 1, 'Kesarwani Kirana', 'सूखे मेवे, मसाले और दालें, चौक में तीसरी पीढ़ी।', 'dry fruits, spices'),
  ('grocery', 'chowk', 3, 'मसाला मंडी', 'Masala Mandi: साबुत मसाले सामने पिसवाएँ।', 'spices'),
  ('grocery', 'civil_lines', 1, 'Daily Basket', 'Supermarket with fresh milk and imported cheese.', 'supermarket'),
  ('grocery', 'katra', 3, 'विद्यार्थी जनरल स्टोर', 'Vidyarthi Store: छोटे पैकेट, उधार डायरी।', 'students'),
  ('grocery', 'allahpur', 1, 'Green Grocer', 'Vegetables from Phaphamau, every morning at seven.', 'vegetables'),
  ('grocery', 'mumfordganj', 3, 'श्री राम प्रोविज़न', 'Shri Ram Provision: आटा, चावल और तेल, घर तक।', 'home delivery'),
  ('grocery', 'george_town', 1, 'Corner Needs', 'Everything you forgot, until eleven at night.', 'late night'),
  ('grocery', 'kareli', 1, 'Al Noor Store', 'Dates, rice and everything for the kitchen.', 'dates, rice'),
  ('grocery', 'teliyarganj', 3, 'सहकारी भंडार', 'Sahkari Bhandar: सरकारी दाम पर दाल और चीनी।', 'ration'),
  ('grocery', 'naini', 1, 'Naini Super Mart', 'Two floors, parking in front.', 'supermarket, parking'),
  ('grocery', 'jhunsi', 3, 'गाँव से', 'Gaon Se: गुड़, सत्तू और सरसों का तेल सीधे किसानों से।', 'gur, sattu'),
  ('grocery', 'phaphamau', 1, 'अमरूद मंडी', 'इलाहाबादी अमरूद, नवंबर से फ़रवरी तक। Guavas by the crate.', 'guava, fruit'),
  ('grocery', 'ashok_nagar', 1, 'Organic Shelf', 'Small farms, honest weights.', 'organic'),

  ('shopping', 'civil_lines', 1, 'Sangam Square', 'Four floors of clothes, shoes and a food court.', 'mall, food court'),
  ('shopping', 'civil_lines', 3, 'Sardar Patel Arcade', 'Electronics and watches; bargain a little.', 'electronics'),
  ('shopping', 'civil_lines', 2, 'Khadi Corner', 'खादी के कुर्ते और शॉल, अक्टूबर में छूट।', 'khadi, kurta'),
  ('shopping', 'chowk', 2, 'साड़ी महल', 'Saree Mahal: बनारसी और सूती साड़ियाँ, एक ही छत के नीचे।', 'saree, wedding'),
  ('shopping', 'chowk', 2, 'Soni Silver House', 'चाँदी की पायल और मरम्मत। Silver by weight.', 'silver, jewellery'),
  ('shopping', 'chowk', 2, 'लोकनाथ बैंगल्स', 'Bangles for every sari, lane beside the sweet shops.', 'bangles'),
  ('shopping', 'katra', 2, 'Katra Footwear', 'जूते-चप्पल, 200 रुपये से।', 'shoes, cheap'),
  ('shopping', 'katra', 3, 'University Book Lane', 'New and used textbooks; they buy back, too.', 'books'),
  ('shopping', 'kareli', 2, 'Zari Emporium', 'Zari and zardozi work made to order.', 'zari, wedding'),
  ('shopping', 'naini', 1, 'Yamuna Mall', 'Cinema, games and winter jackets.', 'mall, cinema'),
  ('shopping', 'jhunsi', 2, 'मिट्टी', 'Mitti: दीये, कुल्हड़ और गमले, कुम्हार से सीधे।', 'pottery, diya'),
  ('shopping', 'mumfordganj', 2, 'Little Steps', 'Clothes for children up to twelve.', 'kids'),

  ('hospital', 'civil_lines', 1, 'Mission Road Hospital', 'Emergency day and night, 120 beds.', 'emergency, icu'),
  ('hospital', 'civil_lines', 2, 'Ashirwad Nursing Home', 'आशीर्वाद: प्रसूति और बाल रोग।', 'maternity'),
  ('hospital', 'george_town', 3, 'Medical College Hospital', 'The big public hospital. पर्ची सुबह आठ बजे से।', 'public, emergency'),
  ('hospital', 'george_town', 1, 'City Women''s Hospital', 'Public hospital for women and newborns.', 'women, maternity'),
  ('hospital', 'katra', 2, 'Drishti Eye Hospital', 'Cataract operations, free camp every month.', 'eyes'),
  ('hospital', 'kareli', 3, 'Shifa Hospital', 'शिफ़ा अस्पताल: हड्डी और सामान्य रोग।', 'bones'),
  ('hospital', 'naini', 2, 'Naini Trauma Centre', 'On the highway; ambulance in ten minutes.', 'trauma, ambulance'),
  ('hospital', 'jhunsi', 3, 'सामुदायिक स्वास्थ्य केंद्र', 'Community Health Centre: टीके और जाँच मुफ़्त।', 'public, vaccines'),
  ('hospital', 'phaphamau', 1, 'Ganga Paar Hospital', 'The only blood bank north of the river.', 'blood bank'),
  ('hospital', 'teliyarganj', 2, 'Rotary Heart Centre', 'Heart check-ups by appointment.', 'heart'),
  ('hospital', 'ashok_nagar', 3, 'Ashok Child Care', 'बच्चों का अस्पताल, रात में भी डॉक्टर।', 'children'),
  ('hospital', 'mumfordganj', 1, 'Swasthya Hospital', 'Operations, dialysis and a canteen that can cook.', 'dialysis'),

  ('clinic', 'mumfordganj', 1, 'Agarwal Physiotherapy', 'Back, knees and shoulders; home visits in the evening.', 'physiotherapy, home visit'),
  ('clinic', 'civil_lines', 3, 'Smile Dental Studio', 'Root canals without fear. Cards accepted.', 'dentist'),
  ('clinic', 'civil_lines', 1, 'Skin & Glow', 'Skin doctor, by appointment only.', 'skin'),
  ('clinic', 'katra', 3, 'Dr. Pathak Clinic', 'सामान्य रोग, 100 रुपये फ़ीस, शाम को भीड़।', 'general'),
  ('clinic', 'george_town', 1, 'Little Hearts', 'Children''s doctor with a patient voice.', 'children'),
  ('clinic', 'george_town', 3, 'Town Orthopaedics', 'Plaster and X-ray in the same house.', 'bones, x-ray'),
  ('clinic', 'chowk', 1, 'वैद्य जी औषधालय', 'Vaidya Ji: आयुर्वेद, नाड़ी देखकर दवा।', 'ayurveda'),
  ('clinic', 'kareli', 3, 'Noor Eye Clinic', 'आँखों की जाँच और चश्मा। Glasses in a day.', 'eyes, glasses'),
  ('clinic', 'allahpur', 1, 'Mother & Child Clinic', 'Two women doctors, mornings and evenings.', 'women'),
  ('clinic', 'naini', 3, 'Naini Dental Care', 'दाँतों का इलाज किस्तों में।', 'dentist'),
  ('clinic', 'teliyarganj', 1, 'Shanti Homeopathy', 'शांति होम्योपैथी, चालीस साल से।', 'homeopathy'),
  ('clinic', 'ashok_nagar', 3, 'Mind Matters', 'Talking helps. Sessions in Hindi and English.', 'counselling'),

  ('pharmacy', 'civil_lines', 1, 'Life Line Chemist', 'Open all night, opposite the hospital gate.', '24 hours'),
  ('pharmacy', 'george_town', 3, 'College Gate Medicos', 'कॉलेज गेट के सामने, 24 घंटे।', '24 hours'),
  ('pharmacy', 'katra', 1, 'Gupta Medical Hall', 'गुप्ता मेडिकल हॉल: पर्चा व्हाट्सऐप करें, दवा घर पर।', 'home delivery'),
  ('pharmacy', 'chowk', 3, 'जनता दवाखाना', 'Janta Dawakhana: थोक दाम पर दवाएँ।', 'wholesale'),
  ('pharmacy', 'kareli', 1, 'Care Pharmacy', 'Insulin kept cold, delivery within Kareli.', 'insulin'),
  ('pharmacy', 'allahpur', 3, 'जन औषधि केंद्र', 'Jan Aushadhi: जेनेरिक दवाएँ, आधे से कम दाम।', 'generic, cheap'),
  ('pharmacy', 'mumfordganj', 1, 'Wellness Corner', 'Medicines, masks and baby food.', 'baby food'),
  ('pharmacy', 'naini', 3, 'Naini Medicos', 'नैनी मेडिकोज़, पुल से उतरते ही।', 'highway'),
  ('pharmacy', 'jhunsi', 1, 'संजीवनी मेडिकल', 'Sanjeevani: रविवार को भी खुला।', 'sunday'),
  ('pharmacy', 'phaphamau', 3, 'Kisan Medical', 'For people, and for cows and goats.', 'animals'),
  ('pharmacy', 'teliyarganj', 1, 'Apex Chemist', 'Surgical goods and wheelchairs for hire.', 'surgical'),
  ('pharmacy', 'daraganj', 3, 'प्रयाग मेडिकल स्टोर', 'संगम जाने वालों के लिए प्राथमिक उपचार भी।', 'first aid'),

  ('school', 'civil_lines', 1, 'St. Catherine''s School', 'Girls, from nursery to class twelve.', 'girls, icse'),
  ('school', 'civil_lines', 2, 'Hillside Boys'' School', 'Big playground, old trees, strict bell.', 'boys, cricket'),
  ('school', 'george_town', 1, 'Jagat Vidya Mandir', 'जगत विद्या मंदिर: हिंदी माध्यम, कक्षा 1 से 10।', 'hindi medium'),
  ('school', 'katra', 2, 'राजकीय बालिका इंटर कॉलेज', 'Government school for girls, classes six to twelve.', 'government, girls'),
  ('school', 'allahpur', 1, 'Little Flower Nursery', 'Three to six years, mornings only.', 'nursery'),
  ('school', 'mumfordganj', 2, 'Maharshi Public School', 'CBSE, buses to Naini and Jhunsi.', 'cbse, bus'),
  ('school', 'teliyarganj', 1, 'Kendriya Vidyalaya Road School', 'For families that move often.', 'cbse'),
  ('school', 'kareli', 2, 'Iqra Public School', 'English and Urdu, up to class ten.', 'urdu, english'),
  ('school', 'naini', 1, 'Riverside Convent', 'Known for its choir and its physics laboratory.', 'icse, music'),
  ('school', 'jhunsi', 2, 'प्राथमिक विद्यालय झूँसी', 'सरकारी प्राथमिक विद्यालय, दोपहर का भोजन।', 'government, primary'),
  ('school', 'phaphamau', 1, 'Ganga Valley School', 'Hostel for children from the villages.', 'hostel'),
  ('school', 'ashok_nagar', 2, 'Open Sky School', 'No uniform, much clay and paint.', 'art'),

  ('college', 'katra', 1, 'University of Allahabad', 'इलाहाबाद विश्वविद्यालय: the old senate hall and its banyan.', 'university, senate hall'),
  ('college', 'katra', 2, 'Muir Central Hall', 'Sandstone tower of 1886, now the science faculty.', 'science, historic'),
  ('college', 'teliyarganj', 3, 'Institute of Technology', 'Engineers from all over India. Guests at the main gate.', 'engineering'),
  ('college', 'george_town', 3, 'Medical College', 'Admission through NEET.', 'medicine'),
  ('college', 'civil_lines', 1, 'Yamuna Christian College', 'On the Yamuna, with a boat club.', 'arts, river'),
  ('college', 'naini', 3, 'Agriculture University', 'Fields, cows and a shop for seedlings.', 'agriculture'),
  ('college', 'jhunsi', 1, 'Institute of Mathematics', 'Quiet campus on the far bank.', 'mathematics'),
  ('college', 'mumfordganj', 3, 'Mahila Degree College', 'महिला महाविद्यालय: बीए, बी.कॉम और बी.एड।', 'women'),
  ('college', 'chowk', 1, 'सिटी लॉ कॉलेज', 'City Law College: शाम की कक्षाएँ।', 'law, evening'),
  ('college', 'phaphamau', 3, 'Rajarshi Open University', 'Study from home, exams twice a year.', 'open university'),
  ('college', 'allahpur', 1, 'Nursing College', 'बी.एससी नर्सिंग, छात्रावास सहित।', 'nursing, hostel'),

  ('coaching', 'katra', 1, 'Sankalp IAS', 'संकल्प: यूपीपीसीएस की तैयारी, दो साल का कोर्स।', 'upsc, pcs'),
  ('coaching', 'katra', 2, 'Formula Physics', 'JEE and NEET, sixty to a batch.', 'jee, neet'),
  ('coaching', 'katra', 1, 'Rank One SSC', 'टेस्ट सीरीज़ हर रविवार।', 'ssc, tests'),
  ('coaching', 'civil_lines', 3, 'Asha Spoken English', 'Ten people, three evenings a week, no grammar fear.', 'english, evening'),
  ('coaching', 'civil_lines', 2, 'Bank Ready', 'Clerk and officer exams with a reading room.', 'bank exams'),
  ('coaching', 'allahpur', 1, 'दृष्टिकोण क्लासेज़', 'Drishtikon: हिंदी माध्यम से सिविल सेवा।', 'hindi medium'),
  ('coaching', 'mumfordganj', 3, 'Code Chowk', 'Python and web design for class eight and up.', 'coding'),
  ('coaching', 'teliyarganj', 2, 'GATE Circle', 'Run by three former toppers.', 'gate'),
  ('coaching', 'phaphamau', 1, 'Nidhi Maths Tuition', 'गणित की ट्यूशन, कक्षा 6 से 10।', 'maths, tuition'),
  ('coaching', 'teliyarganj', 3, 'Swati Kathak Kendra', 'कथक की कक्षाएँ, सात साल से ऊपर।', 'kathak, dance'),
  ('coaching', 'chowk', 1, 'फ़ातिमा उर्दू क्लास', 'Urdu and Arabic for beginners.', 'urdu'),
  ('coaching', 'naini', 2, 'Tally Point', 'Accounts and GST in ninety days.', 'tally, gst'),

  ('govt_office', 'civil_lines', 1, 'Nagar Nigam', 'नगर निगम: जन्म प्रमाण पत्र, गृहकर और सफ़ाई की शिकायत।', 'birth certificate, tax'),
  ('govt_office', 'civil_lines', 2, 'Head Post Office', 'Parcels, savings and Aadhaar until four.', 'post, aadhaar'),
  ('govt_office', 'civil_lines', 3, 'Passport Seva Kendra', 'Come on time, bring the originals.', 'passport'),
  ('govt_office', 'katra', 1, 'कलेक्ट्रेट', 'Collectorate: आय, जाति और निवास प्रमाण पत्र।', 'certificates'),
  ('govt_office', 'katra', 2, 'Tehsil Sadar', 'खसरा-खतौनी और ज़मीन के काग़ज़।', 'land records'),
  ('govt_office', 'george_town', 3, 'Electricity Sub-Station Office', 'बिजली का बिल, नया कनेक्शन।', 'electricity'),
  ('govt_office', 'daraganj', 1, 'Jal Kal Office', 'पानी की शिकायत, टैंकर बुकिंग।', 'water'),
  ('govt_office', 'naini', 2, 'Regional Transport Office', 'Licences and number plates. आरटीओ नैनी।', 'driving licence'),
  ('govt_office', 'jhunsi', 3, 'Block Office Bahadurpur', 'मनरेगा, पेंशन और राशन कार्ड।', 'ration card'),
  ('govt_office', 'teliyarganj', 1, 'Employment Exchange', 'रोज़गार मेला हर महीने की पंद्रह तारीख़ को।', 'jobs'),
  ('govt_office', 'phaphamau', 2, 'Krishi Vigyan Kendra', 'Seeds and soil tests for farmers.', 'farmers'),

  ('police_fire', 'civil_lines', 1, 'Civil Lines Police Station', 'थाना सिविल लाइंस। Emergency: dial 112.', 'police, 112'),
  ('police_fire', 'civil_lines', 2, 'Central Fire Station', 'अग्निशमन केंद्र। Dial 101.', 'fire, 101'),
  ('police_fire', 'civil_lines', 3, 'Mahila Thana', 'महिला थाना: women officers, day and night.', 'women, police'),
  ('police_fire', 'katra', 1, 'Colonelganj Police Station', 'थाना कर्नलगंज, विश्वविद्यालय के पास।', 'police'),
  ('police_fire', 'chowk', 3, 'Kotwali', 'कोतवाली: the oldest police station of the city.', 'police'),
  ('police_fire', 'george_town', 1, 'George Town Police Station', 'थाना जॉर्ज टाउन।', 'police'),
  ('police_fire', 'daraganj', 3, 'Daraganj Police Station', 'मेले में खोए लोगों की सूचना यहाँ।', 'police, mela'),
  ('police_fire', 'kareli', 1, 'Kareli Police Station', 'थाना करेली।', 'police'),
  ('police_fire', 'naini', 2, 'Naini Fire Station', 'औद्योगिक क्षेत्र का अग्निशमन केंद्र।', 'fire'),
  ('police_fire', 'jhunsi', 3, 'Jhunsi Police Station', 'थाना झूँसी, पुल के बाद।', 'police'),

  ('bank', 'civil_lines', 1, 'Main Branch, Civil Lines', 'Lockers, foreign exchange and a long queue on Mondays.', 'locker, forex'),
  ('bank', 'civil_lines', 3, 'Prayag Cooperative Bank', 'प्रयाग सहकारी बैंक: छोटे क़र्ज़।', 'loans'),
  ('bank', 'civil_lines', 2, 'ATM Subhash Crossing', 'Two machines, one usually works.', 'atm'),
  ('bank', 'katra', 1, 'University Branch', 'Student accounts without a minimum.', 'students'),
  ('bank', 'chowk', 3, 'Chowk Bank of Trade', 'चौक शाखा: नोट बदलने का काउंटर।', 'cash'),
  ('bank', 'george_town', 2, 'ATM Medical Crossing', 'दिन-रात खुला, गार्ड के साथ।', 'atm'),
  ('bank', 'kareli', 1, 'Gramin Bank Kareli', 'ग्रामीण बैंक करेली शाखा।', 'savings'),
  ('bank', 'allahpur', 2, 'ATM Allahpur Market', 'Next to the vegetable stalls.', 'atm'),
  ('bank', 'naini', 1, 'Industrial Area Branch', 'Business accounts, cheques until two.', 'business'),
  ('bank', 'jhunsi', 3, 'जन धन शाखा', 'खाता खोलने के लिए आधार लाएँ।', 'new account'),
  ('bank', 'teliyarganj', 2, 'ATM Campus Gate', 'Cash for the weekend; empty by Sunday.', 'atm'),

  ('heritage', 'civil_lines', 1, 'Khusro Bagh', 'ख़ुसरो बाग़: Mughal tombs among guava trees, 17th century.', 'mughal, garden'),
  ('heritage', 'daraganj', 3, 'Allahabad Fort', 'अकबर का क़िला: built in 1583 where the rivers meet.', 'akbar, fort'),
  ('heritage', 'daraganj', 2, 'Ashoka Pillar', 'अशोक स्तंभ: edicts from the third century before Christ.', 'ashoka, history'),
  ('heritage', 'george_town', 2, 'Anand Bhavan', 'आनंद भवन: the house of the Nehrus, now a museum.', 'nehru, museum'),
  ('heritage', 'george_town', 1, 'Swaraj Bhavan', 'स्वराज भवन: once the office of the freedom movement.', 'freedom, museum'),
  ('heritage', 'civil_lines', 2, 'Mayo Memorial Hall', 'A tower of 1879 with painted ceilings.', 'colonial'),
  ('heritage', 'civil_lines', 1, 'Public Library', 'Gothic reading room; membership for a few rupees.', 'library, gothic'),
  ('heritage', 'jhunsi', 1, 'उल्टा क़िला', 'Ulta Qila: the ruins of old Pratishthanpur.', 'ruins'),
  ('heritage', 'katra', 2, 'Vijayanagaram Hall', 'Where the university began in 1873.', 'university'),
  ('heritage', 'kareli', 3, 'Khuldabad Sarai Gate', 'ख़ुल्दाबाद सराय का दरवाज़ा, जहाँगीर के समय का।', 'mughal, gate'),

  ('tourist_spot', 'daraganj', 1, 'Triveni Sangam', 'त्रिवेणी संगम: Ganga and Yamuna meet. Take a boat at sunrise.', 'sangam, boat'),
  ('tourist_spot', 'daraganj', 1, 'Saraswati Ghat', 'सरस्वती घाट: evening aarti on the steps of the Yamuna.', 'aarti, river'),
  ('tourist_spot', 'daraganj', 1, 'Boat Club', 'Rowing and pedal boats in winter.', 'boating'),
  ('tourist_spot', 'civil_lines', 2, 'Chandra Shekhar Azad Park', 'आज़ाद पार्क: where the young revolutionary fell. Joggers from five.', 'park, azad'),
  ('tourist_spot', 'civil_lines', 3, 'Hathi Park', 'हाथी पार्क: slides, ducks and a stone elephant.', 'children, park'),
  ('tourist_spot', 'civil_lines', 2, 'Allahabad Museum', 'Terracotta, miniatures and Azad''s pistol. Closed on Mondays.', 'museum'),
  ('tourist_spot', 'george_town', 2, 'Jawahar Planetarium', 'तारामंडल: shows in Hindi and English.', 'planetarium, children'),
  ('tourist_spot', 'naini', 1, 'Arail Ghat', 'अरैल घाट: the sangam from the other side, and calmer.', 'river, sunset'),
  ('tourist_spot', 'jhunsi', 1, 'Chhatnag Ghat', 'छतनाग घाट: sand, birds and hardly a soul.', 'birds'),
  ('tourist_spot', 'phaphamau', 1, 'Phaphamau Ghat', 'Siberian gulls from November on.', 'birds, winter'),
  ('tourist_spot', 'kareli', 2, 'Minto Park', 'मिंटो पार्क: the proclamation of 1858 was read here.', 'park, history'),

  ('iconic_place', 'chowk', 1, 'Chowk Ghanta Ghar', 'चौक घंटाघर: the clock tower of 1913. Meet under the clock.', 'clock tower'),
  ('iconic_place', 'naini', 2, 'New Yamuna Bridge', 'नया यमुना पुल: cable-stayed, lit at night.', 'bridge, night'),
  ('iconic_place', 'naini', 3, 'Old Naini Bridge', 'पुराना नैनी पुल: trains above, cars below, since 1865.', 'bridge, railway'),
  ('iconic_place', 'phaphamau', 2, 'Curzon Bridge', 'कर्ज़न ब्रिज: walkers only, and the best sunset.', 'bridge, walk'),
  ('iconic_place', 'civil_lines', 1, 'Subhash Chauraha', 'सुभाष चौराहा: the crossing at which everybody meets.', 'crossing'),
  ('iconic_place', 'civil_lines', 1, 'High Court', 'उच्च न्यायालय: the largest in Asia, they say here.', 'court'),
  ('iconic_place', 'katra', 1, 'Netram Crossing', 'नेतराम चौराहा: kachori in every direction.', 'crossing, food'),
  ('iconic_place', 'chowk', 1, 'Loknath Gali', 'लोकनाथ की गली: sweets, chaat and poets.', 'lane, food'),
  ('iconic_place', 'daraganj', 2, 'Shastri Bridge', 'शास्त्री पुल: two kilometres over the Ganga to Jhunsi.', 'bridge'),

  ('religious', 'civil_lines', 3, 'All Saints Cathedral', 'पत्थर गिरजा: gothic, of 1887, with its glass intact.', 'church, gothic'),
  ('religious', 'daraganj', 1, 'लेटे हनुमान मंदिर', 'Lete Hanuman: the reclining Hanuman beside the fort.', 'hanuman, temple'),
  ('religious', 'daraganj', 1, 'Nagvasuki Temple', 'नागवासुकी मंदिर: above the river, busy on Nag Panchami.', 'temple'),
  ('religious', 'allahpur', 1, 'Alopi Devi Temple', 'अलोपी देवी: a shrine without an image, only a cradle.', 'shaktipeeth, temple'),
  ('religious', 'george_town', 1, 'Bharadwaj Ashram', 'भारद्वाज आश्रम: old banyans opposite Anand Bhavan.', 'ashram'),
  ('religious', 'chowk', 2, 'जामा मस्जिद', 'Jama Masjid of the Chowk; जुमे को दोपहर एक बजे।', 'mosque'),
  ('religious', 'kareli', 2, 'Masjid-e-Noor', 'मस्जिद-ए-नूर, करेली।', 'mosque'),
  ('religious', 'civil_lines', 1, 'Hanumat Niketan', 'हनुमत निकेतन: a quiet garden in the middle of town.', 'temple, garden'),
  ('religious', 'civil_lines', 3, 'St. Joseph''s Church', 'Mass in Hindi at seven, in English at nine.', 'church'),
  ('religious', 'jhunsi', 1, 'Samudra Koop', 'समुद्र कूप: a deep well on the hill, and a view.', 'well, temple'),
  ('religious', 'naini', 1, 'Someshwar Mahadev', 'सोमेश्वर महादेव मंदिर, अरैल।', 'shiva, temple'),
  ('religious', 'chowk', 1, 'Pakki Sangat Gurudwara', 'पक्की संगत: लंगर हर दिन दोपहर में।', 'gurudwara, langar'),
  ('religious', 'ashok_nagar', 1, 'Jain Mandir', 'जैन मंदिर, अशोक नगर।', 'jain'),

  ('hotel_lodge', 'civil_lines', 1, 'Hotel Palm Court', 'Rooms round a lawn; the palms are older than the hotel.', 'garden, pool'),
  ('hotel_lodge', 'civil_lines', 2, 'Grand Prayag', 'Conference rooms and a rooftop restaurant.', 'rooftop'),
  ('hotel_lodge', 'civil_lines', 1, 'Station Lodge', 'स्टेशन लॉज: आठ सौ से कमरे, रात में भी चेक-इन।', 'budget, station'),
  ('hotel_lodge', 'daraganj', 2, 'Sangam Dharamshala', 'धर्मशाला: यात्रियों के लिए साफ़ कमरे, दान पर।', 'pilgrims, cheap'),
  ('hotel_lodge', 'daraganj', 1, 'River Tents', 'Tents on the sand from January to March.', 'tents, mela'),
  ('hotel_lodge', 'katra', 2, 'Scholar''s Inn', 'For parents who come to visit.', 'budget'),
  ('hotel_lodge', 'george_town', 1, 'Old Bungalow Homestay', 'Three rooms, one grandmother, real breakfast.', 'homestay'),
  ('hotel_lodge', 'naini', 2, 'Highway Rest', 'Parking for trucks, hot water at all hours.', 'highway, parking'),
  ('hotel_lodge', 'jhunsi', 1, 'Ashram Guest House', 'आश्रम अतिथि गृह: सात्विक भोजन।', 'ashram'),
  ('hotel_lodge', 'mumfordganj', 2, 'City Nest', 'Clean, plain, near the bus stand.', 'budget'),
  ('hotel_lodge', 'ashok_nagar', 1, 'Hotel Ashoka Residency', 'Wedding hall for four hundred.', 'wedding'),

  ('gym_fitness', 'civil_lines', 1, 'Iron House', 'Free weights, loud music, open at half past five.', 'gym, weights'),
  ('gym_fitness', 'civil_lines', 3, 'Sunrise Yoga', 'आज़ाद पार्क में सुबह छह बजे, चटाई लेकर आएँ।', 'yoga, park'),
  ('gym_fitness', 'katra', 1, 'Student Fitness', 'छात्रों के लिए 400 रुपये महीना।', 'cheap, students'),
  ('gym_fitness', 'george_town', 1, 'Her Fitness', 'Only for women, with a crèche.', 'women'),
  ('gym_fitness', 'kareli', 1, 'Body Works', 'Trainers who know your name.', 'trainer'),
  ('gym_fitness', 'mumfordganj', 1, 'Shuttle Court', 'Badminton by the hour, shoes for hire.', 'badminton'),
  ('gym_fitness', 'naini', 1, 'नैनी अखाड़ा', 'Naini Akhara: मिट्टी की कुश्ती, सुबह-शाम।', 'kushti'),
  ('gym_fitness', 'teliyarganj', 1, 'Campus Pool', '25 metres, ladies from four to five.', 'swimming'),
  ('gym_fitness', 'allahpur', 1, 'Zumba with Rina', 'ज़ुम्बा, मंगल और शुक्र शाम छह बजे।', 'zumba'),
  ('gym_fitness', 'ashok_nagar', 1, 'Core Studio', 'Pilates and bad backs.', 'pilates'),

  ('salon_spa', 'katra', 1, 'Pooja Beauty Parlour', 'कटरा में ब्यूटी पार्लर: थ्रेडिंग, फ़ेशियल और दुल्हन मेकअप।', 'bridal, threading'),
  ('salon_spa', 'civil_lines', 1, 'Mirror Mirror', 'Colour, cut and tea.', 'hair colour'),
  ('salon_spa', 'civil_lines', 3, 'Gentlemen''s Chair', 'Shave with a real razor.', 'men, shave'),
  ('salon_spa', 'kareli', 1, 'Zoya Mehndi', 'Mehndi for weddings and Eid; at your home, too.', 'mehndi, home visit'),
  ('salon_spa', 'chowk', 3, 'राजू हेयर कटिंग', 'Raju: बाल 50, दाढ़ी 30, बातें मुफ़्त।', 'men, cheap'),
  ('salon_spa', 'george_town', 1, 'Lotus Spa', 'Oil massage by appointment.', 'massage'),
  ('salon_spa', 'allahpur', 1, 'Shringar', 'श्रृंगार: सिर्फ़ महिलाओं के लिए।', 'women'),
  ('salon_spa', 'mumfordganj', 3, 'Cut & Go', 'Fifteen minutes, no appointment.', 'unisex'),
  ('salon_spa', 'naini', 1, 'Glow Studio', 'Make-up classes on Saturdays.', 'make-up'),
  ('salon_spa', 'teliyarganj', 3, 'Hostel Barber', 'बुधवार को छात्रों के लिए आधा दाम।', 'students'),

  ('transport', 'civil_lines', 2, 'Prayagraj Junction', 'प्रयागराज जंक्शन: trains to Delhi, Kolkata and Mumbai.', 'railway, station'),
  ('transport', 'civil_lines', 1, 'Civil Lines Bus Station', 'रोडवेज़: Lucknow, Varanasi and Kanpur every half hour.', 'bus, roadways'),
  ('transport', 'chowk', 1, 'Zero Road Bus Stand', 'ज़ीरो रोड: Buses to Rewa, Mirzapur and the villages.', 'bus'),
  ('transport', 'katra', 2, 'Prayag Station', 'Small station for Lucknow and Ayodhya.', 'railway'),
  ('transport', 'daraganj', 2, 'Prayagraj Sangam Station', 'मेले के दिनों में सबसे पास का स्टेशन।', 'railway, mela'),
  ('transport', 'naini', 2, 'Naini Junction', 'Trains that do not enter the city stop here.', 'railway'),
  ('transport', 'jhunsi', 1, 'Jhunsi Auto Stand', 'शास्त्री पुल पार के लिए साझा ऑटो।', 'auto'),
  ('transport', 'phaphamau', 2, 'Phaphamau Junction', 'फाफामऊ जंक्शन।', 'railway'),
  ('transport', 'kareli', 1, 'Kareli E-Rickshaw Stand', 'दस रुपये में चौक तक।', 'e-rickshaw'),
  ('transport', 'teliyarganj', 1, 'Teliyarganj Tempo Stand', 'टेम्पो सिविल लाइंस और फाफामऊ के लिए।', 'tempo'),

  ('entertainment', 'civil_lines', 1, 'Regal Screens', 'Three screens, morning shows at half price.', 'cinema'),
  ('entertainment', 'civil_lines', 2, 'Level Up', 'Bowling, air hockey and a birthday room.', 'bowling, games'),
  ('entertainment', 'civil_lines', 1, 'North Central Zone Hall', 'Folk theatre and concerts, often free.', 'theatre, music'),
  ('entertainment', 'katra', 2, 'Pixel Cafe', 'Consoles by the hour.', 'gaming'),
  ('entertainment', 'chowk', 1, 'पैलेस टॉकीज़', 'Palace Talkies: पुरानी फ़िल्में, रविवार को।', 'cinema, old films'),
  ('entertainment', 'naini', 2, 'Splash Island', 'वॉटर पार्क: April to September.', 'water park'),
  ('entertainment', 'george_town', 1, 'Prayag Sangeet Samiti', 'Music school with a stage; since 1926.', 'music, classical'),
  ('entertainment', 'mumfordganj', 2, 'Trampoline Yard', 'Socks are sold at the door.', 'children'),
  ('entertainment', 'jhunsi', 1, 'Open Air Stage', 'रामलीला और कवि सम्मेलन।', 'ramlila'),

  ('service_repair', 'chowk', 3, 'Mohit Mobile Repair', 'Screens while you wait. पुराने फ़ोन भी।', 'mobile, screen'),
  ('service_repair', 'jhunsi', 1, 'पाल इलेक्ट्रिक', 'Pal Electric: बिजली का काम, बीस साल का अनुभव।', 'electrician'),
  ('service_repair', 'teliyarganj', 1, 'Suresh Plumber', 'टंकी, मोटर, नल। Comes the same day.', 'plumber'),
  ('service_repair', 'kareli', 1, 'Irfan Wood Works', 'लकड़ी का काम: दरवाज़े, पलंग, मरम्मत।', 'carpenter'),
  ('service_repair', 'civil_lines', 1, 'Radio Clinic', 'Thomas repairs valves and transistors, nothing newer.', 'radio, vintage'),
  ('service_repair', 'civil_lines', 3, 'Laptop Point', 'Data recovery; no data, no charge.', 'laptop'),
  ('service_repair', 'katra', 1, 'Cool Care AC', 'AC और फ़्रिज की सर्विस, गर्मी से पहले बुक करें।', 'ac, fridge'),
  ('service_repair', 'katra', 1, 'Cycle Doctor', 'Punctures for ten rupees.', 'cycle'),
  ('service_repair', 'naini', 1, 'Naini Motors', 'कार और बाइक, असली पुर्ज़े।', 'car, bike'),
  ('service_repair', 'mumfordganj', 1, 'Pure Drop RO', 'वॉटर प्यूरीफ़ायर की सर्विस और फ़िल्टर।', 'ro, water'),
  ('service_repair', 'allahpur', 1, 'Sunita Alterations', 'सिलाई और अल्टरेशन, दो दिन में।', 'tailor'),
  ('service_repair', 'ashok_nagar', 1, 'Key Maker Akhtar', 'Locks opened, keys cut, at any hour.', 'keys, locksmith'),
  ('service_repair', 'george_town', 3, 'Watch & Clock', 'Batteries now, springs by Friday.', 'watches');

-- Posted lately.
alter table listed alter is_new set default true;
insert into listed (category, neighborhood, photo, name, about, tags) values
  ('cafe', 'katra', 3, 'Second Semester', 'New cafe on the lane behind the library.', 'students'),
  ('restaurant', 'naini', 1, 'यमुना तट रसोई', 'Yamuna Tat Rasoi: मछली-चावल, नदी के पास।', 'fish'),
  ('fast_food', 'george_town', 3, 'Waffle Window', 'A window, a waffle iron, and a queue.', 'waffle'),
  ('grocery', 'daraganj', 1, 'घाट किराना', 'Ghat Kirana: पूजा का सामान और दूध।', 'puja'),
  ('clinic', 'jhunsi', 1, 'Dr. Bind Clinic', 'बुख़ार, खाँसी और टीके।', 'general'),
  ('salon_spa', 'jhunsi', 3, 'New Look', 'झूँसी बाज़ार में नया सैलून।', 'men'),
  ('gym_fitness', 'naini', 1, 'Power Point Gym', 'Machines from the army surplus.', 'gym'),
  ('coaching', 'kareli', 2, 'Roshni Tuition', 'रोशनी: कक्षा 1 से 8, सभी विषय।', 'tuition'),
  ('service_repair', 'naini', 3, 'Pixel Repairs', 'Televisions and set-top boxes.', 'tv'),
  ('tourist_spot', 'naini', 2, 'Eco Park Arail', 'अरैल इको पार्क: young trees, a pond, few benches.', 'park'),
  ('shopping', 'teliyarganj', 2, 'Campus Threads', 'Hoodies with the names of hostels.', 'hoodies'),
  ('bakery_sweets', 'jhunsi', 3, 'गुड़ की मिठाई', 'Gud ki Mithai: चीनी बिल्कुल नहीं।', 'gur'),
  ('hotel_lodge', 'phaphamau', 2, 'Farm Stay', 'Sleep between guava trees.', 'farm'),
  ('entertainment', 'kareli', 2, 'Carrom Club', 'कैरम और शतरंज, शाम को।', 'carrom'),
  ('pharmacy', 'ashok_nagar', 1, 'Night Owl Chemist', 'दवा रात बारह बजे तक।', 'late night'),
  ('restaurant', 'phaphamau', 3, 'मक्के दी रोटी', 'Makke di Roti, with butter that was milk this morning.', 'punjabi'),
  ('cafe', 'jhunsi', 1, 'Bridge Toll Cafe', 'Coffee for those who wait on the bridge.', 'coffee');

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
  ('clinic', '10:00', '19:00', 'sunday', 2, '{"specialty": "general_practice"}'),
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
  ('Hathi Park', 'asha_tripathi', 'general'), ('The Reading Cup', 'asha_tripathi', 'general'),
  ('University Book Lane', 'asha_tripathi', 'general'), ('Saraswati Ghat', 'asha_tripathi', 'general'),
  ('Eco Park Arail', 'asha_tripathi', 'general'), ('Carrom Club', 'asha_tripathi', 'general'),
  ('Kareli Police Station', 'imran_s', 'moderator'), ('Masjid-e-Noor', 'imran_s', 'moderator'),
  ('ज़ायक़ा-ए-अवध', 'imran_s', 'moderator'), ('Nagar Nigam', 'meera_joshi', 'admin'),
  ('Triveni Sangam', 'meera_joshi', 'admin'), ('Civil Lines Police Station', 'meera_joshi', 'admin'),
  ('Central Fire Station', 'meera_joshi', 'admin');

insert into places (
  id, city_id, category_id, neighborhood_id, place_name, short_description, long_description, photos, tags,
  category_data, contact_data, operating_hours, address, geo_lat, geo_lng, geo_verified, owner_name, contact_phones,
  whatsapp, price_range, pioneer_id, poster_type, status, approved_at, decided_at, reject_reason, view_count,
  subscription_start, subscription_end, subscription_months, last_payment_at, created_at, updated_at
)
select
  ('40000000-0000-4000-8000-' || lpad(n::text, 12, '0'))::uuid, 'prayagraj', category, neighborhood, name, about,
  case when is_owner then about || E'\n\n' || 'Come by or call. आइए या फ़ोन कीजिए।' else '' end,
  array(
    select 'http://localhost:8765/files/discover-photos/samples/' || category || '-' || shown || '.jpg'
    from unnest(array[photo, nullif(detail, photo)]) as shown where shown is not null
  ),
  string_to_array(tags, ', '), answers,
  case when is_owner then '{}' else jsonb_build_object('phone', phone) end,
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
  case when is_owner then poster.full_name end, case when is_owner then array[phone] else '{}' end,
  case when is_owner then phone end, case when is_owner then answers ->> 'price_range' end,
  poster.id, coalesce(type, 'general'), status,
  case when status = 'live' then created + interval '2 days' end,
  case when status in ('live', 'rejected') then created + interval '2 days' end,
  case when status = 'rejected' then 'The same place is listed already.' end,
  n * 131 % 90 + case when name = 'Triveni Sangam' then 2000 when is_highlight then 200 else 0 end,
  case when pays then now() - interval '12 days' end, case when pays then now() + interval '18 days' end,
  pays::int, case when pays then now() - interval '12 days' end, created, created
from listed
join neighborhood_places using (neighborhood)
join kinds using (category)
join discover_categories on discover_categories.id = category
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

insert into discover_doctors (
  place_id, doctor_name, qualification, specialty, experience_years, consultation_fee, available_days, display_order
)
select places.id, doctor_name, qualification, specialty, years, fee, '["Mon", "Wed", "Fri"]', row_number() over ()
from (values
  ('Agarwal Physiotherapy', 'Dr. Neha Agarwal', 'BPT, MPT', 'Physiotherapy', 9, 400),
  ('Mission Road Hospital', 'Dr. R. K. Srivastava', 'MD', 'Medicine', 22, 600),
  ('Mission Road Hospital', 'डॉ. सीमा त्रिपाठी', 'MS', 'Surgery', 14, 700),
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

drop table listed, neighborhood_places, kinds, posters;
