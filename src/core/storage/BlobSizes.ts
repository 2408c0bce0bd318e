import type { LoggingService } from '../logging/LoggingService';

/** In characters of the stored texts. */
const kTotalLimit = 5 * 1024 * 1024;
const kBigBlob = 100 * 1024;

const inKilobytes = (characters: number): string => `${(characters / 1024).toFixed(2)} KB`;

/** How much each store keeps on the device, as measured at start. */
export class BlobSizes {
  private sizes: readonly { readonly key: string; readonly size: number }[] = [];
  isTooLarge = false;
  largestKey = '';

  measure(texts: Readonly<Record<string, string | null>>): void {
    const sizes = Object.entries(texts).map(([key, text]) => ({ key, size: text?.length ?? 0 }));
    this.sizes = sizes.sort((a, b) => b.size - a.size);
  }

  report(loggingService: LoggingService): void {
    const total = this.sizes.reduce((sum, { size }) => sum + size, 0);
    const big = this.sizes.filter(({ size }) => size > kBigBlob);
    this.largestKey = this.sizes[0]?.key ?? '';
    loggingService.leaveBreadcrumb(`LocalStorage size: ${inKilobytes(total)}`, {
      biggest: big.map(({ key, size }) => `${key}: ${inKilobytes(size)}`).join('\n'),
    });
    if (total < kTotalLimit) return;
    this.isTooLarge = true;
    loggingService.error('LocalStorageService blob size over 5 MB', `${inKilobytes(total)}. See breadcrumbs`);
  }
}
