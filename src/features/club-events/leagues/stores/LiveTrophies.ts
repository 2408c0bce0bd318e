import { action } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import type { LeagueBoards } from './LeagueBoards';
import type { SeenTrophies } from './SeenTrophies';

interface TrophyUpdate {
  /** The score of the whole club. */
  readonly optimisticScore: number;
  readonly scoreDelta: number;
}

const { guildsTrophies: type } = WhirraCommandiPubType;

/** Hears of trophies that have just been won. */
export class LiveTrophies {
  constructor(
    private readonly boards: LeagueBoards,
    private readonly seenTrophies: SeenTrophies,
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly whirraService = inject(ServiceTypes.Whirra),
  ) {}

  readonly listen = (isOn: boolean): void => {
    const change = isOn ? 'addListener' : 'removeListener';
    this.eventEmitterService[change](AppEvents.GuildsLeaderboardTrophyUpdateRequest, this.addAtOnce);
    if (isOn)
      this.whirraService.registeriPubListener({
        object: this,
        type,
        onResponse: this.noteNews,
        afterGap: this.noteNews,
      });
    else this.whirraService.unregisteriPubListenerObject(this, type);
  };

  /** Somebody in the club has won some. The next question is answered anew. */
  private readonly noteNews = action((): void => {
    this.boards.clubs.noteNews();
    this.boards.members.noteNews();
  });

  /** The app shows the player's own before the boards know of them. */
  private readonly addAtOnce = action(({ optimisticScore, scoreDelta }: TrophyUpdate): void => {
    const { clubs } = this.boards;
    clubs.noteChange();
    clubs.own?.findUser(this.guildsStore.currentGuildId ?? undefined)?.setScore(optimisticScore);
    this.seenTrophies.add(scoreDelta);
  });
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [AppEvents.GuildsLeaderboardTrophyUpdateRequest]: [update: TrophyUpdate];
  }
}
