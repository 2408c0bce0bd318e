/** What lies on the lilac ground of the club's chat. */
export const HubColors = {
  /** Below what members have written. */
  saidBack: '#DCD2EC',
  floatBack: '#BDA9E4',
  floatShadow: '#2C145A40',
  /** Around somebody who asks to come in. */
  knock: '#C9B6F2',
  name: '#5F34A8',
  announcement: ['#7A4CC2', '#6A3FB0'],
  /** In the head. */
  capsule: '#180C3C6B',
  online: '#5FD876',
} as const;
