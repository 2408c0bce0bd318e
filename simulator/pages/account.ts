/** The terms, and what players may do with their data. The address says which page, in which language and whose. */
import { textsIn, type Page } from './accountTexts';

const query = new URLSearchParams(location.search);
const pin = query.get('pin');
const page = (query.get('page') ?? 'terms') as Page;
const texts = textsIn(query.get('lang') ?? 'en');
const [title, text, buttons] = ['title', 'text', 'goods'].map(id => document.getElementById(id)!) as HTMLElement[];

async function ask<Answer>(what: string, more: object = {}): Promise<Answer | undefined> {
  const headers = { 'Content-Type': 'application/json' };
  const response = await fetch(`/api/account/${what}`, {
    method: 'POST',
    headers,
    body: JSON.stringify({ pin, ...more }),
  });
  return response.ok ? ((await response.json()) as Answer) : undefined;
}

function offer(label: string, done: string, what: string, more?: object): void {
  const button = document.createElement('button');
  button.textContent = label;
  button.onclick = async () => {
    const isDone = await ask(what, more);
    text!.textContent = isDone ? done : texts.unknown;
    if (isDone) buttons!.replaceChildren();
  };
  buttons!.append(button);
}

async function show(): Promise<void> {
  title!.textContent = texts[page].title;
  text!.textContent = texts[page].text;
  if (page === 'terms' || page === 'privacy' || (page === 'data' && pin === null)) return;
  const owner = await ask<{ name: string; email: string }>('owner');
  if (!owner) text!.textContent = texts.unknown;
  else if (page === 'data') text!.textContent = `${owner.name}, ${owner.email}`;
  else if (page === 'deletion') offer(texts.deletion.button, texts.deletion.done, 'deletion');
  else {
    offer(texts.sale.forbid, texts.sale.done, 'sale', { isAllowed: false });
    offer(texts.sale.allow, texts.sale.done, 'sale', { isAllowed: true });
  }
}

void show();
