/*
 * Loads the questions and answers of one past screening as plain text when the page is made, by
 * the historyId it was given; textOf gives the wording for an answer, a missing one included.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { KelmoraQuestionnaireServer } from '../../kelmora-questionnaire.server';

/** A screening that has been sent, to read. */
@Component({
  selector: 'km-questionnaire-review-page',
  imports: [AppSharedModule],
  templateUrl: './km-questionnaire-review.page.html',
})
export class KmQuestionnaireReviewPage {
  private readonly server = inject(KelmoraQuestionnaireServer);
  private readonly params =
    inject(AppNavController).getParams<'common-questionnaire/kelmora/km-questionnaire-review'>()!;

  readonly answers = loaded(() =>
    this.server
      .getPlainTextQuestionnaireContentByHistoryId(this.params.historyId)
      .pipe(map((content) => content?.questionList)),
  );

  constructor() {
    void this.answers.refresh();
  }

  /** The server writes some missing answers as a word. */
  textOf(answer?: string | number | null): string {
    const text = String(answer ?? '');
    // An answer of 0 becomes '0' and is kept, while undefined, null, an empty text and the word
    // 'null' all give 未填写.
    return text && text !== 'null' ? text : '未填写';
  }
}
