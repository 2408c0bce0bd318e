import { kPowerupProductIdentifiers } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { jsonOrText } from '@/core/utils/jsonOrText';

const anyPowerup = () => loc('challenge_goal_type_use_multiple_consumable_any');

/** What is wrong with a list of products that the server has sent as JSON. */
function faultOf(subtype: string, products: unknown): string | undefined {
  if (products === subtype)
    return 'Unable to parse subtype for UseMultipleConsumable goal, needs to be array of integers of product ids';
  if (!Array.isArray(products))
    return 'Subtype for UseMultipleConsumable goal is not configured correctly, it must be an array';
  return products.length
    ? undefined
    : 'UseMultipleConsumable goal subtype must be an array with at least one coin product id';
}

/** The name of the one power-up that counts, else the words for any. */
export function getUseMultipleConsumableGoalDescription(subtype: string | undefined): string {
  if (!subtype) return anyPowerup();
  const products = jsonOrText(subtype);
  const fault = faultOf(subtype, products);
  if (fault) DependencyContainer.get(ServiceTypes.Logging).error('PersonalGoalsUIStore', fault);
  const [product, ...others] = Array.isArray(products) ? products.map(String) : [];
  if (!product || others.length || !Object.hasOwn(kPowerupProductIdentifiers, product)) return anyPowerup();
  return loc(DependencyContainer.get(DomainStoreTypes.Economy).getPowerupProductIdentifier(product) ?? product);
}

/** The final text of a goal for power-ups. Any one of them has a text of its own. */
export function getGoalDescriptionForUseMultipleConsumableGoal(
  subtypeText: string,
  count: number,
  description: string,
  subtypeKey: string,
): string {
  if (subtypeText !== anyPowerup()) return description;
  if (count === 1) return loc('challenge_goal_type_use_multiple_consumable_any_subtype');
  return sprintf(loc(subtypeKey, { count, defaultValue: description }), numberText(count), subtypeText);
}
