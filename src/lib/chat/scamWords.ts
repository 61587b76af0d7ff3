import { at } from '@/design/texts/chat';

const PAYMENT_FRAUD = [
  /scan\s*(this|the|my|mera|ye|yah)?\s*(qr|code)/i,
  /qr\s*(code)?\s*(scan|bhej|send)/i,
  /upi\s*pin/i,
  /enter\s*(your|apna)?\s*pin/i,
  /pin\s*(daal|dal|enter|type)/i,
  /collect\s*request/i,
  /request\s*(money|payment|bheja|sent)/i,
  /(receive|accept|lene|milega).{0,24}(payment|money|paisa|amount|rupee|₹)/i,
  /(advance|token)\s*(payment|amount|de|do|bhejo|transfer|paisa)/i,
  // Fraudsters pose as soldiers who can't come in person.
  /(army|military|cisf|crpf|bsf)\s+(officer|jawan|major|captain|colonel)|cantonment\s+(area|camp|rules)/i,
  /paytm|gpay|google\s*pay|phonepe.{0,30}(qr|link|request)/i,
];

/** Whether a received message has the marks of a common UPI fraud. */
export function detectUpiRisk(message: unknown): boolean {
  const text = String(message ?? '');
  return text.length >= 8 && PAYMENT_FRAUD.some((mark) => mark.test(text));
}

export const upiRiskWarning = (lang = 'en') => at('mbx_upi_risk', lang);

const SCAM_WORD = /\b(qr|scan|pin|otp|advance|token|paytm|gpay|phonepe|screenshot|courier|whats\s?app)\b/i;

/** Whether what somebody is typing calls for the hint about scams. */
export const hasScamWord = (text: string) => SCAM_WORD.test(text);
