import { showSystemWindow } from './systemWindow';

/** Files among the server's pictures, some of them no squares. */
const photos = {
  gallery: [
    'player_rosa.webp',
    'player_hana.webp',
    'player_noor.webp',
    'season_tides_season_otto.webp',
    'comms_sea.webp',
  ],
  camera: ['comms_otto.webp'],
} as const;
type PhotoSource = keyof typeof photos;

const photoButton = (file: string) =>
  `<button value="${file}" aria-label="${file}"><img src="/api/pictures/${file}" alt="" /></button>`;

/** The player's photos, or what their camera sees. Answers a file, or nothing where they cancel. Tests answer in its place. */
export const photoSheet = {
  async ask(source: PhotoSource): Promise<string | undefined> {
    const files: readonly string[] = photos[source];
    const answer = await showSystemWindow({
      kind: 'sheet',
      title: source === 'gallery' ? 'Your photos' : 'Camera',
      content: `<div class="photos">${files.map(photoButton).join('')}</div>
        <button class="plain" value="">Cancel</button>`,
    });
    return files.find(file => file === answer);
  },
};
