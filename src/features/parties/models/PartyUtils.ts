/*
 * Answers questions about a match record from the side of one player, without keeping any state.
 * The player's team is found by searching the members, the opposing one is the first team without
 * the player, and scores are then looked up by team id. `scoresOf` puts both into a fixed order,
 * own side first, and the comparisons of staleness and nearness to the end build on that pair.
 */
import type { PartyRecord, PartyTeamRecord } from './PartyRecord';
import {
  kDuelTeamSize,
  kLightningRoundTeamSize,
  PartyCreateType,
  PartyGameboardCreateType,
  PartyState,
  PartyType,
} from './partyWords';

/**
 * Takes the user first so that the result can be passed straight to `find`. A team without a
 * member list has nobody in it.
 */
const hasMember =
  (userId: number) =>
  ({ members }: PartyTeamRecord): boolean =>
    members?.some(({ id }) => id === userId) ?? false;

const scoreOf = ({ team_scores }: PartyRecord, teamId: number | undefined): number | undefined =>
  teamId === undefined ? undefined : team_scores?.[teamId];

/** A match never goes back in these. */
const steps: readonly PartyState[] = [PartyState.SearchingForPlayers, PartyState.InProgress];
/**
 * A state outside `steps` ranks after both, so searching is 0, in progress is 1 and complete is 2.
 */
const stepOf = ({ current_state }: PartyRecord): number =>
  steps.includes(current_state) ? steps.indexOf(current_state) : steps.length;

/** A match, as one of its players sees it. */
export class PartyUtils {
  static getPlayersTeamId(party: PartyRecord, userId: number): number | undefined {
    return party.participants?.find(hasMember(userId))?.id;
  }

  /**
   * For a user who is in no team this gives the first team, while `getPlayersTeamId` gives
   * undefined.
   */
  static getOpposingTeamId(party: PartyRecord, userId: number): number | undefined {
    return party.participants?.find(team => !hasMember(userId)(team))?.id;
  }

  static getPlayersTeamScore(party: PartyRecord, userId: number): number | undefined {
    return scoreOf(party, PartyUtils.getPlayersTeamId(party, userId));
  }

  static getOpposingTeamScore(party: PartyRecord, userId: number): number | undefined {
    return scoreOf(party, PartyUtils.getOpposingTeamId(party, userId));
  }

  static getScoreDebugDisplayString(party: PartyRecord, userId: number): string {
    const [own = 0, opposing = 0] = scoresOf(party, userId);
    return `${own} vs ${opposing}`;
  }

  /** Polls, messages and answers overtake each other. Scores only grow, and the match only goes on. */
  static isPartyDataStale(held: PartyRecord | null | undefined, party: PartyRecord, userId: number): boolean {
    if (!held) return false;
    const before = scoresOf(held, userId);
    const now = scoresOf(party, userId);
    // A missing score counts as 0: if 120 and 100 are held and the new record lacks the second
    // score, 100 > 0 makes it stale. Equal steps and scores are not stale, so changes in other
    // fields still get through.
    return stepOf(party) < stepOf(held) || before.some((score = 0, side) => score > (now[side] ?? 0));
  }

  /** Players can still join it, or play. */
  static isRunning(party: PartyRecord): boolean {
    return steps.includes(party.current_state);
  }

  /**
   * Every kind but the lightning round has the size of a duel.
   */
  static getTeamSize(partyType: PartyType): number {
    return partyType === PartyType.LightningRound ? kLightningRoundTeamSize : kDuelTeamSize;
  }

  static getCreateTypeForPartyType(partyType: PartyType): PartyCreateType | undefined {
    return partyType === PartyType.QuickPlayEventDuel ? PartyCreateType.QuickPlayEvent : undefined;
  }

  static getGameboardCreateType({ create_type, max_per_team }: PartyRecord): PartyGameboardCreateType {
    const { FlashEventDuel, LightningRound, QuickPlayDuel } = PartyGameboardCreateType;
    // The size decides first: a record of another size is a lightning round whatever its
    // `create_type` says.
    if (max_per_team !== kDuelTeamSize) return LightningRound;
    return create_type === PartyCreateType.QuickPlayEvent ? QuickPlayDuel : FlashEventDuel;
  }

  /** Whether a team lacks no more than `pointsRemaining` points. */
  static isGameAlmostComplete(party: PartyRecord, pointsRemaining: number, userId: number): boolean {
    // For a goal of 300 with 50 remaining, a team is near from 250 on. If `pointsRemaining`
    // reaches the goal, the threshold is 0 or less, and the answer is true even at 0 to 0.
    const threshold = party.win_condition.value - pointsRemaining;
    return scoresOf(party, userId).some((score = 0) => score >= threshold);
  }
}

/** The player's own team first. */
const scoresOf = (party: PartyRecord, userId: number): readonly (number | undefined)[] => [
  PartyUtils.getPlayersTeamScore(party, userId),
  PartyUtils.getOpposingTeamScore(party, userId),
];
