// What people of Prayagraj type and say into Home's search, written before anybody looked at what it finds. These only
// measure: a search that failed somebody belongs in `asked.ts`, and nothing is tuned to a line of this file. In front of
// each colon stands what may answer, named by the seed: `module/id` of a category, a subcategory or a role, or a part of a
// title in quotes.
export const MEASURED = {
  English: `
    workers/Plumber, discover/service_repair: tap is leaking need someone today
    workers/Plumber, discover/service_repair: plumber for bathroom fitting in civil lines
    workers/Electrician, discover/service_repair: someone to fix my ceiling fan
    workers/Electrician: house wiring electrician with good rating
    workers/Carpenter, discover/service_repair: need a carpenter for door repair
    workers/AC Repair & Service, discover/service_repair: ac not cooling properly gas refill
    workers/Maid / House Help: full time maid for a family of four
    workers/Cook / Chef (Home): looking for a cook who makes veg food at home
    workers/Home Tutor (School Subjects), discover/coaching: home tuition for class 8 maths student
    workers/Mason (Raj Mistry): mason to build a boundary wall
    workers/Painter: how much does a painter charge for 2 rooms
    workers/Security Guard: night watchman for our colony gate
    workers/Nurse (Home / Hospital): nurse to look after my mother at home
    workers/Photographer / Videographer, rentals/photographer: photographer for my sister's engagement
    workers/Tailor / Master, discover/service_repair: ladies tailor for blouse stitching
    jobs/Driver (Private Car): driver vacancy with monthly salary
    jobs/Data Entry Operator, jobs/Typist (Hindi/English): work from home data typing jobs for students
    jobs/Security Guard: security guard vacancy for night shift
    jobs/Delivery Partner (Food/Grocery): part time delivery work in the evening
    jobs/Receptionist: any opening for receptionist in a clinic
    jobs/Factory Worker / Helper: helper job in a factory at naini
    rentals/flat_rental: 2 bhk flat for small family with balcony
    rentals/pg_room: paying guest for girls near allahabad university
    rentals/flat_rental, rentals/pg_room: cheap room for a bachelor student in katra
    rentals/bike, rentals/scooter: bike on rent for one day
    rentals/car_with_driver, rentals/car_self_drive: taxi for airport drop with driver
    rentals/truck_tempo: small truck to shift household goods
    rentals/venue_banquet: party hall for 200 guests
    rentals/catering: caterers for wedding dinner
    rentals/projector: projector and screen for office meeting
    rentals/generator: generator for wedding night on hire
    rentals/hospital_bed: patient bed for home on monthly rent
    rentals/wheelchair, market/home_care_equipment: wheelchair for my grandfather
    rentals/tents_chairs: 100 plastic chairs and a tent for a function
    rentals/warehouse: storage space for goods near the highway
    rentals/camera: rent a dslr for two days
    market/mobiles: second hand smartphone below 8000
    market/computers, rentals/laptop: used laptop for college student
    market/bicycles: bicycle for my 12 year old son
    market/cooling_heating: air cooler in working condition
    market/cleaning: fully working washing machine for sale
    market/books, rentals/exam_prep_books: old books for uppsc preparation
    market/bedroom: wooden double bed with box storage
    market/cars: small used car with papers complete
    market/baby_gear, rentals/crib_cot: cradle for newborn baby
    market/tiffin_services, "हॉस्टल टिफ़िन": monthly tiffin service near hostel
    discover/pharmacy: medicine shop open late at night
    discover/hospital, discover/clinic: child specialist hospital
    discover/clinic: dentist for tooth pain
    discover/fast_food, discover/restaurant: best biryani place in town
    discover/restaurant: pure veg family restaurant for dinner
    discover/cafe: quiet cafe to sit and study
    discover/salon_spa: mens haircut near me
    discover/coaching: ssc coaching classes fees
    discover/govt_office: where do i renew my driving licence
    discover/govt_office: passport seva kendra timing
    discover/transport: next bus to lucknow from civil lines bus stand
    discover/bank: nearest atm with cash
    events/health: free eye checkup camp
    events/sports: half marathon registration
  `,
  Devanagari: `
    workers/Plumber, discover/service_repair: नल टपक रहा है कोई ठीक करने वाला
    workers/Plumber, discover/service_repair: पानी की टंकी साफ़ करने वाला प्लंबर
    workers/Electrician, discover/service_repair: घर में बिजली चली गई मिस्त्री चाहिए
    workers/Electrician, discover/service_repair: पंखा लगवाना है
    workers/Carpenter, discover/service_repair: दरवाज़ा ठीक करने के लिए बढ़ई चाहिए
    workers/AC Repair & Service, discover/service_repair: एसी ठंडा नहीं कर रहा
    workers/Maid / House Help: झाड़ू पोछा और बर्तन के लिए बाई चाहिए
    workers/Cook / Chef (Home): घर पर खाना बनाने के लिए कोई औरत
    workers/Home Tutor (School Subjects), discover/coaching: बच्चे को गणित पढ़ाने के लिए मास्टर जी
    workers/Mason (Raj Mistry): दीवार बनाने के लिए राजमिस्त्री का रेट
    workers/Painter: दीवाली से पहले घर की पुताई करवानी है
    workers/Nurse (Home / Hospital): माँ की देखभाल के लिए नर्स
    workers/Mehendi Artist, rentals/mehndi_makeup, discover/salon_spa: शादी में मेहंदी लगाने वाली
    workers/Mobile / Laptop Repair, discover/service_repair: मोबाइल की स्क्रीन टूट गई है
    workers/Tailor / Master, discover/service_repair: सूट सिलवाना है अच्छा दर्ज़ी बताओ
    jobs/Driver (Private Car): ड्राइवर की नौकरी महीने की तनख़्वाह पर
    jobs/Security Guard: रात की ड्यूटी वाली गार्ड की नौकरी
    jobs/Data Entry Operator, jobs/Typist (Hindi/English): घर बैठे कंप्यूटर का काम मिल जाए
    jobs/Tailor / Master: सिलाई जानती हूँ काम चाहिए
    jobs/Daily Wage Laborer, jobs/Farm Labourer: दिहाड़ी मज़दूरी का काम कहाँ मिलेगा
    jobs/Shop Helper, jobs/Showroom Sales Staff: दुकान पर काम करने के लिए लड़का चाहिए नौकरी
    rentals/flat_rental: परिवार के लिए दो कमरे का मकान किराए पर
    rentals/pg_room: लड़कियों के लिए सुरक्षित हॉस्टल यूनिवर्सिटी के पास
    rentals/flat_rental, rentals/pg_room: पढ़ने वाले लड़के के लिए सस्ता कमरा
    rentals/shop_retail: मेन रोड पर छोटी दुकान किराए पर चाहिए
    rentals/car_with_driver, rentals/car_self_drive: बारात के लिए गाड़ी बुक करनी है
    rentals/truck_tempo: घर का सामान ले जाने के लिए टेम्पो
    rentals/venue_banquet: शादी के लिए हॉल की बुकिंग
    rentals/catering: दो सौ लोगों का खाना बनवाना है कैटरिंग
    rentals/dj_setup, rentals/sound_system: जन्मदिन की पार्टी के लिए डीजे
    rentals/generator: लाइट जाने पर चलाने के लिए जनरेटर
    rentals/oxygen_concentrator: ऑक्सीजन की मशीन तुरंत चाहिए
    rentals/tents_chairs: कुर्सी और टेंट का किराया कितना है
    rentals/lehenga: दुल्हन के लिए लहंगा किराए पर मिलेगा क्या
    market/mobiles: दस हज़ार से कम का पुराना मोबाइल
    market/bicycles: बेटी के लिए साइकिल लेनी है
    market/scooters: कम चली हुई स्कूटी बिकाऊ
    market/cleaning: कपड़े धोने की मशीन पुरानी
    market/cooling_heating: गर्मी आ गई है कूलर चाहिए
    market/books, "दसवीं की गाइड": बारहवीं की पुरानी किताबें कहाँ मिलेंगी
    market/grandmas_pantry: घर का बना आम का अचार
    market/tiffin_services, "हॉस्टल टिफ़िन": घर जैसे खाने का टिफ़िन लगवाना है
    market/irrigation: खेत में पानी देने के लिए मोटर
    market/agricultural_land: खेती की ज़मीन बिकाऊ है क्या
    market/women, rentals/saree_designer: बनारसी साड़ी कितने की है
    discover/fast_food, discover/restaurant: बिरयानी कहाँ अच्छी मिलती है
    discover/pharmacy: रात में खुली दवा की दुकान
    discover/hospital, discover/clinic: आँख का अच्छा अस्पताल बताइए
    discover/clinic: दाँत में दर्द है डॉक्टर
    discover/hospital: डिलीवरी के लिए महिला अस्पताल
    discover/religious: हनुमान जी का मंदिर कितने बजे खुलता है
    discover/govt_office: आधार और राशन कार्ड का दफ़्तर कहाँ है
    discover/govt_office: बिजली का बिल ज़्यादा आ गया कहाँ जाएँ
    discover/tourist_spot: बच्चों को घुमाने की जगह
    discover/transport: लखनऊ जाने वाली बस कहाँ से मिलेगी
    discover/bakery_sweets: जन्मदिन का केक कहाँ बनता है
    discover/coaching: यूपीएससी की तैयारी के लिए कोचिंग
    discover/police_fire: नज़दीकी पुलिस थाने का नंबर
    events/food, events/festival: इस हफ़्ते कौन सा मेला लगा है
    events/religious: गंगा आरती का समय क्या है
  `,
  'Latin Hindi': `
    workers/Plumber, discover/service_repair: pani ka pipe fat gaya hai plumber bhejo
    workers/Plumber, discover/service_repair: nal theek karwana hai
    workers/Electrician, discover/service_repair: ghar ki wiring karane ke liye mistri
    workers/Electrician, discover/service_repair: pankha kharab ho gaya hai
    workers/Carpenter, discover/service_repair: almari banwani hai badhai chahiye
    workers/AC Repair & Service, discover/service_repair: ac ki gas khatam ho gayi hai
    workers/Maid / House Help: subah ke kaam ke liye bai chahiye
    workers/Cook / Chef (Home): ghar pe roti sabji banane wali
    workers/Home Tutor (School Subjects), discover/coaching: bachhe ko ghar aakar padhane wale sir
    workers/Painter: ghar me paint karwane ka kharcha
    workers/Carpenter, discover/service_repair: lakdi ka kaam karne wala mistry
    workers/Beautician, rentals/mehndi_makeup, discover/salon_spa: dulhan ka makeup karne wali
    workers/Photographer / Videographer, rentals/photographer: shadi ki photo khichne wala
    workers/Mobile / Laptop Repair, discover/service_repair: phone ka display badalwana hai
    workers/Tailor / Master, discover/service_repair: pant ki fitting karwani hai darji
    jobs/Driver (Private Car): gadi chalane ki naukri chahiye
    jobs/Delivery Partner (Food/Grocery): delivery ka kaam mil sakta hai kya
    jobs/Data Entry Operator, jobs/Typist (Hindi/English): ghar baithe typing ka kam
    jobs/Cook / Chef (Home), jobs/Kitchen Helper / Dishwasher, jobs/Halwai / Sweet Maker: khana banane ka kaam chahiye mujhe
    jobs/Sweeper / Cleaner: safai ki naukri subah wali
    jobs/Beautician: beauty parlour me job chahiye ladki ke liye
    rentals/flat_rental: family ke liye 2 kamre ka ghar kiraye pe
    rentals/pg_room: ladko ke liye hostel khana ke saath
    rentals/flat_rental, rentals/pg_room: student ke liye sasta kamra katra me
    rentals/bike, rentals/scooter: ek din ke liye scooty kiraye par milegi
    rentals/car_with_driver, rentals/car_self_drive: shadi ke liye car book karni hai driver ke sath
    rentals/truck_tempo: saman shift karne ke liye chota hathi
    rentals/venue_banquet: barat thahrane ke liye jagah
    rentals/dj_setup, rentals/sound_system: birthday party ke liye dj wala
    rentals/decorator: mandap sajane wale phool
    rentals/fridge: fridge mahine ke kiraye par
    rentals/office_space: chota office chahiye civil lines mein
    rentals/drill_hammer, market/tools: deewar me chhed karne ki drill
    rentals/hospital_bed: mareez ke liye palang kiraye par
    market/mobiles: 5000 tak ka purana phone
    market/computers, rentals/laptop: padhai ke liye sasta laptop chahiye
    market/bicycles: gear wali cycle kitne ki milegi
    market/scooters: purani scooty bechne wale
    market/entertainment: 32 inch ka tv second hand
    market/dining, market/furniture_decor: khane ki mez aur kursi
    market/farm_direct, "अमरूद मंडी": allahabadi amrood kaha milega
    market/sweets_desserts, discover/bakery_sweets: desi ghee ke laddoo
    market/fitness, rentals/treadmill: ghar pe kasrat karne ka saman
    market/fertilizers_soil: paudho ke liye khaad
    market/men, rentals/sherwani: dulhe ki sherwani
    discover/fast_food, discover/restaurant: sabse acchi chaat kaha milti hai
    discover/fast_food, discover/restaurant: chicken biryani khane ka man hai
    discover/pharmacy: raat ko dawai kaha milegi
    discover/clinic, discover/hospital: bacche ko bukhar hai doctor
    discover/clinic: daant ka doctor kaun accha hai
    discover/clinic, discover/hospital: aankh dikhani hai
    discover/gym_fitness: ladies gym kahan hai
    discover/salon_spa: baal katwane hai
    discover/govt_office: driving license kaha banta hai
    discover/police_fire: phone chori ho gaya police station
    discover/transport: delhi ki train kaun se station se
    discover/tourist_spot: sangam me nav ki sawari
    discover/school: baccho ke admission ke liye accha school
    events/health: khoon dene ka camp kab hai
    events/music, events/cultural: aaj sham ko koi gana bajana hai
  `,
};
