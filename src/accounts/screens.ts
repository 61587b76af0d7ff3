export { PrivacyConsentScreen } from './greetings/PrivacyConsentScreen';
export { SetHomeCityPrompt } from './greetings/SetHomeCityPrompt';
export { WelcomeGuideScreen } from './greetings/WelcomeGuideScreen';
export { OnboardingFlowScreen } from './onboarding/OnboardingFlowScreen';
export { AuthScreen } from './signIn/AuthScreen';
export { LostBothScreen } from './signIn/LostBothScreen';
export { ResetPasswordScreen } from './signIn/ResetPasswordScreen';
