import { useNavigation } from '@react-navigation/native';
import { useLanguage } from '@/design/language/language';
import { VerificationGateSheet } from '@/shared/gates/VerificationGateSheet';

type Props = { visible: boolean; myLevel: number; requiredLevel: number; onClose(): void; onLeave?(): void };

/** Tells a seller what it takes to read an offer's chat. `onLeave` comes before the verification screen opens. */
export function ChatLevelSheet({ onLeave, ...sheet }: Props) {
  const { lang } = useLanguage();
  const navigation = useNavigation();
  function verify() {
    onLeave?.();
    navigation.navigate('VerifyAccount', { focusLevel: sheet.requiredLevel });
  }
  return <VerificationGateSheet {...sheet} variant="chatOpen" lang={lang} onVerify={verify} />;
}
