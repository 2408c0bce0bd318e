/** The sounds of the app, made by `npm run sounds`. */
const files = import.meta.glob<string>('../sounds/*.flac', { query: '?url', import: 'default' });

let context: AudioContext | undefined;
const loaded = new Map<string, Promise<AudioBuffer>>();

async function load(name: string, audio: AudioContext): Promise<AudioBuffer> {
  const address = await files[`../sounds/${name}.flac`]?.();
  if (!address) throw new Error(`There is no sound ${name}`);
  const response = await fetch(address);
  return audio.decodeAudioData(await response.arrayBuffer());
}

/** Plays a sound once or over and over, and answers how to stop it. Outside a browser it stays quiet. */
export async function startSound(name: string, loop = false): Promise<() => void> {
  if (!globalThis.AudioContext) return () => {};
  context ??= new AudioContext();
  const sound = loaded.get(name) ?? load(name, context);
  loaded.set(name, sound);
  sound.catch(() => loaded.delete(name));
  const source = new AudioBufferSourceNode(context, { buffer: await sound, loop });
  source.connect(context.destination);
  // A browser plays nothing before the player has touched the page.
  if (context.state === 'suspended') void context.resume();
  source.start();
  return () => source.stop();
}
