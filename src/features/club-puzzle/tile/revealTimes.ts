/** How a played guess turns over, letter by letter. All in milliseconds. */
export const kStagger = 150;
export const kReveal = 300;
export const kPulseOffset = 40;
export const kPulseUp = 110;
export const kPulseDown = 150;
