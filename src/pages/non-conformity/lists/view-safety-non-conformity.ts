import { Component } from '@angular/core';
import { safetySide } from '../safety-side';
import { onSide } from '../side';
import { LIST_PARTS, NonConformityList } from './non-conformity-list';

@Component({
  selector: 'page-ViewSafetyNonConformity',
  imports: [LIST_PARTS],
  templateUrl: './non-conformity-list.html',
  providers: [onSide(safetySide)],
})
export default class ViewSafetyNonConformity extends NonConformityList {}
