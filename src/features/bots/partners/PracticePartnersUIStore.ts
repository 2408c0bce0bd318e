import { DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { BasePartnerFlows } from './BasePartnerFlows';

/** Begins games against the practice partners. */
export class PracticePartnersUIStore extends BasePartnerFlows {
  protected get isOpen(): boolean {
    return false;
  }

  constructor(partnersStore = inject(DomainStoreTypes.PracticePartners)) {
    super(ScreenStoreTypes.PracticePartners, partnersStore);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    PracticePartnersUIStore: PracticePartnersUIStore;
  }
}
