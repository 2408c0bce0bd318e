import { TimeUtils } from '@/core/time/TimeUtils';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { addConfiguration, yesOrNo } from './addConfiguration';

const timeLeft = (time: number | undefined): string =>
  time === undefined ? 'none' : TimeUtils.getLocalizedTimeRemainingText(time);

/** The day from which on nobody signs in to `lrm2` any more. */
export class DebugMenuSectionLrm2SunsetFinal {
  static createSection({ lrm2FinalSunsetStore: store }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Lorimo2 Sunset Final');
    const { isLorimo2Sunsetting, timeToFinalSunsetInMilliseconds, timeToFinalSunsetInSeconds } = store;
    addConfiguration(section, {
      'Is Lorimo 2 Sunsetting? ': yesOrNo(isLorimo2Sunsetting),
      'Time Left Until Final Sunset: ': isLorimo2Sunsetting ? '0' : timeLeft(timeToFinalSunsetInMilliseconds),
      'Seconds Left Until Final Sunset ': String(timeToFinalSunsetInSeconds ?? 'none'),
    });
    const onPress = () => store.debugToggleForceFinalLorimo2Sunset();
    section.addCellModel({ title: 'Toggle Force Final Lorimo2 Sunset', onPress });
    return section;
  }
}
