/*
 * Runs ApprovalSteps through whole decisions against a faked screen and faked server calls.
 * screenWith writes toasts, topics and closing into one list, so a test compares what happened and
 * in which order. The decisions come from the real approval, disapproval and reference, so the
 * search for the next approver runs along with them. Remarks that were kept outlive a screen: a
 * second screenWith with the same row finds what the first one left.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { CHANGED_MEANWHILE, NO_LONGER_LISTED } from '../../constants/texts/common';
import { ErrorReply } from '../../core/reply';
import { ScreenScope } from '../../core/screen-scope';
import { ApprovalSteps } from './approval-steps';
import { approval, Decision, disapproval, reference } from './decisions';
import { isEmptyTable, namesNoPeople } from './next-approver';

const WRONG = 'Something Went Wrong';
/**
 * Two people, because a single one would be taken without asking; only from two on does the user
 * get a choice to cancel.
 */
const two = {
  Table: [
    { UserID: 3, UserName: 'Rajesh', PlayerID: null },
    { UserID: 4, UserName: 'Kavita', PlayerID: null },
  ],
};

/** A screen with one button; `done` lists what it toasts, publishes and does. The user cancels every choice. */
function screenWith(decision: Decision, row = {}, user = () => ({ UserID: 7 })) {
  const done: string[] = [];
  // Handed out as the very array, so an answer pushed later is there when the list beneath is
  // asked.
  const beneath: Promise<string>[] = [];
  let isOpen = true;
  // Replaced as soon as ApprovalSteps is constructed, since its constructor registers with
  // onReturn.
  let comeBack = () => undefined as void;
  const screen = {
    isOpen: () => isOpen,
    overlays: {
      withOverlay: (_text: string, work: () => Promise<unknown>) => work(),
      whileNeeded: (_text: string, need: Promise<unknown>) => need,
      whileLoading: (_text: string, load: Promise<unknown>) => load,
    },
    // The answer is neither "nothing" nor an object with a pick, so the question ends without a
    // toast and without a person.
    get: () => ({ choose: async () => 'cancelled' }),
    toast: (text: string) => void done.push(text),
    user,
    tellChange: () => undefined,
    name: 'LogbookApprovalDetails',
    askListBeneath: () => beneath,
    onReturn: (work: () => void) => (comeBack = work),
    publish: (topic: string) => done.push(topic),
    closeSelf: () => void done.push('closed'),
  } as unknown as ScreenScope;
  const settings = { mayDecide: true, refreshTopic: 'LoadLogBooks' as const, decisions: [decision] };
  // The injection context is needed because ApprovalSteps injects its Notifier while it is
  // constructed. No details are passed, so a decision that is not ready has nothing to wait for.
  const steps = TestBed.runInInjectionContext(() => new ApprovalSteps(screen, signal(row), () => settings));
  /** The list beneath objects to what is open when the user is back. */
  const returnTo = async (objection: string) => {
    beneath.push(Promise.resolve(objection));
    comeBack();
    // Coming back starts work that hands out no promise, so the only way to know it has ended is
    // to wait for its traces.
    await vi.waitFor(() => expect(done).toEqual([objection, 'closed']));
  };
  return { steps, done, tap: () => steps.take(decision), leave: () => (isOpen = false), returnTo };
}

const answers = (reply: unknown) => vi.fn(async () => reply);
/**
 * A function, so that the rejection arises only when a call is made and somebody is there to catch
 * it.
 */
const fails = () => Promise.reject(new ErrorReply(500, 'Stack trace'));
/**
 * The tables of cases are built before any screen exists. Their rows call this variable when they
 * run, and the test sets it to its own screen first.
 */
let leave = async () => undefined as void;
/**
 * An empty table means that nobody comes next, so the id 0 is sent, and the reply 1 counts as
 * done. These mocks are shared, so a test that looks at the calls brings its own send.
 */
const usual = { approvers: answers({ Table: [] }), send: answers(1), done: 'Approved' };

