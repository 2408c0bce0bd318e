/*
 * Shows the report page in a web view. Its address starts from the configured one and is completed
 * with the current locale and the club's name. The club comes from the route's params; if these or
 * the club are absent, the name is empty.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import { reportAddress } from '@/features/player-safety/later';
import { WebViewPage } from '@/shell/web/page/WebViewPage';
import { nameOf } from '../controls/guildTexts';
import type { GuildModel } from '../models/GuildModel';

/** Where players tell the makers about a club: a page of the support site. */
export default observer(function GuildsReport() {
  const { guild } = (useRoute().params ?? {}) as { readonly guild?: GuildModel };
  const address = DependencyContainer.get(DomainStoreTypes.Config).getString('ReportAbuseWebsiteURL');
  const name = guild ? nameOf(guild) : '';
  return <WebViewPage uri={reportAddress(address, LocUtils.getCurrentLocaleCode(), name, 'guild_name')} />;
});
