import { callable, emit } from './callables';
import { errorsSoFar, fail, host, place, type Plan } from './engine';
import { runUntil, sleep } from './clock';
import { viewsInFront, type Fiber } from './views';

const kLook = 250;
const kPatience = 60_000;
/** Until a screen stands with what it asks the server for. */
const kVisit = 4000;
const kArrival = 10_000;
const kWayHome = 2000;
const kHome = 'https://www.lorimo.example/?qv_action=navigate&qv_screen=games_list';
/** How much of a screen's text is printed. */
const kGlimpse = 100;

const rawTexts = () => viewsInFront().filter(({ name }) => name === 'RCTRawText');
const textsOnScreen = () => new Set(rawTexts().map(({ props }) => String(props.text)));

async function appears(text: string): Promise<void> {
  for (let waited = 0; !textsOnScreen().has(text); waited += kLook) {
    if (waited > kPatience) throw new Error(`"${text}" never appears; there is ${[...textsOnScreen()].join(' | ')}`);
    await sleep(kLook);
  }
}

/** Touches what shows a text: the nearest thing around it that can be pressed. */
async function press(text: string): Promise<void> {
  await appears(text);
  let fiber: Fiber | undefined = rawTexts().find(({ props }) => props.text === text)?.handle;
  while (fiber && typeof fiber.memoizedProps?.onPress !== 'function') fiber = fiber.return;
  if (!fiber) throw new Error(`"${text}" cannot be pressed`);
  const ignore = () => {};
  const event = { nativeEvent: {}, persist: ignore, stopPropagation: ignore, preventDefault: ignore };
  (fiber.memoizedProps!.onPress as (event: object) => void)(event);
}

async function follow({ name, url, hasTexts }: Plan['links'][number]): Promise<void> {
  emit('DeepLinkReceived', kHome);
  await sleep(kWayHome);
  place.now = name;
  const before = textsOnScreen();
  emit('DeepLinkReceived', url);
  await sleep(kVisit);
  const fresh = [...textsOnScreen()].filter(text => !before.has(text));
  if (fresh.length === 0 && hasTexts) fail('a screen without texts', url);
  else host.print(`  ${name}: ${fresh.join(' | ').slice(0, kGlimpse)}`);
}

async function tour(): Promise<void> {
  callable('AppRegistry').runApplication('Lorimo', { rootTag: 1, initialProps: {}, fabric: true });
  await press('Continue with Facebook');
  await sleep(kArrival);
  for (const link of host.hostPlan.links) await follow(link);
}

/** Starts the app once its bundle has run, signs in and follows the links. */
export function beginTour(): void {
  let isOver = false;
  void tour()
    .catch((error: unknown) => fail('the tour', error))
    .then(() => (isOver = true));
  const end = () => {
    if (host.hostDone) host.hostDone(errorsSoFar);
    // This alone ends the engine's command line with an error.
    else if (errorsSoFar.length > 0) throw new Error('The app has failed');
  };
  runUntil(() => isOver, end);
}
