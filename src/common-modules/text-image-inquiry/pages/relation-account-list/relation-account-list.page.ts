/*
 * Lists the people for whom the patient may ask, and opens the inquiry form for the one chosen.
 * The list is fetched on each entry rather than once, so somebody just added appears on the way
 * back.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { ConsultationServer } from '../../consultation.server';
import type { RelationAccount } from '../../inquiry';

/** The people for whom the patient may ask. */
@Component({
  selector: 'relation-account-list-page',
  imports: [AppSharedModule],
  templateUrl: './relation-account-list.page.html',
})
export class RelationAccountListPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(ConsultationServer);

  /** The inquiry room that the inquiry will go to. */
  readonly circleId = this.appNavCtrl.getParams<'text-image-inquiry/relation-account-list'>()?.circleId;
  readonly list = loaded(() => this.server.getRelationAccount());

  ionViewWillEnter(): void {
    void this.list.refresh();
  }

  /**
   * The whole person goes along, since the form writes gender and age into its first line.
   */
  itemSelected(patient: RelationAccount): void {
    const { circleId } = this;
    const { userId } = patient;
    void this.appNavCtrl.push('text-image-inquiry/text-image-inquiry-create', { circleId, userId, patient });
  }

  /**
   * Passes no `circleId`: the page for adding somebody then closes after saving and returns here,
   * instead of going on to the inquiry form.
   */
  create(): void {
    void this.appNavCtrl.push('text-image-inquiry/relation-account-create');
  }
}
