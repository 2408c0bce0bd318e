/*
 * Asks the photo sheet for a file and answers its middle square as base64 JPEG, or null when no
 * file was chosen.
 */
import type { RNPicturePicker } from '@/features/profile-editing/picture/RNPicturePicker';
import { photoSheet } from '../device/photoSheet';

/** Draws the middle of a photo anew: nothing of what the file says about the photo comes along. */
async function squareOf(file: string, side: number): Promise<string> {
  const photo = await createImageBitmap(await (await fetch(`/api/pictures/${file}`)).blob());
  const shorter = Math.min(photo.width, photo.height);
  const canvas = document.createElement('canvas');
  // The side never exceeds the photo's shorter edge, so nothing is enlarged: 300 by 200 asked for
  // at 512 gives 200.
  canvas.width = canvas.height = Math.min(side, shorter);
  const context = canvas.getContext('2d')!;
  // JPEG knows no transparency; without the white ground, see-through parts would come out black.
  context.fillStyle = '#fff';
  context.fillRect(0, 0, canvas.width, canvas.height);
  // Half of what is too long goes on either side: 300 by 200 starts at left 50, top 0.
  const [left, top] = [(photo.width - shorter) / 2, (photo.height - shorter) / 2];
  context.drawImage(photo, left, top, shorter, shorter, 0, 0, canvas.width, canvas.height);
  // Only the base64 after the comma is answered, without the data URL's prefix.
  return canvas.toDataURL('image/jpeg', 0.9).split(',')[1]!;
}

const picturePicker: RNPicturePicker = {
  async pickSquarePicture(source, side) {
    const file = await photoSheet.ask(source);
    return file ? squareOf(file, side) : null;
  },
};

export default picturePicker;
