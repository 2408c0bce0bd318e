import { autorun } from 'mobx';
import { expect, it, vi } from 'vitest';
import { unseal } from '@simulator/server/sealed';
import { ClaimableItemModel, type ClaimableRecord } from './ClaimableItemModel';
import { CoinProductModel } from './CoinProductModel';
import { PackageModel } from './PackageModel';
import { PackageUtils } from './PackageUtils';

const badge = (image_name: string) => ({ image_name });

it('a product keeps what a new record leaves out, and lists are replaced as a whole', () => {
  const product = new CoinProductModel({
    product_identifier: 'heat_map_product',
    client_configs: { image_url: 'a.png', name_localizations: { en: 'Map', de: 'Karte' } },
    badges: [badge('a'), badge('b')],
  });
  const seen = vi.fn();
  autorun(() => seen(product.client_configs, product.badges));
  product.update({ client_configs: { name_localizations: { en: 'Map' } }, badges: [badge('a'), badge('b')] });
  expect(seen).toHaveBeenCalledOnce();
  product.update({ client_configs: { color_theme: 'red' }, badges: [badge('c')] });
  expect([product.imageSource, product.colorTheme, product.localizedProductName]).toEqual(['a.png', 'red', 'Map']);
  expect(product.badges).toEqual([badge('c')]);
});

it.each([
  [undefined, 'Heat map'],
  [{}, ''],
  [{ name_localizations: { de: 'Karte' } }, ''],
  [{ name_localizations: { en: 'Map' } }, 'Map'],
])('a product with %j is named "%s"', async (client_configs, name) => {
  await import('../texts/economyTexts');
  const product = new CoinProductModel({ product_identifier: 'heat_map_product', client_configs });
  expect(product.localizedProductName).toBe(name);
});

it('a record from outside reaches declared fields only', () => {
  const found = new PackageModel();
  const record =
    '{"package_identifier":"p","coin_cost":5,"on_sale_cost":1,"purchased":true,"isSeen":true,"type":"x","badges":[1],"__proto__":{"odd":1},"client_configs":{"__proto__":{"odd":1}}}';
  found.update(JSON.parse(record));
  found.update({ thumbnail_image: 'pack' });
  const { coin_cost, thumbnail_image, isSeen, type, badges } = found;
  expect([coin_cost, thumbnail_image, isSeen, type, badges]).toEqual([5, 'pack', false, 'none', []]);
  expect([found.purchased, 'on_sale_cost' in found, 'odd' in found, 'odd' in {}]).toEqual([
    undefined,
    false,
    false,
    false,
  ]);
});

it('a waiting reward has what makes sense of its data', () => {
  const sent: readonly unknown[] = [{ package_identifier: 7, claim_type: {}, level: 3 }, 'page', { claim_type: 'box' }];
  const rewards = sent.map(data => {
    const reward = new ClaimableItemModel();
    reward.update({ id: 1, data } as ClaimableRecord);
    return reward.data;
  });
  expect(rewards).toEqual([{ level: 3 }, {}, { claim_type: 'box' }]);
});

it('a package tells the server what it holds, and why it is bought only where there is a reason', async () => {
  const pack = new PackageModel();
  const [first, second] = ['a', 'b'].map(id => new CoinProductModel({ product_identifier: id, badges: [badge(id)] }));
  const contents = [first!, second!, first!].map((product, index) => ({ product, quantity: index }));
  pack.updateFromJson({ package_identifier: 'p' });
  pack.package_products = contents;
  expect(pack.badges.map(each => each.image_name)).toEqual(['a', 'b', 'a']);
  expect(PackageUtils.createProductMap(pack)).toEqual({ a: 2, b: 1 });
  const order = { package_identifier: 'p', package_products: pack.packageProductsJSON };
  expect(unseal(await pack.encodedString(undefined, ''))).toEqual(order);
  expect(unseal(await pack.encodedString({ r: 1 }, 'gift', 2))).toEqual({
    metadata: { r: 1 },
    ...order,
    tallyo_overrides: 2,
    reason: 'gift',
  });
});
