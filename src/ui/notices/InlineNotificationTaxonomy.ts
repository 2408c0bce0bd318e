import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';

/** Begins the ids of notices of achievements; "_" and the achievement's name follow. */
export const kAchievementInlineNotificationIdentifier = 'AchievementInlineNotification';
/** Begins the ids of notices of personal goals, which are all counted under it. */
export const kPersonalGoalsInlineNotificationIdentifier = 'inline_goals';

const textOf = (count: number): string | undefined => (count ? String(count) : undefined);

/** Counts what players do with the notices, and how many games wait for them at that moment. */
export class InlineNotificationTaxonomy {
  static trackInlineNotifViewed(id: string): void {
    this.trackInlineNotif(id, Taxonomy.viewed);
  }

  static trackInlineNotifDismissed(id: string): void {
    this.trackInlineNotif(id, Taxonomy.closed);
  }

  static trackInlineNotifOpened(id: string): void {
    this.trackInlineNotif(id, Taxonomy.opened);
  }

  private static trackInlineNotif(id: string, kingdom: string): void {
    const gameListStore = DependencyContainer.find(ScreenStoreTypes.GameList);
    const yourTurn = gameListStore?.getGamesInSection('YourTurn').length ?? 0;
    const theirTurn = gameListStore?.getGamesInSection('TheirTurn').length ?? 0;
    count({
      counter: this.getCounterForNotificationId(id),
      kingdom,
      phylum: this.getPhylumForNotificationId(id),
      class: textOf(yourTurn + theirTurn),
      family: textOf(yourTurn),
    });
  }

  private static getCounterForNotificationId(id: string): string {
    if (id.startsWith(kAchievementInlineNotificationIdentifier)) return `inline_${Taxonomy.achievements}`;
    if (id.startsWith(kPersonalGoalsInlineNotificationIdentifier)) return kPersonalGoalsInlineNotificationIdentifier;
    return `unknown_${this.getNotificationTaxonomyId(id)}`;
  }

  private static getPhylumForNotificationId(id: string): string | undefined {
    const [, name, ...more] = id.split('_');
    return id.startsWith(kAchievementInlineNotificationIdentifier) && more.length === 0 ? name : undefined;
  }

  /** A local notification is shown under its number, which says nothing. */
  private static getNotificationTaxonomyId(id: string): string {
    const names = DependencyContainer.find(DomainStoreTypes.LocalNotification)?.getLocalNotificationIdentifier(id);
    return names ? `${names.feature}:${names.type}:${names.contentIdentifier}` : id;
  }
}
