import { computed, observableRef } from 'mobx';
import type { MoveModel } from '@/features/games';

/** A move for the native board. */
export class GameboardMoveModel {
  @observableRef private accessor move: MoveModel | undefined;

  constructor(move?: MoveModel) {
    this.move = move;
  }

  setMove(move: MoveModel | undefined): void {
    this.move = move;
  }

  @computed get serializedModel(): object | undefined {
    return this.move?.toJSON();
  }
}
