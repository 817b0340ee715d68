/*
 * Binds the shared observation list and its template to the quality side, whose provider must be
 * present before the inherited fields inject SIDE.
 */
import { Component } from '@angular/core';
import { ProjectList } from '../../../shared/projects/project-list';
import { qualitySide } from '../quality-side';
import { onSide } from '../side';
import { ObservationList } from './observation-list';

@Component({
  selector: 'page-ViewSiteObservation',
  imports: [ProjectList],
  templateUrl: './observation-list.html',
  providers: [onSide(qualitySide)],
})
export default class ViewQualitySiteObservation extends ObservationList {}
