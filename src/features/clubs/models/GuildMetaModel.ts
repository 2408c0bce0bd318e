import { action } from 'mobx';
import { lazyObservable, Model, raw, serialisable, takeFields } from '@/core/model';
import { isObject } from '@/core/utils/isObject';
import type {
  IGuildMetaData,
  IGuildMetaLeaderboard,
  IGuildMetaProfile,
  IGuildMetaTrophyBoost,
  IGuildSharedGoalData,
} from './guildAnswers';

const kFields = ['guildProfile', 'guildLeaderboard', 'guildTrophyBoost', 'guildSharedGoalData'] as const;

/** What a club has beyond its name and its members, as the server sends it. */
export class GuildMetaModel extends Model {
  @serialisable(raw()) @lazyObservable accessor guildProfile: IGuildMetaProfile | undefined;
  @serialisable(raw()) @lazyObservable accessor guildLeaderboard: IGuildMetaLeaderboard | undefined;
  @serialisable(raw()) @lazyObservable accessor guildTrophyBoost: IGuildMetaTrophyBoost | undefined;
  @serialisable(raw()) @lazyObservable accessor guildSharedGoalData: IGuildSharedGoalData | undefined;

  /** What the record lacks stays as it is. */
  @action update(meta: IGuildMetaData): void {
    const present = kFields.filter(name => isObject(meta[name]));
    takeFields(this, meta, present);
  }
}
