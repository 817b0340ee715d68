/*
 * Drives the text field through its real input element and compares what the input shows with what
 * the control holds. `form` mounts the field in a small host form and returns the control, the
 * entry and two helpers, `type` and `reason`, which wait for the fixture to settle so that checks
 * see the rendered result.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { refuse } from './controls';
import { TextField } from './text-field';

@Component({
  imports: [ReactiveFormsModule, TextField],
  template: `<text-field label="Cost" [kind]="kind" [formControl]="control" [autocomplete]="autocomplete" />`,
})
class Form {
  kind: 'text' | 'number' | 'digits' | 'remarks' = 'text';
  autocomplete = 'off';
  control = new FormControl('', Validators.required);
}

async function form(settings: Partial<Form> = {}) {
  const fixture = TestBed.createComponent(Form);
  // Has to come before the first wait: `kind` decides which element is rendered, and `entry` is
  // looked up only once after it.
  Object.assign(fixture.componentInstance, settings);
  await fixture.whenStable();
  const page = fixture.nativeElement as HTMLElement;
  const entry = page.querySelector<HTMLInputElement>('input, textarea')!;
  return {
    control: fixture.componentInstance.control,
    entry,
    type: async (text: string) => {
      entry.value = text;
      entry.dispatchEvent(new Event('input'));
      await fixture.whenStable();
    },
    reason: async () => {
      await fixture.whenStable();
      return page.querySelector('.error')?.textContent;
    },
  };
}

// The columns are kind, typed, shown, held and valid. Shown and held may differ while typing:
// "1,250" stays in the input while the control has "1250". Blanks alone are held as "", so
// `Validators.required` fails.
it.each([
  ['number', '1,250', '1,250', '1250', true],
  ['number', '12,5', '12,5', '12.5', true],
  ['number', 'twelve', 'twelve', 'twelve', false],
  ['digits', '98765 432-10', '9876543210', '9876543210', true],
  ['text', '  ', '  ', '', false],
  ['text', 'Asha ', 'Asha ', 'Asha ', true],
  ['remarks', 'one\ntwo', 'one two', 'one two', true],
] as const)(
  'a field for a %s with "%s" typed shows "%s" and holds "%s"',
  async (kind, typed, shown, held, isValid) => {
    const { control, entry, type } = await form({ kind });
    await type(typed);
    expect([entry.value, control.value, control.valid]).toEqual([shown, held, isValid]);
    // Leaving the field writes the held text into it, so "12,5" turns into "12.5" and lone blanks
    // vanish.
    entry.dispatchEvent(new Event('blur'));
    expect(entry.value).toBe(held);
  },
);

it('selects a lone 0 at a tap, so that what is typed takes its place', async () => {
  const { entry, type } = await form({ kind: 'number' });
  for (const [text, selected] of [
    ['0', 1],
    ['10', 0],
  ] as const) {
    await type(text);
    // Collapses the selection first, so that only the tap can account for a selected character.
    // "10" is no zero and keeps the bare caret.
    entry.setSelectionRange(0, 0);
    entry.click();
    expect([entry.selectionStart, entry.selectionEnd]).toEqual([0, selected]);
  }
});

it('counts blanks where they belong to a name to sign in with', async () => {
  // With `autocomplete` other than "off", blanks are held as typed, and two of them satisfy
  // `Validators.required`.
  const { control, type } = await form({ autocomplete: 'username' });
  await type('  ');
  expect(control.valid).toBe(true);
});

it('tells what is wrong for as long as it is', async () => {
  const { control, type, reason } = await form({ kind: 'number' });
  await type('1.2.3');
  expect(await reason()).toBe('A number, such as 12.5');
  await type('1.2');
  expect(await reason()).toBeUndefined();
  // A refusal empties the control to null but leaves its reason standing, until the next typed
  // text clears it.
  refuse(control, 'This number is taken');
  expect([control.value, await reason()]).toEqual([null, 'This number is taken']);
  await type('7');
  expect(await reason()).toBeUndefined();
});
