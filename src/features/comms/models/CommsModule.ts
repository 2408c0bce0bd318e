import type { Json } from '@/core/model/mapping';

/** The parts of which news pages are made, as configurations name them. */
export const CommsModuleType = {
  Button: 'CommsButtonModule',
  Definition: 'CommsDefinitionModule',
  Image: 'CommsImageModule',
  Spacer: 'CommsSpacerModule',
  Text: 'CommsTextModule',
  Video: 'CommsVideoModule',
} as const;
export type CommsModuleType = (typeof CommsModuleType)[keyof typeof CommsModuleType];

/** One part of a news page. Its other fields are those of its type, and any of them may be missing. */
export interface CommsModule extends Json {
  readonly moduleType: string;
  readonly moduleId: string;
  readonly key: string;
}

/** What every part is given besides its own fields. */
export interface CommsModuleProps {
  /** The whole record: it has the texts of each language. */
  readonly module: CommsModule;
  /** Called once, when the part can be shown. */
  readonly moduleLoadComplete: () => void;
}
