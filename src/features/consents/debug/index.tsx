import { debugDialogs } from '@/debug/tools/debugDialogs';
import { AppTrackingConsentDialog, AppTrackingPostConsentDialog } from '../tracking/trackingDialogs';

debugDialogs.register({ name: 'App Tracking Pre-Prompt Dialog', dialog: () => <AppTrackingConsentDialog /> });
debugDialogs.register({ name: 'App Tracking Post-Prompt Dialog', dialog: () => <AppTrackingPostConsentDialog /> });
