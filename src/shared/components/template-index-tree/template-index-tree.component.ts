import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { IonIcon } from '@ionic/angular/ion-icon';

/** A node of the tree of lab report templates: a category, a group in it, or a template that can be picked. */
export interface TemplateNode {
  id: number;
  parentId?: number | null;
  level?: number;
  reportId?: Id;
  reportName: string;
  children?: TemplateNode[];
  /** How many of its indexes the patient has values of. */
  hasSelectedNumber?: number;
  /** On categories: the one shown. Written by the tree. */
  tabsSelected?: boolean;
  /** On groups: folded. Written by the tree. */
  active?: boolean;
  /** On templates: marked. Written by the tree or the page. */
  selected?: boolean;
}

/** Categories on the left, the groups of the current one with their templates on the right. The page marks the templates. */
@Component({
  selector: 'template-index-tree-component',
  imports: [IonIcon],
  templateUrl: './template-index-tree.component.html',
  styleUrl: './template-index-tree.component.css',
})
export class TemplateIndexTreeComponent {
  @Input() tabs?: TemplateNode[];
  /** The groups shown; at first those of the first category. */
  @Input() items?: TemplateNode[];
  /** The ids of the templates that count as marked. */
  @Input() filterId?: Id[];
  /** The tapped template. */
  @Output() readonly childEvent = new EventEmitter<TemplateNode>();

  tabsHasSelected = false;

  tabsSelected(category: TemplateNode): void {
    this.tabsHasSelected = true;
    for (const tab of this.tabs ?? []) tab.tabsSelected = tab.id === category.id;
    if (this.filterId) {
      const marked = new Set(this.filterId.map(String));
      for (const template of category.children?.flatMap((group) => group.children ?? []) ?? []) {
        template.selected = marked.has(String(template.reportId));
      }
    }
    this.items = category.children;
  }

  itemSelected(node: TemplateNode): void {
    this.childEvent.emit(node);
  }

  getSelectedNum(list: TemplateNode[] = []): number {
    return list.filter(({ selected }) => selected).length;
  }
}
