/** Answers with what the same tour was told in Node, for engines without a network. */
import { host, keysOf, type DeviceAnswer } from './engine';

export type Recording = Readonly<Record<string, DeviceAnswer[]>>;

const recording = host.hostRecording as Recording;

host.hostAnswer = async request => {
  const answers = keysOf(request)
    .map(key => recording[key])
    .find(Boolean);
  if (!answers) throw new Error('Unable to resolve host');
  return answers.length > 1 ? answers.shift()! : answers[0]!;
};
