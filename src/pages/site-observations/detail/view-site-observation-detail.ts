/*
 * Joins the shared detail class and template to the safety side, whose provider gives the base
 * class its service and its rules.
 */
import { Component } from '@angular/core';
import { safetySide } from '../safety-side';
import { onSide } from '../side';
import { DETAIL_PARTS, ObservationDetail } from './observation-detail';

@Component({
  selector: 'page-ViewSiteObservationDetail',
  imports: [DETAIL_PARTS],
  templateUrl: './observation-detail.html',
  providers: [onSide(safetySide)],
})
export default class ViewSiteObservationDetail extends ObservationDetail {}
