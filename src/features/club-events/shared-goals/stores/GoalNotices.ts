import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { staysFor } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { PersonalGoalsSection } from '@/features/personal-goals';
import type { InlineNotificationOptions } from '@/ui/notices/InlineNotificationOptions';
import '../texts/sharedGoalTexts';

/** How many milestones the club has reached of which goal. */
interface Reached {
  readonly goalKey: string;
  readonly count: number;
}

/** Tells players of the club's goal, wherever they are. */
export class GoalNotices {
  private shown: InlineNotificationOptions[] = [];

  constructor(
    private readonly store = inject(DomainStoreTypes.GuildsSharedGoals),
    private readonly inlineNotificationUIStore = inject(ScreenStoreTypes.InlineNotification),
    private readonly personalGoalsInlineUIStore = inject(ScreenStoreTypes.PersonalGoalsInline),
  ) {}

  /** What they tell is over. */
  readonly withdraw = (): void => {
    for (const notice of this.shown) this.inlineNotificationUIStore.removeNotification(notice);
    this.shown = [];
  };

  /** Observable. */
  readonly reached = (): Reached => ({
    goalKey: this.store.goalKey,
    count: this.store.sharedGoalData?.milestonesCompletedAt?.length ?? 0,
  });

  /** What another goal has reached is no news. */
  readonly tellOfMilestones = (now: Reached, before: Reached | undefined): void => {
    if (before && before.goalKey !== now.goalKey) this.withdraw();
    else if (before && now.count > before.count) this.showComplete();
  };

  private showComplete(): void {
    const index = this.reached().count - 1;
    const count = this.store.milestoneConfig?.milestones[index]?.threshold;
    if (!count) return;
    const text = loc('guilds_shared_goal_complete_inline_notification_description', { count });
    void this.show({
      title: loc('guilds_shared_goal_complete_inline_notification_title'),
      message: sprintf(text, numberText(count)),
      isClaimable: this.store.canClaimMilestone(index),
      id: `shared_goal_complete_${index}`,
    });
  }
  readonly showSharedGoalsCompleteInlineNotification = (): void => this.showComplete();

  introduce(): void {
    const count = this.store.currentMilestoneRequiredDailyGoal;
    const text = loc('guilds_shared_goal_inline_notification_description', { count });
    void this.show({
      title: loc('guilds_shared_goal_inline_notification_title'),
      message: sprintf(text, numberText(count)),
      isClaimable: false,
      id: 'shared_goal_introduction',
    });
  }

  private async show({
    id,
    isClaimable,
    message,
    title,
  }: Record<'id' | 'message' | 'title', string> & { isClaimable: boolean }): Promise<void> {
    if (!(await staysFor(this.personalGoalsInlineUIStore.loadNotice()))) return;
    const section = PersonalGoalsSection.GuildsSharedGoals;
    const { createSectionNotif, renderNoticeButton } = this.personalGoalsInlineUIStore;
    const button = renderNoticeButton({ description: message, isClaimable, section });
    const notice = createSectionNotif(title, message, section, undefined, button, id);
    this.shown.push(notice);
    this.inlineNotificationUIStore.showInlineNotification(notice);
  }
}

/** Its list has a place for the club's goal. Observable. */
export const isGoalListed = (): boolean =>
  DependencyContainer.find(ScreenStoreTypes.PersonalGoals)?.sections.some(
    ({ key }) => key === PersonalGoalsSection.GuildsSharedGoals,
  ) ?? false;
