import { useState } from 'react';
import { showFailure } from '@/design/language/deedFailure';
import { useLanguage } from '@/design/language/language';
import { at, type TextKey } from '@/design/texts/rentals';
import { useDisclaimerGate } from '@/shared/gates/DisclaimerGate';
import { type ActionContext, type OnAction, requestActions, type StepSheet } from './requestActions';
import { roleIn } from './requestFacts';

/** Takes the steps of a request, and holds the sheet that a step has opened. */
export function useRequestActions(uid: string, reload: () => unknown) {
  const { lang } = useLanguage();
  const disclaimer = useDisclaimerGate();
  const [sheet, open] = useState<StepSheet | null>(null);
  /** Counts the steps that were sent, so that the chat reads itself again at once. */
  const [stepsTaken, setStepsTaken] = useState(0);

  function onChanged() {
    setStepsTaken((steps) => steps + 1);
    reload();
  }

  function send(step: () => Promise<unknown>, failed: TextKey = 'rm_something_wrong') {
    step().then(onChanged, (error) => {
      // A refusal mostly means that the other side has moved first.
      onChanged();
      showFailure(at('err_title_generic', lang), error, lang, at(failed, lang));
    });
  }

  const onAction: OnAction = (action, request, offeredPaise) => {
    const role = roleIn(request, uid);
    const afterDisclaimer: ActionContext['afterDisclaimer'] = (step, onAccepted) =>
      disclaimer.require({ module: 'rentals', step, role, onAccepted });
    void requestActions({ request, role, lang, offeredPaise, open, send, afterDisclaimer })[action]();
  };

  return { onAction, onChanged, sheet, open, disclaimer, stepsTaken };
}
