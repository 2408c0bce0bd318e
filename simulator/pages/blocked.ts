type Blocked = { readonly id: number; readonly name: string };

const query = new URLSearchParams(location.search);
const pin = query.get('pin') ?? '';
const wanted = Number(query.get('unblock_id'));
const [state, list] = ['state', 'goods'].map(id => document.getElementById(id)!) as [HTMLElement, HTMLElement];

async function unblock({ id, name }: Blocked): Promise<void> {
  const headers = { 'Content-Type': 'application/json' };
  const body = JSON.stringify({ pin, user_id: id });
  const { ok } = await fetch('/api/networkaccount/unblock', { method: 'POST', headers, body });
  await show();
  state.textContent = ok ? `You can play with ${name} again.` : 'Please try again.';
}

async function show(): Promise<void> {
  const response = await fetch(`/api/networkaccount/blocked_players?pin=${encodeURIComponent(pin)}`);
  if (!response.ok) {
    state.textContent = 'We don’t know who you are. Please open this page in the app.';
    return;
  }
  const all = (await response.json()) as readonly Blocked[];
  const shown = wanted ? all.filter(({ id }) => id === wanted) : all;
  state.textContent = shown.length > 0 ? 'You won’t meet them in your games.' : 'You have blocked nobody.';
  list.replaceChildren(
    ...shown.map(player => {
      const button = document.createElement('button');
      button.textContent = `Unblock ${player.name}`;
      button.onclick = () => void unblock(player);
      return button;
    }),
  );
}

void show();
