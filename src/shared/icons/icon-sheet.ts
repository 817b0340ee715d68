import { Injectable } from '@angular/core';

/**
 * Puts the drawings of all icons into the page, once. Icons that point to the file itself make the browser read
 * it again whenever new ones appear.
 */
@Injectable({ providedIn: 'root' })
export class IconSheet {
  private adding?: Promise<unknown>;

  /** After a failure, the next icon tries again. */
  need() {
    this.adding ??= add().catch(() => (this.adding = undefined));
  }
}

async function add() {
  const text = await (await fetch('assets/icons.svg')).text();
  const sheet = new DOMParser().parseFromString(text, 'image/svg+xml').documentElement;
  if (!(sheet instanceof SVGSVGElement)) throw new Error('The answer holds no icons');
  sheet.style.display = 'none';
  document.body.append(sheet);
}
