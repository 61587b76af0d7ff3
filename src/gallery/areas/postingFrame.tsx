/*
 * Walks through a three-step form in PostingFrame, with one text answer a step. The step index
 * selects the label, the answer and the state of the buttons. An empty answer both disables next
 * and supplies the hint about what is missing.
 */
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { Field } from '@/design/forms/onboardingUi';
import { PostingFrame } from '@/shared/posting/PostingFrame';

const STEPS = [{ label: 'क्या' }, { label: 'कब' }, { label: 'कहाँ' }];

/** The page of a form that posts something. */
export default function Posting() {
  const { height } = useWindowDimensions();
  // Also serves as the Field's key, so each step mounts a new input instead of inheriting the last
  // one's inner state.
  const [step, setStep] = useState(0);
  // Matches STEPS by position and must be as long, since with() throws for an index outside the
  // array.
  const [answers, setAnswers] = useState(['', '', '']);
  const isLast = step === STEPS.length - 1;
  return (
    <View style={{ height: height - 60 }}>
      <PostingFrame
        moduleKey="events"
        title="इवेंट जोड़ें"
        steps={STEPS}
        step={step}
        missing={answers[step] ? undefined : { text: 'पहले यह भरें।', field: 'answer' }}
        back={{ label: 'पीछे', disabled: step === 0, onPress: () => setStep(step - 1) }}
        next={{
          label: isLast ? 'भेजें' : 'आगे',
          icon: isLast ? undefined : 'arrow-forward',
          disabled: !answers[step],
          // From the last step, index 2, this returns to 0 and keeps the answers.
          onPress: () => setStep(isLast ? 0 : step + 1),
        }}
      >
        <Field
          key={step}
          label={STEPS[step]?.label}
          value={answers[step]}
          onChangeText={(text) => setAnswers(answers.with(step, text))}
        />
      </PostingFrame>
    </View>
  );
}
