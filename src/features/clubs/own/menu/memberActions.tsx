/*
 * Carries out what the member menu offers: starting a game, showing the profile, reporting,
 * blocking or unblocking, and running a change of role or membership. Stores and services are
 * fetched from the container at the moment of the call. The two functions that await their work
 * also catch its errors: startGame logs them, and changeMember shows a dialog and answers false.
 */
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { showPlayerCards } from '@/features/discover';
import { BlockUserDialog } from '@/features/player-safety/later';
import { SourceType, type UserModel } from '@/features/players';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { showErrorDialog } from '@/ui/dialog/error/showErrorDialog';
import { GuildsTaxonomy } from '../../taxonomy/GuildsTaxonomy';
import { GuildsFeatureTaxonomy } from '../../taxonomy/words';

const { BlockList, ReportAbuse } = NavigationRouteName;
/**
 * Looked up on each call, so tracking gets the club of that moment, or an empty string where there
 * is none.
 */
const guildId = () => DependencyContainer.get(DomainStoreTypes.Guilds).currentGuild?.guildId ?? '';
const accountOf = ({ vantrel_account_id: id }: UserModel): string => String(id);

/**
 * The promise resolves whether or not a game has come about, since a failure ends in the log and
 * the player is not told here.
 */
export async function startGame({ id: opponentId }: UserModel): Promise<void> {
  const createType = GameCreateType.ClubContextMenu;
  try {
    await DependencyContainer.get(ScreenStoreTypes.UserGame).startCreateGameFlow({ createType, opponentId });
  } catch (error) {
    const tag = `GuildsMemberActionDialog Failed to create a game with gameType: ${GameCreateType[createType]}`;
    DependencyContainer.get(ServiceTypes.Logging).error(tag, error);
  }
}

export function viewProfile(member: UserModel): void {
  GuildsTaxonomy.trackViewProfileButtonClick(guildId(), accountOf(member));
  void showPlayerCards({ users: [member], overrideCellTypes: SourceType.NonDiscover });
}

export function reportMember(member: UserModel): void {
  GuildsTaxonomy.trackReportButtonClick(guildId(), accountOf(member));
  const destination = { routeName: ReportAbuse, params: { username: member.name } };
  void DependencyContainer.get(ServiceTypes.Navigation).navigate(destination);
}

/** Players are freed again where all blocked ones stand. */
export function blockOrFree(member: UserModel): void {
  // The two ways differ in kind: freeing leads to another screen, with the member's id as
  // unblockId, while blocking opens a dialog on the spot.
  if (member.isBlockedUser) {
    GuildsTaxonomy.trackUnblockButtonClick(guildId(), accountOf(member));
    const destination = { routeName: BlockList, params: { unblockId: member.id } };
    return void DependencyContainer.get(ServiceTypes.Navigation).navigate(destination);
  }
  GuildsTaxonomy.trackBlockButtonClick(guildId(), accountOf(member));
  const { clubs } = GuildsFeatureTaxonomy;
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <BlockUserDialog user={member} fromScreen={clubs} />);
  return undefined;
}

/** What becomes of a member in the club, as the log names it. */
interface RoleChange {
  /** With the account between its two parts. */
  readonly debugMessage: readonly [string, string];
  readonly loggingTag: string;
  /**
   * Has to reject on failure, because changeMember takes a resolved promise for success.
   */
  readonly run: (playerId: string) => Promise<void>;
}

/** Answers whether it has come about. Otherwise the player is told so. */
export async function changeMember(member: UserModel, change: RoleChange): Promise<boolean> {
  // Taken before the request, so that the player who asked can be compared with the one who is
  // there when the answer comes.
  const isSamePlayer = samePlayer();
  const account = accountOf(member);
  try {
    await change.run(account);
    // Answers false after a change that went through if the player is another one by now, so the
    // callers neither close a menu nor show a success dialog for the wrong person.
    return isSamePlayer();
  } catch (error) {
    if (!isSamePlayer()) return false;
    // For account 42, the parts 'Error removing user ' and ' from guild' become 'Error removing
    // user 42 from guild'.
    const debugMessage = change.debugMessage.join(account);
    void showErrorDialog({ errorObject: error, debugMessage, loggingTag: `GuildContextMenu ${change.loggingTag}` });
    return false;
  }
}
