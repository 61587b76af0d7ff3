import { expect, test } from 'vitest';
import { applyVoiceKeywords, applyVoiceNav } from './voiceKeywords';

test.each([
  [undefined, '', null, null],
  ['  ', '', null, null],
  ['मुझे किराये पर पीजी रूम चाहिए', 'मुझे rent pg room', 'residential', 'pg_room'],
  ['शादी का जोड़ा चाहिए', 'wedding outfit', 'fashion', null],
  ['मोबाइल बाइक', 'phone mobile bike', 'electronics', 'bike'],
  ['i need a bike', 'i need a bike', 'vehicles', 'ev_bike'],
  ['Room', 'Room', 'residential', 'pg_room'],
  ['meals', 'meals', 'fresh_homemade', null],
  ['for rent', 'for rent', null, null],
  ['carpet', 'carpet', null, null],
  ['टिफ़िन', 'tiffin homemade', 'fresh_homemade', null],
  ['टिफिन', 'tiffin', 'fresh_homemade', null],
  ['सरकारी नौकरी', 'सरकारी नौकरी', null, null],
  ['सरकार की कारें', 'सरकार की car', 'vehicles', 'car_self_drive'],
  ['दुकानों में कार।', 'shop में car ।', 'commercial', 'car_self_drive'],
  ['मेज़ चाहिए', 'table', 'furniture', null],
  ['किताबें', 'books', 'education_students', null],
])('applyVoiceKeywords(%j) searches for %j in %s, %s', (text, query, category, subcategory) => {
  expect(applyVoiceKeywords(text)).toEqual({ query, category, subcategory });
});

test.each([
  [null, null, ''],
  ['  Wallet ', 'Wallet', ''],
  ['खबरें मेरी दिखाओ', 'NotificationsInbox', 'दिखाओ'],
  ['city news', 'CityNews', ''],
  ['Jobs near me', 'Jobs', 'near me'],
  ['homemade pickle', 'Home', 'made pickle'],
  [' Red cycle ', null, 'Red cycle'],
])('applyVoiceNav(%j) opens %s and leaves %j', (text, screen, residual) => {
  expect(applyVoiceNav(text)).toEqual({ screen, residual });
});
