/*
 * Lets the doctor search and tick tags on a page of its own, working on the very nodes that the
 * opener passed in. Confirming marks the new ticks as `selected` and pops with them; going back
 * asks first if there are any.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
import { AppSharedModule } from '@shared/app-shared.module';
import { matchesName } from '@shared/text/matches-name';
import { askToSave } from '../../ask-to-save';
import type { TagNode } from '../../tag';

/** The tags below one that has too many for a dialog. Ticks them in place, and answers with those newly taken. */
@Component({
  selector: 'tag-select-list-page',
  imports: [AppSharedModule],
  templateUrl: './tag-select-list.page.html',
})
export class TagSelectListPage {
  readonly appNavCtrl = inject(AppNavController);
  private readonly askToSave = askToSave();

  private readonly params = this.appNavCtrl.getParams<'group/tag-select-list'>()!;
  readonly title = this.params.title ?? '';
  readonly items = this.params.items;
  searchItems = this.items;

  constructor() {
    wayBack(() => this.navBack());
  }

  search(keyword: string): void {
    // Filters from the full list each time, so a shorter keyword brings rows back.
    this.searchItems = this.items.filter(({ tagName }) => matchesName(tagName, keyword));
  }

  async navBack(): Promise<void> {
    // The nodes are shared with the opener, so leaving has to untick them, or they would still
    // look ticked there.
    const dropped = this.newTags;
    const leave = () => {
      for (const tag of dropped) tag.checked = false;
      this.appNavCtrl.pop();
    };
    if (dropped.length) await this.askToSave({ leave, save: () => this.saveContent() });
    else leave();
  }

  saveContent(): void {
    // Read before the loop: once `selected` is set, the getter no longer finds these tags and the
    // opener would get an empty list.
    const taken = this.newTags;
    for (const tag of taken) tag.selected = true;
    this.appNavCtrl.pop(taken);
  }

  /** Also those that the search hides. */
  private get newTags(): TagNode[] {
    return this.items.filter(({ checked, selected }) => checked && !selected);
  }
}
