import { socialAccounts } from '../device/socialAccounts';
import { identityOf } from './identities';
import type { Player } from './players';
import { memory } from './service';

/** Pictures that players have sent of themselves, by their file's name. */
export const sentPictures = memory(() => new Map<string, Buffer>());

const kLargest = 512;

/** Photos tell where and when they were taken. Only a new, small, square one is taken, which tells nothing. */
export async function keepPicture(player: Player, image: unknown): Promise<string | undefined> {
  if (typeof image !== 'string' || !image) return undefined;
  const picture = Buffer.from(image, 'base64');
  const { default: sharp } = await import('sharp');
  const { format, width, height, exif, xmp, iptc } = await sharp(picture)
    .metadata()
    .catch(() => ({ format: undefined, width: 0, height: 0, exif: undefined, xmp: undefined, iptc: undefined }));
  const isFine = format === 'jpeg' && width === height && width <= kLargest && !exif && !xmp && !iptc;
  if (!isFine) return undefined;
  // A name of its own: devices keep pictures by their address.
  const file = `sent_${player.id}_${sentPictures.now.size + 1}.jpg`;
  sentPictures.now.set(file, picture);
  return file;
}

export function socialPictureOf(player: Player): string | undefined {
  const account = socialAccounts.find(({ id }) => id === identityOf(player)?.facebook);
  return account && `player_${account.name.toLowerCase()}.webp`;
}
