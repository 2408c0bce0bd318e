import { configuredPage } from './configuredPage';

export const PrivacyPolicyScreen = configuredPage('PrivacyPolicyURL');
export default PrivacyPolicyScreen;
