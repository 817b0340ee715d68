/** Runs whenever the app comes back into sight, or its connection comes. Returns what ends that. */
export function whenBack(work: () => void): () => void {
  const resume = () => document.hidden || work();
  document.addEventListener('visibilitychange', resume);
  window.addEventListener('online', resume);
  return () => {
    document.removeEventListener('visibilitychange', resume);
    window.removeEventListener('online', resume);
  };
}

/**
 * Runs whenever this element comes into view, with its screen or from under another one, and whenever the app is back while
 * it is in view. Returns what ends that.
 */
export function whenInView(element: HTMLElement, work: () => void): () => void {
  const enter = ({ target }: Event) => {
    if ((target as Node).contains(element)) work();
  };
  document.addEventListener('ionViewWillEnter', enter, true);
  const stopWaiting = whenBack(() => element.closest('.ion-page-hidden') || work());
  return () => {
    document.removeEventListener('ionViewWillEnter', enter, true);
    stopWaiting();
  };
}
