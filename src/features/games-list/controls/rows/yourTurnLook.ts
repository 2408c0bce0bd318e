/*
 * Finds the first look in the slot's order that applies to a game, so that order decides between
 * several matches; without a look, the plain row's height counts.
 */
import type { GameModel } from '@/features/games';
import { yourTurnLooks, type YourTurnLook } from '../../slots';
import { yourTurnRow } from '../../models/yourTurnRow';

export const yourTurnLookOf = (game: GameModel): YourTurnLook | undefined =>
  yourTurnLooks.all().find(look => look.appliesTo(game));

export const heightOfLook = (look: YourTurnLook | undefined): number => look?.height ?? yourTurnRow().height;
