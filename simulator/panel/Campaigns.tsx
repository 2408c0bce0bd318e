/*
 * Sets how the simulated ad, tracking and campaign services behave, and sends the events they
 * would raise. The menus and segments show the device's settings and write each choice back to
 * them, so they keep no state here. The buttons change no setting: they post an event to the app
 * at once, and what comes of it may depend on the settings above.
 */
import type { HybridAppEvent } from '@/core/bridge/HybridAppEvents';
import { kAppsFlyerDeepLink, type AppsFlyerDeepLink } from '@/features/install-attribution/services/marketingServices';
import { Menu, option, Piece, Section, Segments } from './controls';
import { useSettings, type PanelDevice } from './PanelDevice';

/**
 * A query in plain form, naming the action, the screen and the campaign's own marks. It is encoded
 * where the link is made.
 */
const kCampaign = 'qv_action=navigate&qv_screen=store&qv_phylum=appsflyer_link&qv_class=winter';

/** What ads and campaigns do on the device. The console shows what their services hear. */
export function Campaigns({ device }: { device: PanelDevice }) {
  // Taken from the device at each render, so a control shows the setting itself and not its own
  // last choice.
  const { attribution, films, hasBanner, isPrestitialDue, offerwall, takesAttributes, tracking } = useSettings(device);
  // Sends at once and takes any string as a name, which the campaign link makes use of. Without a
  // body the app receives null.
  const send = (name: string, body: unknown = null) => device.channel.post({ to: 'app', do: 'sendEvent', name, body });
  // Gives back a click handler instead of sending, and lets through known event names only. A body
  // left out arrives in `send` as undefined, so its default of null applies there.
  const tell = (name: HybridAppEvent, body?: unknown) => () => send(name, body);
  // Also a handler to be made first: `showAd('NATIVE')` sends nothing until the button is pressed.
  const showAd = (adType: string) => () => send('AdEvent', { adType, adStatus: 'DISPLAYED' });
  // The whole query has to travel as one value. Encoding turns its '=' into '%3D' and its '&' into
  // '%26', so it begins 'qv_action%3Dnavigate%26qv_screen' and can't fall apart into parameters of
  // the link.
  const link: AppsFlyerDeepLink = { data: { deep_link_value: encodeURIComponent(kCampaign) } };
  return (
    <Section title="Ads and campaigns">
      <Segments
        name="Attribution"
        value={attribution}
        onChange={value => device.simulated.change({ attribution: value })}
        options={[option('on', 'On'), option('off', 'Off'), option('fails', 'Fails')]}
      />
      <Menu
        name="Tracking"
        value={tracking}
        onChange={value => device.simulated.change({ tracking: value })}
        options={[
          option('allowed', 'Allowed'),
          option('refused', 'Refused'),
          option('restricted', 'Restricted'),
          option('not asked', 'Not asked'),
        ]}
      />
      <Segments
        name="Messages"
        value={takesAttributes}
        onChange={value => device.simulated.change({ takesAttributes: value })}
        options={[option(true, 'Work'), option(false, 'Refuse')]}
      />
      <Segments
        name="Banner"
        value={hasBanner}
        onChange={value => device.simulated.change({ hasBanner: value })}
        options={[option(true, 'On'), option(false, 'Off')]}
      />
      <Segments
        name="Ad at the start"
        value={isPrestitialDue}
        onChange={value => device.simulated.change({ isPrestitialDue: value })}
        options={[option(false, 'None'), option(true, 'Due')]}
      />
      <Menu
        name="Films"
        value={films}
        onChange={value => device.simulated.change({ films: value })}
        options={[
          option('ready', 'Are there'),
          option('none', 'None to be had'),
          option('late', 'Load too late'),
          option('refused', 'Refuse to load'),
          option('endless', 'Never end'),
        ]}
      />
      <Segments
        name="Offerwall"
        value={offerwall}
        onChange={value => device.simulated.change({ offerwall: value })}
        options={[option('opens', 'Opens'), option('fails', 'Fails'), option('silent', 'Says nothing')]}
      />
      <div className="buttons">
        <Piece onClick={showAd('NATIVE')}>An ad shows</Piece>
        <Piece onClick={tell('TrackAdImpression', { publisher_revenue: 0.2 })}>It earns 20 cents</Piece>
        <Piece onClick={tell('RewardedAdDidDisplay')}>Rewarded ad</Piece>
        <Piece onClick={tell('InterstitialAdDidDisplay')}>Full-screen ad</Piece>
        <Piece onClick={() => send(kAppsFlyerDeepLink, link)}>Campaign link</Piece>
      </div>
    </Section>
  );
}
