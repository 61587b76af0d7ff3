/*
 * Takes down what somebody claims about a lost account and files it as a recovery request. One
 * state object holds the four text fields, and `field` binds an input to its key in that object.
 * Handle, email or phone must be filled before the button works; the identity document alone is
 * not enough. After an ok reply the parent is told through `onFiled`, and it is the parent that
 * takes the sheet away.
 */
import { useState } from 'react';
import { submitRecoveryRequest } from '@/lib/api/consent';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { FormField } from '../../kit/FormField';
import { Sheet } from '../../kit/Sheet';
import { useWrite } from '../../kit/useWrite';

const EMPTY = { claimedHandle: '', claimedEmail: '', claimedPhone: '', idDocKind: '' };

/** The app sends people who have lost their account to the support address. This enters what such a mail claims. */
export function NewRequestSheet({ onClose, onFiled }: { onClose(): void; onFiled(): void }) {
  const [claim, setClaim] = useState(EMPTY);
  const { run, busy } = useWrite(
    async () => {
      const reply = await submitRecoveryRequest(claim);
      // `onFiled` runs only for an ok reply, while the reply itself is handed back to `useWrite`
      // in both cases.
      if (reply.ok) onFiled();
      return reply;
    },
    { title: 'Could not file the request' },
  );
  const field = (name: keyof typeof EMPTY) => ({
    autoCapitalize: 'none' as const,
    autoCorrect: false,
    editable: !busy,
    value: claim[name],
    // The spread keeps the other three fields; the computed key replaces just the one being typed
    // in.
    onChange: (text: string) => setClaim({ ...claim, [name]: text }),
  });
  // Holds the first value that is not blank, or '' if all three are: a handle of two spaces with
  // nothing else leaves the button disabled.
  const isReady = claim.claimedHandle.trim() || claim.claimedEmail.trim() || claim.claimedPhone.trim();
  const footer = (
    <>
      <Button flex={1} label="Cancel" disabled={busy} onPress={onClose} />
      <Button flex={1} kind="primary" label="File request" disabled={!isReady} busy={busy} onPress={run} />
    </>
  );
  return (
    <Sheet
      visible
      title="New request"
      sub="What the mail to support says of the lost account"
      busy={busy}
      onClose={onClose}
      footer={footer}
    >
      <FormField
        label="Handle"
        placeholder="asha_tripathi"
        help="Enough by itself where somebody has taken the account over and changed its email or phone."
        {...field('claimedHandle')}
      />
      <FormField
        label="Email of the account"
        placeholder="name@example.com"
        keyboardType="email-address"
        {...field('claimedEmail')}
      />
      <FormField
        label="Phone of the account"
        placeholder="+91XXXXXXXXXX"
        keyboardType="phone-pad"
        {...field('claimedPhone')}
      />
      <FormField label="Identity document sent" placeholder="aadhaar, pan, licence…" {...field('idDocKind')} />
      <AdminText look="meta">Enter only what the mail names: an account must match all of it.</AdminText>
    </Sheet>
  );
}
