import { WOTDDateUtils } from '@/features/dictionary/models/WOTDDateUtils';
import { now } from '../service';
import { chosenEntries } from './chosenEntries';

const kDay = 86_400_000;
const words = Object.keys(chosenEntries);

/** The words of the days from last week to the week after next but one. */
export function wordCalendar() {
  const today = Math.floor(now() / kDay);
  const days = Array.from(words, (_word, index) => today - 7 + index);
  return Object.fromEntries(
    days.map(day => [
      WOTDDateUtils.getConfigKey(new Date((day + 0.5) * kDay)),
      { word: words[day % words.length], hour: '10', min: '0' },
    ]),
  );
}
