import { service } from '../service';
import { pointSwitches } from './leaderboards';

/** The board of the home tab. */
export default service({ title: 'Weekly points', switches: pointSwitches });
