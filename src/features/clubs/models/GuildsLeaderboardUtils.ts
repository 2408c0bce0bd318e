/*
 * Turns a tier id and a table of league names by locale into text for the screen. The id is split
 * at its hyphens: the second part picks the league, the third the Roman number. A league without a
 * translation is shown by its own id.
 */
import { loc } from '@/core/text/loc';
import { LocUtils } from '@/core/text/LocUtils';
import { sprintf } from '@/core/text/sprintf';
import '../texts/clubTexts';

type LeagueNames = Readonly<Record<string, Readonly<Record<string, string>>>>;

const romanNumbers = ['', 'I', 'II', 'III', 'IV', 'V'];

/** Reads the ids of tiers, such as "guilds-gold-3". */
export class GuildsLeaderboardUtils {
  static getLeagueFromTier = (tier: string | undefined): string => tier?.split('-')[1] ?? '';
  /**
   * The place in the list is the number itself, so "3" gives "III". Undefined becomes NaN and
   * finds no entry, just as 6 does, and both give an empty string.
   */
  static getRomanNumber = (number: string | undefined): string => romanNumbers[Number(number)] ?? '';
  static getRomanNumberOfTier = (tier: string | undefined): string =>
    GuildsLeaderboardUtils.getRomanNumber(tier?.split('-')[2]);

  static getLeagueString = (league: string, names: LeagueNames | undefined): string =>
    names?.[LocUtils.getCurrentLocaleCode()]?.[league] ?? league;

  /** "Gold III" */
  static getTierString(tier: string | undefined, names: LeagueNames | undefined): string {
    // While there are no names at all, the result is empty, so that no bare id such as "gold"
    // stands in for a name.
    if (!tier || !names || Object.keys(names).length === 0) return '';
    const name = GuildsLeaderboardUtils.getLeagueString(GuildsLeaderboardUtils.getLeagueFromTier(tier), names);
    return `${name.charAt(0).toLocaleUpperCase()}${name.slice(1)} ${GuildsLeaderboardUtils.getRomanNumberOfTier(tier)}`;
  }

  /** "Tier III" */
  static getTierLeagueString = (tier: string): string =>
    sprintf(loc('guilds_league_rewards_tier_text'), GuildsLeaderboardUtils.getRomanNumberOfTier(tier));
}
