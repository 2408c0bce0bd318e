import type { DeepLinkScreen } from '../../src/shell/links/vocabulary/DeepLinkScreen.ts';
import type { Plan } from './phone/engine.ts';

type Screen = DeepLinkScreen;

/** What a link needs beside the name of its screen. */
const parameters: { readonly [Name in Screen]?: string } = {
  comms_screen: 'qv_content_identifier=sea_sends_letters',
  guild_preview: 'qv_guild_id=701',
  guilds_leaderboard: 'qv_tab=leaderboard',
  tile_info_dialog: 'qv_tileset_id=tileset_coral',
};

/** They lead home, to what the native part shows itself, or to a question that this player is not asked. */
const withoutTexts: ReadonlySet<Screen> = new Set([
  'app_tracking_consent_dialog',
  'app_tracking_fake_consent_dialog',
  'game_invite_dialog',
  'gameboard_daily_challenge',
  'gameboard_or_create_game',
  'games_list',
  'tapjoy_offerwall',
  'tvt',
  'your_move_or_create_game',
]);

export const linksTo = (screens: readonly Screen[]): Plan['links'] =>
  screens.map(name => ({
    name,
    url: `https://www.lorimo.example/?qv_action=navigate&qv_screen=${name}&${parameters[name] ?? ''}`,
    hasTexts: !withoutTexts.has(name),
  }));
