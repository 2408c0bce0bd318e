/*
 * Builds a web link that asks the app to go to one of two club screens. The entries of `more` are
 * spread last, so one named `qv_action` or `qv_screen` would replace the value set here.
 */
import { AppInfoService } from '@/core/build/AppInfoService';
import { buildLink } from '@/shell/links/dynamic/DynamicLinkService';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import type { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';

type ClubScreen = typeof DeepLinkScreen.Guilds | typeof DeepLinkScreen.GuildPreview;

export const linkToClubs = (qv_screen: ClubScreen, more: Readonly<Record<string, string>>): string =>
  buildLink(`https://www.${AppInfoService.webDomain()}`, { qv_action: DeepLinkAction.Navigate, qv_screen, ...more });
