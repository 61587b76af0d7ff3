import type { PayoutDestination, WithdrawMethod } from '@/lib/api/inrWithdraw';
import { isValidAccountNumber, isValidIFSC, isValidUPI } from './bankChecks';

/** Both methods keep what was typed while the other one is shown. */
export type PayoutForm = { method: WithdrawMethod } & Record<
  'bankName' | 'branch' | 'ifsc' | 'accountNumber' | 'confirmation' | 'accountHolder' | 'upiVpa' | 'upiHolder',
  string
>;

export const emptyPayoutForm = (profileName: string): PayoutForm => ({
  method: 'bank',
  bankName: '',
  branch: '',
  ifsc: '',
  accountNumber: '',
  confirmation: '',
  accountHolder: profileName,
  upiVpa: '',
  upiHolder: profileName,
});

/** Whether more stands there than the name, which comes by itself. */
export const isBegun = (form: PayoutForm) =>
  [form.bankName, form.branch, form.ifsc, form.accountNumber, form.confirmation, form.upiVpa].some(Boolean);

export const numbersDiffer = ({ accountNumber, confirmation }: PayoutForm) =>
  accountNumber !== '' && confirmation !== '' && accountNumber !== confirmation;

/** The fields of the chosen method, or null while they aren't complete. */
export function destinationOf(form: PayoutForm): PayoutDestination | null {
  const { method, bankName, ifsc, accountNumber, upiVpa } = form;
  if (method === 'upi') {
    const upiHolder = form.upiHolder.trim();
    return isValidUPI(upiVpa) && upiHolder ? { method, upiVpa, upiHolder } : null;
  }
  const accountHolder = form.accountHolder.trim();
  const isComplete = bankName && accountHolder && isValidIFSC(ifsc) && isValidAccountNumber(accountNumber);
  // The first is typed hidden, and money that went to a wrong number may never come back.
  return isComplete && accountNumber === form.confirmation
    ? { method, bankName, ifsc, accountNumber, accountHolder }
    : null;
}
