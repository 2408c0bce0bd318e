import { availableParallelism, cpus, freemem } from 'node:os';

/** What the pages of a flow take. */
const kMemoryOfFlow = 1_000_000_000;

function processorTime() {
  const times = cpus().map(cpu => cpu.times);
  const idle = times.reduce((sum, time) => sum + time.idle, 0);
  const all = times.reduce((sum, { user, nice, sys, idle: free, irq }) => sum + user + nice + sys + free + irq, 0);
  return { idle, all };
}

let last = processorTime();

/** Whether the machine has been able to do more since the last call: flows mostly wait, and more of them fill the pauses. */
export function hasRoom(): boolean {
  const now = processorTime();
  const idleProcessors = ((now.idle - last.idle) / (now.all - last.all || 1)) * availableParallelism();
  last = now;
  return idleProcessors > 1 && freemem() > kMemoryOfFlow;
}
