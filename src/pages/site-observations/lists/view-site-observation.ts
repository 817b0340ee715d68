import { Component } from '@angular/core';
import { safetySide } from '../safety-side';
import { onSide } from '../side';
import { LIST_PARTS, ObservationList } from './observation-list';

@Component({
  selector: 'page-ViewSiteObservation',
  imports: [LIST_PARTS],
  templateUrl: './observation-list.html',
  providers: [onSide(safetySide)],
})
export default class ViewSiteObservation extends ObservationList {}
