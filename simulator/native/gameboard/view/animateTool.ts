import type { Helper } from '../powerUps';

export type AnimationRequest = {
  readonly action: 'play' | 'stop';
  readonly animationName: 'tooltipPulse' | 'activationAnimation';
};

const flash = [{ filter: 'brightness(1)' }, { filter: 'brightness(1.25) saturate(1.3)' }, { filter: 'brightness(1)' }];

/** The tool beats while the script speaks of it, and the board lights up when it has got stronger. */
export function animateTool(helper: Helper, { action, animationName }: AnimationRequest): void {
  const tool = document.querySelector(`.gameboard [data-tool="${helper}"]`);
  if (animationName === 'tooltipPulse') tool?.toggleAttribute('data-pulsing', action === 'play');
  else if (action === 'play') document.querySelector('.gameboard .lens')?.animate(flash, 600);
}
