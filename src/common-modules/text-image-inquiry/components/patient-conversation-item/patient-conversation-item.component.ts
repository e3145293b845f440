/*
 * Sorts the entries of an inquiry into kinds for the template and passes taps on to the page.
 * Whenever an input changes, `ngOnChanges` runs every entry of `list` through `look` and replaces
 * `entries` with the results. Entries that the reader may not see are kept but marked as empty.
 * Taps leave through `childEvent`, which emits them unchanged.
 */
import { Component, EventEmitter, Input, type OnChanges, Output } from '@angular/core';
import reader from '@icons/reader-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { AudioPlayerComponent } from '@shared/components/audio-player/audio-player.component';
import { AttachmentCardComponent } from '@shared/conversation/attachment-card.component';
import { AnswerType, CircleType, type ConversationEntry } from '@shared/conversation/conversation';
import { ConversationContentComponent } from '@shared/conversation/conversation-content.component';
import { ConversationDiagnosisComponent } from '@shared/conversation/conversation-diagnosis.component';
import { ConversationQuestionnaireComponent } from '@shared/conversation/conversation-questionnaire.component';
import { InquiryQuestionComponent } from '@shared/conversation/inquiry-question.component';

/** What a tap within an entry asks of the page. */
export interface ChildEvent {
  handleName: 'purchase' | 'routerInquiry' | 'transferQuestionnaire' | 'transferArticle';
  params: ConversationEntry;
}

/**
 * Holds numbers, and `includes` compares strictly, so a type that came as a text has to be
 * converted before it is looked up.
 */
const diagnoses = [AnswerType.Diagnosis, AnswerType.InquiryDiagnosis, AnswerType.SmartDiagnosis];

/** The entries of an inquiry, oldest first. Pictures, diagnoses and questionnaires are for those who may see them. */
@Component({
  selector: 'patient-conversation-item-component',
  imports: [
    AppSharedModule,
    AttachmentCardComponent,
    AudioPlayerComponent,
    ConversationContentComponent,
    ConversationDiagnosisComponent,
    ConversationQuestionnaireComponent,
    InquiryQuestionComponent,
  ],
  templateUrl: './patient-conversation-item.component.html',
  styleUrl: '../../../../shared/conversation/entry-parts.css',
})
export class PatientConversationItemComponent implements OnChanges {
  @Input() list?: ConversationEntry[];
  @Input() circleType?: number;
  @Input() showContent = false;
  @Output() readonly childEvents = new EventEmitter<ChildEvent>();

  readonly AnswerType = AnswerType;
  readonly reader = reader;
  /**
   * The type follows from what `look` returns, so a field added there is known here too.
   */
  entries: ReturnType<PatientConversationItemComponent['look']>[] = [];

  /**
   * Runs for `showContent` as well as for `list`, which matters because `isEmpty` depends on both.
   * Entries pushed into the same array go unnoticed: the page has to set a new one.
   */
  ngOnChanges(): void {
    this.entries = (this.list ?? []).map((entry) => this.look(entry));
  }

  get isInquiryRoom(): boolean {
    // Converted, so that "2" and 2 count as the same type of circle.
    return Number(this.circleType) === CircleType.InquiryRoom;
  }

  childEvent(event: ChildEvent): void {
    this.childEvents.emit(event);
  }

  private look(entry: ConversationEntry) {
    // May come as a text; when it is absent this is NaN, which equals no answer type, and the
    // entry is judged by its `type` alone.
    const answerType = Number(entry.answerType);
    // The patient sends a questionnaire back in an entry of type "question".
    const isQuestionnaire = answerType === AnswerType.Questionnaire;
    // A questionnaire sent back has type "question" and would otherwise count as a question too.
    const isQuestion = entry.type === 'question' && !isQuestionnaire;
    const isDiagnosis = entry.type === 'answer' && diagnoses.includes(answerType);
    // Whatever answer is left over, such as a text, a recommended reply or an article. Everybody
    // may see these.
    const isPlain = entry.type === 'answer' && !isDiagnosis && !isQuestionnaire;
    // `pictures` is a copy without the text; the entry itself is not changed. `isEmpty` is true
    // for a diagnosis of type "3" when `showContent` is false, and false once it is true. Entries
    // of type "bot" that hold no questionnaire are empty for everybody.
    return {
      entry,
      answerType,
      isQuestionnaire,
      isQuestion,
      isDiagnosis,
      pictures: { ...entry, content: undefined },
      isEmpty: !isQuestion && !isPlain && !(this.showContent && (isDiagnosis || isQuestionnaire)),
    };
  }
}
