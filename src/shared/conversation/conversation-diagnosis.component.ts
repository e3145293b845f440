/*
 * Shows the result and the plan of an entry, each only where it is filled in, and offers the
 * patient up to two buttons. The component acts on nothing itself: a button sends its action's
 * name together with the entry through `childEvents`, and the parent decides what follows.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { TextToHtmlPipe } from '@shared/text/text-to-html.pipe';
import { AnswerType, type ConversationEntry } from './conversation';

/** The diagnosis in an entry, for those who may see it, and what the patient can do about it. */
@Component({
  selector: 'conversation-diagnosis-component',
  imports: [IonButton, TextToHtmlPipe],
  template: `
    @if (showContent && item) {
      @if (item.result) {
        <p><strong>诊断结果：</strong><span [innerHTML]="item.result | textToHtml"></span></p>
      }
      @if (item.plan) {
        <p><strong>治疗方案：</strong><span [innerHTML]="item.plan | textToHtml"></span></p>
      }
      @if (!roleType) {
        <div>
          @if (+item.answerType! === AnswerType.SmartDiagnosis) {
            <ion-button fill="outline" (click)="tell('routerInquiry')">补充诊疗</ion-button>
          }
          @if (item.drugInfoList?.length) {
            <ion-button fill="outline" (click)="tell('purchase')">前往药店 </ion-button>
          }
        </div>
      }
    }
  `,
  styles: `
    :host {
      white-space: normal;
    }
    p {
      margin: 0 0 8px;
    }
    p:last-child {
      margin: 0;
    }
    strong {
      display: block;
      font-weight: 600;
    }
    div {
      display: flex;
      flex-wrap: wrap;
      gap: 8px;
    }
    ion-button {
      min-height: 44px;
      margin: 0;
      font-size: 1rem;
    }
  `,
})
export class ConversationDiagnosisComponent {
  @Input() item?: ConversationEntry;
  /**
   * Off by default, so nothing appears, buttons included, until the parent allows it.
   */
  @Input() showContent = false;
  /** 0: the patient. */
  @Input() roleType = 0;
  @Output() readonly childEvents = new EventEmitter<{
    handleName: 'routerInquiry' | 'purchase';
    params: ConversationEntry;
  }>();

  /**
   * Templates reach only members of the class, hence the copy of the enum. The unary plus in the
   * comparison lets "4" match as well as 4; a missing type becomes NaN and matches nothing.
   */
  readonly AnswerType = AnswerType;

  tell(handleName: 'routerInquiry' | 'purchase'): void {
    // The assertion holds because the buttons exist only while `item` is set.
    this.childEvents.emit({ handleName, params: this.item! });
  }
}
