/*
 * Shows the tags of circles as a scrolling row of toggle buttons and reports the id of the one
 * tapped. The list is fetched once the component is initialised; as long as it has no entries, the
 * loading state stands in its place. The choice is kept here only to mark the button, and the
 * parent acts on the emitted id.
 */
import { Component, EventEmitter, type OnInit, Output, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { LoadStateComponent } from '@shared/loading/load-state.component';
import { loaded } from '@shared/loading/loaded';
import { SocialServer } from '../social.server';

/** What circles are about, to choose one. There is no way back to all of them. */
@Component({
  selector: 'circle-tag-list-component',
  imports: [LoadStateComponent],
  template: `
    @for (tag of tags.value; track tag.id) {
      <button type="button" [attr.aria-pressed]="tag.id === checked" (click)="check(tag.id)">{{ tag.name }}</button>
    } @empty {
      <load-state [of]="tags" shape="line" />
    }
  `,
  styles: `
    :host {
      display: flex;
      overflow-x: auto;
      padding-inline: calc(var(--gap) - 12px);
      scrollbar-width: none;
    }
    :host([hidden]) {
      display: none;
    }
    button {
      flex: none;
      min-width: 44px;
      min-height: 44px;
      padding-inline: 12px;
      border-bottom: 2px solid transparent;
    }
    [aria-pressed='true'] {
      border-color: var(--accent);
      color: var(--accent);
      font-weight: 600;
    }
  `,
})
export class CircleTagListComponent implements OnInit {
  private readonly server = inject(SocialServer);

  readonly tags = loaded(() => this.server.tagDict());
  /**
   * Undefined until the first tap, so at first no button is marked and nothing has been emitted.
   */
  checked?: Id;
  /** The id of the chosen one. */
  @Output() readonly childEvent = new EventEmitter<Id>();

  ngOnInit(): void {
    void this.tags.refresh();
  }

  /**
   * Tapping the marked tag again emits the same id once more; it does not clear the choice.
   */
  check(id: Id): void {
    this.checked = id;
    this.childEvent.emit(id);
  }
}
