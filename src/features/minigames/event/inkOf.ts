import { NeutralColors } from '@/ui/theme/tokens';
import type { MinigameEvent } from '../models/MinigameEvent';
import { MinigameEventTheme } from '../models/minigameNames';

export const isOnLight = ({ themeConfig }: MinigameEvent): boolean => themeConfig.theme === MinigameEventTheme.Light;

/** The colour of texts on the event's own ground. */
export const inkOf = (event: MinigameEvent): string =>
  isOnLight(event) ? NeutralColors.quillInk : NeutralColors.white;
