import { action, observable } from 'mobx';
import { map, Model, raw, serialisable } from '@/core/model';

/** What each source of trophies brings, as the makers say it. */
export class GuildsLeaderboardTrophyConfigModel extends Model {
  @serialisable(map(raw())) readonly trophySources = observable.map<string, unknown>([], { deep: false });

  /** A source that the document leaves out brings nothing any more. */
  @action update(document: Readonly<Record<string, unknown>> | null | undefined): void {
    if (document) this.trophySources.replace(Object.entries(document));
  }
}
