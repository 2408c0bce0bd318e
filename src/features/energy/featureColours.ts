/** The refill and the meter of tickets. */
export const EnergyColors = { meterGround: '#18104275', soloSeriesHeader: ['#6B3396', '#5243A8'] } as const;
