/** Every file here that begins with a capital is a module of the native part, under the file's own name. */
const files = import.meta.glob<{ default: object }>(['./[A-Z]*.ts', '!./*.test.ts'], { eager: true });

export const nativeModules: Record<string, object> = Object.fromEntries(
  Object.entries(files).map(([path, module]) => [path.slice(2, -3), module.default]),
);
