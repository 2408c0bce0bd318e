import { computed } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNProfileBridge } from '@/features/players';

/** What screens may do with the player's identity. */
export class VantrelIdentityUIStore extends InjectableBase {
  constructor(private readonly loginStore = inject(DomainStoreTypes.Login)) {
    super(ScreenStoreTypes.VantrelIdentity);
    this.awaitDependenciesAndInit();
  }

  /** Otherwise the native part connects the player to the social network. */
  @computed get facebookConnectEnabled(): boolean {
    return this.loginStore.isVessikEnabled;
  }

  /** Otherwise the address is a plain field of the profile. */
  @computed get updateEmailEnabled(): boolean {
    return this.loginStore.isVessikEnabled;
  }

  /** Opens the help desk at its conversation. */
  openHelpshiftChat(): void {
    nativeModule<RNProfileBridge>('RNProfileBridge')?.openHelpshift?.(true);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    VantrelIdentityUIStore: VantrelIdentityUIStore;
  }
}
