import { Component, EventEmitter, Input, Output } from '@angular/core';

/** An evaluation, a report of one, or a plan; which fields are set depends on the list. */
interface HealthPlanCard {
  name?: string;
  startDate?: string;
  /** A finished evaluation names what it evaluated. */
  hmAssessmentInfo?: { name?: string };
  /** A plan of the user names the plan it follows. */
  plan?: { name?: string; startDate?: string };
}

/** Evaluation reports (type 1), evaluations to take (2) or plans (3) as cards under a heading. */
@Component({
  selector: 'health-evaluation-list-component',
  templateUrl: './health-evaluation-list.component.html',
  styleUrl: './health-evaluation-list.component.css',
})
export class HealthEvaluationListComponent<T extends HealthPlanCard> {
  @Input() items?: readonly T[] = [];
  /** The heading. Recommended plans are records of another shape than the user's own. */
  @Input() stateName?: string;
  @Input() type?: number | string;
  @Output() readonly childEvent = new EventEmitter<T>();

  navPlanReport(item: T): void {
    this.childEvent.emit(item);
  }

  textOf(item: T): { title?: string; startDate?: string } {
    switch (Number(this.type)) {
      case 1:
        return { title: item.hmAssessmentInfo?.name };
      case 3: {
        const plan = this.stateName === '推荐计划' ? item : item.plan;
        return { title: plan?.name, startDate: plan?.startDate };
      }
      default:
        return { title: item.name };
    }
  }
}
