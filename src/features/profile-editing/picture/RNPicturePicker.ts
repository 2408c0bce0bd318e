/** The device's photos and its camera. */
export interface RNPicturePicker {
  /**
   * Lets the player pick or take a photo. Answers the middle of it as a new square JPEG in base64, of `side` pixels at
   * most. The photo's own file tells where and when it was taken: none of that may come along. Null when the player has
   * cancelled, or has not let the app at their photos.
   */
  pickSquarePicture(source: 'gallery' | 'camera', side: number): Promise<string | null>;
}
