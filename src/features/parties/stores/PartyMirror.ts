import { DomainStoreTypes, follow, inject, ServiceTypes } from '@/core/container';
import {
  PartyGameStateModel,
  type PartyGameModel,
  type PartyModel,
  type PartyMoveModel,
  type PartyScoreModel,
  type PartyTeamsModel,
  type PartyTeamStatsModel,
} from '../models/partyModels';
import type { PartySession } from '../models/PartySession';
import { PartyState } from '../models/partyWords';
import { partyBridge } from '../RNPartyBridge';

/** Tells the native screen of the match, and of each change in it. */
export class PartyMirror {
  constructor(
    private readonly handleEnd: (state: PartyState) => void,
    private readonly partyStore = inject(DomainStoreTypes.Party),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /** A new match always opens on its lobby, whatever the server says already. */
  sendInitialData(isRejoin: boolean): void {
    const { partyGameStateModel, partyModel, partyScoreModel, partyTeamsModel, partyTeamStatsModel } = this.partyStore;
    this.handlePartyModelUpdated(partyModel);
    this.handlePartyTeamsModelUpdate(partyTeamsModel);
    this.handlePartyScoreModelUpdate(partyScoreModel);
    // The match may have ended while the player was asked whether to go on with it.
    this.handlePartyTeamStatsModelUpdate(partyTeamStatsModel);
    const lobby = new PartyGameStateModel(PartyState.SearchingForPlayers);
    this.handlePartyGameStateModelUpdate(isRejoin ? partyGameStateModel : lobby);
  }

  listenToPartyUpdates(session: PartySession): void {
    const { partyStore } = this;
    const mirror = <Value>(name: string, read: () => Value, tell: (value: Value) => void): void => {
      // What it is told first may end the match.
      if (session.isOver) return;
      session.hold(follow(`PartyUIStore.${name}`, read, tell));
    };
    mirror('handlePartyModelUpdated', () => partyStore.partyModel, this.handlePartyModelUpdated);
    mirror('handlePartyTeamsModelUpdate', () => partyStore.partyTeamsModel, this.handlePartyTeamsModelUpdate);
    mirror('handlePartyScoreModelUpdate', () => partyStore.partyScoreModel, this.handlePartyScoreModelUpdate);
    mirror('handlePartyMoveModelUpdate', () => partyStore.partyMoveModel, this.handlePartyMoveModelUpdate);
    mirror(
      'handlePartyTeamStatsModelUpdate',
      () => partyStore.partyTeamStatsModel,
      this.handlePartyTeamStatsModelUpdate,
    );
    mirror('handlePartyGameModelUpdate', () => partyStore.partyGameModel, this.handlePartyGameModelUpdate);
    // Told last: after the end of the match the native screen takes no more news.
    mirror(
      'handlePartyGameStateModelUpdate',
      () => partyStore.partyGameStateModel,
      this.handlePartyGameStateModelUpdate,
    );
  }

  private readonly handlePartyModelUpdated = (model: PartyModel | undefined): void => {
    this.note('handlePartyModelUpdated');
    if (!model) return;
    const bridge = partyBridge();
    bridge?.handleCreatedAtUpdated?.(model.created_at);
    bridge?.handleLobbyEndTimeUpdated?.(model.lobby_end_time);
    bridge?.onMatchChanged?.(JSON.stringify(model));
  };

  private readonly handlePartyTeamsModelUpdate = (model: PartyTeamsModel | undefined): void => {
    this.note('handlePartyTeamsModelUpdate');
    if (model) partyBridge()?.onTeamsChanged?.(JSON.stringify(model));
  };

  private readonly handlePartyScoreModelUpdate = (model: PartyScoreModel | undefined): void => {
    this.note('handlePartyScoreModelUpdate');
    if (model) partyBridge()?.onScoresChanged?.(JSON.stringify(model.team_scores));
  };

  private readonly handlePartyMoveModelUpdate = (model: PartyMoveModel | undefined): void => {
    this.note('handlePartyMoveModelUpdate');
    if (model) partyBridge()?.onNewMove?.(JSON.stringify(model));
  };

  private readonly handlePartyTeamStatsModelUpdate = (model: PartyTeamStatsModel | undefined): void => {
    this.note('handlePartyTeamStatsModelUpdate');
    if (model?.team_stats) partyBridge()?.onStatsChange?.(JSON.stringify(model.team_stats));
  };

  private readonly handlePartyGameModelUpdate = (model: PartyGameModel | undefined): void => {
    this.note('PartyGameModel');
    if (model?.game_data) partyBridge()?.onGameModelUpdate?.(model.game_data);
  };

  private readonly handlePartyGameStateModelUpdate = (model: PartyGameStateModel | undefined): void => {
    this.note('handlePartyGameStateModelUpdate');
    if (!model) return;
    partyBridge()?.onMatchStateChanged?.(JSON.stringify(model));
    const { Cancelled, Complete } = PartyState;
    if (model.state === Complete || model.state === Cancelled) this.handleEnd(model.state);
  };

  private note(what: string): void {
    this.loggingService.info('PartyUIStore', what);
  }
}
