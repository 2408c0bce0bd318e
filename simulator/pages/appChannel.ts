/** The page's end of the channel to the app. In a browser it leads to the page around this one, and to no other. */
type Reply = { readonly data?: unknown; readonly success: boolean; readonly message: { readonly id?: number } };
type Push = { readonly id: string; readonly type: 'subscribe'; readonly value: unknown };

/** The referrer is the page before this one, where the player has come from another. */
const appOrigin = location.ancestorOrigins?.[0] ?? (document.referrer && new URL(document.referrer).origin);
const native = (window as { ReactNativeWebView?: { postMessage(text: string): void } }).ReactNativeWebView;

const post = (message: object): void => {
  const text = JSON.stringify(message);
  if (native) native.postMessage(text);
  else if (appOrigin) parent.postMessage(text, appOrigin);
};

const waiting = new Map<number, (reply: Reply) => void>();
const listeners = new Map<string, (value: never) => void>();

const receive = ({ data, origin, source }: MessageEvent): void => {
  if (!native && (source !== parent || origin !== appOrigin)) return;
  const message = JSON.parse(String(data)) as Reply | Push;
  if ('value' in message) listeners.get(message.id)?.(message.value as never);
  else if (message.message.id) waiting.get(message.message.id)?.(message);
};
addEventListener('message', receive);
// Android's web view delivers to the document.
document.addEventListener('message' as never, receive);

/** Asks the app for something. A page that the app does not trust never gets an answer. */
export function ask(command: string, parameters: object = {}): Promise<Reply> {
  const id = waiting.size + 1;
  post({ type: 'request', command, parameters, id });
  return new Promise(resolve => waiting.set(id, resolve));
}

export const tell = (command: string, parameters: object = {}): void => post({ type: 'flow', command, parameters });

/** Calls the listener with the value now and whenever it changes. */
export function subscribe<Value>(id: string, listener: (value: Value) => void): void {
  listeners.set(id, listener);
  tell('subscribe', { ids: [id] });
}
