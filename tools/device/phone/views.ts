import { later } from './clock';
import { fail, host } from './engine';

type Props = Record<string, unknown>;
/** React's own record of what it has drawn. */
export type Fiber = {
  readonly memoizedProps?: Props;
  readonly return?: Fiber;
  readonly type?: {
    readonly name?: string;
    readonly displayName?: string;
    readonly render?: { readonly name?: string };
  };
};
export type View = {
  readonly name: string;
  readonly props: Props;
  readonly handle: Fiber;
  readonly children: readonly View[];
};
type EventHandler = (target: Fiber, type: string, payload: object) => void;

export const kScreen = { width: 390, height: 844, scale: 3, fontScale: 1, densityDpi: 480 };
/** Whatever is measured has this size. */
export const kLayout = { width: 100, height: 50 };

let shown: readonly View[] = [];
let handleEvent: EventHandler = () => {};
const laidOut = new WeakSet<Fiber>();

const everyView = (views = shown): View[] => views.flatMap(view => [view, ...everyView(view.children)]);

/** Each platform has its own name for what is hidden from screen readers. */
const isCovered = ({ importantForAccessibility, accessibilityElementsHidden, display }: Props): boolean =>
  importantForAccessibility === 'no-hide-descendants' || accessibilityElementsHidden === true || display === 'none';

/** Without those of covered screens and other tabs, which stay drawn. */
export const viewsInFront = (views = shown): View[] =>
  views.flatMap(view => (isCovered(view.props) ? [] : [view, ...viewsInFront(view.children)]));

/** Each view is told once how large it is. */
function layOut(view: View): void {
  if (!view.props.onLayout || laidOut.has(view.handle)) return;
  laidOut.add(view.handle);
  const layout = { x: 0, y: 0, width: kScreen.width, height: view.props.flex ? kScreen.height : 80 };
  later(() => handleEvent(view.handle, 'topLayout', { layout }));
}

const sourcesOf = ({ source, src }: Props): readonly { uri?: unknown }[] =>
  [source ?? src ?? []].flat().filter(each => typeof each === 'object' && each !== null);

const everywhere = new Set(['Image', 'ScrollView', 'Text', 'View']);

/** The components around a view, as far as the bundle has kept their names. */
function ownersOf(fiber: Fiber | undefined): readonly string[] {
  if (!fiber) return [];
  const { displayName, name, render } = fiber.type ?? {};
  const own = displayName ?? name ?? render?.name ?? '';
  return own.length > 2 && !everywhere.has(own) ? [own, ...ownersOf(fiber.return)] : ownersOf(fiber.return);
}

/** React Native leaves such a picture out, with a warning that nobody reads. */
function checkPicture(fiber: Fiber, props: Props | null): void {
  if (!sourcesOf(props ?? {}).some(({ uri }) => uri === '')) return;
  fail('a picture has no address', ownersOf(fiber).slice(0, 8).join(' in '));
}

const withProps = (view: View, props: Props | null): View => {
  checkPicture(view.handle, props);
  return { ...view, props: { ...view.props, ...props } };
};
const withChildren = (view: View, children: readonly View[] = []): View => ({ ...view, children: [...children] });
const place = (...sides: number[]) => [...sides, kLayout.width, kLayout.height];

/** Keeps the views as a tree, in place of drawing them. */
const uiManager = {
  createNode(_tag: number, name: string, _root: number, props: Props, handle: Fiber): View {
    checkPicture(handle, props);
    return { name, props: { ...props }, handle, children: [] };
  },
  cloneNode: (view: View) => withChildren(view, view.children),
  cloneNodeWithNewChildren: withChildren,
  cloneNodeWithNewProps: withProps,
  cloneNodeWithNewChildrenAndProps: (view: View, ...rest: [Props | null] | [readonly View[], Props | null]) =>
    rest.length === 1 ? withChildren(withProps(view, rest[0])) : withChildren(withProps(view, rest[1]), rest[0]),
  createChildSet: () => [],
  appendChild(parent: View, child: View) {
    (parent.children as View[]).push(child);
    return parent;
  },
  appendChildToSet: (set: View[], child: View) => void set.push(child),
  completeRoot(_root: number, views: readonly View[]) {
    shown = views;
    everyView().forEach(layOut);
  },
  registerEventHandler: (handler: EventHandler) => void (handleEvent = handler),
  getRelativeLayoutMetrics: () => ({ left: 0, top: 0, ...kLayout }),
  measure: (_view: View, done: (...values: number[]) => void) => done(...place(0, 0), 0, 0),
  measureInstance: () => ({ x: 0, y: 0, ...kLayout }),
  measureInWindow: (_view: View, done: (...values: number[]) => void) => done(...place(0, 0)),
  measureLayout: (_view: View, _to: View, _fail: unknown, done: (...values: number[]) => void) => done(...place(0, 0)),
  configureNextLayoutAnimation: (_config: object, done: () => void) => done(),
  findShadowNodeByTag_DEPRECATED: () => null,
  compareDocumentPosition: () => 0,
  getBoundingClientRect: () => place(0, 0),
  sendAccessibilityEvent() {},
  setNativeProps() {},
  dispatchCommand() {},
  findNodeAtPoint() {},
  setIsJSResponder() {},
  unstable_DefaultEventPriority: 0,
  unstable_DiscreteEventPriority: 1,
  unstable_ContinuousEventPriority: 2,
  unstable_IdleEventPriority: 3,
  unstable_getCurrentEventPriority: () => 0,
};

export function installViews(): void {
  const noConstants = { NativeProps: {}, bubblingEventTypes: {}, directEventTypes: {} };
  Object.assign(host, {
    nativeFabricUIManager: uiManager,
    __nativeComponentRegistry__hasComponent: () => true,
    // iOS asks once for all views of the old kind.
    RN$LegacyInterop_UIManager_getConstants: () => ({ Gameboard: noConstants, RCTVideo: noConstants }),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => noConstants,
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => [],
  });
}
