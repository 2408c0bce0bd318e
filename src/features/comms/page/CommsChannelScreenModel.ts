/*
 * Holds the configuration of one news page and hands out its fields in a form that the screen can
 * use. An update passes through stages: the sent values are laid over the defaults, the texts are
 * translated if that is asked for, and the parts are numbered. Each stage puts a new record in
 * place of config and does not alter the old one; observableRef watches only the reference, so a
 * change inside the record would not reach the computed getters.
 */
import { action, computed, observableRef } from 'mobx';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import type { Json } from '@/core/model/mapping';
import { loc } from '@/core/text/loc';
import { uniqueId } from '@/core/utils/identifiers';
import { isObject } from '@/core/utils/isObject';
import { CommsChannelEntryModel } from '../models/CommsChannelEntryModel';
import {
  ButtonModuleDefaults,
  CommsChannelScreenRootDefaults,
  TextModuleDefaults,
} from '../models/commsChannelScreenDefaults';
import { type CommsModule, CommsModuleType } from '../models/CommsModule';
import { pageColour } from '../models/fieldsOf';

const { getConfigLocalization } = CommsChannelEntryModel;
const usual = CommsChannelScreenRootDefaults;

/** A text may be a key. */
const translated = (value: unknown): unknown => (typeof value === 'string' ? loc(value) : value);
/**
 * Goes over all fields of the record, but only at its top level: texts inside nested records or
 * lists stay as they are.
 */
const translatedFields = (record: Json): Json =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, translated(value)]));

/** Meanings that the configuration brings itself. */
const translatedMeanings = (meaning: unknown): unknown =>
  isObject(meaning) && Array.isArray(meaning.definitions)
    ? { ...meaning, definitions: meaning.definitions.map(translated) }
    : meaning;

/** The texts of each type that are looked up. */
const texts: ReadonlyMap<unknown, (module: Json) => Json> = new Map<unknown, (module: Json) => Json>([
  [CommsModuleType.Text, ({ text }) => ({ text: translated(text || TextModuleDefaults.text) })],
  [
    CommsModuleType.Button,
    ({ buttonText, shareMessageText }) => ({
      buttonText: translated(buttonText || ButtonModuleDefaults.buttonText),
      ...(shareMessageText !== undefined && { shareMessageText: translated(shareMessageText) }),
    }),
  ],
  [
    CommsModuleType.Definition,
    ({ allDefinitions, example, word }) => ({
      word: translated(word),
      ...(example !== undefined && { example: translated(example) }),
      ...(Array.isArray(allDefinitions) && { allDefinitions: allDefinitions.map(translatedMeanings) }),
    }),
  ],
]);

/** What a news page holds: its configuration over all that it leaves out. */
export class CommsChannelScreenModel {
  /** No two pages share one, even if they say the same. */
  readonly id = uniqueId();
  /**
   * Starts as the defaults that all pages share. They are only ever replaced here, not written to,
   * so one page cannot change them for another.
   */
  @observableRef accessor config: Json = usual;

  constructor(configuration: Json) {
    this.update(configuration, true);
  }

  /**
   * Lays the configuration over the defaults and not over the former config: a field that the new
   * one leaves out goes back to its default instead of keeping its last value. The header is
   * merged one level deeper, because a sent header with nothing but a headerText would otherwise
   * drop the default colours. Where the header is not a record, the spread adds nothing.
   */
  @action update(configuration: Json, localize: boolean): void {
    const { commsHeaderParams: header } = configuration;
    this.config = {
      ...usual,
      ...configuration,
      commsHeaderParams: { ...usual.commsHeaderParams, ...(isObject(header) && header) },
      modules: this.readModules(configuration.modules),
    };
    if (localize) this.localizeAll();
    this.indexModules();
  }

  /**
   * Works on whatever config holds at the moment, so a second call hands texts that are already
   * translated to loc again. For each part, the looked-up texts are laid over its own fields; a
   * type without an entry in the map keeps its fields, since spreading undefined adds nothing.
   */
  @action localizeAll(): void {
    const { commsHeaderParams: header } = this;
    this.config = {
      ...this.config,
      commsHeaderParams: {
        ...header,
        headerText: this.loc(getConfigLocalization(header, 'headerText')),
        ...(isObject(header.en) && { en: translatedFields(header.en) }),
      },
      modules: this.modules.map(module => ({
        ...module,
        ...texts.get(module.moduleType)?.(module),
        ...(isObject(module.en) && { en: translatedFields(module.en) }),
      })),
    };
  }

  /** Gives each part a name of its own. */
  @action indexModules(): void {
    // The name is made of type and position: a text part in third place becomes CommsTextModule_2.
    // Parts of one type thus stay distinct, as the screen needs for counting them, and a moduleId
    // or key that came with the configuration is overwritten.
    const modules = this.modules.map((module, index) => {
      const moduleId = `${module.moduleType}_${index}`;
      return { ...module, moduleId, key: moduleId };
    });
    this.config = { ...this.config, modules };
  }

  loc(text: string): string {
    return loc(text);
  }

  @computed get bodyBackgroundColor(): string {
    return pageColour(this.textOf('bodyBackgroundColor'), usual.bodyBackgroundColor);
  }

  /**
   * Only an address that isSecureAddress accepts is handed out; any other gives way to the
   * default.
   */
  @computed get bodyBackgroundImageURI(): string {
    const uri = this.textOf('bodyBackgroundImageURI');
    return isSecureAddress(uri) ? uri : usual.bodyBackgroundImageURI;
  }

  @computed get bodyBackgroundImageResizeMode(): string {
    return this.textOf('bodyBackgroundImageResizeMode') || usual.bodyBackgroundImageResizeMode;
  }

  @computed get justifyContent(): string | null {
    return this.textOf('justifyContent') || usual.justifyContent;
  }

  /**
   * A number sent as text counts too: '12' gives 12. What cannot be read as a number becomes NaN,
   * which is falsy and so gives the default.
   */
  @computed get unjustifiedVerticalMargin(): number {
    return Number(this.config.unjustifiedVerticalMargin) || usual.unjustifiedVerticalMargin;
  }

  /**
   * The cast relies on readModules, which lets only a list of records through, and on
   * indexModules, which adds moduleId and key.
   */
  @computed get modules(): readonly CommsModule[] {
    return this.config.modules as readonly CommsModule[];
  }

  /**
   * Only the boolean true locks the page; the text 'true' does not.
   */
  @computed get scrollLock(): boolean {
    return this.config.scrollLock === true;
  }

  @computed get commsHeaderParams(): Json {
    return this.config.commsHeaderParams as Json;
  }

  /**
   * Lets only texts through, so that a number or a record in the place of a colour or an address
   * does not reach the getters.
   */
  private textOf(name: string): string {
    const { [name]: value } = this.config;
    return typeof value === 'string' ? value : '';
  }

  /** Some servers send the list as a text. */
  private readModules(sent: unknown): readonly Json[] {
    // If parsing fails, this still holds the sent text. That is not a list, so the page ends up
    // with no parts, and the error is logged rather than thrown.
    let modules = sent;
    if (typeof sent === 'string') {
      try {
        modules = JSON.parse(sent);
      } catch (error) {
        DependencyContainer.get(ServiceTypes.Logging).error('CommsChannelScreenModel Module parse error', error);
      }
    }
    // Entries that are not records are dropped before the numbering: of a part, a stray text and
    // another part, the last one gets index 1.
    return Array.isArray(modules) ? modules.filter(isObject) : [];
  }
}
