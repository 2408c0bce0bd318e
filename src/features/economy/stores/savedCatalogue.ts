import { observableStruct } from 'mobx';
import { token } from '@/core/container';
import { raw, serialisable } from '@/core/model';
import type { Json } from '@/core/model/mapping';
import { LocaleCode } from '@/core/text/LocaleCode';
import { CoinProductModel, type Names } from '../models/CoinProductModel';
import type { CustomizationSection } from '../models/CustomizationSection';
import { PackageModel } from '../models/PackageModel';
import type { EconomyStore } from './EconomyStore';

/** Where packages and products stand. */
type Shelves = Pick<EconomyStore, 'productMap' | 'packageMap'>;

type PackageJson = Json & { readonly contents: readonly (readonly [productId: string, quantity: number])[] };

interface CatalogueJson {
  /** The language in which everything has its name, beside English; null when some of it has none. */
  readonly language: LocaleCode | null;
  readonly products: readonly Json[];
  readonly packages: readonly PackageJson[];
}

/** What the player has seen and bought, by identifiers. */
export interface MarksJson {
  readonly seen: readonly string[];
  readonly purchased: readonly string[];
  readonly acknowledged: readonly string[];
  readonly viewed: Readonly<Record<string, readonly CustomizationSection[]>>;
}

/**
 * The catalogue on the device. It is long, so it stands under a key of its own and is written as a whole when the server
 * has changed it, not with every coin.
 */
export class SavedCatalogue {
  @serialisable(raw(), { serverCopy: true }) @observableStruct accessor json: CatalogueJson | null = null;
}

/** The player's marks on it, which change far more often. */
export class SavedMarks {
  @serialisable(raw()) @observableStruct accessor json: MarksJson | null = null;
}

export const kSavedCatalogue = token<SavedCatalogue>('EconomyCatalogue');
export const kSavedMarks = token<SavedMarks>('EconomyMarks');

export function catalogueToJson({ productMap, packageMap }: Shelves, language: LocaleCode | null): CatalogueJson {
  const kept = [LocaleCode.EN, language];
  return {
    language,
    products: [...productMap.values()].map(product => {
      const json = product.toJSON();
      return withoutGaps({ ...json, ...withoutMarks, client_configs: inLanguages(json.client_configs, kept) });
    }),
    packages: [...packageMap.values()].map(each => {
      const json = each.toJSON();
      const contents = each.packageProductsJSON.map(
        ({ product_identifier, quantity }) => [product_identifier, quantity] as const,
      );
      return { ...withoutGaps({ ...json, client_configs: inLanguages(json.client_configs, kept) }), contents };
    }),
  };
}

export function fillCatalogue({ productMap, packageMap }: Shelves, json: CatalogueJson): void {
  for (const product of CoinProductModel.listFromJson(json.products))
    productMap.set(product.product_identifier, product);
  for (const [index, restored] of PackageModel.listFromJson(json.packages).entries()) {
    restored.package_products = json.packages[index]!.contents.flatMap(([productId, quantity]) => {
      const product = productMap.get(productId);
      return product ? { product, quantity } : [];
    });
    packageMap.set(restored.package_identifier, restored);
  }
}

/** Nothing where there are no marks. */
export function marksToJson({ productMap, packageMap }: Shelves): MarksJson | null {
  const seen: string[] = [];
  const purchased: string[] = [];
  const acknowledged: string[] = [];
  const viewed: Record<string, readonly CustomizationSection[]> = {};
  for (const [id, each] of packageMap) {
    if (each.is_seen) seen.push(id);
    if (each.purchased) purchased.push(id);
  }
  for (const [id, { acknowledgedInInventory, viewedCustomizationSections }] of productMap) {
    if (acknowledgedInInventory) acknowledged.push(id);
    if (viewedCustomizationSections?.size) viewed[id] = [...viewedCustomizationSections];
  }
  const hasMarks = seen.length + purchased.length + acknowledged.length + Object.keys(viewed).length > 0;
  return hasMarks ? { seen, purchased, acknowledged, viewed } : null;
}

export function applyMarks({ productMap, packageMap }: Shelves, marks: MarksJson): void {
  for (const id of marks.seen) packageMap.get(id)?.updatePartial({ is_seen: true });
  for (const id of marks.purchased) packageMap.get(id)?.updatePartial({ purchased: true });
  for (const id of marks.acknowledged) productMap.get(id)?.updateFromJson({ acknowledgedInInventoryInternal: true });
  for (const [id, sections] of Object.entries(marks.viewed)) {
    productMap.get(id)?.updateFromJson({ viewedCustomizationSections: sections });
  }
}

/** Keeps a record's names in some languages: six of each would make up most of what is stored. */
function inLanguages(configs: unknown, languages: readonly (string | null)[]): unknown {
  const { name_localizations, name_localizations_singular } = Object(configs) as Record<string, Names | undefined>;
  if (!name_localizations) return configs;
  const pick = (names: Names) => Object.fromEntries(Object.entries(names).filter(([code]) => languages.includes(code)));
  return {
    ...(configs as object),
    name_localizations: pick(name_localizations),
    ...(name_localizations_singular && { name_localizations_singular: pick(name_localizations_singular) }),
  };
}

const withoutMarks = { acknowledgedInInventoryInternal: undefined, viewedCustomizationSections: undefined };

const withoutGaps = (json: Json): Json =>
  Object.fromEntries(Object.entries(json).filter(([, value]) => value !== undefined));
