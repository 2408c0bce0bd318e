import { computed } from 'mobx';
import type { ConfigKey } from '@/core/config/ConfigDefaults';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { lazyInject } from '@/core/container/inject';
import type { Resolved } from '@/core/container/Token';

/** Tells by their ids which players are bots. The configuration names them. */
export class UserFlavor {
  @lazyInject(DomainStoreTypes.Config) private accessor configStore!: Resolved<typeof DomainStoreTypes.Config>;

  @computed get soloSeriesBotId(): number {
    return this.configStore.getNumber('SoloSeriesBotUserId');
  }

  @computed get practiceModeBotId(): number {
    return this.configStore.getNumber('PracticeModeBotUserId');
  }

  @computed get practicePartnerBotIds(): readonly number[] {
    return this.idsOf('PracticePartnerBotIds');
  }

  @computed get openPracticePartnerBotIds(): readonly number[] {
    return this.idsOf('OpenPracticePartnerBotIds');
  }

  @computed get botIds(): readonly number[] {
    return this.idsOf('BotIds');
  }

  @computed get celebribotIds(): readonly number[] {
    return this.idsOf('CelebribotIds');
  }

  /** Bots of any kind. */
  @computed get allBotIds(): ReadonlySet<number> {
    const { practicePartnerBotIds, openPracticePartnerBotIds, botIds, celebribotIds } = this;
    const lists = [practicePartnerBotIds, openPracticePartnerBotIds, botIds, celebribotIds];
    return new Set([this.soloSeriesBotId, this.practiceModeBotId, ...lists.flat()]);
  }

  /** Servers send ids as texts, too. */
  private idsOf(key: ConfigKey<readonly number[]>): readonly number[] {
    return this.configStore.getValue(key).map(Number);
  }
}
