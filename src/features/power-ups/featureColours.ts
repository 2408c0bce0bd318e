/** Power-ups. */
export const HeatMapColors = { superChargeTitle: '#009402' } as const;

export const WordStrengthColors = {
  dialogBarBackground: '#E8EFF6',
  dialogBarGradientStart: '#EBDD64',
  dialogBarGradientMid1: '#DADA32',
  dialogBarGradientMid2: '#B8E64F',
  dialogBarGradientEnd: '#89B620',
  dialogGoodLabel: '#898100',
  dialogGreatLabel: '#70831E',
  dialogAmazingLabel: '#557A02',
} as const;
