import { Component, EventEmitter, Input, Output } from '@angular/core';
import bandage from '@icons/bandage.svg';
import flask from '@icons/flask.svg';
import medkit from '@icons/medkit.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { AdviceTextComponent } from '@shared/components/advice-text/advice-text.component';
import type { KeywordLinkItem } from '@shared/keyword-links/knowledge-pages';
import type { PossibleDisease, SelfDiagnosisQuestion } from '../../question-answer.server';

export interface ResultEvent {
  type: 'treatment' | 'inspection';
  /** All diseases, also while only some of them show. */
  info: { data: PossibleDisease[]; backPage?: string };
}

const HIGH_RISK = 4;

/** What the self-diagnosis comes to: the possible diseases, and the ways on. */
@Component({
  selector: 'question-answer-final-component',
  imports: [AppSharedModule, AdviceTextComponent],
  templateUrl: './question-answer-final.component.html',
  styleUrl: './question-answer-final.component.css',
})
export class QuestionAnswerFinalComponent {
  @Input() data?: SelfDiagnosisQuestion;
  /** Handed on to the pages that the tiles open. */
  @Input() backPage?: string;
  @Output() readonly childEvent = new EventEmitter<ResultEvent>();
  @Output() readonly diseaseEvents = new EventEmitter<KeywordLinkItem>();

  readonly icons = { bandage, flask, medkit };
  /** Only diseases of high risk. */
  listShow = false;

  get diseases(): PossibleDisease[] {
    const all = this.data?.result_list ?? [];
    return this.listShow ? all.filter((disease) => this.isHighRisk(disease)) : all;
  }

  isHighRisk({ level }: PossibleDisease): boolean {
    return level === HIGH_RISK;
  }

  /** With one decimal. Words in place of a number stay as they are. */
  scoreText({ score }: PossibleDisease): string {
    if (!score) return '';
    const perCent = Number.parseFloat(String(score).replace('%', ''));
    // Rounds the number that is written there, which the computer's own is often a little below.
    return Number.isNaN(perCent) ? score : `${(Math.round(Number(`${perCent}e1`)) / 10).toFixed(1)}%`;
  }

  openPlan(type: ResultEvent['type']): void {
    this.childEvent.emit({ type, info: { data: this.data!.result_list!, backPage: this.backPage } });
  }

  openDisease({ name, tavimo_disease_id }: PossibleDisease): void {
    this.diseaseEvents.emit({ show_id: tavimo_disease_id, show_msg: name, type: 'disease' });
  }
}
