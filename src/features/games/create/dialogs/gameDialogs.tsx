import { Image } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { GameCreateType } from '@/core/bridge/GameCreateType';
import { GameType } from '@/core/bridge/GameType';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { UserModel } from '@/features/players';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';
import { LoadingPageDialog } from '@/ui/loading/LoadingPageDialog';
import '@/shell/links/texts/linkTexts';
import '@/ui/texts/uiTexts';
import '../texts/createGameTexts';
import { isOutOfReach, type Limit } from '../limits';
import { CreateGameDialog, type CreateGameDialogProps, type GameChoice } from './CreateGameDialog';
import { SmartMatchReadyDialog } from './SmartMatchReadyDialog';
import { areFastGamesOffered } from './useGameChoice';
import { UsernameDialog } from './UsernameDialog';

const dialogUIStore = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

const tell = (title: string, message: string): void =>
  void dialogUIStore().show(() => (
    <StandardDialog title={loc(title)} message={loc(message)} buttonText={loc('dialog_ok')} />
  ));

export const showLoadingScreen = () => dialogUIStore().show(() => <LoadingPageDialog />);

/** Answers the player whose name was typed. */
export async function askForOpponent(): Promise<UserModel | undefined> {
  const dialog = dialogUIStore().show<UserModel>(() => <UsernameDialog />);
  await dialog.whenDismissed;
  return dialog.result;
}

/** Answers nothing when the player has closed the dialog, or left it. */
export const askForKindOfGame = (props: Omit<CreateGameDialogProps, 'callback'>): Promise<GameChoice | null> =>
  new Promise(resolve => {
    dialogUIStore().show(() => <CreateGameDialog {...props} callback={resolve} />);
  });

/** Asks nobody who could only say yes: with one language, and without fast games. */
export async function askForRandomOpponent(
  player: UserModel,
  createType: GameCreateType,
  isFromFab: boolean,
): Promise<GameChoice | null> {
  const { defaultLocale, enabledLocales } = player;
  const hasOneLanguage = enabledLocales.every(locale => locale === defaultLocale);
  if (hasOneLanguage && !areFastGamesOffered(enabledLocales)) {
    return { gameType: GameType.Classic, locale: defaultLocale };
  }
  return askForKindOfGame({
    title: loc('smart_match_confirm_dialog_title'),
    subtitle: loc('smart_match_confirm_dialog_message'),
    locales: enabledLocales,
    defaultLocale,
    createType,
    taxonomyFromFAB: isFromFab,
  });
}

/** Answers whether the player wants to begin at once. */
export async function askToPlayNow(opponent?: UserModel): Promise<boolean> {
  const dialog = dialogUIStore().show<boolean>(() => (
    <SmartMatchReadyDialog opponent={opponent} onAnswer={answer => dialog.setResult(answer)} />
  ));
  await dialog.whenDismissed;
  return dialog.result === true;
}

/** The player goes on with something else meanwhile. */
export const showSearch = (message: string): void => showNotice('SmartMatchSearch', message);

/** The player no longer waits for the game. */
export const showLateFailure = (): void => showNotice('LateFailure', loc('create_late_failure'));

const showNotice = (uniqueIdentifier: string, message: string): void =>
  DependencyContainer.get(ScreenStoreTypes.InlineNotification).showInlineNotification({
    kind: 'answer',
    uniqueIdentifier,
    renderContent: () => (
      <DefaultInlineNotification
        message={message}
        renderLeftDecoration={() => <Image source={Images.icon_create_smartmatch} style={{ width: 46, height: 46 }} />}
      />
    ),
    showClose: true,
  });

export const showMaxSearches = (count: number): void =>
  void dialogUIStore().show(() => (
    <StandardDialog
      title={loc('create_max_searches_title')}
      message={sprintf(loc('create_max_searches_message', { count }), count)}
      buttonText={loc('create_max_searches_ok')}
    />
  ));

export const showLimit = (limit: Limit): void =>
  tell(`create_max_games_${limit}_title`, `create_max_games_${limit}_message`);

export const showSelf = (): void => tell('create_sorry_title', 'create_username_yourself');

export const showUnknownPlayer = (): void => tell('create_username_not_found_title', 'create_player_gone_message');

/** Nobody is told that they have been blocked. */
export const showOutOfReach = (): void => tell('create_no_game_title', 'create_no_game_message');

/** Says so where there is no network or no such opponent, and otherwise that something went wrong. */
export function showFailure(failure: unknown): void {
  if (isOutOfReach(failure)) showOutOfReach();
  else if (DependencyContainer.get(DomainStoreTypes.Connectivity).isOnline) {
    dialogUIStore().show(() => <ErrorDialog errorObject={failure} loggingTag="Create game" />);
  } else tell('no_connection_toaster_message', 'lrm2_offline_screen_view_controller_message');
}
