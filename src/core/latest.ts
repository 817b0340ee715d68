/**
 * For requests that may overtake each other: takes the reply of the latest one only.
 *
 *   private readonly showCounts = takeLatest((reply) => …);
 *   void this.showCounts(this.service.getCounts());
 */
export function takeLatest<T>(take: (reply: T) => void) {
  let latest = 0;
  return async (request: Promise<T>) => {
    const own = ++latest;
    const reply = await request;
    if (own === latest) take(reply);
  };
}
