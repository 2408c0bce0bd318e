import { loc } from '@/core/text/loc';
import { StickersColors } from '../featureColours';

/** Why the drawer is open. The board names others too: they stand for "valid". */
export type StickersFlow = 'valid' | 'ftue' | 'invalid' | (string & {});

const tooltips: Readonly<
  Partial<Record<StickersFlow, { readonly key: Parameters<typeof loc>[0]; readonly color: string }>>
> = {
  ftue: { key: 'gameboard_stickers_drawer_tooltip_ftue', color: StickersColors.tooltipFtue },
  invalid: { key: 'gameboard_stickers_drawer_tooltip_invalid', color: StickersColors.tooltipInvalid },
};

/** What stands above the drawer. */
export class StickersDrawerTooltipUtils {
  static tooltipText(flow: StickersFlow): string | undefined {
    const key = tooltips[flow]?.key;
    return key && loc(key);
  }

  static tooltipColor(flow: StickersFlow): string | undefined {
    return tooltips[flow]?.color;
  }
}
