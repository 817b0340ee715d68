/*
 * Puts the pending rate contracts on screen by giving the shared list component a screen scope and
 * the list settings from rateContracts(), where the contract-specific choices are made.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { PendingList } from '../../../shared/approvals/pending-list';
import { rateContracts } from './rate-contract';

/** The rate contracts that wait for the user's approval. */
@Component({
  selector: 'page-purchaseBillApprovals',
  imports: [PendingList],
  template: `<pending-list [screen]="screen" [settings]="list" />`,
})
export default class RateContractApprovals {
  protected readonly screen = screenScope('RateContractApprovals');
  /**
   * Must stay a field initializer or move to the constructor, because rateContracts() calls
   * inject().
   */
  protected readonly list = rateContracts().list;
}
