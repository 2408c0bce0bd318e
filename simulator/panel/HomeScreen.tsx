/*
 * Draws the home screen from what the app has left in the device's storage: a number on the icon,
 * and on iOS the widget if the player has one. The storage is read again at each pulse, and a
 * changed text renders the part that uses it. The icon only brings the app to the front, while the
 * widget's buttons open the links that came with their data.
 */
import { useSyncExternalStore } from 'react';
import { Images } from '@/assets/images';
import type { WidgetCell, WidgetData, WidgetGame } from '@/features/widget';
import { kIconBadge, kWidgetData } from '../device/deviceStorage';
import { AppIcon } from './AppIcon';
import './homeScreen.css';
import { useSettings, type PanelDevice } from './PanelDevice';

/** How often the system looks what the app has left for its home screen. */
const kPulse = 200;

/** What the app has left under a key of the device's storage. */
const useStored = ({ simulated: { storage } }: PanelDevice, key: string): string | null =>
  useSyncExternalStore(
    listener => {
      // Storage is looked at, not listened to. React compares the text with the last one at each
      // pulse and renders only if it differs.
      const pulse = setInterval(listener, kPulse);
      return () => clearInterval(pulse);
    },
    () => storage.get(key),
  );

/** The app's icon with its number, and its widget where the player has one. */
export function HomeScreen({ device }: { device: PanelDevice }) {
  const { hasWidget, platform } = useSettings(device);
  // A missing entry counts as 0, and the badge is drawn only above 0, so an absent number and a
  // stored "0" look the same.
  const badge = Number(useStored(device, kIconBadge) ?? 0);
  return (
    <div className="home-screen">
      {hasWidget && platform === 'ios' && <Widget device={device} />}
      <button className="app" aria-label={badge > 0 ? `Lorimo, ${badge}` : 'Lorimo'} onClick={device.open}>
        <span>
          <AppIcon />
          {badge > 0 && <i className="icon-badge">{badge}</i>}
        </span>
        Lorimo
      </button>
    </div>
  );
}

function Widget({ device }: { device: PanelDevice }) {
  const text = useStored(device, kWidgetData);
  // Nothing stored leaves data undefined: the widget then has no games and no ways, and invites
  // the player to open the app.
  const data = text === null ? undefined : (JSON.parse(text) as WidgetData);
  const open = (link: string) => device.openLink(link);
  // Both lists end up in one row, keyed by type, so a type may occur only once across the two.
  const ways = data ? [...data.otherGameModes, ...data.pvpGameModes] : [];
  return (
    <section className="widget" aria-label="Widget">
      {data?.yourTurnGames.slice(0, 2).map((game, place) => (
        <Game key={place} game={game} onOpen={open} />
      ))}
      {!data?.yourTurnGames.length && <p>{ways.length > 0 ? 'No game waits for you' : 'Open Lorimo to play'}</p>}
      <div className="ways">
        {ways.map(cell => (
          <Way key={cell.type} cell={cell} onOpen={open} />
        ))}
      </div>
    </section>
  );
}

/**
 * The last word is drawn as tiles with its score, or as plain text without one, as showTiles says.
 * An opponent without a picture gets the first letter of the name.
 */
const Game = ({ game, onOpen }: { game: WidgetGame; onOpen: (link: string) => void }) => (
  <button className="widget-game" onClick={() => onOpen(game.deeplink)}>
    {game.opponentImageUrl ? <img src={game.opponentImageUrl} alt="" /> : <i>{game.name.slice(0, 1)}</i>}
    <b>{game.name}</b>
    <span>{game.playersScoreString}</span>
    {game.showTiles ? (
      <span className="widget-word" role="img" aria-label={game.lastPlayedWord}>
        {Array.from(game.lastPlayedWord, (letter, place) => (
          <i key={place}>{letter}</i>
        ))}
        <sup>{game.lastPlayedWordScore}</sup>
      </span>
    ) : (
      <small>{game.lastPlayedWord}</small>
    )}
  </button>
);

const icons: Readonly<Partial<Record<string, string>>> = {
  DWP: Images.icon_daily_word_play.uri,
  NewGame: Images.icon_create_smartmatch.uri,
  PracticeMode: Images.icon_create_soloplay.uri,
  PracticePartners: Images.icon_create_practicepartner.uri,
  Social: Images.icon_create_friends.uri,
  QPE: Images.event_quick.uri,
  SoloChallenge: Images.icon_soloseries.uri,
  WOTD: Images.icon_wotd_calendar.uri,
};

/**
 * The cell's own picture comes first, then the icon for its type, then a general one. A "WOTD"
 * cell without a picture gets the calendar, and a type that is not in the table gets the icon for
 * a new game.
 */
const Way = ({ cell, onOpen }: { cell: WidgetCell; onOpen: (link: string) => void }) => (
  <button onClick={() => onOpen(cell.deeplink)}>
    <img src={cell.imageUrl ?? icons[cell.type] ?? Images.icon_create_game.uri} alt="" />
    <span>
      {cell.description}
      {cell.displayName && <small>{cell.displayName}</small>}
    </span>
  </button>
);
