/**
 * Runs whenever this element comes into view: with its screen, from under another one, or with the whole app. Returns what
 * ends that.
 */
export function whenInView(element: HTMLElement, work: () => void): () => void {
  const enter = ({ target }: Event) => {
    if ((target as Node).contains(element)) work();
  };
  const resume = () => {
    if (!document.hidden && !element.closest('.ion-page-hidden')) work();
  };
  document.addEventListener('ionViewWillEnter', enter, true);
  document.addEventListener('visibilitychange', resume);
  return () => {
    document.removeEventListener('ionViewWillEnter', enter, true);
    document.removeEventListener('visibilitychange', resume);
  };
}
