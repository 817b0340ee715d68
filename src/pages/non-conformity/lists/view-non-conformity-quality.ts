import { Component } from '@angular/core';
import { qualitySide } from '../quality-side';
import { onSide } from '../side';
import { LIST_PARTS, NonConformityList } from './non-conformity-list';

@Component({
  selector: 'page-ViewNonConformityQuality',
  imports: [LIST_PARTS],
  templateUrl: './non-conformity-list.html',
  providers: [onSide(qualitySide)],
})
export default class ViewNonConformityQuality extends NonConformityList {}
