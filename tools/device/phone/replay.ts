/** Answers with what the same tour was told in Node, for engines without a network. */
import { host, type DeviceAnswer } from './engine';

export type Recording = Readonly<Record<string, DeviceAnswer[]>>;

const recording = host.hostRecording as Recording;

host.hostAnswer = async ({ method, url }) => {
  const answers = recording[`${method} ${url.split('?')[0]}`];
  if (!answers) throw new Error('Unable to resolve host');
  return answers.length > 1 ? answers.shift()! : answers[0]!;
};
