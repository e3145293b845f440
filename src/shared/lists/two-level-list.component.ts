import {
  Component,
  ElementRef,
  EventEmitter,
  Input,
  type OnChanges,
  Output,
  type SimpleChanges,
  ViewChild,
} from '@angular/core';
import { IonBadge } from '@ionic/angular/ion-badge';
import { IonIcon } from '@ionic/angular/ion-icon';

/**
 * Groups at the left, and at the right whatever the selected one holds. Fills the page's content; each side scrolls by
 * itself, so that a group far down has its rows beside it. A page's style sheet may say how wide the groups are, by
 * `--groups-width`:
 *
 *     <two-level-list [groups]="groups" key="name" [(selected)]="selected">
 *       <ion-list> @for (department of selected.departments; track department.id) { … } </ion-list>
 *     </two-level-list>
 */
@Component({
  selector: 'two-level-list',
  imports: [IonBadge, IonIcon],
  template: `
    <div #groupColumn class="groups">
      @for (group of groups; track group) {
        <button
          type="button"
          [attr.aria-pressed]="group === selected"
          (click)="selectedChange.emit(group); rowColumn.scrollTop = 0"
        >
          @if (icon) {
            <ion-icon [icon]="icon" aria-hidden="true" />
          }
          {{ group[key] }}
          @if (count?.(group); as number) {
            <ion-badge color="danger">{{ number }}</ion-badge>
          }
        </button>
      }
    </div>
    <div #rowColumn><ng-content /></div>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(6rem, var(--groups-width, 32%)) minmax(0, 1fr);
      height: 100%;
      background: var(--surface);
    }
    :host > div {
      overflow-y: auto;
      overscroll-behavior: contain;
    }
    .groups {
      background: var(--ground);
    }
    .groups > button {
      display: block;
      width: 100%;
      min-height: 52px;
      padding: 8px 12px;
      overflow-wrap: anywhere;
      text-align: start;
    }
    .groups > button[aria-pressed='true'] {
      background: var(--surface);
      color: var(--accent);
      font-weight: 600;
    }
    ion-icon {
      display: block;
      margin: 0 auto 4px;
      color: var(--text-muted);
      font-size: 24px;
    }
    [aria-pressed='true'] > ion-icon {
      color: inherit;
    }
    .groups > button:has(ion-icon) {
      text-align: center;
    }
  `,
})
export class TwoLevelListComponent<T> implements OnChanges {
  @Input({ required: true }) groups!: readonly T[];
  /** The field that holds a group's name. */
  @Input({ required: true }) key!: keyof T;
  /** Stands above every group's name. */
  @Input() icon?: string;
  /** How many of a group's rows the user has ticked, say; 0 is not shown. */
  @Input() count?: (group: T) => number;
  @Input() selected?: T;
  @Output() readonly selectedChange = new EventEmitter<T>();

  @ViewChild('groupColumn', { static: true }) private readonly groupColumn!: ElementRef<HTMLElement>;
  @ViewChild('rowColumn', { static: true }) private readonly rowColumn!: ElementRef<HTMLElement>;

  ngOnChanges({ groups, selected }: SimpleChanges): void {
    if (groups) this.groupColumn.nativeElement.scrollTop = 0;
    if (selected) this.rowColumn.nativeElement.scrollTop = 0;
  }
}
