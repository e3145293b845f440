/*
 * Shows the patient's inquiries in a paged list, filtered by whether they are answered. The chosen
 * state is held twice, in `state` for the page and as the query of the list, and `stateFilter`
 * moves both together. News of a payment reloads the list, and a tap opens the conversation.
 */
import { Component, type OnInit, inject } from '@angular/core';
import { whenPublished } from '@core/events/when-published';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { ConsultationItemComponent } from '../../components/consultation-item/consultation-item.component';
import { ConsultationServer } from '../../consultation.server';
import type { PatientConsultation } from '../../inquiry';

const ANSWERED = 1;

/** The patient's own inquiries, those with an answer or those without. */
@Component({
  selector: 'consultation-list-page',
  imports: [AppSharedModule, ConsultationItemComponent],
  templateUrl: './consultation-list.page.html',
})
export class ConsultationListPage implements OnInit {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(ConsultationServer);

  /** 0: not answered. */
  state = ANSWERED;
  /**
   * The loader gets the state as its query argument and doesn't read `this.state`; both start from
   * `ANSWERED`, so the first load matches the filter.
   */
  readonly consultations = pagedList((page, state: number) => this.server.consultationList({ state, ...page }), {
    query: ANSWERED,
  });

  constructor() {
    // `ngOnInit` doesn't run again for a page that stays open, so a payment has to trigger the
    // reload itself.
    whenPublished('payment:news', () => this.consultations.refresh());
  }

  /** Once: on the way back from an inquiry, the patient goes on where the list was left. */
  ngOnInit(): void {
    void this.consultations.refresh();
  }

  stateFilter(state: number): void {
    // Choosing the current filter again keeps the list and its position.
    if (state === this.state) return;
    this.state = state;
    this.consultations.forget();
    void this.consultations.search(state);
  }

  consultationSelected({ conversationId }: PatientConsultation) {
    return this.appNavCtrl.push('group/question-detail', { conversationId });
  }
}