it('sends once for two quick taps, then reloads the list and closes', async () => {
  const send = answers(1);
  const { tap, done } = screenWith(approval({ ...usual, send }));
  // The first tap locks the buttons before it awaits anything, so the second finds them locked and
  // returns.
  await Promise.all([tap(), tap()]);
  expect(send.mock.calls).toEqual([['', 0]]);
  expect(done).toEqual(['Approved', 'LoadLogBooks', 'closed']);
});

it('sends the remarks that were typed before the approver’s own record arrived anew', async () => {
  const send = answers(1);
  const user = signal({ UserID: 7 });
  const { steps, tap } = screenWith(approval({ ...usual, send }), {}, user);
  steps.remarks.set('Split the delivery');
  // A new object with equal content still counts as a change to a signal. The remarks survive
  // because they follow the row alone and look up kept ones untracked.
  user.set({ UserID: 7 });
  await tap();
  expect(send.mock.calls).toEqual([['Split the delivery', 0]]);
});

it.each([
  [CHANGED_MEANWHILE, 'Too dear'],
  [NO_LONGER_LISTED, undefined],
])('after "%s" the remarks on the item are %j', async (objection, kept) => {
  // Kept remarks are shared by all tests here, so each case gets a row of its own.
  const row = { ID: objection };
  const { steps, returnTo } = screenWith(approval(usual), row);
  steps.remarks.set('Too dear');
  await returnTo(objection);
  expect(screenWith(approval(usual), row).steps.remarks()).toBe(kept);
});

it('sends nothing of somebody who leaves while it finds out what must be known first', async () => {
  const send = answers(1);
  // Uses the leave that is declared below; that works because it runs only after the tap. The
  // delivery it returns is complete, so only the check for an open screen stops the sending.
  const prepare = async () => {
    leave();
    return { send };
  };
  const { tap, leave, done } = screenWith({ ...approval(usual), prepare });
  await tap();
  expect(send).not.toHaveBeenCalled();
  expect(done).toEqual([]);
});

it.each([
  ['an approver', approval({ ...usual, approvers: () => leave().then(fails) })],
  ['a referrer', reference({ candidates: () => leave().then(fails), send: answers(1) })],
])('tells nobody that %s could not be found for who has left', async (_, decision) => {
  const screen = screenWith(decision);
  leave = async () => void screen.leave();
  await screen.tap();
  expect(screen.done).toEqual([]);
});

// Without a rule of its own a question falls back to saysNobody. An ErrorReply is thrown before
// any rule is asked, and null is neither text nor a table, so both fail even with namesNoPeople.
it.each([
  ['No records in Details', undefined, true],
  [{ Table: [] }, undefined, true],
  ['The server is being maintained', undefined, false],
  [null, undefined, false],
  ['No records in Details', isEmptyTable, false],
  ['The server is being maintained', namesNoPeople, true],
  [null, namesNoPeople, false],
  [{ Message: 'An error has occurred.' }, namesNoPeople, false],
  [new ErrorReply(0), namesNoPeople, false],
])('the approvers %j with the rule %o end the workflow: %s', async (reply, nobody, ends) => {
  const send = answers(1);
  const { tap, done } = screenWith(approval({ ...usual, approvers: answers(reply), nobody, send }));
  await tap();
  expect(send.mock.calls).toEqual(ends ? [['', 0]] : []);
  expect(done[0]).toBe(ends ? 'Approved' : WRONG);
});

// With "use", -1 goes out as it is, while null has become 0 before. "nobody comes next" turns the
// same -1 into 0, and "stop" sends nothing.
it.each([
  ['use', -1, [['', -1]], 'Approved'],
  ['use', null, [['', 0]], 'Approved'],
  ['nobody comes next', -1, [['', 0]], 'Approved'],
  ['stop', -1, [], 'Approval Workflow not defined to approve this transaction'],
] as const)('an only next approver who is nobody: %s %s', async (onlyNobody, UserID, sent, toast) => {
  const approvers = answers({ Table: [{ UserID, UserName: '', PlayerID: null }] });
  const send = answers(1);
  const { tap, done } = screenWith(approval({ ...usual, approvers, onlyNobody, send }));
  await tap();
  expect(send.mock.calls).toEqual(sent);
  expect(done[0]).toBe(toast);
});

