/*
 * Takes the script's calls to the board. A call comes as a name with JSON details and is looked up
 * in a table of handlers; a name without one is only noted. Answers to the board's own questions
 * come through `callback`, while the board's replies to popup questions leave as events. The
 * imports without names are there for what they do when loaded, so they must stay although nothing
 * refers to them.
 */
import { GameboardEvents, type RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { noteOnDevice } from '../device/DeviceChannel';
import { languageNamed, lettersOf } from '../rules/letters';
import { dataCache, type CachedData } from './gameboard/dataCache';
import { explain } from './gameboard/explain';
import './gameboard/points';
import './gameboard/swapHint';
import './gameboard/trophies';
import { answerPositions, appear, disappear } from './gameboard/room';
import { takeAnswer } from './gameboard/script';
import { gameboard } from './gameboard/theBoard';
import { animateTool, type AnimationRequest } from './gameboard/view/animateTool';
import { partyMatch } from './parties/thePartyMatch';
import { raise } from './RNAppBridge';
import './rivals/endOfGame';
import './rivals/takeTiles';
import { letSoloBotAnswer } from './soloGames';

/**
 * The parameter type `never` lets handlers with different details stand in one table. In return,
 * nobody checks that the parsed JSON fits the handler.
 */
type Calls = { readonly [name: string]: ((details: never) => unknown) | undefined };

/** Milliseconds. The script waits for two seconds. */
const kPatience = 1500;
/**
 * Milliseconds between two looks at the board. At most 30 of them fit into the patience of 1500,
 * which leaves about half a second until the script gives up.
 */
const kPulse = 50;
const sleep = (time: number) => new Promise(resolve => setTimeout(resolve, time));

/** A match between teams is explained while its players come together. */
const isFree = () => (partyMatch.isOpen ? partyMatch.page !== 'end' : gameboard.isFree);

/**
 * The keys are the names that the script sends, so a handler is added here and needs no change in
 * `call`.
 */
const calls: Calls = {
  [GameboardEvents.DataCacheUpdated](changes: CachedData) {
    noteOnDevice(`The board is told of ${Object.keys(changes).join(', ')}`, changes);
    dataCache.merge(changes);
  },
  [GameboardEvents.GetGameboardUIPositionProps]: ({ components }: { components: readonly never[] }) =>
    answerPositions(components),
  [GameboardEvents.HeatMapAnimationRequest]: (request: AnimationRequest) => animateTool('heatMap', request),
  [GameboardEvents.VisionAnimationRequest]: (request: AnimationRequest) => animateTool('vision', request),
  [GameboardEvents.StickersUpdateWordHighlight]: ({ isHighlighted }: { isHighlighted: boolean }) =>
    document.querySelector('.gameboard')?.toggleAttribute('data-highlighted', isHighlighted),
  // Lifts the hold that goes by the name `script`.
  [GameboardEvents.ReenableInteractions]: () => gameboard.hold('script', false),
  AutomateSoloChallengeBotMoves: (games: readonly { readonly id: number }[]) =>
    games.forEach(({ id }) => letSoloBotAnswer(id)),
  /** The board would show each of its popups while nothing else goes on, which may be over in a moment. */
  async [GameboardEvents.PopupEventShouldShowPopups]({
    popups,
    requestKey,
  }: {
    popups: readonly string[];
    requestKey: string;
  }) {
    // The loop ends when the board is free or when time has run out, so the state is read once
    // more for the answer. An event goes out in both cases: an empty list tells the script that
    // this request shows nothing.
    for (let wait = 0; wait < kPatience && !isFree(); wait += kPulse) await sleep(kPulse);
    raise('SendShouldShowPopups', { requestKey, popupsToShow: isFree() ? popups : [] });
  },
  [GameboardEvents.PopupEventShowPopup]({ popupKey }: { popupKey: string }) {
    noteOnDevice(`The board shows its popup ${popupKey}`);
    explain(popupKey);
  },
};

const gameboardBridge: RNGameboardBridge = {
  call(name, json) {
    // The JSON is parsed only for a known name; otherwise the raw text goes into the note.
    const call = calls[name];
    if (call) call(JSON.parse(json) as never);
    else noteOnDevice(`The board is asked for ${name}`, json);
  },
  callback(callbackId, text) {
    // Whoever waits for this id in the board takes the answer. One that is not taken is noted, not
    // treated as an error.
    if (!takeAnswer(callbackId, text)) noteOnDevice(`The board has its answer to ${callbackId}`, text);
  },
  onViewAppear: appear,
  onViewDisappear: disappear,
  cancelTouchesAndDisableBackButton: gameboard.cancelTouches,
  // The script's own screen takes the back button here.
  enableGameboardBackButton: () => {},
  async getLetterScoresAsString(locale) {
    // The script gets a JSON object from letter to value, such as `{"A":1}`, without the other
    // properties that a letter has here.
    const letters = Object.entries(lettersOf(languageNamed(locale)));
    return JSON.stringify(Object.fromEntries(letters.map(([letter, { value }]) => [letter, value])));
  },
};

export default gameboardBridge;
