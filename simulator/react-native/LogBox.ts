const ignored: (string | RegExp)[] = [];

const isIgnored = (message: unknown) =>
  typeof message === 'string' &&
  ignored.some(pattern => (typeof pattern === 'string' ? message.includes(pattern) : pattern.test(message)));

/** Keeps what the app has judged harmless out of the browser's console, where its warnings show. */
function watchConsole(): void {
  const { error, warn } = console;
  console.error = (...data) => isIgnored(data[0]) || error(...data);
  console.warn = (...data) => isIgnored(data[0]) || warn(...data);
}

export const LogBox = {
  ignoreLogs(patterns: readonly (string | RegExp)[]): void {
    if (ignored.length === 0) watchConsole();
    ignored.push(...patterns);
  },
  ignoreAllLogs: (): void => LogBox.ignoreLogs([/^/]),
};
