let frame = 0;

/** Scrolls sideways within a given time, which the browser's own smooth scrolling does not take. */
export function glide(element: HTMLElement, left: number, ms: number) {
  cancelAnimationFrame(frame);
  const from = element.scrollLeft;
  const start = performance.now();
  element.style.scrollSnapType = 'none';
  const step = (now: number) => {
    const part = Math.min(1, (now - start) / ms);
    element.scrollLeft = from + (left - from) * (1 - (1 - part) ** 3);
    if (part < 1) frame = requestAnimationFrame(step);
    else element.style.scrollSnapType = '';
  };
  frame = requestAnimationFrame(step);
}
