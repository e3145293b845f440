import { Component, Input, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import type { QuestionSummary, ViewerRole } from '../../question';

/** A question in a list. A tap opens its conversation. */
@Component({
  selector: 'question-list-item-component',
  imports: [AppSharedModule],
  templateUrl: './question-list-item.component.html',
  styleUrl: './question-list-item.component.css',
})
export class QuestionListItemComponent {
  private readonly appNavCtrl = inject(AppNavController);

  @Input() item?: QuestionSummary;
  @Input() viewerRole: ViewerRole = 'anonymous';

  /** Who is to answer, which concerns the community's owner as long as the question is open. */
  get assignment(): 'assigned' | 'waiting' | undefined {
    const { identity, questionState, assignedState } = this.item ?? {};
    if (`${identity}` !== '1' || `${questionState}` === '1') return undefined;
    return `${assignedState}` === '0' ? 'assigned' : `${assignedState}` === '1' ? 'waiting' : undefined;
  }

  routerQuestionDetail() {
    return this.appNavCtrl.push('group/question-detail', {
      conversationId: this.item?.conversationId,
      viewerRole: this.viewerRole,
    });
  }
}
