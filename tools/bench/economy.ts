/*
 * Times four jobs of the economy store: saving after one more coin, merging a catalogue of 400
 * packages into an empty store, merging it into one that has it, and restoring it from saved text.
 * The stores and texts are built while the module loads, after the bindings. `shelf` and `purse`
 * then live through all runs.
 */
import { runInAction } from 'mobx';
import { PersistedStore } from '@/core/storage/PersistedStore';
import { EconomyStore, registerEconomy } from '@/features/economy';
import { catalogueToJson, fillCatalogue } from '@/features/economy/stores/savedCatalogue';
import { compare, type Bench } from './Bench';
import { bindGames, bindLater } from './bindAll';

bindGames();
bindLater(registerEconomy);
/** The economy store, which never starts. */
class Economy extends EconomyStore {
  override initDefaultValues(): void {}
  override async init(): Promise<void> {}
}

const names = (name: string) =>
  Object.fromEntries(['en', 'es', 'fr', 'de', 'it', 'pt'].map(code => [code, `${name} ${code}`]));

/**
 * Package n holds products n and n + 400, so none is shared: package 0 has 0 and 400, package 399
 * has 399 and 799.
 */
const packagesText = JSON.stringify(
  Array.from({ length: 400 }, (_, index) => ({
    package_identifier: `lrm3_package_number_${index}`,
    coin_cost: index,
    thumbnail_image: 'pack_coins_medium',
    updated_at: '2026-03-10T12:00:00.000Z',
    client_configs: { name_localizations: names(`Package ${index}`) },
    package_products: [index, index + 400].map(product => ({
      product_identifier: `product_number_${product}`,
      product_type: 'consumable',
      client_configs: { name_localizations: names(`Product ${product}`), image_url: 'https://assets.example/p.png' },
      quantity: 5,
    })),
  })),
);

/**
 * One action around all packages holds reactions back until the last one is in. Parsing counts
 * here, as it does in the baseline.
 */
const merge = (economy: Economy) =>
  runInAction(() => {
    for (const record of JSON.parse(packagesText)) economy.updatePackage(record);
  });

const shelf = new Economy();
merge(shelf);
const savedText = JSON.stringify(catalogueToJson(shelf, 'de'));

const purse = new Economy();
for (let index = 0; index < 150; index += 1) {
  purse.purse.updateInventory(`product_number_${index}`, { uses: index, created_at: '2026-03-10T12:00:00.000Z' });
}
let kept = '';
new PersistedStore(purse, null).keep('plain', {
  name: 'purse',
  // Writes at once, so that a coin pays for its save inside the measured call, and `kept` is there
  // when it is parsed below.
  defer: write => write(),
  save: async json => void (kept = JSON.stringify(json)),
  onError: console.error,
});
purse.incrementCoinBalance(1);
const purseJson = JSON.parse(kept) as unknown;

/** A coin must not cost more than half a millisecond and 20,000 characters, nor a merge 50 ms. */
export default [
  {
    name: `Keeping a coin more beside 150 items (${kept.length.toLocaleString('en')} characters)`,
    baseline: 'JSON.stringify of the same',
    aim: 8,
    run: () => compare(500, { ours: () => purse.incrementCoinBalance(1), baseline: () => JSON.stringify(purseJson) }),
  },
  {
    name: 'Merging 400 new packages with 800 products',
    baseline: 'JSON.parse of the same text',
    aim: 25,
    // A new store for each run, or the packages would be known from the second run on.
    run: () => compare(40, { ours: () => merge(new Economy()), baseline: () => JSON.parse(packagesText) as unknown }),
  },
  {
    name: 'Merging them again unchanged',
    baseline: 'JSON.parse of the same text',
    aim: 25,
    run: () => compare(40, { ours: () => merge(shelf), baseline: () => JSON.parse(packagesText) as unknown }),
  },
  {
    name: 'Restoring them from the device',
    baseline: 'JSON.parse of the same text',
    aim: 5,
    // Both sides parse, so an aim of 5 leaves the time of four parses for filling the store.
    run: () =>
      compare(40, {
        ours: () => runInAction(() => fillCatalogue(new Economy(), JSON.parse(savedText))),
        baseline: () => JSON.parse(savedText) as unknown,
      }),
  },
] satisfies Bench[];
