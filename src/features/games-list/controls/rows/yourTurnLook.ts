import type { GameModel } from '@/features/games';
import { yourTurnLooks, type YourTurnLook } from '../../slots';
import { GameListConstants } from '../../models/GameListConstants';

export const yourTurnLookOf = (game: GameModel): YourTurnLook | undefined =>
  yourTurnLooks.all().find(look => look.appliesTo(game));

export const heightOfLook = (look: YourTurnLook | undefined): number =>
  look?.height ?? GameListConstants.YourTurnCellHeight;
