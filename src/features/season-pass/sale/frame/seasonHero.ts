import { Image } from 'react-native';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { getFastImageSourceWithWebCacheControl } from '@/ui/pictures/remoteSources';
import type { PersonalDooberEventChallengeModel } from '../../models/PersonalDooberEventChallengeModel';

type Season = PersonalDooberEventChallengeModel | null | undefined;

/** The picture with which offers begin. */
export const heroOf = (season: Season) => {
  const hero = season?.getAssetSourceByKey('season_hero');
  return hero && getFastImageSourceWithWebCacheControl(hero);
};

/** In milliseconds: nobody waits longer than this for a picture. */
const kPatience = 600;

/** Settles when an offer can open with its picture, or after a moment without it. */
export async function loadHero(season: Season): Promise<void> {
  const uri = heroOf(season)?.uri;
  if (uri) await promiseWithTimeout(Image.prefetch(uri), kPatience);
}
