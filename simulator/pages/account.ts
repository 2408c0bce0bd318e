/** The terms, and what players may do with their data. The address says which page, in which language and whose. */
import { accountTexts as texts, type Page } from './accountTexts';
import { hasTitleAround, say } from './say';

const query = new URLSearchParams(location.search);
/**
 * Null when the address has none, which `show` tells apart from a PIN that the server does not
 * know.
 */
const pin = query.get('pin');
const page = (query.get('page') ?? 'terms') as Page;
const [title, text, buttons] = ['title', 'text', 'goods'].map(id => document.getElementById(id)!) as HTMLElement[];

/**
 * Posts the PIN with the extra fields as JSON. A status outside 200 to 299 gives undefined, which
 * the callers show as the text for an unknown player; a failed connection rejects instead.
 */
async function ask<Answer>(what: string, more: object = {}): Promise<Answer | undefined> {
  const headers = { 'Content-Type': 'application/json' };
  const response = await fetch(`/api/account/${what}`, {
    method: 'POST',
    headers,
    body: JSON.stringify({ pin, ...more }),
  });
  return response.ok ? ((await response.json()) as Answer) : undefined;
}

/** `more` answers null where something is still to be filled in. */
function offer(label: string, done: string, what: string, more = (): object | null => ({})): void {
  const button = document.createElement('button');
  button.className = 'action';
  button.textContent = say(label);
  button.onclick = async () => {
    // Null stops here, before any request, and leaves the page as it is.
    const data = more();
    if (!data) return;
    // This is the parsed answer itself, so the server must send something truthy: an empty object
    // counts as done, null or false as unknown.
    const isDone = await ask(what, data);
    text!.textContent = say(isDone ? done : texts.unknown);
    // Clears the whole container, the e-mail field and sibling buttons included, so the request
    // cannot be sent twice. After a refusal they stay for another try.
    if (isDone) buttons!.replaceChildren();
  };
  buttons!.append(button);
}

/** Without a PIN nobody knows yet to whom the data would go. */
function offerData(owner?: { readonly email: string }): void {
  const { button, done } = texts.data;
  const address = say(texts.data.address);
  const field = document.createElement('input');
  Object.assign(field, {
    type: 'email',
    required: true,
    placeholder: address,
    ariaLabel: address,
    value: owner?.email ?? '',
  });
  buttons!.append(field);
  // reportValidity lets the browser point out an empty or malformed address and then returns
  // false, which becomes the null that holds the request back.
  offer(button, done, 'data', () => (field.reportValidity() ? { email: field.value } : null));
}

async function show(): Promise<void> {
  title!.hidden = hasTitleAround;
  title!.textContent = say(texts[page].title);
  text!.textContent = say(texts[page].text);
  // These two are mere reading and need no owner, so they return before the server is asked. Their
  // paragraphs go where other pages have buttons.
  if (page === 'terms' || page === 'privacy') {
    const paragraphs = texts[page].more.map(each =>
      Object.assign(document.createElement('p'), { textContent: say(each) }),
    );
    return buttons!.replaceChildren(...paragraphs);
  }
  // Only the data page works without a PIN, as the player can type an address. The deletion and
  // sale pages go on to ask the server even then.
  if (page === 'data' && pin === null) return offerData();
  const owner = await ask<{ name: string; email: string; isLeaving: boolean }>('owner');
  if (!owner) text!.textContent = say(texts.unknown);
  else if (owner.isLeaving) {
    // An account already on its way out shows this on the data and sale pages too, and gets no
    // buttons.
    title!.textContent = say(texts.deletion.title);
    text!.textContent = say(texts.deletion.done);
  } else if (page === 'data') offerData(owner);
  else if (page === 'deletion') offer(texts.deletion.button, texts.deletion.done, 'deletion');
  else {
    // Both choices go to the same endpoint and differ only in the flag. Either one, once done,
    // removes both buttons.
    offer(texts.sale.forbid, texts.sale.done, 'sale', () => ({ isAllowed: false }));
    offer(texts.sale.allow, texts.sale.done, 'sale', () => ({ isAllowed: true }));
  }
}

void show();
