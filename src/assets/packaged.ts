import { Image } from 'react-native';
import type { Picture } from './Picture';

/** The files hold three pixels a point, which their names do not tell the bundler: the size given here counts. */
export const packaged = (asset: number, width: number, height: number) =>
  ({ ...Image.resolveAssetSource(asset), width, height }) as Picture;
