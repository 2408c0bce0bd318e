import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import { LocUtils } from '@/core/text/LocUtils';
import { countries } from '@/core/text/places/countries';
import '../texts/clubTexts';
import { InviteStatus } from './guildNames';

type Labels = Readonly<Record<string, string>>;

/** The sign of a club that has none, or one that nobody knows. */
export const kDefaultGuildIcon = 'book';

export const GuildsIconSize = { Large: 'large', Medium: 'medium', Small: 'small' } as const;
export type GuildsIconSize = (typeof GuildsIconSize)[keyof typeof GuildsIconSize];

/** For names and texts of clubs, the server also looks for rude words in the language of their country. */
const localesOf: ReadonlyMap<string, string> = new Map([
  ['EG', 'ar_EG'],
  ['DK', 'da_DK'],
  ['DE', 'de_DE'],
  ['IN', 'en_IN'],
  ['ES', 'es_ES'],
  ['FI', 'fi_FI'],
  ['FR', 'fr_FR'],
  ['ID', 'id_ID'],
  ['IT', 'it_IT'],
  ['JP', 'ja_JP'],
  ['KR', 'ko_KR'],
  ['NO', 'no_NO'],
  ['NL', 'nl_NL'],
  ['PL', 'pl_PL'],
  ['BR', 'pt_BR'],
  ['RU', 'ru_RU'],
  ['SE', 'sv_SE'],
  ['TH', 'th_TH'],
  ['TR', 'tr_TR'],
  ['CN', 'zh_CN'],
  ['TW', 'zh_TW'],
]);

export class GuildsUtils {
  static readonly kInternationalCountryCode = 'ZZ';
  /** What the server says of a rude name, and of a rude text. */
  static readonly kProfanityNameError = 'name contains a profanity word';
  static readonly kProfanityDescriptionError = 'description contains a profanity word';

  /** By code: all countries together first, then each. */
  static getCountriesList = (): Labels => ({
    [GuildsUtils.kInternationalCountryCode]: loc('guilds_international'),
    ...countries(LocUtils.getCurrentLocaleCode()),
  });

  static getCountryNameFromCode = (code: string | undefined): string =>
    !code || code === GuildsUtils.kInternationalCountryCode
      ? loc('guilds_international')
      : LocUtils.getCountryDisplayNameForCountryCode(code);

  static getLocaleParametersFromCountryCode = (code: string): string =>
    ['en_GB', localesOf.get(code)].filter(Boolean).join(', ');

  static getInviteStatusList = (): Labels => ({
    [InviteStatus.Open]: loc('guilds_create_guild_open_type'),
    [InviteStatus.Closed]: loc('guilds_create_guild_closed_type'),
    [InviteStatus.Secret]: loc('guilds_create_guild_secret_type'),
  });

  static getInviteStatusListForPicker(): Labels {
    const { [InviteStatus.Secret]: secret, ...others } = GuildsUtils.getInviteStatusList();
    const hasSecret = DependencyContainer.find(DomainStoreTypes.Debug)?.supportsDebugMenu;
    return hasSecret ? { ...others, [InviteStatus.Secret]: secret! } : others;
  }

  /** Whatever a club calls its sign, the address is that of a known one. */
  static getGuildsIconUri(icon: string | undefined, size: GuildsIconSize, withBanner = false): string {
    const config = DependencyContainer.get(DomainStoreTypes.Config);
    const name = icon && config.getValue('GuildsIconList').includes(icon) ? icon : kDefaultGuildIcon;
    const scale = DeviceInfoService.isLowEndDevice() ? 2 : 3;
    return `${config.getString('GuildsIconBaseUrl')}${name}${withBanner ? '_withbanner' : ''}_${size}@${scale}x.webp`;
  }
}
