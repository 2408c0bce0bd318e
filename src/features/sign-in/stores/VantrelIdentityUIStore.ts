import { computed } from 'mobx';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { inject } from '@/core/container/inject';
import { InjectableBase } from '@/core/container/InjectableBase';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { nativeModule } from '@/core/native/nativeModule';

/** What screens may do with the player's identity. */
export class VantrelIdentityUIStore extends InjectableBase {
  constructor(private readonly loginStore = inject(DomainStoreTypes.Login)) {
    super(ScreenStoreTypes.VantrelIdentity);
    this.awaitDependenciesAndInit([loginStore]);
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

/** The help desk. */
export interface RNProfileBridge {
  /** At its conversation, or at its questions and answers. */
  openHelpshift(isConversation: boolean): void;
}

declare module '@/core/container/Token' {
  interface Bound {
    VantrelIdentityUIStore: VantrelIdentityUIStore;
  }
}
