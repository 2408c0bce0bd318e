import { configuredPage } from './configuredPage';

export const PrivacyPracticesScreen = configuredPage('PrivacyPolicyURL');
export default PrivacyPracticesScreen;
