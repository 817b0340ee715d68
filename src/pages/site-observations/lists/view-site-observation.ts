/*
 * Binds the shared observation list and its template to the safety side, which the inherited
 * fields inject as the component is created.
 */
import { Component } from '@angular/core';
import { ProjectList } from '../../../shared/projects/project-list';
import { safetySide } from '../safety-side';
import { onSide } from '../side';
import { ObservationList } from './observation-list';

@Component({
  selector: 'page-ViewSiteObservation',
  imports: [ProjectList],
  templateUrl: './observation-list.html',
  providers: [onSide(safetySide)],
})
export default class ViewSiteObservation extends ObservationList {}
