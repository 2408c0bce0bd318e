import { createRoot } from 'react-dom/client';
import { setupi18n } from '@/core/text/translations';
import { registerFonts } from '@/ui/theme/fonts';
import { simulatedDevice } from '../device/simulatedDevice';
import { Gallery, type GalleryPage } from './frame/Gallery';
import { bindStandIns } from './frame/standIns';

/** Every file beside this one is a group and exports its page by default. */
const pages = import.meta.glob<{ default: GalleryPage }>(['./*.tsx', '!./index.tsx']);
const groups = Object.keys(pages).map(path => path.slice(2, -'.tsx'.length));

/** Shows a group of the shared controls in place of the app: `app.html?device=a&gallery=buttons`, with `&language=de` in German. */
export async function mountGallery(root: HTMLElement): Promise<void> {
  const parameters = new URLSearchParams(location.search);
  const asked = parameters.get('gallery') ?? '';
  const group = groups.includes(asked) ? asked : groups[0]!;
  registerFonts();
  bindStandIns();
  await setupi18n(parameters.get('language') ?? simulatedDevice.settings.language);
  const { default: Page } = await pages[`./${group}.tsx`]!();
  createRoot(root).render(<Gallery groups={groups} group={group} Page={Page} />);
}
