import { ruleOf } from '@/core/config/ConfigRule';
import { LogSource } from '@/core/remote-logs/LogSource';
import { textLanguages } from '@/core/text/LocaleCode';
import { wordCalendar } from '../dictionary/wordCalendar';
import { makersDialogs } from '../news/dialogs';
import { offerIds } from '../offers';
import { kWeekInMillis } from '@/core/time/TimeConstants';
import { memory, named, now, refuse, service } from '../service';
import { askedLanguage } from '../spoken';

const tables = import.meta.glob<object>('/src/**/configDefaults.ts', { eager: true, import: 'configDefaults' });

/** What the app goes by as long as nothing else is sent. */
const defaults = Object.fromEntries(
  Object.values(tables)
    .flatMap(table => Object.entries(table))
    .map(([key, value]) => [key, ruleOf(value).initial]),
);

/** Sent to everybody. */
const usual = {
  /** Everybody's logs are written. */
  LogServiceSampleRates: Object.fromEntries(Object.values(LogSource).map(source => [source, 100])),
  /** The app asks again each time it comes to the front, so that changes in the panel show at once. */
  OptimizationWarmLaunchFreshnessIntervalInSec: 0,
  OffersPackageWhiteList: offerIds,
};
/** About the player's data, and the terms in each language. */
function accountPagesOn(host: string): Record<string, string> {
  const page = (name: string, query: string) => `http://${host}/simulator/pages/account.html?page=${name}&${query}`;
  const personal = 'app=%s&account=%s&pin=%s&lang=%s';
  const legal = textLanguages.flatMap(language => {
    const suffix = language === 'en' ? '' : `_${language}`;
    return [
      [`TermsOfServiceURL${suffix}`, page('terms', `lang=${language}`)],
      [`PrivacyPolicyURL${suffix}`, page('privacy', `lang=${language}`)],
    ];
  });
  return {
    ...Object.fromEntries(legal),
    RNCoreVantrelCompliancePortalURL: page('data', personal),
    RNCoreVantrelComplianceDefaultPortalURL: page('data', 'app=%s&lang=%s'),
    DeleteMyAccountUrl: page('deletion', personal),
    RNCoreVantrelComplianceCCPAPortalUrl: page('sale', personal),
  };
}

/** The pages in `simulator/pages/`. Under its second name the server is a stranger to the app. */
const addressesOn = (host: string) => ({
  ...accountPagesOn(host),
  WhirraWebSocketHostname: `ws://${host}/api/realtime`,
  BlockListWebsiteURL: `http://${host}/simulator/pages/blocked.html?lang=${askedLanguage()}`,
  ReportAbuseWebsiteURL: `http://${host}/simulator/pages/report.html?lang=`,
  BadgeBaseImageUrl: `http://${host}/api/badges/`,
  CommsSampleUrl: `http://${host}/api/pictures/`,
  CustomTilesBaseImageUrl: `http://${host}/api/tiles/`,
  ProfileFrameBaseImageUrl: `http://${host}/api/frames/`,
  GuildsIconBaseUrl: `http://${host}/api/clubs/`,
  MigrationCellBackground: `http://${host}/api/editions/bg_migration_cell`,
  MigrationCellLogo: `http://${host}/api/editions/logo`,
  MinigameEventsStaticAssetUrl: `http://${host}/api/minigames/pictures/static/`,
  MinigameEventsWordHuntAssetUrl: `http://${host}/api/minigames/pictures/wordhunt/`,
  MinigameEventsMemoryMatchAssetUrl: `http://${host}/api/minigames/pictures/memorymatch/`,
  OffersBaseIconsUrl: `http://${host}/api/offers/`,
  SoloSeriesSharedBaseImageUrl: `http://${host}/api/pictures/`,
  StickerBaseImageUrl: `http://${host}/api/stickers/`,
  WebBridgeOrigins: [`http://${host}`],
  // Addresses in numbers have no names below them.
  WebViewTestPages: [host, `elsewhere.${host.replace(/^[\d.]+/, 'localhost')}`].map(
    name => `http://${name}/simulator/pages/purse.html`,
  ),
});
const changes = memory(() => new Map<string, unknown>());
/** Goods of the last week are new. */
const newSince = memory(() => now() - kWeekInMillis);

const sent = (): Record<string, unknown> => ({
  ...usual,
  InventoryNewSince: newSince.now,
  InAppDialogs: makersDialogs(),
  WordOfTheDay: wordCalendar(),
  ...Object.fromEntries(changes.now),
});

/** What players are told, for services that go by the same. */
export const configured = <Value>(key: string): Value => (changes.now.get(key) ?? defaults[key]) as Value;

const asJson = (value: unknown) => (value instanceof Map ? Object.fromEntries(value) : value);
/** Numbers and switches travel as texts. */
const asPlainText = (value: unknown) => (typeof value === 'object' ? value : String(value));

/** For everybody. */
export const changeConfig = (key: string, value: unknown): unknown => changes.now.set(key, value);

export default service({
  title: 'Configuration',
  routes: {
    'GET hubix/jumps/config': ({ query, headers }) => {
      if (query.plaintext !== '1') return refuse(400, { message: 'Only plain texts are served' });
      const document = { ...addressesOn(String(headers.host)), ...sent() };
      return Object.fromEntries(Object.entries(document).map(([key, value]) => [key, asPlainText(value)]));
    },
  },
  switches: {
    Key: named(
      () =>
        Object.entries({ ...defaults, ...sent() }).map(([name, value]) => ({
          name,
          fields: { Value: asJson(value) },
          isChanged: changes.now.has(name),
          note: 'The app asks when it starts and when the player returns.',
        })),
      ({ name, fields }) => (fields ? changes.now.set(name, fields.Value) : changes.now.delete(name)),
    ),
  },
});
