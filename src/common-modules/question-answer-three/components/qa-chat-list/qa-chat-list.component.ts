/*
 * Turns taps on the options of a triage question into events for the parent. A single choice
 * answers at once through `choose`; several are ticked with `toggle` and answered together by
 * `confirm`. Both end in `answer`, which marks the question and emits. The component writes
 * `checked` and `hide` into the parent's own entries, and leaves adding new ones to the parent.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { ENVIRONMENT } from '@core/environment/environment';
import type { Id } from '@core/http/server-reply';
import { ToastUtils } from '@core/overlays/toast-utils';
import arrowDown from '@icons/arrow-down.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { AdviceTextComponent } from '@shared/components/advice-text/advice-text.component';
import stethoscope from '@theme/icons/stethoscope.svg';
import type { TriageDepartment, TriageItem, TriageOption } from '../../question-answer-three.server';

/** What the user has answered. */
interface UserBubble {
  roleType: 0;
  content: string;
}

export type TriageEntry = UserBubble | TriageItem;

export type TriageEvent =
  | { name: 'parSelected'; data: { name: string }; qid?: Id; type: string }
  | { name: 'resultSelected'; data: TriageDepartment };

/** Excludes every other option. */
const NONE = '都没有';

/** The triage as a conversation: the server's entries, and the user's choices among them. */
@Component({
  selector: 'qa-chat-list-component',
  imports: [AppSharedModule, AdviceTextComponent],
  templateUrl: './qa-chat-list.component.html',
  styleUrl: './qa-chat-list.component.css',
})
export class QaChatListComponent {
  private readonly toastUtils = inject(ToastUtils);
  readonly showsIntroductions = !inject(ENVIRONMENT).production;
  readonly icons = { arrowDown, stethoscope };

  /** Oldest first. Answered questions and ticked options are marked in the entries themselves. */
  @Input({ required: true }) items!: TriageEntry[];
  @Output() readonly childEvent = new EventEmitter<TriageEvent>();

  choose(question: TriageItem, { name }: TriageOption): void {
    this.answer(question, name);
  }

  toggle({ options }: TriageItem, option: TriageOption): void {
    for (const other of options!) {
      // True when exactly one of the two is `NONE`. Ticking it clears the others; ticking another
      // option clears only `NONE`. The tapped option never differs from itself, so its own tick
      // survives until the flip below.
      if ((option.name === NONE) !== (other.name === NONE)) other.checked = false;
    }
    option.checked = !option.checked;
  }

  confirm(question: TriageItem): void {
    // The names follow the order of the options, not of the taps, and reach the parent as one
    // string with commas between them.
    const names = question.options!.filter(({ checked }) => checked).map(({ name }) => name);
    if (names.length) this.answer(question, names.join(','));
    else void this.toastUtils.showToast('请选择选项');
  }

  private answer(question: TriageItem, name: string): void {
    // Marked before the event goes out, because `emit` runs the parent's handler at once and it
    // should find the question already answered.
    question.hide = true;
    this.childEvent.emit({ name: 'parSelected', data: { name }, qid: question.qid, type: question.layout_type });
  }
}
