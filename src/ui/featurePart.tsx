import type { ComponentType } from 'react';

/**
 * A part of a shared control that a feature draws: `AchievementEmblem.register(…)`, called where the feature begins.
 * Until then nothing stands in its place.
 */
export function featurePart<Props extends object>() {
  let Drawn: ComponentType<Props> | undefined;
  const Part = (props: Props) => (Drawn ? <Drawn {...props} /> : null);
  return Object.assign(Part, {
    register(component: ComponentType<Props>): void {
      Drawn = component;
    },
    /** For an owner that would draw something around it. */
    isRegistered: () => Drawn !== undefined,
  });
}
