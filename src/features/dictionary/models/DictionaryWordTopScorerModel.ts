import { action, observable, observableRef } from 'mobx';
import type { UserModel } from '@/features/players';

/** Who has made the most of a word. */
export class DictionaryWordTopScorerModel {
  @observableRef accessor user: UserModel | undefined;
  @observable accessor score = 0;

  @action update(user: UserModel, score: number): void {
    this.user = user;
    this.score = score;
  }
}
