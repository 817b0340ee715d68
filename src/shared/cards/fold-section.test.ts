/*
 * Taps a fold section inside a small host component and checks after each tap whether its
 * projected content is in the page.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FoldSection } from './fold-section';

@Component({
  imports: [FoldSection],
  template: `
    <fold-section heading="Readings" [foldsBy]="foldsBy()" [canOpen]="canOpen()">
      <button action>ADD</button>
      <p>A reading</p>
    </fold-section>
  `,
})
class Readings {
  readonly foldsBy = signal<'any tap' | 'heading'>('any tap');
  readonly canOpen = signal(true);
}

function draw() {
  const view = TestBed.createComponent(Readings);
  const page: HTMLElement = view.nativeElement;
  /** Whether the content shows after the tap. */
  const tap = (selector: string) => {
    // Brings signals set since the last tap into the section's inputs before the click; the second
    // call draws what the click changed.
    view.detectChanges();
    // The element must be on the page: a tap on "p" while the section is closed would throw.
    page.querySelector<HTMLElement>(selector)!.click();
    view.detectChanges();
    return !!page.querySelector('p');
  };
  return { settings: view.componentInstance, tap };
}

describe('a folding section', () => {
  it('folds at a tap on its content, but never by the button in its heading', () => {
    const { tap } = draw();
    // The taps run in order on one section, so each result starts from the one before: closed,
    // opened, still open, closed.
    expect(['[action]', '.heading', '[action]', 'p'].map(tap)).toEqual([false, true, true, false]);
  });

  it('can fold by its heading alone', () => {
    const { settings, tap } = draw();
    settings.foldsBy.set('heading');
    expect(['.heading', 'p', '.heading'].map(tap)).toEqual([true, true, false]);
  });

  it('stays open when it loses its rows, and once closed stays closed', () => {
    const { settings, tap } = draw();
    tap('.heading');
    settings.canOpen.set(false);
    // The tap on the button only shows that the section is still open.
    expect(['[action]', '.heading', '.heading'].map(tap)).toEqual([true, false, false]);
  });
});
