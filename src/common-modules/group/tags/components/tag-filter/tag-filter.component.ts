import { Component, Input, type OnInit, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { TwoLevelListComponent } from '@shared/lists/two-level-list.component';
import { loaded } from '@shared/loading/loaded';
import { map, tap } from 'rxjs';
import { type TagChoice, type TagNode, tagTree } from '../../tag';
import { TagServer } from '../../tag.server';

/** Picks the tags to filter patients by. A dialog that closes with a list of `TagChoice`, or with nothing. */
@Component({
  selector: 'tag-filter-component',
  imports: [AppSharedModule, TwoLevelListComponent],
  templateUrl: './tag-filter.component.html',
  styleUrls: ['../../../../../shared/lists/choice-rows.css', './tag-filter.component.css'],
})
export class TagFilterComponent implements OnInit {
  /** What the page filters by already. None of it is marked: the choice made here comes on top. */
  @Input() tagArray?: TagChoice[];

  /** The tags at the top. */
  readonly tagList = loaded(() =>
    this.server.tagList('query').pipe(
      map(({ data }) => tagTree(data?.list ?? [])),
      tap(([first]) => (this.currentNode = first)),
    ),
  );
  /** The one whose tags are shown. */
  currentNode?: TagNode;

  private readonly server = inject(TagServer);
  private readonly dialog = inject(IonModalToken);

  ngOnInit(): void {
    void this.tagList.refresh();
  }

  /** A tag without any below it stands for itself. */
  childrenOf(node: TagNode): TagNode[] {
    return node.children ?? [node];
  }

  /** What is chosen under a tag at the top, in the order on the screen. */
  activeList(node: TagNode): TagNode[] {
    const choices = node.children?.flatMap((child) => this.childrenOf(child)) ?? [node];
    return choices.filter(({ active }) => active);
  }

  readonly countOf = (node: TagNode): number => this.activeList(node).length;

  saveContent(): void {
    const chosen = (this.tagList.value ?? []).flatMap((node) => this.activeList(node));
    this.dismissModal(chosen.map(({ id, tagName }): TagChoice => ({ tagId: id!, tagDetails: tagName })));
  }

  dismissModal(chosen?: TagChoice[]): void {
    void this.dialog.dismiss(chosen);
  }
}
