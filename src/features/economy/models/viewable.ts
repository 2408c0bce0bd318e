import { action } from 'mobx';
import { lazyObservable, Model, serialisable, set } from '@/core/model';
import type { CustomizationSection } from './CustomizationSection';

/** An item that remembers in which sections of the inventory the player has seen it. */
export abstract class BaseViewableCustomizationModel extends Model {
  /** Absent until the first mark. */
  @serialisable(set()) @lazyObservable accessor viewedCustomizationSections:
    | ReadonlySet<CustomizationSection>
    | undefined;

  @action markViewed(section: CustomizationSection): void {
    if (this.hasBeenViewed(section)) return;
    this.viewedCustomizationSections = new Set([...(this.viewedCustomizationSections ?? []), section]);
  }

  hasBeenViewed(section: CustomizationSection): boolean {
    return this.viewedCustomizationSections?.has(section) ?? false;
  }

  @action clearViewedCustomizationSections(): void {
    if (this.viewedCustomizationSections?.size) this.viewedCustomizationSections = new Set();
  }
}

/** An item that counts as seen where another one does, such as a package with its product. */
export abstract class SecondaryViewableCustomizationModel extends Model {
  abstract getViewableCustomization(): BaseViewableCustomizationModel | undefined;

  markViewed(section: CustomizationSection): void {
    this.getViewableCustomization()?.markViewed(section);
  }

  hasBeenViewed(section: CustomizationSection): boolean {
    return this.getViewableCustomization()?.hasBeenViewed(section) ?? false;
  }
}
