import { DestroyRef, ElementRef, EnvironmentInjector, inject, ProviderToken } from '@angular/core';
import { ERROR_MESSAGE } from '../constants/texts/common';
import { DeviceBackButton } from '../device/back-button';
import { EventBus, Handler } from './event-bus';
import { Navigation } from './navigation';
import { Overlays } from './overlays';
import { UserContext } from './records';
import { sameId, textOf } from './reply';
import { Arguments, Destination, ScreenName, to } from './screens';
import { Session } from './session';
import { Topic, Topics } from './topics';
import { whenInView } from './view';

export type ScreenScope = ReturnType<typeof screenScope>;

/** Published with the element of the screen from which a change was sent. */
export const SERVER_CHANGED = 'serverChanged';

/**
 * What every screen needs, and what must end with it. Called once by the screen's class, with its name,
 * by which tests and styles find the screen's element.
 */
export function screenScope(name: ScreenName) {
  const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const app = inject(EnvironmentInjector);
  const destroyed = inject(DestroyRef);
  const backButton = inject(DeviceBackButton);
  const bus = inject(EventBus);
  const navigation = inject(Navigation);
  const overlays = inject(Overlays);
  const session = inject(Session);
  const opener = session.user();

  element.dataset['screen'] = name;
  const isOpen = () => !destroyed.destroyed && !element.inert;
  const go = (destination: Destination) => {
    if (isOpen()) navigation.open(destination);
  };

  return {
    overlays,
    name,

    /** A service of the app that only some steps of some screens use, such as `Questions`. */
    get: <T>(service: ProviderToken<T>): T => app.get(service),
    publish: <T extends Topic>(topic: T, ...args: Topics[T]) => bus.publish(topic, ...args),

    /** False from the moment at which the user leaves the screen; replies may still arrive. */
    isOpen,

    /** Who opened the screen, also when somebody else has signed in since: what it sends is his. */
    user: () => {
      const current = session.user();
      return (opener && !sameId(current?.UserID, opener.UserID) ? opener : current) as UserContext;
    },

    /**
     * The server has taken a change from this screen, or may have: the lists beneath load again, and what was
     * opened there can't be opened until its new row has arrived.
     */
    tellChange: () => void bus.publish(SERVER_CHANGED, element),

    /** Why what was opened from the list beneath can't be decided on any more: as many answers as there are lists. */
    askListBeneath: () => bus.publish('decisionDue', element) as Promise<string | undefined>[],

    /** Shows the server's text where the reply or failure holds one; a text is shown as it is. */
    toast: (reply: unknown) => void bus.publish('toastMessage', textOf(reply) ?? ERROR_MESSAGE),

    /** A toast that stays a second longer. */
    longToast: (text: string) => void bus.publish('toastMsg', text),

    /** Scrolls to the first of these elements, once it is drawn: in something that has just opened, or far down a list. */
    bringIntoSight: (selector: string) => {
      bus.publish('wantedInSight', element);
      setTimeout(() => element.querySelector(selector)?.scrollIntoView({ block: 'center' }));
    },

    /** Handles a topic until the screen closes. */
    listen: <T extends Topic>(topic: T, handler: Handler<T>) =>
      destroyed.onDestroy(bus.subscribe(topic, handler)),

    /** Removes every handler of a topic, other screens' included. */
    silence: (topic: Topic) => bus.unsubscribe(topic),

    /**
     * Runs whenever the screen comes back into view, from one that covered it or with the whole app, and in view when the
     * connection comes.
     */
    onReturn: (work: () => void) => {
      let hasEntered = false;
      const enter = () => {
        if (hasEntered) work();
        hasEntered = true;
      };
      destroyed.onDestroy(whenInView(element, enter));
    },

    /** Wraps what a button does, so that a second tap does nothing while the first one is at work. */
    oneAtATime: (work: () => Promise<void>) => {
      let isRunning = false;
      return async () => {
        if (isRunning) return;
        isRunning = true;
        await work().finally(() => (isRunning = false));
      };
    },

    /** Runs once after a while, unless the screen has closed by then. */
    after: (ms: number, work: () => void) => {
      if (destroyed.destroyed) return;
      const timer = setTimeout(work, ms);
      destroyed.onDestroy(() => clearTimeout(timer));
    },

    /**
     * Takes each press of the phone's back button while the screen is in view, until the returned function is called
     * or the screen closes; none on a screen that has closed.
     * The action is handed what the press would have done without it.
     */
    onBackButton: (action: (goBack: () => void) => void) => {
      if (destroyed.destroyed) return () => undefined;
      const isCovered = () => element.classList.contains('ion-page-hidden');
      const end = backButton.take((goBack) => (isCovered() ? goBack() : action(goBack)));
      destroyed.onDestroy(end);
      return end;
    },

    open: <N extends ScreenName>(screen: N, ...parameters: Arguments<N>) => go(to(screen, ...parameters)),
    go,
    setRoot: <N extends ScreenName>(screen: N, ...parameters: Arguments<N>) => {
      if (!destroyed.destroyed) navigation.setRoot(screen, ...parameters);
    },

    changeHome: navigation.changeHome.bind(navigation),

    /** Closes this screen, also when another one covers it. */
    closeSelf: () => navigation.close(element),
  };
}
