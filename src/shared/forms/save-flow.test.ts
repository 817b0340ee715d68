/*
 * Drives a real `SaveFlow` over a scripted screen. A test sets in `world` what the server replies,
 * whether the user agrees and whether the screen is open, then taps the buttons that `form`
 * returns. Server calls, toasts and the closing of the screen all land in `happened`, so one
 * comparison checks what took place and in which order. Since `world` is read at each call, a test
 * can change it between two taps and so play a failure and the next try.
 */
import { Loaded } from '../../core/loadable';
import { ErrorReply, isAboveZero } from '../../core/reply';
import { ScreenScope } from '../../core/screen-scope';
import { Notifier } from '../people/notify-users';
import { SaveFlow } from './save-flow';

/**
 * The texts are written out here rather than imported, so a changed wording in the constants fails
 * these tests.
 */
const WRONG = 'Something Went Wrong';
const MAY_BE_TWICE = 'No answer came. It may have been saved: if you send it again, it may be there twice.';
const LAST_STEP_MISSING = 'Saved, but the last step is still to be done. Please try again.';
const HANDED_ON = 'It was perhaps handed on before: its list shows whom it waits for.';
const HAND_ON_AGAIN = 'It is saved. No answer told whether it was handed on, too. Please send it again.';

/** A form with two buttons: "Submit" asks, saves and changes the status; "Draft" only saves. */
function form() {
  const happened: string[] = [];
  // By default everything succeeds: 7 passes `isAboveZero` as the id of a new record, and 1 is the
  // yes that `send` expects unless told otherwise.
  const world = {
    agrees: true,
    question: '',
    isOpen: true,
    answers: [] as unknown[],
    save: 7 as unknown,
    status: 1 as unknown,
    changes: 0,
  };
  const screen = {
    isOpen: () => world.isOpen,
    overlays: {
      // The overlays show nothing and return the promise of the work, so a failure reaches `send`
      // as it would without them.
      withOverlay: (_text: string, work: () => Promise<unknown>) => work(),
      whileNeeded: (_text: string, need: Promise<unknown>) => need,
      whileLoading: (_text: string, load: Promise<unknown>) => load,
    },
    get: () => ({
      confirm: async () => world.agrees,
      // Agreeing picks the first answer offered, which is the one to leave when `flow.leave` asks;
      // otherwise undefined stands for backing out.
      which: async (_header: string, message: string, [first]: string[]) => {
        world.question = message;
        return world.agrees ? first : undefined;
      },
    }),
    toast: (text: string) => void happened.push(text),
    tellChange: () => void world.changes++,
    bringIntoSight: () => undefined,
    onBackButton: () => undefined,
    publish: () => world.answers,
    closeSelf: () => void happened.push('closed'),
  } as unknown as ScreenScope;
  // The name is noted before the reply, so `happened` counts failed attempts too. An `ErrorReply`
  // is thrown as a failed request; anything else is returned, as from a server that answers with a
  // refusal.
  const call = (name: 'save' | 'status') => async () => {
    happened.push(name);
    if (world[name] instanceof ErrorReply) throw world[name];
    return world[name];
  };

  // The notifier is empty, so an action tested here can't call `flow.notify`.
  const flow = new SaveFlow(screen, {} as Notifier);
  const submit = flow.action(async () => {
    await flow.ask('Submit', 'Sure?');
    await flow.send('Saving', call('save'), { isDone: isAboveZero });
    await flow.afterSave(async () => {
      await flow.send('Approving', call('status'));
      flow.close();
    });
  });
  // Takes any reply for a yes except an `ErrorReply`, which `send` sorts out before it looks at
  // `isDone`.
  const draft = flow.action(
    async () => void (await flow.send('Saving', call('save'), { isDone: () => true })),
  );
  return { flow, submit, draft, world, happened };
}

// The failed save stops before `afterSave`, so nothing is half done and the second tap starts from
// the top. That one succeeds with '7': an id may come as text, while true and [7] are no ids.
it.each([
  ['The period is closed', 'The period is closed'],
  [new ErrorReply(400, 'The period is closed'), 'The period is closed'],
  [new ErrorReply(0), MAY_BE_TWICE],
  [new ErrorReply(0, undefined, true), WRONG],
  [new ErrorReply(500, '<html>Server Error</html>'), WRONG],
  [0, WRONG],
  ['{"Message":"An error has occurred."}', WRONG],
  ['-1', WRONG],
  [false, WRONG],
  [true, WRONG],
  [null, WRONG],
  [[7], WRONG],
])('a save that ends with %o says "%s" and can be tried again', async (reply, told) => {
  const { flow, submit, world, happened } = form();
  world.save = reply;
  await submit();
  expect(flow.state()).toBe('editing');
  world.save = '7';
  await submit();
  expect(happened).toEqual(['save', told, 'save', 'status', 'closed']);
});

