import { observable, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kDayInMillis, kHourInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { rememberPlace } from '@/shell/navigation/rememberPlace';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { whenTold } from '@/ui/popups/whenTold';
import { nameOf } from '../controls/guildTexts';
import { isOutOfReach, UnreachableClubDialog } from '../controls/UnreachableClubDialog';
import { GuildRefusal } from '../models/guildAnswers';
import type { GuildModel } from '../models/GuildModel';
import { GuildsPreJoinTabs } from '../models/GuildsMainTab';
import { JoinCooldownType } from '../models/joinRequests';
import { JoinSource } from '../taxonomy/GuildsTaxonomy';
import type { GuildsUIStore } from './GuildsUIStore';

const kTag = 'GuildsUIStore';
/** Somebody who has just left a club for another one should get there, also over a bad line. */
const kAttempts = 3;

const { Ejected, RequestLimit } = JoinCooldownType;
const { Guilds } = NavigationRouteName;

/** Leads players into clubs. */
export class JoinFlows {
  /** The club whose button was pressed, until that has ended in whatever way: the player may be asked something before. */
  @observable private accessor pressedGuildId: string | undefined;

  constructor(
    private readonly store: GuildsUIStore,
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  forgetPlayer(): void {
    this.pressedGuildId = undefined;
  }

  /** Observable. */
  readonly isUnderWay = ({ guildId }: GuildModel): boolean =>
    guildId === this.pressedGuildId || guildId === this.guildsStore.joiningGuildId;

  /** Whoever has joined a club on another device is asked whether to leave it, and not for a second one. */
  private readonly knowsOwnClub = () => whenTold(this.guildsStore.membership.told);

  /** Answers whether the player has joined or asked. A failure reaches the caller. */
  readonly onJoinPress = async (guild: GuildModel, isSearch = false): Promise<boolean> => {
    if (this.pressedGuildId !== undefined) return false;
    const isSamePlayer = samePlayer();
    runInAction(() => (this.pressedGuildId = guild.guildId));
    try {
      return await this.lead(guild, isSearch);
    } finally {
      if (isSamePlayer()) runInAction(() => (this.pressedGuildId = undefined));
    }
  };

  private async lead(guild: GuildModel, isSearch: boolean): Promise<boolean> {
    if (!(await this.knowsOwnClub()) || !this.canAsk(guild)) return false;
    const source = isSearch ? JoinSource.Search : JoinSource.Recommended;
    if (this.guildsStore.hasCurrentGuild) {
      // Nobody leaves a club for one that is full, or that cannot be reached.
      await this.guildsStore.fetchGuildFull(guild.guildId);
      if (this.guildsStore.isGuildFull(guild) || !this.canAsk(guild)) return false;
      if (!(await this.store.leaveCurrentGuild(guild)) || this.guildsStore.hasCurrentGuild) return false;
      await this.insistOnJoining(guild, source);
    } else {
      await this.guildsStore.requestToJoinGuild(guild, source);
    }
    return true;
  }

  private canAsk(guild: GuildModel): boolean {
    const { isInCooldown, isRequestingToJoinGuild, joiningGuildId } = this.guildsStore;
    return joiningGuildId === undefined && !isInCooldown(guild) && !isRequestingToJoinGuild(guild);
  }

  private async insistOnJoining(guild: GuildModel, source: JoinSource): Promise<void> {
    const isSamePlayer = samePlayer();
    for (let attempt = 1; ; attempt += 1) {
      try {
        return await this.guildsStore.requestToJoinGuild(guild, source);
      } catch (error) {
        const isRefused = error instanceof GuildRefusal && (error.httpStatus ?? 0) < 500;
        if (isRefused || attempt === kAttempts) throw error;
        await TimeUtils.sleep(attempt * kSecondInMillis);
        if (!isSamePlayer()) return undefined;
      }
    }
  }

  /**
   * One press joins an open club, and shows it to players who wait for that. Answers whether they are in: a club may ask for
   * requests by now. Never fails: they are told what went wrong.
   */
  readonly joinAtOnce = async (guild: GuildModel, source?: JoinSource): Promise<boolean> => {
    if (!(await this.knowsOwnClub()) || this.guildsStore.joiningGuildId !== undefined) return false;
    const isSamePlayer = samePlayer();
    const isStillHere = rememberPlace();
    if (this.guildsStore.hasCurrentGuild) {
      this.showGuilds();
      return false;
    }
    try {
      await this.guildsStore.requestToJoinGuild(guild, source);
      if (!isSamePlayer()) return false;
      if (this.guildsStore.isRequestingToJoinGuild(guild)) {
        this.tellOfRequest(guild);
        return false;
      }
      if (isStillHere()) this.showGuilds();
      return this.guildsStore.hasCurrentGuild;
    } catch (error) {
      this.loggingService.warn('GuildOneClickJoinCell onPress', error);
      void showJoinError(guild, error, kTag);
      return false;
    }
  };

  private tellOfRequest(guild: GuildModel): void {
    this.store.seenGuildsFirstJoinRequest();
    void showReason(guild, loc('guilds_pending_first_request'));
  }

  /** Answers whether the player is in a club now. Never fails, and says nothing. */
  readonly tryJoinFirstOpenRecommendation = async (source: JoinSource): Promise<boolean> => {
    const { firstOpenRecommendation } = this.store;
    if (!firstOpenRecommendation) return false;
    try {
      await this.guildsStore.requestToJoinGuild(firstOpenRecommendation, source);
      return this.guildsStore.hasCurrentGuild;
    } catch (error) {
      this.loggingService.warn(`${kTag} tryJoinFirstOpenRecommendation`, error);
      return false;
    }
  };

  /**
   * A link leads to the clubs. One that is to join asks first: anybody may have written it. For members it does nothing. Never
   * fails.
   */
  readonly handleGuildsRouteDeepLinkRedirection = async (shouldJoin: boolean): Promise<void> => {
    const tag = `${kTag} handleGuildsRouteDeepLinkRedirection`;
    const isSamePlayer = samePlayer();
    if (shouldJoin) {
      if (!(await this.knowsOwnClub()) || this.guildsStore.hasCurrentGuild) return undefined;
      await this.store.fetchMoreRecommendations().catch((error: unknown) => this.loggingService.warn(tag, error));
      if (!isSamePlayer()) return undefined;
      const { firstOpenRecommendation: guild } = this.store;
      if (!guild) return this.loggingService.warn(tag, 'No open recommendation');
      if (!(await askWhetherToJoin(guild)) || this.guildsStore.hasCurrentGuild) return undefined;
      await this.joinAtOnce(guild);
    }
    this.showGuilds();
  };

  /** Leads players without a club to those that they could join. */
  readonly showDiscover = (): Promise<void> =>
    DependencyContainer.get(ServiceTypes.Navigation).navigate({
      routeName: Guilds,
      params: { initialTab: GuildsPreJoinTabs.Discover },
    });

  private showGuilds(): void {
    const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
    if (navigationService.currentRoute !== Guilds) void navigationService.navigate({ routeName: Guilds });
  }

  /** Why the club cannot be joined now. Nothing where it can. Observable. */
  readonly joinGuildTooltipErrorText = (guild: GuildModel): string | undefined => {
    const { cooldownTimeRemaining, cooldownType, isGuildFull, isRequestingToJoinGuild } = this.guildsStore;
    const isWaiting = isRequestingToJoinGuild(guild);
    if (isWaiting && !this.store.hasSeenGuildsFirstJoinRequest) return loc('guilds_pending_first_request');
    if (isGuildFull(guild)) return loc('guild_is_full_cannot_join_tooltip');
    const type = cooldownType(guild);
    if (!type) return undefined;
    const remaining = cooldownTimeRemaining(guild) ?? 0;
    const inDays = type === JoinCooldownType.Rejected || type === Ejected;
    const count = Math.ceil(remaining / (inDays ? kDayInMillis : kHourInMillis));
    const reason = inDays ? 'rejected' : type === RequestLimit ? 'request' : 'join';
    return sprintf(loc(`guilds_joining_tooltip_${reason}_cooldown`, { count }), count);
  };
}

/**
 * What the server knew better than the app may be a reason to tell: the club has filled up, is gone, or has turned the
 * player away. Settles when the player has closed the dialog.
 */
export function showJoinError(guild: GuildModel, error: unknown, loggingTag: string): Promise<void> {
  const reason =
    error instanceof GuildRefusal && DependencyContainer.get(ScreenStoreTypes.Guilds).joinGuildTooltipErrorText(guild);
  if (reason && !isOutOfReach(error)) return showReason(guild, reason);
  const dialog = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() =>
    isOutOfReach(error) ? (
      <UnreachableClubDialog error={error} />
    ) : (
      <ErrorDialog
        errorObject={error}
        debugMessage={`Error requesting to join guild id: ${guild.guildId}`}
        loggingTag={loggingTag}
      />
    ),
  );
  return dialog.whenDismissed;
}

function showReason(guild: GuildModel, reason: string): Promise<void> {
  return DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog title={nameOf(guild)} message={reason} buttonText={loc('dialog_ok')} />
  )).whenDismissed;
}

async function askWhetherToJoin({ description, name }: GuildModel): Promise<boolean> {
  const controller = DependencyContainer.get(ScreenStoreTypes.Dialog).show<boolean>(() => (
    <StandardDialog
      title={sprintf(loc('guilds_join_link_title'), name)}
      message={description}
      buttonText={loc('guilds_join_button_title')}
      onPress={() => controller.setResult(true)}
    />
  ));
  await controller.whenDismissed;
  return controller.result === true;
}
