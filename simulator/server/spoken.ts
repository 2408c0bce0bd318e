import { AsyncLocalStorage } from 'node:async_hooks';
import { type Language, languageNamed } from '../rules/letters';
import { localised } from './localised';

const asked = new AsyncLocalStorage<Language>();

/** What `work` says is for a device in this language: the value of its `Accept-Language` header. */
export const inLanguage = <T>(tags: string | undefined, work: () => T): T => asked.run(languageNamed(tags), work);

/** That of the device whose request is being answered. */
export const askedLanguage = (): Language => asked.getStore() ?? 'en';

/** The language that the device asks for, out of a text in all languages, as `localised` takes it. */
export const spoken = (texts: string): string => localised(texts)[askedLanguage()]!;
