import { configuredPage } from './configuredPage';

export const TOSScreen = configuredPage('TermsOfServiceURL');
export default TOSScreen;
