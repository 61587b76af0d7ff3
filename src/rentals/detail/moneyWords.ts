import type { RentalItem, RentalUnitRow } from '@/lib/api/rentals/records';
import { rentSuffix } from '@/lib/feed/rentPrice';
import {
  depositLabel,
  formatMoney,
  paymentLabel,
  type quote,
  resolveUnit,
  unitMeta,
  unitPriceRupees,
} from '../public/rentalPricing';

// The pricing rules speak English; this is what a Hindi reader sees in their place.

const HINDI = {
  day: { rentLabel: 'रोज़ का किराया', durationLabel: 'कितने दिन', pickerLabel: 'किराये की तारीखें' },
  month: { rentLabel: 'महीने का किराया', durationLabel: 'कितने महीने', pickerLabel: 'आने की तारीख' },
  hour: { rentLabel: 'घंटे का किराया', durationLabel: 'कितने घंटे', pickerLabel: 'बुकिंग की तारीखें' },
  oneoff: { rentLabel: 'कीमत', durationLabel: 'तारीख', pickerLabel: 'कब चाहिए' },
};

/** Price, deposit and payment of a rental, or of its chosen unit, in words. */
export function moneyWords(item: RentalItem, unit: RentalUnitRow | undefined, lang: string) {
  const pricing = resolveUnit(item);
  const price = `₹${formatMoney(unitPriceRupees(item, unit))}${rentSuffix(pricing, lang)}`;
  const deposit = depositLabel(item, unit);
  const payment = paymentLabel(item);
  if (lang !== 'hi')
    return { ...unitMeta(pricing), price, deposit, payment: { ...payment, title: `${payment.title}.` } };
  return {
    ...HINDI[pricing],
    pickerHint: 'तारीखें चुनने के लिए दबाएँ',
    price,
    deposit: {
      amount: deposit.amount,
      title: deposit.amount > 0 ? deposit.title : 'कुछ नहीं',
      note: 'डिपॉज़िट सीधे मालिक को दें, आखिर में वही लौटाएँगे। Nuvato इसे नहीं रखता।',
    },
    payment: {
      title: 'किराया सीधे मालिक को दें।',
      note:
        item.payment_mode === 'direct'
          ? 'नकद, UPI या जैसा आप दोनों तय करें। Nuvato किराये में से कुछ नहीं लेता।'
          : 'हिसाब आप दोनों आपस में करेंगे।',
    },
  };
}

export function quantityWords({ unit, qty, days, qtyLabel }: ReturnType<typeof quote>, lang: string): string {
  if (lang !== 'hi') return qtyLabel;
  return {
    day: `${qty} दिन`,
    month: qty === 1 ? '1 महीना' : `${qty} महीने`,
    hour: `${qty} घंटे (${days} दिन × 8 घंटे)`,
    oneoff: 'एक बुकिंग',
  }[unit];
}
