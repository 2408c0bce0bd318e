/*
 * Supplies the base address of frame pictures and types its key on ConfigDefaults.
 */
import type { ConfigValues } from '@/core/config/ConfigDefaults';

export const configDefaults = {
  ProfileFrameBaseImageUrl: 'https://pictures.lorimo.example/frames/',
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
