import { aheadOfMachine, setClockAhead } from './clock';

setClockAhead(aheadOfMachine());
