import { runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { nativeModule } from '@/core/native/nativeModule';
import { EditProfileTaxonomy } from '../EditProfileTaxonomy';
import { EditProfileImageSource } from './EditProfileImageSource';
import type { RNPicturePicker } from './RNPicturePicker';

/** In pixels: enough for the largest place in which the app shows a player. */
const kSide = 512;

type Picture = { readonly image: string } | { readonly source: 'facebook' };

async function pick(source: EditProfileImageSource): Promise<Picture | null> {
  if (source === EditProfileImageSource.Facebook) return { source: 'facebook' };
  const from = source === EditProfileImageSource.Camera ? 'camera' : 'gallery';
  const image = await nativeModule<RNPicturePicker>('RNPicturePicker')?.pickSquarePicture?.(from, kSide);
  return image ? { image } : null;
}

/**
 * Takes a picture from there and saves it at once. The old one stays where the player cancels, or has not let the app at
 * their photos. A failure reaches the caller.
 */
export async function changePicture(source: EditProfileImageSource, onSending: () => void): Promise<void> {
  const name = Object.keys(EditProfileImageSource)[source]!.toLowerCase();
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  const isSamePlayer = samePlayer();
  EditProfileTaxonomy.trackImageSourcePicked(name);
  const picture = await pick(source);
  const profile = userStore.loggedInUser?.profile;
  if (!picture || !profile || !isSamePlayer()) return;
  onSending();
  const { image: oldImage, plid: accountId } = profile;
  let failure: unknown;
  try {
    const image = await DependencyContainer.get(ServiceTypes.NetworkAccount).savePicture(picture);
    if (isSamePlayer()) runInAction(() => (profile.image = image));
  } catch (error) {
    failure = error;
  }
  if (!isSamePlayer()) return;
  // The native part shows it, too. And where only the answer got lost, the new picture is there.
  await userStore.fetchUserProfiles([accountId], true, true);
  if (!isSamePlayer()) return;
  if (failure && profile.image === oldImage) throw failure;
  EditProfileTaxonomy.trackImageSaved(name);
}
