import type { ComponentType, ReactElement } from 'react';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import type { DeepLinkProps } from './DeepLinkInfo';
import type { LinkedGame } from './LinkedGame';
import type { DeepLinkParameters } from './vocabulary/DeepLinkParameters';
import { DeepLinkScreen } from './vocabulary/DeepLinkScreen';

/** The dialogs that links open. Each is brought by its feature. */
interface LinkDialogs {
  readonly ReferralSenderDialog: ComponentType;
  readonly InviteUnavailableDialog: ComponentType;
  readonly GameInviteRecipientDialog: ComponentType<{ game: LinkedGame }>;
  readonly IncentivizedDeepLinkLoadingDialog: ComponentType<{ deepLinkProps: DeepLinkProps }>;
  readonly PurchaseDialog: ComponentType<{ deepLinkProps: DeepLinkProps }>;
  readonly CustomTileInfoDeepLinkDialog: ComponentType<{
    tilesetId: DeepLinkParameters['qv_tileset_id'];
    dialogOptions: { showHeaderImage: boolean; showInventoryButton: boolean };
  }>;
}

type Loaders = { readonly [Name in keyof LinkDialogs]?: () => Promise<{ readonly default: LinkDialogs[Name] }> };

const loaders: Loaders = {};

export const linkDialogs = {
  /** `linkDialogs.register({ PurchaseDialog: () => import('./dialogs/PurchaseDialog') })` */
  register: (added: Loaders): void => void Object.assign(loaders, added),
};

async function load<Name extends keyof LinkDialogs>(name: Name): Promise<LinkDialogs[Name]> {
  const loader = loaders[name] as NonNullable<Loaders[Name]>;
  const { default: Dialog } = await loadedWithTexts(loader());
  return Dialog;
}

const needed: ReadonlyMap<unknown, keyof LinkDialogs> = new Map<unknown, keyof LinkDialogs>([
  [DeepLinkScreen.GameInviteDialog, 'GameInviteRecipientDialog'],
  [DeepLinkScreen.IncentivizedDeepLink, 'IncentivizedDeepLinkLoadingDialog'],
  [DeepLinkScreen.PurchaseDialog, 'PurchaseDialog'],
  [DeepLinkScreen.Referrals, 'InviteUnavailableDialog'],
  [DeepLinkScreen.TileInfoDialog, 'CustomTileInfoDeepLinkDialog'],
]);

/** Whether the feature is there whose dialog the link opens. */
export function hasLinkDialog({ qv_screen }: DeepLinkParameters): boolean {
  const name = needed.get(qv_screen);
  return name !== undefined && loaders[name] !== undefined;
}

/** Loads the dialog that a link opens, and answers how to draw it. Fails with the reason where there is nothing to show now. */
export async function deepLinkModalProvider(deepLinkProps: DeepLinkProps): Promise<() => ReactElement> {
  const { info } = deepLinkProps.deepLinkInfo;
  switch (info.qv_screen) {
    case DeepLinkScreen.Referrals:
      return referralDialog();
    case DeepLinkScreen.GameInviteDialog:
      return gameInviteDialog(info.qv_game_id);
    case DeepLinkScreen.IncentivizedDeepLink: {
      const LoadingDialog = await load('IncentivizedDeepLinkLoadingDialog');
      return () => <LoadingDialog deepLinkProps={deepLinkProps} />;
    }
    case DeepLinkScreen.PurchaseDialog: {
      const PurchaseDialog = await load('PurchaseDialog');
      return () => <PurchaseDialog deepLinkProps={deepLinkProps} />;
    }
    case DeepLinkScreen.TileInfoDialog: {
      const TileInfoDialog = await load('CustomTileInfoDeepLinkDialog');
      const dialogOptions = { showHeaderImage: true, showInventoryButton: true };
      return () => <TileInfoDialog tilesetId={info.qv_tileset_id} dialogOptions={dialogOptions} />;
    }
    default:
      throw new Error(`Cannot find ${String(info.qv_screen)} in DeepLinkModalMap`);
  }
}

async function referralDialog(): Promise<() => ReactElement> {
  const canSend = DependencyContainer.find(DomainStoreTypes.Referral)?.isReferralSenderEnabled;
  const Dialog = await load(canSend ? 'ReferralSenderDialog' : 'InviteUnavailableDialog');
  return () => <Dialog />;
}

async function gameInviteDialog(gameId: number | undefined): Promise<() => ReactElement> {
  const gameStore = DependencyContainer.get(DomainStoreTypes.Game);
  const { whenKnown } = await import('@/ui/popups/whenTold');
  if (!(await whenKnown(() => !gameStore.hasFetchedGamesSinceColdLaunch))) throw new Error('games are not known yet');
  const game = gameStore.getGame(gameId);
  if (!game) throw new Error(`game cannot be found for ${gameId}`);
  const { id, moves, opponent, isLocalPlayersTurn } = game;
  if (opponent && opponent.id === DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.id) {
    throw new Error(`game opponent has the same id as the logged in user: ${opponent.id}`);
  }
  if (moves.length > 1) {
    throw new Error(`game already has ${moves.length} moves so it's been accepted or completed`);
  }
  if (!isLocalPlayersTurn) throw new Error(`currently not your turn for game: ${id}`);
  const InviteDialog = await load('GameInviteRecipientDialog');
  return () => <InviteDialog game={game} />;
}