// In each case take ends before anything is sent, so another attempt cannot do the same thing
// twice.
it.each([
  ['the choice of an approver is cancelled', approval({ ...usual, approvers: answers(two) }), []],
  ['the approvers do not arrive', approval({ ...usual, approvers: fails }), [WRONG]],
  [
    'the choice of a referrer is cancelled',
    reference({ candidates: answers(two.Table), send: answers(1) }),
    [],
  ],
  ['the referrers do not arrive', reference({ candidates: answers('None'), send: answers(1) }), [WRONG]],
  ['the details are missing', approval({ ...usual, isReady: false }), [WRONG]],
])('frees the buttons when %s', async (_, decision, told) => {
  const { steps, tap, done } = screenWith(decision);
  await tap();
  expect(done).toEqual(told);
  expect(steps.disabled()).toBe(false);
});

// The reply that is an ErrorReply is refused although isDone accepts everything, because failures
// are sorted out first. The last column follows canTryAgain.
it.each([
  ['a refusal in words', { send: answers('Closed for the night') }, 'Closed for the night', true],
  ['a bare number', { send: answers(2) }, WRONG, true],
  ['a failed request', { send: fails }, WRONG, true],
  [
    'a failure that comes as the reply',
    { send: answers(new ErrorReply(500)), isDone: () => true },
    WRONG,
    true,
  ],
  ['a refusal that may be tried again', { send: answers(0), canTryAgain: true }, WRONG, false],
])('tells of %s and stays', async (_, settings, toast, isLocked) => {
  const { steps, tap, done } = screenWith(approval({ ...usual, ...settings }));
  await tap();
  expect(done).toEqual([toast]);
  expect(steps.disabled()).toBe(isLocked);
});

// A missing answer outweighs canTryAgain, since a second attempt might repeat what was already
// done. The words stand above the buttons instead of in a toast, so done stays empty.
it('locks the buttons for good where no answer tells whether it was done, and says so above them', async () => {
  const { steps, tap, done } = screenWith(
    approval({ ...usual, send: answers(new ErrorReply(0)), canTryAgain: true }),
  );
  await tap();
  expect([steps.standing(), steps.disabled(), done]).toEqual([
    'No answer came. The list will show whether it was done.',
    true,
    [],
  ]);
});

it('frees no button for what goes wrong after the server has done it', async () => {
  // take passes every failure but an ErrorReply to reportError, here the TypeError from isDone.
  vi.stubGlobal('reportError', vi.fn());
  const { steps, tap } = screenWith(
    approval({
      ...usual,
      isDone: () => {
        throw new TypeError();
      },
    }),
  );
  await tap();
  expect(steps.disabled()).toBe(true);
  vi.unstubAllGlobals();
});

it('begins with the remarks of an attempt that failed, also for the same row loaded anew', async () => {
  const row = { ID: 5 };
  const refused = disapproval({ send: answers('Closed for the night') });
  const { steps, tap } = screenWith(refused, row);
  steps.remarks.set('Too dear');
  await tap();
  // The copy is another object with the same content, as a reloaded list would hold it. The
  // remarks were kept before sending, and only a success forgets them.
  expect(screenWith(refused, { ...row }).steps.remarks()).toBe('Too dear');
  expect(screenWith(refused).steps.remarks()).toBeUndefined();
});

// Undefined means an untouched field, an empty string one that was emptied. Only takesEmptied
// tells them apart; without it both are refused before anything is sent.
it.each([
  [false, '', 'Please enter remarks'],
  [true, undefined, 'Please enter remarks'],
  [true, '', 'Disapproved'],
])(
  'a disapproval that takes emptied remarks (%s) answers %j with "%s"',
  async (takesEmptied, remarks, toast) => {
    const { steps, tap, done } = screenWith(
      disapproval({ send: answers(1), done: 'Disapproved', takesEmptied }),
    );
    steps.remarks.set(remarks);
    await tap();
    expect(done[0]).toBe(toast);
  },
);
