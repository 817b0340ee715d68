import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ReactiveFormsModule } from '@angular/forms';
import { SuggestField } from './suggest-field';
import { handedOver } from '../../core/loadable';
import { onceChosen } from './options';
import { anyText, Suggest, suggestControl, suggestions } from './suggestions';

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

async function typeAndLeave(text: string, rule: Suggest<Named> = suggestions(() => rows, 'Name')) {
  const screen = TestBed.createComponent(Form);
  const form = screen.componentInstance;
  form.rule.set(rule);
  document.body.append(screen.nativeElement);
  await screen.whenStable();
  const entry = (screen.nativeElement as HTMLElement).querySelector('textarea')!;
  entry.focus();
  entry.value = text;
  entry.dispatchEvent(new Event('input'));
  const leave = async () => {
    entry.focus();
    (screen.nativeElement as HTMLElement).querySelector<HTMLElement>(':scope > button')!.focus();
    await screen.whenStable();
  };
  await leave();
  return {
    screen,
    form,
    leave,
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
