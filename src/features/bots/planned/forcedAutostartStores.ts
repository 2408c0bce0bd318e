import { DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { BasePracticePartnersForcedAutostartStore } from './BasePracticePartnersForcedAutostartStore';

/** Plans games against the practice partners. */
export class PracticePartnersForcedAutostartUIStore extends BasePracticePartnersForcedAutostartStore {
  constructor(partnersStore = inject(DomainStoreTypes.PracticePartners)) {
    super(ScreenStoreTypes.PracticePartnersForcedAutostart, partnersStore);
  }

  protected get delaysVariable() {
    return 'practice_partners_seconds' as const;
  }
  get notificationFeature() {
    return LocalNotificationFeature.PracticePartnersForcedAutostart;
  }
}

/** Plans games against the open practice partners. */
export class OpenPracticePartnersForcedAutostartUIStore extends BasePracticePartnersForcedAutostartStore {
  constructor(partnersStore = inject(DomainStoreTypes.OpenPracticePartners)) {
    super(ScreenStoreTypes.OpenPracticePartnersForcedAutostart, partnersStore);
  }

  protected get delaysVariable() {
    return 'open_practice_partners_seconds' as const;
  }
  get notificationFeature() {
    return LocalNotificationFeature.OpenPracticePartnersForcedAutostart;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    OpenPracticePartnersForcedAutostartUIStore: OpenPracticePartnersForcedAutostartUIStore;
    PracticePartnersForcedAutostartUIStore: PracticePartnersForcedAutostartUIStore;
  }
}
