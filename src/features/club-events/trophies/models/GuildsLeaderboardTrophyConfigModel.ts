import { action, observable } from 'mobx';
import { map, Model, raw, serialisable } from '@/core/model';

/** What each source of trophies brings, as the makers say it. */
export class GuildsLeaderboardTrophyConfigModel extends Model {
  @serialisable(map(raw())) readonly trophySources = observable.map<string, unknown>([], { deep: false });

  /** The document has come. */
  @observable accessor isKnown = false;

  /** A source that the document leaves out brings nothing any more. */
  @action update(document: Readonly<Record<string, unknown>> | null | undefined): void {
    if (!document) return;
    this.trophySources.replace(Object.entries(document));
    this.isKnown = true;
  }

  @action forget(): void {
    this.trophySources.clear();
    this.isKnown = false;
  }
}
