import { lazyObservable, list, Model, object, raw, serialisable, takeFields } from '@/core/model';
import { isObject } from '@/core/utils/isObject';

/** The packages that a level gives. */
interface LevelGrant {
  readonly level_up_reward_package_identifier?: string;
  /** In its place for those who had the level before there were rewards. */
  readonly backfill_reward_package_identifier?: string;
}

export class AchievementLevelModel extends Model {
  /** From 1. */
  @serialisable() @lazyObservable accessor level = 0;
  @serialisable(raw()) @lazyObservable accessor grant: LevelGrant = {};
  /** Pages from this level to the next. */
  @serialisable() @lazyObservable accessor xp_to_next_level = 0;
}

/** All levels that there are. */
export class AchievementLevelsModel extends Model {
  @serialisable(list(object(AchievementLevelModel)))
  @lazyObservable
  accessor levels: readonly AchievementLevelModel[] = [];

  static fromResponse(response: { readonly levels?: unknown } | null | undefined): AchievementLevelsModel {
    const table = new AchievementLevelsModel();
    const records: readonly unknown[] = Array.isArray(response?.levels) ? response.levels : [];
    table.levels = records.filter(isObject).map(record => {
      const level = new AchievementLevelModel();
      takeFields(level, record);
      return level;
    });
    return table;
  }
}
