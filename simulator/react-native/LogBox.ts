const ignored: (string | RegExp)[] = [];

const isIgnored = (message: unknown) =>
  typeof message === 'string' &&
  ignored.some(pattern => (typeof pattern === 'string' ? message.includes(pattern) : pattern.test(message)));

/** Keeps warnings that the app has judged harmless out of the browser's console. */
function watchConsole(): void {
  const { warn } = console;
  console.warn = (...data) => isIgnored(data[0]) || warn(...data);
}

export const LogBox = {
  ignoreLogs(patterns: readonly (string | RegExp)[]): void {
    if (ignored.length === 0) watchConsole();
    ignored.push(...patterns);
  },
  ignoreAllLogs: (): void => LogBox.ignoreLogs([/^/]),
};
