/** For tests that draw whole screens: what the DOM of tests lacks. */
export function completeDom(): void {
  HTMLDialogElement.prototype.showModal = () => {};
  HTMLMediaElement.prototype.play = async () => {};
  HTMLMediaElement.prototype.pause = () => {};
  HTMLCanvasElement.prototype.getContext = () => null;
}
