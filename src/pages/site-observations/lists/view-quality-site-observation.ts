import { Component } from '@angular/core';
import { qualitySide } from '../quality-side';
import { onSide } from '../side';
import { LIST_PARTS, ObservationList } from './observation-list';

@Component({
  selector: 'page-ViewSiteObservation',
  imports: [LIST_PARTS],
  templateUrl: './observation-list.html',
  providers: [onSide(qualitySide)],
})
export default class ViewQualitySiteObservation extends ObservationList {}
