const address = new URLSearchParams(location.search);
/** A player, or a club. */
const username = address.get('username') ?? '';
const guildName = address.get('guild_name') ?? '';
document.getElementById('player')!.textContent = username || guildName;

async function send(reason: string): Promise<void> {
  const headers = { 'Content-Type': 'application/json' };
  const body = JSON.stringify({ username, guildName, reason });
  const { ok } = await fetch('/api/csreport/create', { method: 'POST', headers, body });
  document.querySelector('h1')!.textContent = ok ? 'Thank you. We’ll look into it.' : 'Please try again.';
}

for (const button of document.querySelectorAll('button')) button.onclick = () => void send(button.textContent);
