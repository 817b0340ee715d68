/*
 * Opens the shared entry form for quality observations; it differs from the safety form in the
 * side that it provides.
 */
import { Component } from '@angular/core';
import { qualitySide } from '../quality-side';
import { onSide } from '../side';
import { ENTRY_PARTS, ObservationForm } from './observation-form';

@Component({
  selector: 'page-AddSiteObservation',
  imports: [ENTRY_PARTS],
  templateUrl: './observation-form.html',
  providers: [onSide(qualitySide)],
})
export default class AddSiteQualityObservation extends ObservationForm {}
