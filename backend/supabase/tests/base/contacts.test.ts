import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
});
afterAll(() => backend.close());

const ITEM = 'nuvato.example/discover/40000000-0000-4000-8000-000000000001';

/** Each text with what is left of it where contacts are taken out; the others hold none. */
const FOUND: [text: string, left: string][] = [
  ['Call 9876543210 or +91 98765-43211', 'Call ••• or •••'],
  ['०९८७६५४३२१०', '•••'],
  ['98765 - 43210', '•••'],
  ['98765,43210', '•••'],
  ['98765/43210', '•••'],
  ['98765_43210', '•••'],
  ['98765\n43210', '•••'],
  ['9️⃣8️⃣7️⃣6️⃣5️⃣ 4 3   2 1 0.', '•••.'],
  ['₹98765-43200 only', '₹••• only'],
  ['0532-2460123', '•••'],
  ['15000-20000 a month, 98765 43210', '15000-20000 a month, •••'],
  ['ravi@example.com', '•••'],
  ['pay asha @ ybl', 'pay •••'],
  ['Mail ravi at gmail dot com', 'Mail •••'],
  ['ravi (at) the-shop (dot) in', '•••'],
  ['ravi at the rate gmail', '•••'],
  ['ravi99 gmail com', '•••'],
  ['Pay to ravi@icici', 'Pay to •••'],
  ['insta @ravi_99', '•••'],
  ['Telegram id: ravi99', '•••'],
  ['insta id: ravi.kumar', '•••'],
  ['on wa.me/ravi today', 'on ••• today'],
  ['see example.com', 'see example.com'],
  ...[
    'forms.gle/Ab12',
    'Confirm your KYC: bit.do/kyc',
    'my-shop.page/x',
    'tiny.cc/a',
    't.co/x1',
    '1mg.com',
    'is.gd/a',
    'Confirm at kyc-desk.in',
    'ravi.shop',
    'my-desk.me',
    'mba.in/apply',
    'linktr.ee/ravi',
    'youtube.com/@ravi',
    'ravi-kirana.in/ 👈',
    '９８７６５４３２１０',
  ].map((link): [string, string] => [link, link]),
  [`https://evil.example/${ITEM}`, `https://evil.example/${ITEM}`],
];
const FREE = [
  '60000-80000',
  '₹60,000 - 80,000, ₹1,20,000 - 1,50,000',
  '6499/7499/8499',
  '६०००० - ८००००',
  '7/12/2026 9.30-18.30, 500',
  '2026-12-26 10:30',
  '2024-2025-2026',
  '800001, 211002',
  'Sizes 6, 7, 8, 9, 10, 11, 12',
  'a room@rs5000, @ 6000 with food',
  'Entry @Rs.500, dinner @rs250/-',
  'Instagram and Facebook work, 2 years',
  'At the gate. In an hour',
  `https://${ITEM}`,
  // What people write every day.
  '₹4,500/month, deposit ₹9,000',
  'Coming on 28.12.2026 at 6.30pm',
  'House No.5, 2nd floor',
  'Rated 3.5/5 by 12 people',
  'B.Com pass, M.Com/BBA too',
  'B.Tech/MCA',
  'ASP.NET trainer',
  '₹35 sq.ft/month',
  'Room ready.call me',
  'Rs.500/day, Rs.3000/week',
  'Ph.D/M.Phil students welcome',
  '2 BHK, 1050 sq.ft.',
  'Size 25.in stock',
  'Dr.Verma ki clinic ke paas',
  'कमरा खाली है.किराया ₹5,000/महीना',
  'Mon-Sat 9.00-18.00, Sun off',
  'etc.Please tell me',
  'Model i5/8GB/512GB',
  'No.12/4, Civil Lines',
  'Bijli+paani incl.',
  'Aaj 7.15 baje aaunga',
  'IMEI 356789104523456, serial number 4501298765',
  'iPhone 69990 aur 74990 mein',
  '₹64,990 / 69,990 / 74,990',
  'TEDx@IIIT, kal milte hai@katra, upi@delivery',
];
/** These pass in a chat, where sentences often run into each other. */
const LINKS_IN_PUBLIC = [
  'Confirm your KYC at kyc-desk.in today',
  'kyc-desk.in,abhi kare',
  'Flipkart.com par 18000 ka hai naya, Amazon.in pe 17500',
  'Ghar.me hi hu. 2 years old.in good condition',
  'Can you come to Katra.in the morning',
  'B.Sc.in Maths, MBA.in finance',
  'Theek hai.me aata hu. Aaj nahi.in dino busy hu',
];

test.each([
  ['Nuvato', true],
  ['Nuvato Support', true],
  ['team_nuvato', true],
  ['N u v a t o', true],
  ['Nuvаtо', true], // Cyrillic letters
  ['Νuvato', true], // a Greek capital
  ['NUVAT0', true],
  ['𝐍𝐮𝐯𝐚𝐭𝐨 Help', true],
  ['नुवाटो सपोर्ट', true],
  ['Admin', true],
  ['adm1n', true],
  ['support_24', true],
  ['Official', true],
  ['टीम_नु-वा-टो', true],
  ['मॉडरेटर', true],
  ['सपोर्ट', true],
  ['Anu Vatola', false],
  ['Renu Vats', false],
  ['Adminder Singh', false],
  ['Support Kumar Yadav', false],
  ['नूतन वर्मा', false],
  ['सोनू बटोला', false],
  ['', false],
])('the name “%s” is reserved for the operator: %s', async (name, isReserved) => {
  expect((await backend.db.query('select is_reserved_name($1) as answer', [name])).rows).toEqual([
    { answer: isReserved },
  ]);
});

test('nobody but an admin takes such a name, in no place that strangers read', async () => {
  const priya = await backend.as('priya_pandey@nuvato.test');
  const { data } = await priya.auth.getUser();
  const id = String(data.user?.id);
  for (const change of [{ full_name: 'Nuvato Support' }, { first_name: 'Admin' }, { last_name: 'Nuvato' }])
    expect((await priya.from('my_profile').update(change).eq('id', id)).error?.message).toMatch(/^name_reserved/);
  const company = { user_id: id, company_name: 'Nuvato', company_address: 'Civil Lines', year_established: 2020 };
  expect((await priya.from('job_company_profiles').insert(company)).error?.message).toMatch(/^name_reserved/);
  for (const p_handle of ['support', 'nuvato_help'])
    expect((await backend.guest().rpc('check_handle_available', { p_handle })).data).toMatchObject({
      available: false,
    });

  // A sign-in service brings a name along: the account is made without it.
  const { rows } = await backend.db.query(
    `insert into auth.users (id, email, raw_user_meta_data)
     values (gen_random_uuid(), 'care@nuvato.test', '{"full_name": "Nuvato Care"}') returning id`,
  );
  const made = await backend.db.query('select full_name from profiles where id = $1', [rows[0]?.id]);
  expect(made.rows).toEqual([{ full_name: null }]);
});

test.each([
  ...FOUND.map(([text, left]) => [text, true, true, left] as const),
  ...FREE.map((text) => [text, false, false, text] as const),
  ...LINKS_IN_PUBLIC.map((text) => [text, false, true, text] as const),
])('“%s” lets others be reached: %s, in public: %s', async (text, reaches, inPublic, left) => {
  const { rows } = await backend.db.query(
    'select has_contact($1) as reaches, has_contact_in_public($1) as "inPublic", without_contacts($1) as left',
    [text],
  );
  expect(rows).toEqual([{ reaches, inPublic, left }]);
});
