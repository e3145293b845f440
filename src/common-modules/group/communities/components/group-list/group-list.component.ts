/*
 * Draws a row for each community with its picture, name and introduction, and hands the whole
 * tapped record to the parent, which decides what to open. It loads and changes nothing itself.
 */
import { Component, EventEmitter, Input, Output, booleanAttribute } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { ExpertCircle } from '../../community';

/** A plain list of communities. Tells the one that was tapped. */
@Component({
  selector: 'group-list-component',
  imports: [AppSharedModule],
  template: `
    <ion-list class="card">
      @for (item of articleGroups; track item.expertCircleId) {
        <ion-item button (click)="itemSelected(item)">
          <img slot="start" [src]="item.faceUrl" fallback="assets/imgs/default-diagram.png" alt="" />
          <ion-label>
            <h3>{{ item.name }}</h3>
            @if (showsHospital) {
              <p>{{ item.hospitalName }}</p>
            }
            <p [innerHTML]="item.introduce ?? '' | textToHtml"></p>
          </ion-label>
        </ion-item>
      }
    </ion-list>
  `,
})
export class GroupListComponent {
  /**
   * With null or undefined the list is drawn without rows. Rows are tracked by `expertCircleId`,
   * so an id should occur once in a list.
   */
  @Input() articleGroups?: ExpertCircle[] | null;
  /** For communities of several hospitals. */
  @Input({ transform: booleanAttribute }) showsHospital = false;
  /**
   * Carries the community itself, without the `handleName` wrapper that the sibling lists use.
   */
  @Output() readonly childEvent = new EventEmitter<ExpertCircle>();

  itemSelected(item: ExpertCircle): void {
    this.childEvent.emit(item);
  }
}
