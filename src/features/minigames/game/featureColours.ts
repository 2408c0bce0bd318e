/** Around the boards. What belongs to one event comes with it. */
export const BoardColors = {
  frameEdge: '#FFFFFF3D',
  frameShadow: '#00000059',
  /** Letters that are found, and words. */
  letterPlace: '#03212940',
  word: ['#C6EE68', '#8FC035'],
  wordText: '#26390A',
  check: '#24803C',
  /** What holds the counters. */
  panelOnDark: '#0321294D',
  panelBackOnLight: '#BE6E323D',
  /** On the page of a won stage. */
  ribbon: ['#FFE28A', '#FFB42C'],
  ribbonBack: '#B5650C',
  ribbonText: '#5A2A06',
  rewardBack: '#8FC6CB',
} as const;
