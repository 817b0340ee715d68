import { ReactiveFormsModule } from '@angular/forms';
import { IonButton } from '@ionic/angular/ion-button';
import { ChoiceField } from '../fields/choice-field';
import { DateField } from '../fields/date-field';
import { SuggestField } from '../fields/suggest-field';
import { TextField } from '../fields/text-field';
import { AppIcon } from '../icons/app-icon';
import { AddButton, CancelButton, SaveButton } from './form-buttons';
import { FormFrame } from './form-frame';
import { RowCard } from './row-card';

/** What the layout of nearly every form is made of: `imports: [FORM_PARTS]`. */
export const FORM_PARTS = [
  AddButton,
  AppIcon,
  CancelButton,
  ChoiceField,
  DateField,
  FormFrame,
  IonButton,
  ReactiveFormsModule,
  RowCard,
  SaveButton,
  SuggestField,
  TextField,
] as const;
