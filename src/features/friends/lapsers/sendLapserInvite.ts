/*
 * Sends an invitation to an old opponent through mail, Messenger, the system's share sheet, SMS or
 * WhatsApp. The chosen option picks a function from `ways`, which gathers text and link and hands
 * them to that app's helper. A game that began with a memory may bring its own link. Without one,
 * mail and the system sheet have a short link made for the game, while the others take a fixed one
 * from the configuration.
 */
import { Platform } from 'react-native';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { GameModel } from '@/features/games';
import type { UserModel } from '@/features/players';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { sendInvitation } from '../share/sendInvitation';
import { SocialUIUtils } from '../share/SocialUIUtils';
import { LapserInviteOption } from './LapserInviteOption';

/**
 * All that any of the ways may need; each takes only its part.
 */
interface LapserInvite {
  /** The memory's way into the game, where the game began with one. */
  readonly deeplink: string | undefined;
  /**
   * Used by Messenger alone, whose title addresses the opponent by name.
   */
  readonly opponent: UserModel;
  readonly game: GameModel;
}

const kInviteImage = 'https://www.lorimo.example/lrm/invite_image.png';

/**
 * An undefined game counts as not from a memory.
 */
export const isFromMemory = (game: GameModel | undefined): boolean => game?.createType === GameCreateType.Memories;

/**
 * Fetched at each use, so loading this module does not yet need a filled container.
 */
const config = () => DependencyContainer.get(DomainStoreTypes.Config);

/**
 * The campaign goes into the link twice, for the analytics and as `qv_class`, so both name the
 * same origin: `memories` for a game from a memory, `lapser_invite` for any other.
 */
function getInviteLink(medium: string, game: GameModel): Promise<string> {
  const campaign = isFromMemory(game) ? 'memories' : 'lapser_invite';
  return DependencyContainer.get(DomainStoreTypes.DynamicLink).generateShortUrl({
    analytics: { campaign, medium, source: Platform.OS },
    parameters: {
      qv_action: DeepLinkAction.Game,
      qv_class: campaign,
      qv_game_id: game.id,
      qv_phylum: 'dynamicLink',
    },
    social: { imageUrl: config().getString('LorimoInviteImageURL') },
  });
}

/** Making a link takes a moment: by then another player may be here. */
async function withLink(medium: string, { deeplink, game }: LapserInvite, send: (link: string) => unknown) {
  // Must be taken before the wait: taken afterwards, it would compare the new player with
  // themselves and the invitation of the former one would still go out.
  const isSamePlayer = samePlayer();
  // A link that came with the invitation costs no request. If making one fails, the error goes to
  // the caller and nothing is sent.
  const link = deeplink ?? (await getInviteLink(medium, game));
  if (isSamePlayer()) await send(link);
}

export const openSystemSheet = (message: string, link: string) =>
  sendInvitation('more', { subject: loc('invite_friend_dialog_share_subject'), message, link });

/** Other apps get the game's own link, or the one for everybody. */
const linkFor = ({ deeplink }: LapserInvite) => deeplink || config().getString('LapserInviteSMSInviteURL');

/**
 * The `Record` type demands an entry for each option, so a new option does not compile until it
 * has a way.
 */
const ways: Readonly<Record<LapserInviteOption, (invite: LapserInvite) => Promise<unknown>>> = {
  [LapserInviteOption.Email]: invite =>
    withLink(LapserInviteOption.Email, invite, link =>
      SocialUIUtils.shareWithMail(loc('lapser_invite_email_title'), loc('lapser_invite_message'), link),
    ),
  [LapserInviteOption.Messenger]: ({ deeplink, opponent }) => {
    // The first name is preferred; the display name steps in where there is none.
    const title = sprintf(loc('lapser_invite_fb_messenger_name'), opponent.firstName || opponent.displayName);
    return DependencyContainer.get(ServiceTypes.Facebook).showMessengerDialog({
      contentType: 'link',
      contentTitle: title,
      contentDescription: loc('lapser_invite_fb_messenger_description'),
      contentUrl: deeplink || config().getString('LapserInviteFBMessengerInviteURL'),
      imageUrl: kInviteImage,
    });
  },
  [LapserInviteOption.NativeOS]: invite =>
    withLink(LapserInviteOption.NativeOS, invite, link => openSystemSheet(loc('lapser_invite_native_message'), link)),
  // Needs no wait for a new link, and so no check of the player either.
  [LapserInviteOption.SMS]: invite => SocialUIUtils.shareWithSms(loc('lapser_invite_message'), linkFor(invite)),
  [LapserInviteOption.WhatsApp]: invite =>
    SocialUIUtils.shareWithWhatsApp(loc('lapser_invite_message'), linkFor(invite)),
};

/** Hands the invitation to the app that the player has chosen. */
export const sendLapserInvite = (option: LapserInviteOption, invite: LapserInvite): Promise<unknown> =>
  ways[option](invite);
