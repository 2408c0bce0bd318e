import type { Helper } from '../powerUps';

export type AnimationRequest = {
  readonly action: 'play' | 'stop';
  readonly animationName: 'tooltipPulse' | 'activationAnimation';
};

const flash = [{ filter: 'brightness(1)' }, { filter: 'brightness(1.25) saturate(1.3)' }, { filter: 'brightness(1)' }];

/** In unit tests nothing is drawn. */
const find = (selector: string) => globalThis.document?.querySelector(`.gameboard ${selector}`);

/** The tool beats while the script speaks of it, and the board lights up when it has got stronger. */
export function animateTool(helper: Helper, { action, animationName }: AnimationRequest): void {
  if (animationName === 'tooltipPulse') {
    find(`[data-tool="${helper}"]`)?.toggleAttribute('data-pulsing', action === 'play');
  } else if (action === 'play') find('.lens')?.animate(flash, 600);
}
