import { computed } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';
import { ExplainedNumberValueFactory } from '@/core/explained/ExplainedNumberValueFactory';
import type { ExplainedValue } from '@/core/explained/ExplainedValue';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { DateUtils } from '@/core/time/DateUtils';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { CurrentUserType } from '@/features/players';
import { SkuFeature } from '@/ui/edition/SkuFeature';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { HudTaxonomy } from '../HudTaxonomy';
import { hudBadges, type HudNote, hudNotes } from '../slots';
import '../texts/gamesListTexts';
import { kLaunchDayStore } from './LaunchDayStore';

const greetings: Partial<Record<CurrentUserType, string>> = {
  [CurrentUserType.New]: 'lrm3_hud_primary_string_user_new',
  [CurrentUserType.Lapser]: 'lrm3_hud_primary_string_user_lapsed',
};

function greetingOfHour(): string {
  if (DateUtils.isMorning()) return 'lrm3_hud_primary_string_user_current_morning';
  return DateUtils.isAfternoon()
    ? 'lrm3_hud_primary_string_user_current_afternoon'
    : 'lrm3_hud_primary_string_user_current_evening';
}

/** What the top of home says to the player. */
export class HudStore extends InjectableBase {
  constructor(
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly launchDayStore = inject(kLaunchDayStore),
  ) {
    super(ScreenStoreTypes.Hud);
    this.awaitDependenciesAndInit();
  }

  get primaryText(): string {
    const { loggedInUser: player } = this.userStore;
    if (!player) return '';
    const { displayName, firstName, level, type } = player;
    if (SkuUtils.isFeatureEnabled(SkuFeature.HUDLevel) && level) {
      return firstName
        ? sprintf(loc('hud_player_level'), firstName, String(level))
        : `${loc('lrm3_achievements_hud_level')} ${level}`;
    }
    // The greeting needs a first name.
    if (!firstName) return displayName;
    const greeting = greetings[type];
    if (greeting) return sprintf(loc(greeting), firstName);
    if (!this.launchDayStore.firstColdLaunchSessionToday) return displayName;
    TimeUtils.serverNow(kMinuteInMillis);
    return sprintf(loc(greetingOfHour()), firstName);
  }

  private get note(): HudNote | undefined {
    return hudNotes.all().find(({ text }) => text() !== undefined);
  }

  get secondaryText(): string {
    const note = this.note?.text();
    if (note !== undefined) return note;
    TimeUtils.serverNow(kMinuteInMillis);
    const years = this.userStore.loggedInUser?.profile?.anniversary ?? 0;
    return years > 0
      ? loc('lrm3_hud_secondary_string_anniversary', { count: years })
      : loc('lrm3_hud_secondary_string_fallback');
  }

  /** What is new for the player in places that the top of home leads to. */
  @computed get badgeCount(): ExplainedValue<number> {
    const sum = new ExplainedNumberValueFactory();
    if (this.initialized) for (const addTo of hudBadges.all()) addTo(sum);
    return sum.create();
  }

  handleMainButtonPress(): void {
    this.note?.onPress();
    this.trackMainButtonClick();
  }

  trackMainButtonClick(): void {
    HudTaxonomy.trackMainHudButtonClick();
  }

  trackStoreButtonClick(): void {
    HudTaxonomy.trackStoreButtonClick();
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    HudStore: HudStore;
  }
}
