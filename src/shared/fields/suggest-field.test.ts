import { Component, computed, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ReactiveFormsModule } from '@angular/forms';
import { SuggestField } from './suggest-field';
import { handedOver, Loaded } from '../../core/loadable';
import { onceChosen } from './options';
import { anyText, Suggest, suggestControl, Suggested, suggestions } from './suggestions';

// jsdom has no layout.
Element.prototype.scrollIntoView = () => undefined;

type Named = { Name: string };
const rows: Named[] = [{ Name: 'Cement OPC' }, { Name: 'Cement PPC' }];

@Component({
  imports: [ReactiveFormsModule, SuggestField],
  template: `
    <suggest-field label="Item" [formControl]="item" [suggest]="rule()" (picked)="picked = $event.Name" />
    <button>Save</button>
  `,
})
class Form {
  readonly item = suggestControl<Named>();
  readonly rule = signal<Suggest<Named>>(suggestions(() => rows, 'Name'));
  picked = '';
}

/** Without a text, the field is only opened and left. */
async function typeAndLeave(
  text: string | undefined,
  rule: Suggest<Named> = suggestions(() => rows, 'Name'),
  stored: Suggested<Named> | null = null,
) {
  const screen = TestBed.createComponent(Form);
  const form = screen.componentInstance;
  form.rule.set(rule);
  form.item.setValue(stored);
  document.body.append(screen.nativeElement);
  await screen.whenStable();
  const entry = (screen.nativeElement as HTMLElement).querySelector('textarea')!;
  const leave = async () => {
    entry.focus();
    (screen.nativeElement as HTMLElement).querySelector<HTMLElement>(':scope > button')!.focus();
    await screen.whenStable();
  };
  const type = async (typed: string) => {
    entry.focus();
    entry.value = typed;
    entry.dispatchEvent(new Event('input'));
    await leave();
  };
  if (text === undefined) await leave();
  else await type(text);
  return {
    screen,
    form,
    leave,
    type,
    complaint: () => screen.nativeElement.querySelector('[role=alert]')?.textContent,
  };
}

it.each([
  ['cement  opc', undefined, 'Cement OPC', false],
  ['cement', undefined, '', true],
  ['gravel', undefined, '', true],
  ['cement opc', 'stands', 'Cement OPC', false],
  ['cement', 'stands', '', true],
  ['gravel', 'stands', '', false],
  ['cement opc', 'has to go', '', true],
] as const)(
  '"%s", typed and left where it %s, picks "%s" and is refused: %s',
  async (text, unpicked, picked, refused) => {
    const { form, complaint } = await typeAndLeave(
      text,
      suggestions(() => rows, 'Name', { unpicked }),
    );
    expect(form.picked).toBe(picked);
    expect(complaint()).toBe(refused ? 'Please choose one of the suggestions' : undefined);
    expect(form.item.valid).toBe(!refused);
  },
);

it('takes back what it said of a text once any will do', async () => {
  const { screen, form, complaint } = await typeAndLeave('gravel');
  form.rule.set(anyText);
  await screen.whenStable();
  expect([complaint(), form.item.valid]).toEqual([undefined, true]);
});

it('judges a text by what the choice above offers, and not before that is made', async () => {
  const kind = signal<string | null>(null);
  const ofKind = handedOver(rows).part((all) => all.filter(({ Name }) => Name.startsWith(kind() ?? '?')));
  const rule = suggestions(onceChosen(kind, ofKind), 'Name');
  const { screen, form, leave, complaint } = await typeAndLeave('cement opc', rule);
  expect(complaint()).toBeUndefined();

  kind.set('Steel');
  await screen.whenStable();
  await leave();
  expect(complaint()).toBe('Please choose one of the suggestions');
  kind.set('Cement');
  await screen.whenStable();
  expect([complaint(), form.item.valid]).toEqual([undefined, true]);
  await leave();
  expect(form.picked).toBe('Cement OPC');
});

it.each([
  ['a picked row', { text: 'Cement OPC', row: rows[0] }],
  ['a row that is no longer listed', { text: 'Gravel', row: { Name: 'Gravel' } }],
])('takes back what was typed into %s, and sets nothing off', async (_, stored) => {
  const rule = suggestions(() => rows, 'Name');
  const { form, type, complaint } = await typeAndLeave(`${stored.text}x`, rule, stored);
  expect(complaint()).toBe('Please choose one of the suggestions');
  await type(`${stored.text} `);
  expect(form.item.value).toBe(stored);
  expect([form.picked, complaint()]).toEqual(['', undefined]);
});

it.each([
  ['Gravel', undefined, 'Gravel', undefined],
  ['cement opc', undefined, 'Cement OPC', rows[0]],
  ['gravel', 'GRAVEL', 'GRAVEL', undefined],
  ['Cement', 'Cement OPC', 'Cement OPC', rows[0]],
] as const)(
  'a name stored without a row, "%s", is with "%s" typed over it "%s"',
  async (stored, typed, text, row) => {
    const rule = suggestions(() => rows, 'Name', { unpicked: 'stands' });
    const { form } = await typeAndLeave(typed, rule, { text: stored });
    expect(form.item.value).toEqual(row ? { text, row } : { text });
    expect(form.item.valid).toBe(true);
  },
);

it('keeps a stored name that was erased, and nothing that was picked from another list', async () => {
  const list = signal(rows);
  const rule = suggestions(new Loaded(signal('there' as const), list), 'Name');
  const stored = { text: 'Gravel', row: { Name: 'Gravel' } };
  const { screen, form, type, complaint } = await typeAndLeave('', rule, stored);
  await type('gravel');
  expect(form.item.value).toBe(stored);
  await type('Cement OPC');
  await type('Cement O');
  list.set([{ Name: 'Steel' }]);
  await screen.whenStable();
  await type('Cement OPC');
  expect([form.item.value?.row, complaint()]).toEqual([undefined, 'Please choose one of the suggestions']);
});

it('picks a name that was typed before its list has come', async () => {
  const arrived = signal<Named[] | undefined>(undefined);
  const state = () => (arrived() ? 'there' : 'loading');
  const rule = suggestions(new Loaded(computed(state), arrived), 'Name');
  const { screen, form, complaint } = await typeAndLeave('cement ppc', rule);
  expect([form.picked, complaint()]).toEqual(['', undefined]);
  arrived.set(rows);
  await screen.whenStable();
  expect(form.picked).toBe('Cement PPC');
});
