import type { LoggingService } from '../logging/LoggingService';

/** In characters of the stored texts. */
const kTotalLimit = 5 * 1024 * 1024;
const kBigBlob = 100 * 1024;

const inKilobytes = (characters: number): string => `${(characters / 1024).toFixed(2)} KB`;

/** How much each store keeps on the device, as measured at start. */
export class BlobSizes {
  private readonly sizes = new Map<string, number>();
  isTooLarge = false;
  largestKey = '';

  measure(texts: Readonly<Record<string, string | null>>): void {
    for (const [key, text] of Object.entries(texts)) this.sizes.set(key, text?.length ?? 0);
  }

  report(loggingService: LoggingService): void {
    const sizes = [...this.sizes].sort(([, a], [, b]) => b - a);
    const total = sizes.reduce((sum, [, size]) => sum + size, 0);
    const big = sizes.filter(([, size]) => size > kBigBlob);
    this.largestKey = sizes[0]?.[0] ?? '';
    loggingService.leaveBreadcrumb(`LocalStorage size: ${inKilobytes(total)}`, {
      biggest: big.map(([key, size]) => `${key}: ${inKilobytes(size)}`).join('\n'),
    });
    if (total < kTotalLimit) return;
    this.isTooLarge = true;
    loggingService.error('LocalStorageService blob size over 5 MB', `${inKilobytes(total)}. See breadcrumbs`);
  }
}
