import { Component, EventEmitter, Input, type OnChanges, Output, type SimpleChanges } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';

export interface FilterTab {
  label: string;
  /** Ties the tab to its options. */
  type: string;
  /** The tab's panel is open. */
  toggle?: boolean;
}

export interface FilterOption {
  label: string;
  /** The field to sort or filter by. An option with neither this nor `orderBy` leaves the list as it comes. */
  name?: string;
  orderBy?: 'asc' | 'desc';
  selected?: boolean;
}

export interface FilterSelection {
  type: string;
  selections: FilterOption[];
}

/** Tabs over a list; each opens a panel of options. The page applies what was chosen. */
@Component({
  selector: 'filters-sort-bar-component',
  imports: [IonIcon],
  templateUrl: './filters-sort-bar.component.html',
  styleUrl: './filters-sort-bar.component.css',
})
export class FiltersSortBarComponent implements OnChanges {
  @Input() tabBar: FilterTab[] = [{ label: '排序', type: 'sort' }];
  @Input() tabSelections: FilterSelection[] = [
    {
      type: 'sort',
      selections: [
        { label: '默认排序', selected: true },
        { label: '价格从低到高', name: 'price', orderBy: 'asc' },
        { label: '价格从高到低', name: 'price', orderBy: 'desc' },
      ],
    },
  ];
  /** Each time it becomes true, every group goes back to its default option. */
  @Input() resetBar = false;
  @Output() readonly triggerChange = new EventEmitter<{ type: string; data: FilterOption }>();
  /** Whether the panel is open, so that the page can keep the list below from scrolling. */
  @Output() readonly changeScroller = new EventEmitter<boolean>();

  visibleSelection = false;
  tabSelection?: FilterSelection;

  ngOnChanges({ resetBar }: SimpleChanges): void {
    if (!resetBar?.currentValue) return;
    for (const { selections } of this.tabSelections) {
      for (const option of selections) option.selected = isDefault(option);
    }
  }

  toggleSelections(tab: FilterTab): void {
    const opens = !tab.toggle;
    for (const each of this.tabBar) each.toggle = each === tab && opens;
    this.tabSelection = this.selectionOf(tab);
    this.visibleSelection = opens;
    this.changeScroller.emit(opens);
  }

  changeSelection(option: FilterOption): void {
    const { type, selections } = this.tabSelection!;
    for (const each of selections) each.selected = each === option;
    this.triggerChange.emit({ type, data: option });
    this.hiddenSelections();
  }

  hiddenSelections(): void {
    for (const tab of this.tabBar) tab.toggle = false;
    this.visibleSelection = false;
    this.changeScroller.emit(false);
  }

  /** The tab's own caption, or what was chosen in its panel. */
  extractTabLabel(tab: FilterTab): string {
    const chosen = this.selectionOf(tab)?.selections.find((option) => option.selected && !isDefault(option));
    return chosen?.label ?? tab.label;
  }

  private selectionOf({ type }: FilterTab): FilterSelection | undefined {
    return this.tabSelections.find((selection) => selection.type === type);
  }
}

const isDefault = ({ name, orderBy }: FilterOption) => !name && !orderBy;
