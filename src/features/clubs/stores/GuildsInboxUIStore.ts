import { compareStructural } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';

/** Takes invitations to clubs out of the inbox once they no longer hold. What is hidden stays hidden. */
export class GuildsInboxUIStore extends InjectableBase {
  constructor(
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly inboxStore = inject(DomainStoreTypes.Inbox),
    private readonly inboxScreenStore = inject(ScreenStoreTypes.Inbox),
  ) {
    super(ScreenStoreTypes.GuildsInbox);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    const { invites } = this.guildsStore;
    // Before the server has told them, and without a player, nobody knows which ones hold.
    const valid = () => (invites.areKnown ? invites.validGuildInviteInboxMessageIds : undefined);
    const check = (ids: ReadonlySet<string> | undefined) => ids && this.checkAndHideInboxMessages(ids);
    this.follow('validGuildInviteInboxMessageIds', valid, check, { equals: compareStructural });
  }

  checkAndHideInboxMessages(valid: ReadonlySet<string>): void {
    for (const { id } of this.inboxStore.messageList) {
      if (this.guildsStore.invites.isGuildInvite(id) && !valid.has(id)) this.inboxScreenStore.markMessageAsHidden(id);
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GuildsInboxUIStore: GuildsInboxUIStore;
  }
}
