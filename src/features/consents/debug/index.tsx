/*
 * Registers the two app tracking dialogs for debugging, with their module behind an import
 * function, and passes on the phone section.
 */
import { registerDebugDialogs } from '@/debug/tools/debugDialogs';

export { DebugMenuSectionPhoneCollection } from './DebugMenuSectionPhoneCollection';

registerDebugDialogs(
  () => import('../tracking/trackingDialogs'),
  {
    'App Tracking Pre-Prompt Dialog': ({ AppTrackingConsentDialog }) => <AppTrackingConsentDialog />,
    'App Tracking Post-Prompt Dialog': ({ AppTrackingPostConsentDialog }) => <AppTrackingPostConsentDialog />,
  },
  { isMultiStep: true },
);
