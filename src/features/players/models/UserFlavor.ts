import { computed } from 'mobx';
import type { ConfigKey } from '@/core/config/ConfigDefaults';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { lazyInject } from '@/core/container/inject';
import type { Resolved } from '@/core/container/Token';

/** Kept alive: lists ask for hundreds of players at a time, mostly without observing the answer. */
const kept = computed({ keepAlive: true });

/** Tells by their ids which players are bots. The configuration names them. */
export class UserFlavor {
  @lazyInject(DomainStoreTypes.Config) private accessor configStore!: Resolved<typeof DomainStoreTypes.Config>;

  @kept get soloSeriesBotId(): number {
    return this.configStore.getNumber('SoloSeriesBotUserId');
  }

  @kept get practiceModeBotId(): number {
    return this.configStore.getNumber('PracticeModeBotUserId');
  }

  @kept get practicePartnerBotIds(): readonly number[] {
    return this.idsOf('PracticePartnerBotIds');
  }

  @kept get openPracticePartnerBotIds(): readonly number[] {
    return this.idsOf('OpenPracticePartnerBotIds');
  }

  @kept get botIds(): readonly number[] {
    return this.idsOf('BotIds');
  }

  @kept get celebribotIds(): readonly number[] {
    return this.idsOf('CelebribotIds');
  }

  /** Bots of any kind. */
  @kept get allBotIds(): ReadonlySet<number> {
    const { practicePartnerBotIds, openPracticePartnerBotIds, botIds, celebribotIds } = this;
    const lists = [practicePartnerBotIds, openPracticePartnerBotIds, botIds, celebribotIds];
    return new Set([this.soloSeriesBotId, this.practiceModeBotId, ...lists.flat()]);
  }

  /** Servers send ids as texts, too. */
  private idsOf(key: ConfigKey<readonly number[]>): readonly number[] {
    return this.configStore.getValue(key).map(Number);
  }
}
