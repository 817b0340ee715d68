import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { CardList } from './card-list';

it('a row that cannot be drawn is reported and costs no other card', async () => {
  const handleError = vi.fn();
  TestBed.configureTestingModule({ providers: [{ provide: ErrorHandler, useValue: { handleError } }] });
  const list = TestBed.createComponent(CardList);
  list.componentRef.setInput('rows', [{ name: 'Cement' }, { name: null }, { name: 'Steel' }]);
  list.componentRef.setInput('card', ({ name }: { name: string }) => [{ text: name.toUpperCase() }]);
  await list.whenStable();

  const cards = [...(list.nativeElement as HTMLElement).querySelectorAll('.card')];
  expect(cards.map((card) => card.textContent.trim())).toEqual(['CEMENT', 'Something Went Wrong', 'STEEL']);
  expect(handleError).toHaveBeenCalledOnce();
});
