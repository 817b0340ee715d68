/*
 * Opens the shared entry form for safety observations; it differs from the quality form in the
 * side that it provides.
 */
import { Component } from '@angular/core';
import { safetySide } from '../safety-side';
import { onSide } from '../side';
import { ENTRY_PARTS, ObservationForm } from './observation-form';

@Component({
  selector: 'page-AddSiteObservation',
  imports: [ENTRY_PARTS],
  templateUrl: './observation-form.html',
  providers: [onSide(safetySide)],
})
export default class AddSiteObservation extends ObservationForm {}
