import { DomainStoreTypes, inject, InjectableBase } from '@/core/container';

/** Knows whether there will be clubs for the player, and nothing of the clubs themselves. */
export class GuildsStore extends InjectableBase {
  readonly hasCurrentGuild: boolean = false;
  readonly currentGuild: { readonly guildId: string } | undefined = undefined;

  constructor(private readonly configStore = inject(DomainStoreTypes.Config)) {
    super(DomainStoreTypes.Guilds);
    this.awaitDependenciesAndInit();
  }

  get isEnabled(): boolean {
    return this.configStore.getBoolean('GuildsEnabled');
  }

  isPlayerInGuild(_accountId: number): boolean {
    return false;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GuildsStore: GuildsStore;
  }
}
