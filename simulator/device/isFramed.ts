/** Whether the workbench has drawn a device around this page: only then are there system bars. */
export const isFramed = (): boolean => globalThis.frameElement?.getAttribute('data-framed') === 'true';
