/*
 * Passes on what the script tells of a party match. Each change arrives as JSON and reaches
 * partyMatch as just the part it concerns. The kind of match must be chosen before the script
 * navigates to it, since the choice is read at that moment.
 */
import type { RNPartyBridge } from '@/features/parties';
import type { BoardGame } from './gameboard/Board';
import type { Match, Points, Team, Told } from './parties/PartyMatch';
import { gameboard } from './gameboard/theBoard';
import { attachParty } from './gameboard/room';
import { partyMatch } from './parties/thePartyMatch';

/**
 * The type is only claimed by the caller; nothing checks the parsed value against it.
 */
const read = <Record>(json: string): Record => JSON.parse(json) as Record;

/** The next match is a duel. */
let isDuel = false;

const partyBridge: RNPartyBridge = {
  reset: () => partyMatch.reset(),
  activateDuel() {
    isDuel = true;
  },
  activateCoopGame() {
    isDuel = false;
  },
  navigateToPartyGame() {
    // The choice is not used up: the next match is of the same kind unless the script chooses
    // again, and `reset` leaves it alone as well.
    partyMatch.open(isDuel);
    gameboard.close();
    attachParty();
  },
  // Both stand in the match, too.
  handleCreatedAtUpdated: () => {},
  handleLobbyEndTimeUpdated: () => {},
  onMatchChanged: json => partyMatch.hear({ match: read<Match>(json) }),
  // The teams come wrapped in an object and are taken out of `participants`.
  onTeamsChanged: json => partyMatch.hear({ teams: read<{ participants: readonly Team[] }>(json).participants }),
  // This JSON already has its `state` key, so it is passed on whole, where the others are put
  // under a key first.
  onMatchStateChanged: json => partyMatch.hear(read<Pick<Told, 'state'>>(json)),
  onScoresChanged: json => partyMatch.hear({ scores: read<Required<Told>['scores']>(json) }),
  onNewMove: json => partyMatch.hear({ points: read<Points>(json) }),
  onStatsChange: json => partyMatch.hear({ stats: read<Required<Told>['stats']>(json) }),
  onGameModelUpdate: json => partyMatch.hearBoard(read<BoardGame>(json)),
};

export default partyBridge;
