import { Component, Input } from '@angular/core';
import { ProgressRingComponent } from './progress-ring.component';

const gradePictures: Record<string, string> = {
  优秀: 'excellent',
  良好: 'good',
  尚可: 'passable',
  需努力: 'hard',
};

/** How far a plan has come: the tasks done, the days carried out, and how it stands or ended. */
@Component({
  selector: 'health-completion-status-component',
  imports: [ProgressRingComponent],
  templateUrl: './health-completion-status.component.html',
  styleUrl: './health-completion-status.component.css',
})
export class HealthCompletionStatusComponent {
  /** Tasks done and in all, such as "3/12". */
  @Input() taskComplete?: string;
  @Input() current?: number | string | null;
  @Input() max?: number | string | null;
  /** Days carried out and in all, written the same way. */
  @Input() executionDays?: string;
  /** "DOING", "FINISH" or "CANCEL". */
  @Input() completeState?: string;
  /** The grade of a finished plan. */
  @Input() completionStatus?: string;

  get hasRing(): boolean {
    return this.current !== undefined && this.current !== null && this.current !== '';
  }

  get gradePicture(): string | undefined {
    const name = gradePictures[this.completionStatus ?? ''];
    return name && `assets/imgs/grade/${name}.svg`;
  }

  getExecutionDay(part: 0 | 1): string | undefined {
    return this.executionDays?.split('/')[part];
  }
}
