/*
 * Lists point movements in the order they are given, each with its sign, its amount and the
 * balance. Gains and expenses differ by `transferType` alone, which decides both the sign and the
 * price look.
 */
import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { PointsFlowRecord } from '../../points';

/** Points that were given or spent, each with what was there then. */
@Component({
  selector: 'points-flow-component',
  imports: [AppSharedModule],
  template: `
    <ion-list class="card">
      @for (item of items; track $index) {
        <ion-item>
          <ion-label>
            {{ item.pointsTemplate }}
            <p>{{ item.time }}</p>
          </ion-label>
          <span slot="end">
            <strong [class.price]="!isGain(item)">{{ isGain(item) ? '+' : '-' }} {{ item.itemPoints }}</strong>
            <small>积分：{{ item.userPoints }}</small>
          </span>
        </ion-item>
      }
    </ion-list>
  `,
  styles: `
    strong {
      display: block;
      font-weight: 600;
    }
    small {
      color: var(--text-muted);
      font-size: var(--text-small);
    }
  `,
})
export class PointsFlowComponent {
  @Input({ required: true }) items!: readonly PointsFlowRecord[];

  /**
   * Takes 1 as a number or as text. Whatever else comes, a missing type included, counts as spent
   * and gets the minus sign.
   */
  isGain({ transferType }: PointsFlowRecord): boolean {
    return Number(transferType) === 1;
  }
}
