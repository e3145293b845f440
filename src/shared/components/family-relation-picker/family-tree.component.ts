import { Component, Input, type OnInit, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import type { RelationNode } from './relation-trees';

/** Chooses a relation group by group. Opened as a modal, which closes with the chosen `RelationNode`. */
@Component({
  selector: 'family-tree-component',
  imports: [AppSharedModule],
  templateUrl: './family-tree.component.html',
  styleUrl: './family-tree.component.css',
})
export class FamilyTreeComponent implements OnInit {
  private readonly dialog = inject(IonModalToken);

  @Input() nodes: RelationNode[] = [];

  /** The whole tree. */
  format: RelationNode[] = [];
  /** The level shown. */
  treeList: RelationNode[] = [];
  /** The names of the groups chosen so far. */
  treeTabs: string[] = [];
  /** 0 while the user chooses a relation, else the position, from 1, of the group that they went back to. */
  tabActive = 0;

  ngOnInit(): void {
    this.format = this.treeList = this.nodes;
  }

  getTreeNodes(node: RelationNode): void {
    if (node.children) {
      this.setTreeTabs(node);
      this.treeList = node.children;
    } else {
      void this.dialog.dismiss(node);
    }
  }

  getPrevTreeNodes(name: string, index: number): void {
    this.treeList = this.findTreeNodes(name, this.format) ?? this.treeList;
    this.tabActive = index + 1;
  }

  /** The level that holds the node of this name. */
  findTreeNodes(name: string, list: RelationNode[]): RelationNode[] | undefined {
    for (const node of list) {
      const level = node.name === name ? list : this.findTreeNodes(name, node.children ?? []);
      if (level) return level;
    }
    return undefined;
  }

  /** The group replaces the one that the user went back to, and those chosen after it. */
  setTreeTabs({ name }: RelationNode): void {
    const kept = this.tabActive ? this.treeTabs.slice(0, this.tabActive - 1) : this.treeTabs;
    this.treeTabs = [...kept, name];
    this.tabActive = 0;
  }

  dismiss(): void {
    void this.dialog.dismiss();
  }
}
