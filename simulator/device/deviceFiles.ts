/** The device's own files by path, each as a `data:` address. They last as long as the page. */
export const deviceFiles = new Map<string, string>();

export const readFile = (path: string): string => {
  const content = deviceFiles.get(path);
  if (content === undefined) throw new Error(`There is no file ${path}`);
  return content;
};

export async function saveAnswer(response: Response, path: string): Promise<void> {
  const bytes = new Uint8Array(await response.arrayBuffer());
  const binary = Array.from(bytes, byte => String.fromCharCode(byte)).join('');
  deviceFiles.set(path, `data:${response.headers.get('Content-Type') ?? ''};base64,${btoa(binary)}`);
}
