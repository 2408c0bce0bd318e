import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { players } from '../players';
import { leaveFor, plannedAbsence } from '../realtime';
import { choice, service } from '../service';
import { changeExperiment } from './experiments';

const { ReturnUserExperience } = ColdLaunchOptimizations;
const absences = ['0 days', '40 days', '100 days'] as const;

const maya = () => players.now.find(({ name }) => name === 'Maya')!;

/** The app greets those who come back only where the experiment says so. */
function leave(days: number): void {
  leaveFor(maya(), days);
  const isOn = days > 0;
  changeExperiment(ReturnUserExperience, isOn ? { gift_enabled: true, gameslist_reorder_enabled: true } : undefined);
}

export default service({
  title: 'Coming back',
  switches: {
    'Maya was away for': choice(
      absences,
      () => absences.find(text => Number.parseInt(text, 10) === plannedAbsence(maya())) ?? '0 days',
      text => leave(Number.parseInt(text, 10)),
    ),
  },
});
