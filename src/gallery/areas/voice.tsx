/*
 * Tries out spoken input in form fields and in search. Each field keeps its own value. For search,
 * the microphone button and the modal both write what was heard into one string, which is split
 * into query and category and printed below them.
 */
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { FormAccentProvider } from '@/design/forms/formAccent';
import { useLanguage } from '@/design/language/language';
import { MODULE } from '@/design/theme/theme';
import { applyVoiceKeywords } from '@/lib/voice/voiceKeywords';
import { VoiceField } from '@/shared/speech/VoiceField';
import { VoiceInput } from '@/shared/speech/VoiceInput';
import { VoiceSearchModal } from '@/shared/speech/VoiceSearchModal';
import { Sample } from '../Sample';

export default function Voice() {
  const { lang } = useLanguage();
  const [title, setTitle] = useState('');
  // Holds a string or a number, since the numeric field starts empty.
  const [price, setPrice] = useState<string | number>('');
  const [about, setAbout] = useState('');
  const [isSearching, setSearching] = useState(false);
  // The latest result replaces the one before, whichever of the two it came from. While it is
  // empty, the line with the result is left out.
  const [said, setSaid] = useState('');
  // Worked out anew on each render and so never out of step with what was said. Without a category
  // the line shows a dash.
  const { query, category } = applyVoiceKeywords(said);
  // The form fields take other language codes than the app: 'hi' becomes 'hi-en' and anything else
  // 'en'. The search parts are given the app's own code.
  const spoken = lang === 'hi' ? 'hi-en' : 'en';
  return (
    <Stack>
      <Sample name="VoiceField">
        <VoiceField append maxLength={60} lang={spoken} placeholder="शीर्षक" value={title} onChange={setTitle} />
        <VoiceField numeric lang={spoken} placeholder="कीमत" helpText="रुपये में" value={price} onChange={setPrice} />
        <FormAccentProvider value={{ accent: MODULE.jobs.dark, tint: MODULE.jobs.tint }}>
          <VoiceField multiline lang={spoken} placeholder="काम के बारे में" value={about} onChange={setAbout} />
        </FormAccentProvider>
      </Sample>
      <Sample name="VoiceSearchModal, VoiceInput">
        <Row gap="md">
          <Button grow icon="mic" label="बोलकर खोजें" onPress={() => setSearching(true)} />
          <VoiceInput lang={lang} onResult={setSaid} />
        </Row>
        {said ? <Text>{`${query} (${category ?? '–'})`}</Text> : null}
        <VoiceSearchModal
          visible={isSearching}
          defaultLang={lang}
          onTranscript={setSaid}
          onClose={() => setSearching(false)}
        />
      </Sample>
    </Stack>
  );
}
