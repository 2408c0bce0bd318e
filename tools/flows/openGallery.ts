import type { Page } from 'playwright-core';
import type { Stage } from './flow.ts';

/** A page of the gallery, as a small phone shows it. */
export async function openGallery({ open }: Stage, group: string): Promise<Page> {
  const { page } = await open('Phone', { pace: 1 });
  await page.setViewportSize({ width: 360, height: 640 });
  await page.goto(`/app.html?device=a&gallery=${group}`);
  await page.getByText(group, { exact: true }).first().waitFor();
  return page;
}
