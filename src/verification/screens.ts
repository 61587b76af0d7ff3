export { VerifyDigiLockerScreen } from './digilocker/VerifyDigiLockerScreen';
export { VerifyAccountScreen } from './levels/VerifyAccountScreen';
export { PanVerificationScreen } from './pan/PanVerificationScreen';
