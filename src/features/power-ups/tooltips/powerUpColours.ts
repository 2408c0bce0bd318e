export const HeatMapColors = { superChargeTitle: '#009402' } as const;
export const VisionColors = { blue: '#4708be' } as const;
export const SwapPlusColors = { blue: '#4708be', magenta: '#aB358d' } as const;
