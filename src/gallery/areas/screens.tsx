import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { SecondaryButton } from '@/design/forms/onboardingUi';

/** Opens any screen by its name, for those that no button leads to yet. Some expect to be told what to show. */
export default function Screens() {
  const navigation = useNavigation<NavigationProp<Record<string, undefined>>>();
  return navigation
    .getState()
    .routeNames.map((name) => <SecondaryButton key={name} label={name} onPress={() => navigation.navigate(name)} />);
}
