import type { HostInstance } from 'react-native';

/** The pictures that rewards fly off from. */
export class RewardViews {
  private readonly pictures = new Map<string, HostInstance | null>();
  /** Behind the last one: a reward without a picture of its own flies from here. */
  end: HostInstance | null = null;

  readonly takeEnd = (view: HostInstance | null): void => void (this.end = view);
  readonly setDooberRewardImageRef =
    (productId: string) =>
    (view: HostInstance | null): void =>
      void this.pictures.set(productId, view);

  pictureOf(productId: string): HostInstance | null {
    return this.pictures.get(productId) ?? null;
  }
}