// Here the error is returned, not thrown. If `isDone` were asked alone, it would say yes and the
// form would close over a record that was not saved.
it('takes a failure that is handed on as the reply for a failure, whatever the form takes for a yes', async () => {
  const { flow, happened } = form();
  await flow.action(async () => {
    await flow.send('Saving', async () => new ErrorReply(500), { isDone: () => true });
    flow.close();
  })();
  expect(happened).toEqual([WRONG]);
});

// The user declines from the second tap on, yet 'status' is sent again: the repeat starts inside
// `afterSave` and never reaches `ask`. 'save' stands in the list once, and the locked draft adds
// nothing.
it('repeats only what followed the save, without a question, and by no other button', async () => {
  const { flow, submit, draft, world, happened } = form();
  world.status = 'The workflow is closed';
  await submit();
  world.agrees = false;
  await submit();
  await draft();
  expect([flow.state(), submit.isLocked(), draft.isLocked()]).toEqual(['half done', false, true]);
  world.status = 1;
  await submit();
  expect(happened).toEqual([
    'save',
    'status',
    'The workflow is closed',
    'status',
    'The workflow is closed',
    'status',
    'closed',
  ]);
});

// The same refusal reads differently before and after the silence. At first 0 proves that the step
// is not done; after a lost answer it may mean that the step was done before.
it('never says that the last step is missing once its answer got lost', async () => {
  const { flow, submit, world, happened } = form();
  world.status = 0;
  await submit();
  expect(flow.standing()).toBe(LAST_STEP_MISSING);
  world.status = new ErrorReply(0);
  await submit();
  world.status = 0;
  await submit();
  expect([flow.standing(), happened]).toEqual([
    HANDED_ON,
    ['save', 'status', WRONG, 'status', HAND_ON_AGAIN, 'status', WRONG],
  ]);
  // With a doubt standing, the question must not claim that the record waits for nobody.
  await flow.leave();
  expect(world.question).toBe(
    'It is saved. No answer told whether it was handed on, too. Do you want to leave all the same?',
  );
});

// Only a reply that may hide a finished step raises a doubt: silence, or an error from 500 up
// except 503. A later refusal or error turns it into `HANDED_ON`, while a request that never went
// out leaves it as it was.
it.each([
  ['an error, then a refusal', [new ErrorReply(500), 0], HANDED_ON],
  ['an error each time', [new ErrorReply(500), new ErrorReply(500)], HANDED_ON],
  ['silence, then a refusal as an error', [new ErrorReply(0), new ErrorReply(400, 'Done before')], HANDED_ON],
  ['silence, then no connection', [new ErrorReply(0), new ErrorReply(0, undefined, true)], HAND_ON_AGAIN],
  ['an error', [new ErrorReply(500)], HAND_ON_AGAIN],
  ['a server that is down', [new ErrorReply(503), new ErrorReply(503)], LAST_STEP_MISSING],
  ['a refusal as an error', [new ErrorReply(400, 'Closed')], LAST_STEP_MISSING],
])('the last step answered by %s', async (_, replies, expected) => {
  const { flow, submit, world } = form();
  // The loop assigns each reply to `world.status` before it taps. The first tap saves as well; the
  // later ones repeat only the last step.
  for (world.status of replies) await submit();
  expect(flow.standing()).toBe(expected);
});

// The warning given to `afterSave` belongs between the state of the record and the closing
// question.
it.each([
  [0, 'It is saved, but waits for nobody until the last step is done.'],
  [new ErrorReply(0), 'It is saved. No answer told whether it was handed on, too.'],
])('warns who leaves after %o that it can no longer be sent', async (reply, state) => {
  const { flow, world } = form();
  const handOn = () =>
    flow.afterSave(async () => void (await flow.send('', async () => reply)), 'Now or never.');
  await flow.action(handOn)();
  await flow.leave();
  expect(world.question).toBe(`${state} Now or never. Do you want to leave all the same?`);
});

