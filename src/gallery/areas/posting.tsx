/*
 * Collects the inputs from which posting forms are built: step bar, text field, option sheet,
 * photo and video pickers, and tags. Each input is controlled by its own piece of state, and
 * nothing is sent or saved. The fuel question is the one sample in which two parts cooperate: its
 * trigger opens the sheet, and the sheet's choice comes back as the trigger's label.
 */
import { useState } from 'react';
import { LabeledInput } from '@/design/basics/LabeledInput';
import { StepBar } from '@/design/forms/StepBar';
import { PhotoPicker } from '@/design/media/PhotoPicker';
import { type PickedVideo, VideoPicker } from '@/design/media/VideoPicker';
import { OptionSheet } from '@/design/overlays/OptionSheet';
import { Question } from '@/design/overlays/Question';
import { PickerTrigger } from '@/design/overlays/SearchablePicker';
import { MODULE } from '@/design/theme/theme';
import TagInput from '@/shared/posting/TagInput';
import { Sample } from '../Sample';

const STEPS = ['कौन', 'प्रकार', 'विवरण', 'नक्शा', 'फ़ोटो', 'जाँच'].map((label) => ({ label }));
/**
 * The value is what gets stored, the label is what people read. Values must differ, because the
 * trigger finds its label by the first match.
 */
const FUELS = [
  { value: 'petrol', label: 'पेट्रोल' },
  { value: 'diesel', label: 'डीज़ल' },
  { value: 'electric', label: 'बैटरी से चलने वाला ई-रिक्शा' },
];

export default function Posting() {
  const [phone, setPhone] = useState('');
  // Empty matches no entry in FUELS, so the trigger shows its prompt as a placeholder; 'diesel'
  // makes it show 'डीज़ल'. The error text and hasError are fixed and stay after a choice.
  const [fuel, setFuel] = useState('');
  // Choosing a fuel doesn't change this. The sheet closes when it calls onClose.
  const [isOpen, setOpen] = useState(false);
  const [photos, setPhotos] = useState<string[]>([]);
  const [video, setVideo] = useState<PickedVideo | null>(null);
  // Starts with two tags, so the input is first seen filled.
  const [tags, setTags] = useState(['छत पर', 'परिवार के साथ']);
  // One module's dark shade for the step bar, the sheet and both media pickers.
  const { dark } = MODULE.market;
  return (
    <>
      <Sample name="StepBar" bare>
        <StepBar steps={STEPS} step={2} color={dark} />
      </Sample>
      <Sample name="LabeledInput">
        <LabeledInput
          label="फ़ोन नंबर"
          icon="call"
          value={phone}
          maxLength={16}
          onChangeText={setPhone}
          kbType="phone-pad"
        />
      </Sample>
      <Sample name="Question, OptionSheet">
        <Question label="ईंधन" required help="जैसा गाड़ी के कागज़ पर है" error="ईंधन ज़रूरी है">
          <PickerTrigger
            label={FUELS.find(({ value }) => value === fuel)?.label ?? 'चुनें'}
            accessibilityLabel="ईंधन"
            isPlaceholder={!fuel}
            hasError
            onPress={() => setOpen(true)}
          />
        </Question>
        <OptionSheet
          visible={isOpen}
          title="एक चुनें"
          options={FUELS}
          value={fuel}
          color={dark}
          onPick={setFuel}
          onClose={() => setOpen(false)}
        />
      </Sample>
      <Sample name="PhotoPicker">
        <PhotoPicker photos={photos} onChange={setPhotos} most={8} hasCover color={dark} />
      </Sample>
      <Sample name="VideoPicker">
        <VideoPicker video={video} onChange={setVideo} mostSeconds={60} mostMB={25} color={dark} />
      </Sample>
      <Sample name="TagInput">
        <TagInput value={tags} onChange={setTags} module="event" />
      </Sample>
    </>
  );
}
