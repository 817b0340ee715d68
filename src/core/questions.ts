import { inject, Injectable, Injector, Type } from '@angular/core';
import { ActionSheetController } from '@ionic/angular/action-sheet-controller';
import { AlertController } from '@ionic/angular/alert-controller';
import { ModalController } from '@ionic/angular/modal-controller';
import type { AlertOptions, Components } from '@ionic/core';
import { close } from 'ionicons/icons';
import { CANCEL, OK, SUBMIT } from '../constants/texts/common';
import { Option, Overlays } from './overlays';

/**
 * Asks the user. Its code comes with that of the screens that ask: a form that could not fetch it then could not be
 * sent.
 */
@Injectable({ providedIn: 'root' })
export class Questions {
  private readonly actionSheets = inject(ActionSheetController);
  private readonly alerts = inject(AlertController);
  private readonly injector = inject(Injector);
  private readonly overlays = inject(Overlays);

  /** Shows a text until the user has read it. */
  async tell(header: string, message?: string) {
    await this.alert({ header, message, buttons: [OK] });
  }

  /** Asks a question; true for the agreeing button. */
  async confirm(header: string, message: string, agree = OK, decline = CANCEL): Promise<boolean> {
    const { role } = await this.alert({ header, message, buttons: cancelOr(agree, decline) });
    return role === 'yes';
  }

  /** Asks a question with several answers, none of which is "Cancel"; nothing when the user backs out. */
  async which<Answer extends string>(header: string, message: string, answers: Answer[]) {
    const buttons = answers.map((text) => ({ text, role: `answer ${text}` }));
    const { role } = await this.alert({ header, message, buttons });
    return answers.find((_, i) => buttons[i].role === role);
  }

  /**
   * Offers a choice among options. "cancelled" when the user backed out, "nothing" when he submitted
   * without choosing.
   */
  async choose<T>(
    header: string,
    message: string | undefined,
    options: Option<T>[],
    agree = SUBMIT,
    decline = CANCEL,
  ): Promise<{ chosen: T } | 'cancelled' | 'nothing'> {
    const { role, data } = await this.alert({
      header,
      message,
      inputs: options.map((option, i) => ({
        type: 'radio' as const,
        name: 'approverOptions',
        label: option.label,
        value: i,
      })),
      buttons: cancelOr(agree, decline),
    });
    if (role !== 'yes') return 'cancelled';
    const index = (data as { values?: number } | undefined)?.values;
    return index === undefined ? 'nothing' : { chosen: options[index].value };
  }

  /** Offers actions at the foot of the screen; nothing when the user backs out. */
  async offer<T>(header: string, actions: (Option<T> & { icon: string })[]): Promise<T | undefined> {
    const buttons = [
      ...actions.map(({ label, icon, value }) => ({ text: label, icon, data: value })),
      { text: CANCEL, icon: close, role: 'cancel' },
    ];
    const { data } = await this.ask<T>(() => this.actionSheets.create({ header, buttons }));
    return data;
  }

  /** Opens a component over the screen; gives what it closed its modal with. */
  async dialog<T>(component: Type<unknown>, inputs: Record<string, unknown>): Promise<T | undefined> {
    const { data } = await this.ask<T>(() =>
      this.injector.get(ModalController).create({ component, componentProps: inputs }),
    );
    return data;
  }

  private alert(options: AlertOptions) {
    return this.ask(() => this.alerts.create(options));
  }

  private async ask<T>(create: () => Promise<Pick<Components.IonAlert, 'present' | 'onDidDismiss'>>) {
    const question = await this.overlays.untilAsked(async () => {
      const created = await create();
      await created.present();
      return created;
    });
    return question.onDidDismiss<T>();
  }
}

const cancelOr = (agree: string, decline: string) => [
  { text: decline, role: 'cancel' },
  { text: agree, role: 'yes' },
];