// Follows one doubt through four later actions. A declined question, an action that sends nothing
// and a refused save leave it standing; only the reply 1 to the last `send` clears it. As
// `tellsStanding` is set, the lost answer isn't toasted, and `happened` holds just 'save'.
it('says that no answer came until the server has done it: a refusal settles nothing', async () => {
  const { flow, submit, world, happened } = form();
  flow.tellsStanding = true;
  world.save = new ErrorReply(0);
  await submit();
  expect([flow.standing(), flow.state(), happened]).toEqual([MAY_BE_TWICE, 'editing', ['save']]);
  world.agrees = false;
  await submit();
  await flow.action(() => undefined)();
  expect(flow.standing()).toBe(MAY_BE_TWICE);
  Object.assign(world, { agrees: true, save: 'The number is taken' });
  await submit();
  expect(flow.standing()).toBe(MAY_BE_TWICE);
  await flow.action(async () => void (await flow.send('Saving', async () => 1)))();
  expect(flow.standing()).toBeUndefined();
});

// The user reads the general words, while `reportError` gets the very error that was thrown, once.
it('reports a mistake in the code that makes a record, and comes free', async () => {
  const report = vi.fn();
  vi.stubGlobal('reportError', report);
  const { flow, happened } = form();
  const mistake = new RangeError('Invalid time value');
  const save = flow.action(async () => void (await flow.send('Saving', () => Promise.reject(mistake))));
  await save();
  expect([happened, save.isLocked(), report.mock.calls]).toEqual([[WRONG], false, [[mistake]]]);
});

// The first tap sets `running` before it first waits, so the two others, called in the same turn,
// find their buttons locked. After `close` the state stays 'busy', which stops the fourth.
it('takes no second tap, neither while it sends nor while the screen closes', async () => {
  const { submit, draft, happened } = form();
  await Promise.all([submit(), submit(), draft()]);
  await submit();
  expect(happened).toEqual(['save', 'status', 'closed']);
});

// Both cases end in `ask`: it stops when the user declines, and also when he agrees on a screen
// that has closed meanwhile.
it.each([{ agrees: false }, { isOpen: false }])('sends nothing and comes free with %o', async (change) => {
  const { submit, world, happened } = form();
  Object.assign(world, change);
  await submit();
  expect([happened, submit.isLocked()]).toEqual([[], false]);
});

// The draft asks nothing, so here `send` itself has to notice the closed screen. The second half
// leaves after the save: the rest that is kept then lets the last step through.
it('sends nothing for who has left, and finishes what the server already has', async () => {
  const { draft, submit, world, happened } = form();
  world.isOpen = false;
  await draft();
  expect(happened).toEqual([]);

  world.isOpen = true;
  world.status = new ErrorReply(0);
  await submit();
  Object.assign(world, { isOpen: false, status: 1 });
  await submit();
  expect(happened).toEqual(['save', 'status', HAND_ON_AGAIN, 'status', 'closed']);
});

// An empty list means that no form was listening. The editor stays open then, as it does for
// false, so the row isn't lost; a listener that returns nothing has taken it.
it.each([
  [[true], ['closed']],
  [[undefined], ['closed']],
  [[false], []],
  [[], []],
])('a row editor whose form answers %j: %j', (answers, expected) => {
  const { flow, world, happened } = form();
  world.answers = answers;
  flow.handBack('toastMessage', 'a row');
  expect(happened).toEqual(expected);
});

it('backing out of a question with two named answers gives neither', async () => {
  const { flow, world, happened } = form();
  const ask = flow.action(async () => void happened.push(await flow.askWhich('', 'When?', 'Later', 'Now')));
  await ask();
  world.agrees = false;
  await ask();
  expect(happened).toEqual(['Later']);
});

// The screen closes while the approvers are being fetched and stays closed for the second action.
// Only `afterSave` makes the difference, as it records that the server has something to finish.
it('hands on what the server has also for who has left, and otherwise asks the server nothing more', async () => {
  const { flow, world, happened } = form();
  const approvers = async () => {
    world.isOpen = false;
    return { Table: [{ UserID: 3, UserName: 'Meera' }] };
  };
  const handOn = async () => {
    const { UserName } = await flow.chooseApprover({ approvers });
    happened.push(UserName);
  };
  await flow.action(handOn)();
  expect(happened).toEqual([]);
  await flow.action(() => flow.afterSave(handOn))();
  expect(happened).toEqual(['Meera']);
});

