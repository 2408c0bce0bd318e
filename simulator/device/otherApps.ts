import { updateFor } from '../rules/appVersions';
import { noteOnDevice } from './DeviceChannel';
import type { DeviceSettings } from './deviceSettings';
import { simulatedDevice } from './simulatedDevice';
import { showSystemWindow } from './systemWindow';

/** The pages of all editions in the platform's shop. */
const kStorePage = 'https://apps.lorimo.example/';
/** That of the running one, by its short name. */
const isOwnPage = (url: string) => url.startsWith(kStorePage + simulatedDevice.settings.edition);
const kCurrentEdition = 'lorimo3:';

/** Where players write to each other, by the beginning of their links. */
const writing = {
  'mailto:': { title: 'Mail', setting: 'hasMail' },
  'sms:': { title: 'Messages', setting: 'hasMessages' },
  'whatsapp:': { title: 'WhatsApp', setting: 'hasWhatsApp' },
} as const;

const writingApp = (url: string) => Object.entries(writing).find(([scheme]) => url.startsWith(scheme))?.[1];

/** What such an app makes of a link: recipients, and then the fields. */
const draftOf = (url: string): string => {
  const [, recipients, query = ''] = /^\w+:(?:\/\/)?([^?&]*)[?&]?(.*)$/s.exec(url) ?? [];
  const fields = [...new URLSearchParams(query)].map(([name, value]) => `${name}: ${value}`);
  return [`to: ${recipients || '…'}`, ...fields].join('\n');
};

/** What the current edition or its page in the shop would show, over the app that has opened it. */
async function show(title: string, text: string, action?: string): Promise<boolean> {
  const answer = await showSystemWindow({
    kind: 'question',
    title,
    content: `<p></p><footer><button value="no">Back</button>
      ${action ? `<button value="yes">${action}</button>` : ''}</footer>`,
    texts: { p: text },
  });
  return answer === 'yes';
}

/** Without a network the shop knows of no update. */
async function fetchConfig(): Promise<Readonly<Record<string, unknown>>> {
  try {
    return (await (await fetch('/api/hubix/jumps/config?plaintext=1')).json()) as Record<string, unknown>;
  } catch {
    return {};
  }
}

/** The player was in the shop's app, and returns. */
function returnFromShop(changes: Partial<DeviceSettings> = {}): void {
  simulatedDevice.change({ ...changes, foreground: false });
  setTimeout(() => simulatedDevice.change({ foreground: true }), 300);
}

/** The apps beside this one: another edition, if the player has it. */
export const otherApps = {
  /** Nothing for web pages, which every device opens. */
  canOpen(url: string): boolean | undefined {
    const app = writingApp(url);
    if (app) return simulatedDevice.settings[app.setting];
    return /^https?:/.test(url) ? undefined : url.startsWith(kCurrentEdition) && simulatedDevice.settings.hasNewEdition;
  },

  /** Whether another app has taken the link. Leaving this one, and coming back, is up to the panel. */
  open(url: string): boolean {
    const app = writingApp(url);
    if (app) void this.write(app.title, draftOf(url));
    else if (isOwnPage(url)) void this.showOwnPage();
    else if (url.startsWith(kStorePage)) void this.offer();
    else if (url.startsWith(kCurrentEdition)) void show('The new Lorimo opens', url);
    else return false;
    return true;
  },

  async write(title: string, draft: string): Promise<void> {
    if (await show(title, draft, 'Send')) noteOnDevice(`The player has sent something with ${title}`, draft);
  },

  /** The app's own page in the shop: its updates, and what players think of it. */
  async showOwnPage(): Promise<void> {
    const { appVersion, platform } = simulatedDevice.settings;
    const config = await fetchConfig();
    const update = updateFor(config, platform, appVersion);
    const answer = await showSystemWindow({
      kind: 'sheet',
      title: 'Lorimo in the shop',
      content: `<p>Installed <span>${appVersion}</span></p>
        ${update ? '<button class="main" value="update">Update</button>' : ''}
        <button value="review">Write a review</button><button class="plain" value="">Back</button>`,
    });
    if (answer === 'review') noteOnDevice('The player writes a review');
    if (answer === 'update') {
      noteOnDevice(`The player has updated the app to ${update}`);
      simulatedDevice.change({ appVersion: update! });
    } else returnFromShop();
  },

  async offer(): Promise<void> {
    const { hasNewEdition } = simulatedDevice.settings;
    if (!(await show('Lorimo in the shop', hasNewEdition ? 'It is installed.' : 'Free', 'Install'))) return;
    noteOnDevice('The player has installed the new Lorimo');
    returnFromShop({ hasNewEdition: true });
  },
};
