import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { afterTurnCards, AfterTurnCellType } from '@/features/after-turn';
import { GuildProfileInfoCell } from '@/features/discover';
import { listedPlayers, carouselPages, GuildListBadge } from '@/features/games-list';
import { friendsRelocation, ownProfileCards } from '@/features/profile';
import { featurePart } from '@/ui/featurePart';
import { GuildsTaxonomy } from './taxonomy/GuildsTaxonomy';

const ProfileClubCard = featurePart('ProfileClubCard', () => import('./elsewhere/ProfileClubCard'));
const GuildOneClickJoinCarouselCell = featurePart(
  'GuildOneClickJoinCarouselCell',
  () => import('./elsewhere/GuildOneClickJoinCarouselCell'),
);

const store = () => DependencyContainer.get(DomainStoreTypes.Guilds);
const uiStore = () => DependencyContainer.get(ScreenStoreTypes.Guilds);
const offered = () => (store().isEnabled ? uiStore().firstOpenRecommendation : undefined);

/** Clubs have taken the place of friends on home. */
const relocation = {
  isNews: () => store().isEnabled && uiStore().isNews('hasSeenFriendsRelocationTooltip'),
  onShown: () => {
    uiStore().see('hasSeenFriendsRelocationTooltip');
    GuildsTaxonomy.trackFriendsRelocationFTUEViewed();
  },
  onFollowed: GuildsTaxonomy.trackFriendsRelocationFTUEClicked,
};

/** What clubs bring to home, to players' cards and profiles, and to the board. */
export function registerElsewhere(): void {
  listedPlayers.register(accountIds => store().learnGuildsOf(accountIds));
  GuildListBadge.register(() => import('./elsewhere/GuildListBadge'));
  GuildProfileInfoCell.register(() => import('./elsewhere/GuildProfileInfoCell'));
  ownProfileCards.register({
    place: 'Club',
    isShown: () => store().isEnabled && store().currentGuild !== undefined,
    Card: ProfileClubCard,
  });
  friendsRelocation.register(relocation);
  carouselPages.register({
    section: 'ClubQuickJoin',
    isShown: () => offered() !== undefined,
    Cell: GuildOneClickJoinCarouselCell,
    family: () => offered()?.guildId,
  });
  afterTurnCards.register({
    cellType: AfterTurnCellType.ClubQuickJoin,
    canShow: () => offered() !== undefined,
    load: () => import('./elsewhere/afterTurnCard'),
  });
}
