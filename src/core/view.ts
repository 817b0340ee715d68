/** Runs whenever the app comes back into sight, or its connection comes. Returns what ends that. */
export function whenBack(work: (event: Event) => void): () => void {
  const resume = (event: Event) => document.hidden || work(event);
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
export function whenInView(element: HTMLElement, work: (event: Event) => void): () => void {
  const enter = (event: Event) => {
    if ((event.target as Node).contains(element)) work(event);
  };
  document.addEventListener('ionViewWillEnter', enter, true);
  const stopWaiting = whenBack((event) => element.closest('.ion-page-hidden') || work(event));
  return () => {
    document.removeEventListener('ionViewWillEnter', enter, true);
    stopWaiting();
  };
}
