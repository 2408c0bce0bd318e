import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { isObject } from '@/core/utils/isObject';
import type { AfterAdOffer } from './AfterAdOffer';

export const kTag = 'AfterAdOffersUIStore';

/** What the experiment says of the offers after ads. All of it is read anew each time: it may change at a warm launch. */
export class AfterAdOffersConfig {
  constructor(
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  private get experiment() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.AfterAdOffers);
  }

  get enabled(): boolean {
    return Boolean(this.experiment.getVariable('enabled'));
  }

  get offersConfig(): readonly AfterAdOffer[] {
    const offers = this.experiment.getVariable('offers');
    if (Array.isArray(offers)) return offers;
    this.loggingService.error(`${kTag} offersConfig`, 'IVRA configuration issue, "offers" JSON value is not an array');
    return [];
  }

  get offersConfigMap(): ReadonlyMap<string, AfterAdOffer> {
    return new Map(this.offersConfig.map(offer => [offer.identifier, offer]));
  }

  get defaultOffersPriority(): readonly string[] {
    return this.offersConfig.map(({ identifier }) => identifier);
  }

  get dynamicDialogPredictionEnabled(): boolean {
    return Boolean(this.experiment.getVariable('dd_prediction_enabled'));
  }

  get dynamicDialogPrediction(): readonly string[] {
    const prediction = this.experiment.getVariable('dd_prediction');
    if (Array.isArray(prediction)) return prediction;
    this.reportInvalid('dd_prediction', prediction);
    return [];
  }

  /** By offer, in seconds. */
  get dynamicDialogOffersCooldowns(): ReadonlyMap<string, number> {
    const cooldowns = this.experiment.getVariable('dd_cooldowns');
    if (isObject(cooldowns)) return new Map(Object.entries(cooldowns));
    if (cooldowns !== null) this.reportInvalid('dd_cooldowns', cooldowns);
    return new Map();
  }

  private reportInvalid(variable: string, value: unknown): void {
    this.loggingService.error(kTag, `Invalid JSON value on ${variable} variable: [${String(value)}]`);
  }

  get taxonomyPredictionsEnabled(): boolean {
    return this.dynamicDialogPredictionEnabled;
  }

  get taxonomyPrioritiesList(): string {
    return this.dynamicDialogPrediction.join('-') || '-1';
  }

  getTaxonomyCooldown(offerId: string): number | undefined {
    return this.dynamicDialogOffersCooldowns.get(offerId);
  }
}
