/*
 * Lets the panel play a player's return after a long absence and the closing of an older edition.
 * A choice goes out as a changed experiment or config value. The absence and the invitation read
 * their position back from what they changed, but a formatted date no longer tells which kind it
 * was, so `sunsets` remembers the kinds.
 */
import { ColdLaunchOptimizations, WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { playerCalled } from '../players';
import { leaveFor, plannedAbsence } from '../realtime';
import { choice, memory, now, service, toggle } from '../service';
import { changeConfig } from './config';
import { changeExperiment, isExperimentChanged } from './experiments';

const { MigrationCell, ReturnUserExperience, SkuMigration } = ColdLaunchOptimizations;
const { Lrm2Sunset } = WarmLaunchOptimizations;
/**
 * The leading number is what counts: `parseInt` makes 40 of '40 days', both on leaving and on
 * finding the chosen text. A planned absence that is not listed shows as '0 days'.
 */
const absences = ['0 days', '40 days', '100 days'] as const;

const maya = () => playerCalled('Maya')!;

/** The app greets those who come back only where the experiment says so. */
function leave(days: number): void {
  leaveFor(maya(), days);
  const isOn = days > 0;
  changeExperiment(
    ReturnUserExperience,
    isOn ? { gift_enabled: true, gameslist_reorder_enabled: true, motd_tooltip_enabled: true } : undefined,
  );
}

/**
 * Functions, so that a date counts from the clock at the moment of choosing. `after` stands below,
 * which works because nothing calls these while the module loads.
 */
const dates = {
  'has no date': () => '',
  'has a broken date': () => 'soon',
  'is in 20 days': () => after(20),
  'is in 2 days': () => after(2),
  'has come': () => after(-1),
};
type DateKind = keyof typeof dates;
const dateKinds = Object.keys(dates) as DateKind[];
const after = (days: number): string => new Date(now() + days * kDayInMillis).toISOString();

const sunsets = memory((): Record<'sunset' | 'final', DateKind> => ({ sunset: 'has no date', final: 'has no date' }));

function invite(isOn: boolean): void {
  changeExperiment(SkuMigration, isOn ? { enabled: true } : undefined);
  changeExperiment(MigrationCell, isOn ? { enable: true } : undefined);
}

export default service({
  title: 'Coming back',
  switches: {
    'Maya was away for': choice(
      absences,
      () => absences.find(text => Number.parseInt(text, 10) === plannedAbsence(maya())) ?? '0 days',
      text => leave(Number.parseInt(text, 10)),
    ),
    'Older editions invite to the new one': toggle(() => isExperimentChanged(SkuMigration), invite),
    'The end of lrm2': choice(
      dateKinds,
      () => sunsets.now.sunset,
      kind => {
        sunsets.now.sunset = kind;
        // Every kind but the first enables the experiment, the broken date and the one already
        // past included.
        changeExperiment(Lrm2Sunset, { enabled: kind !== 'has no date', sunset_date: dates[kind]() });
      },
    ),
    'Its last sign-in': choice(
      dateKinds,
      () => sunsets.now.final,
      kind => {
        sunsets.now.final = kind;
        changeConfig('Lrm2FinalSunsetDate', dates[kind]());
      },
    ),
  },
});
