import { loc } from '@/core/text/loc';
import '../texts/safetyTexts';

/** What a report can be about, by its code, in the language of the moment. */
export const kCategoryCodes = {
  get 0() {
    return loc('csreport_category_0');
  },
  get 1() {
    return loc('csreport_category_1');
  },
  get 2() {
    return loc('csreport_category_2');
  },
  get 3() {
    return loc('csreport_category_3');
  },
  get 4() {
    return loc('csreport_category_4');
  },
  get 5() {
    return loc('csreport_category_5');
  },
  get 6() {
    return loc('csreport_category_6');
  },
  get 9() {
    return loc('csreport_category_9');
  },
  get 10() {
    return loc('csreport_category_10');
  },
} as const;
