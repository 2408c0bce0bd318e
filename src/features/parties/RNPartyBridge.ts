import { nativeModule } from '@/core/native/nativeModule';

/** The native screen for matches between teams. Records arrive as JSON. */
export interface RNPartyBridge {
  /** Forgets the last match. */
  reset(): void;
  activateDuel(): void;
  activateCoopGame(): void;
  /** Opens the screen; `PartyGameboardAttached` comes back once it stands. */
  navigateToPartyGame(): void;
  handleCreatedAtUpdated(createdAt: string): void;
  handleLobbyEndTimeUpdated(lobbyEndTime: string): void;
  onMatchChanged(match: string): void;
  onTeamsChanged(teams: string): void;
  onMatchStateChanged(state: string): void;
  onScoresChanged(scoresByTeam: string): void;
  onNewMove(move: string): void;
  onStatsChange(statsByTeam: string): void;
  /** The player's own board. */
  onGameModelUpdate(boardData: string): void;
}

export const partyBridge = () => nativeModule<RNPartyBridge>('RNPartyBridge');
