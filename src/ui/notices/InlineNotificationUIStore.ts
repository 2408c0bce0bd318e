import { action, computed, observableRef } from 'mobx';
import { DependencyContainer, DomainStoreTypes, InjectableBase, ScreenStoreTypes } from '@/core/container';
import type { InlineNotificationOptions } from './InlineNotificationOptions';

const isPlayerHere = (): boolean => DependencyContainer.find(DomainStoreTypes.Login)?.isLoggedInToHubix ?? true;

/** The notices that wait for their place at the top of the screen. They are shown one after another. */
export class InlineNotificationUIStore extends InjectableBase {
  @observableRef accessor notifications: readonly InlineNotificationOptions[] = [];

  constructor() {
    super(ScreenStoreTypes.InlineNotification);
    this.awaitDependenciesAndInit();
  }

  /** The one on screen, or about to be. Nothing on the sign-in: notices are for players. */
  @computed get currentNotification(): InlineNotificationOptions | undefined {
    if (!isPlayerHere()) return undefined;
    const isRacing = DependencyContainer.find(ScreenStoreTypes.Popup)?.isRacing;
    return this.notifications.find(({ kind }) => kind === 'answer' || !isRacing);
  }

  /** Ask before you note that the player knows. Observable. */
  get isNewsWelcome(): boolean {
    const isBeginner = DependencyContainer.find(DomainStoreTypes.Game)?.isBeginner ?? true;
    // Only iOS has the switch.
    return !isBeginner && DependencyContainer.find(DomainStoreTypes.Settings)?.inlineNotifsOptIn?.value !== false;
  }

  @action showInlineNotification(options: InlineNotificationOptions): void {
    if (!isPlayerHere() || (options.kind === 'news' && !this.isNewsWelcome)) return;
    const isSame = ({ uniqueIdentifier }: InlineNotificationOptions) => uniqueIdentifier === options.uniqueIdentifier;
    this.notifications = this.notifications.some(isSame)
      ? this.notifications.map(notification => (isSame(notification) ? options : notification))
      : [...this.notifications, options];
  }

  /** It has left the screen. */
  @action removeNotification(gone: InlineNotificationOptions): void {
    this.notifications = this.notifications.filter(notification => notification !== gone);
  }

  @action override forgetPlayer(): void {
    this.notifications = [];
  }
}

/** What features use of the store. */
export type IInlineNotificationUIStore = Pick<
  InlineNotificationUIStore,
  'currentNotification' | 'isNewsWelcome' | 'showInlineNotification'
>;

declare module '@/core/container/Token' {
  interface Bound {
    InlineNotificationUIStore: InlineNotificationUIStore;
  }
}
