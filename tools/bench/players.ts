import type { ConfigStore } from '@/core/config/ConfigStore';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import { LoggingService } from '@/core/logging/LoggingService';
import type { LocalStorageService } from '@/core/storage/LocalStorageService';
import { UserGroup, type UserRecord } from '@/features/players';
import { KnownPlayers } from '@/features/players/stores/KnownPlayers';
import { PlayerStatsStore } from '@/features/players/stores/PlayerStatsStore';
import { PresenceStore } from '@/features/players/stores/PresenceStore';
import { ProfileStore } from '@/features/players/stores/ProfileStore';
import type { UserStore } from '@/features/players/stores/UserStore';
import type { LoginStore } from '@/net/login/LoginStore';
import { compare, type Bench } from './Bench';
import { bindAll } from './bindAll';

const loggingService = new LoggingService(undefined, false);
const storage = { hydrate: async () => true } as Partial<LocalStorageService> as LocalStorageService;
const config = { getNumber: () => 0, getValue: () => [] } as Partial<ConfigStore> as ConfigStore;

/** The players without the rest of the app. */
class Players extends KnownPlayers {
  protected readonly loggingService = loggingService;
  protected readonly loginStore = { currentUserId: 1, isLoggedInToFacebook: false } as LoginStore;
  protected readonly configStore = config;
  protected readonly presenceStore = new PresenceStore(storage, new EventEmitterService(loggingService));
  protected readonly profileStore = new ProfileStore(storage, loggingService, null as never, config);
  protected readonly playerStatsStore = new PlayerStatsStore(storage, null as never);

  constructor() {
    super(DomainStoreTypes.User);
    this.installFilters();
  }
}

const kCount = 500;
const text = JSON.stringify(
  Array.from({ length: kCount }, (_, index): UserRecord => ({
    id: 1000 + index,
    vantrel_account_id: 10_000 + index,
    name: `player${index}`,
    first_name: 'Ann',
    last_name: 'Smith',
    image: `https://pictures.example/${index}.png`,
    created_at: '2020-01-01',
    achievement_level: { WordGame: 7 },
    user_locales: { WordGame: 'en' },
    user_enabled_locales: { WordGame: ['en', 'de'] },
    last_active_at_times: { WordGame: '2026-01-01T12:00:00Z' },
    last_played_time: 1_790_000_000,
    reactivated_times: {},
    mutual_opponents: [1, 2, 3],
    xp_for_current_level: 5,
  })),
);

export default {
  name: `Merging ${kCount} players whom the app knows`,
  baseline: 'JSON.parse of the same text',
  aim: 6,
  run() {
    // Other benches bind the whole app: whoever is asked for comes after that.
    bindAll();
    const players = new Players();
    DependencyContainer.override(DomainStoreTypes.User, players as Partial<UserStore> as UserStore);
    return compare(60, {
      ours: () => players.mergeUserResponses(JSON.parse(text), UserGroup.RecentOpponents),
      baseline: () => JSON.parse(text) as unknown,
    });
  },
} satisfies Bench;
