import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ReactiveFormsModule } from '@angular/forms';
import { SuggestField } from './suggest-field';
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

async function typeAndLeave(text: string, unpicked?: 'stands' | 'has to go') {
  const screen = TestBed.createComponent(Form);
  const form = screen.componentInstance;
  form.rule.set(suggestions(() => rows, 'Name', { unpicked }));
  document.body.append(screen.nativeElement);
  await screen.whenStable();
  const entry = (screen.nativeElement as HTMLElement).querySelector('textarea')!;
  entry.focus();
  entry.value = text;
  entry.dispatchEvent(new Event('input'));
  (screen.nativeElement as HTMLElement).querySelector('button')!.focus();
  await screen.whenStable();
  return { screen, form, complaint: () => screen.nativeElement.querySelector('[role=alert]')?.textContent };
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
    const { form, complaint } = await typeAndLeave(text, unpicked);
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
