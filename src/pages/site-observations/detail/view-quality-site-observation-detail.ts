/*
 * Joins the shared detail class and template to the quality side. The provider is essential: the
 * base class takes its service and its rules from it.
 */
import { Component } from '@angular/core';
import { qualitySide } from '../quality-side';
import { onSide } from '../side';
import { DETAIL_PARTS, ObservationDetail } from './observation-detail';

@Component({
  selector: 'page-ViewSiteObservationDetail',
  imports: [DETAIL_PARTS],
  templateUrl: './observation-detail.html',
  providers: [onSide(qualitySide)],
})
export default class ViewQualitySiteObservationDetail extends ObservationDetail {}