// A lost answer counts as a change, since the record may be there. The refusal goes through
// `submit` because the draft would take that text for a yes.
it.each([
  [7, 1],
  [new ErrorReply(0), 1],
  ['The period is closed', 0],
])('a save answered with %s tells the lists beneath %i times', async (reply, times) => {
  const { draft, submit, world } = form();
  world.save = reply;
  world.status = 'Refused';
  await (times ? draft() : submit());
  expect(world.changes).toBe(times);
});

it('asks before it leaves a record that waits for nobody', async () => {
  const { flow, submit, world, happened } = form();
  world.status = 0;
  await submit();
  world.agrees = false;
  await flow.leave();
  expect(happened).not.toContain('closed');
  world.agrees = true;
  await flow.leave();
  expect(happened).toContain('closed');
});

/** A load that has failed, and what becomes of it when it is asked for again. */
function load(answer: () => 'there' | 'failed', state = 'failed') {
  // A load never asked for stays so when its arrival is awaited; from other states it passes
  // through 'loading' for a turn and ends as `answer` says. `setOff` plays a load that another one
  // starts.
  const load = {
    state: () => state,
    hasArrived: () => state === 'there',
    arrival: async () => {
      if (state === 'not asked') return;
      state = 'loading';
      await Promise.resolve();
      state = answer();
    },
    setOff: () => void (state = 'loading'),
  };
  return load as unknown as Loaded<unknown> & { setOff: () => void };
}

// When both arrivals are first awaited, `stock` has not been asked for and returns at once. Then
// `unit` sets it off, so `need` has to look a second time or it would find `stock` still loading
// and stop.
it('waits for what a load sets off once it has arrived', async () => {
  const { flow, happened } = form();
  const stock = load(() => 'there', 'not asked');
  const unit = load(() => {
    stock.setOff();
    return 'there';
  });
  await flow.action(async () => {
    await flow.need(unit, stock);
    happened.push('save');
  })();
  expect(happened).toEqual(['save']);
});

// Each arrival here ends without the load having arrived. Waiting until it has would never finish,
// so `need` gives up after the second look and tells of the failure.
it('waits no more for a load that stays on its way, as on a screen that was left', async () => {
  const { flow, happened } = form();
  const left = {
    state: () => 'loading',
    hasArrived: () => false,
    arrival: () => new Promise((nextTurn) => setTimeout(nextTurn)),
  } as unknown as Loaded<unknown>;
  await flow.action(() => flow.need(left))();
  expect(happened).toEqual([WRONG]);
});

it('sends nothing while a typed text names nothing', async () => {
  const { flow, submit, happened } = form();
  let isSettled = false;
  // Nothing has to be loaded for this text, so `settle` alone decides. While it returns false, the
  // action ends before its first step and without a toast.
  flow.texts.add({ awaited: () => undefined, settle: () => isSettled });
  await submit();
  expect([happened, flow.state()]).toEqual([[], 'editing']);
  isSettled = true;
  await submit();
  expect(happened).toEqual(['save', 'status', 'closed']);
});

// With `once`, a lost answer locks both buttons, so the second tap adds no toast. A request that
// was not sent, or a refusal, leaves both free, and the same words come twice.
it.each([
  [new ErrorReply(0), ['No answer came. The list will show whether it was done.'], true],
  [new ErrorReply(0, undefined, true), [WRONG, WRONG], false],
  ['It waits for somebody else', ['It waits for somebody else', 'It waits for somebody else'], false],
])(
  'a decision that ends with %o is sent again only where the server has not taken it',
  async (reply, told, locked) => {
    const { flow, happened } = form();
    const send = async () => {
      if (reply instanceof ErrorReply) throw reply;
      return reply;
    };
    const [approve, disapprove] = [1, 2].map(() =>
      flow.action(async () => void (await flow.send('Approving', send, { once: true }))),
    );
    await approve();
    await disapprove();
    expect([happened, disapprove.isLocked()]).toEqual([told, locked]);
    // Even the locked form closes without a question, because no saved record is waiting for a
    // last step.
    await flow.leave();
    expect(happened.at(-1)).toBe('closed');
  },
);

// The load starts out as failed, so `need` has to fetch it again. If that fails too, the step
// after it must not run.
it.each([
  ['arrives in the end', true, ['save']],
  ['does not arrive', false, [WRONG]],
])('where what it needs %s', async (_, arrives, expected) => {
  const { flow, happened } = form();
  const needed = load(() => (arrives ? 'there' : 'failed'));
  await flow.action(async () => {
    await flow.need(needed);
    happened.push('save');
  })();
  expect(happened).toEqual(expected);
});
