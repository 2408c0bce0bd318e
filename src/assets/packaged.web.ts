import type { Picture } from './Picture';

export const packaged = (file: URL, width: number, height: number): Picture => ({ uri: file.href, width, height });
