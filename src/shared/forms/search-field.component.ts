import {
  Component,
  ElementRef,
  EventEmitter,
  Input,
  type OnDestroy,
  Output,
  ViewChild,
  numberAttribute,
} from '@angular/core';
import { IonSearchbar } from '@ionic/angular/ion-searchbar';
import { isComposing } from '@shared/forms/composing';

/**
 * A search field that says when to search, with the text to search for:
 *
 *     <search-field placeholder="搜索医院名称" wait="600" (searched)="hospitals.search($event)" />
 *
 * Without `wait` only the keyboard's search key and the clear mark start a search. A text that an input method is still
 * composing is never searched for. A search from the page's header takes the page to its top, where the best finds are.
 */
@Component({
  selector: 'search-field',
  imports: [IonSearchbar],
  template: `
    <ion-searchbar
      [placeholder]="placeholder"
      [value]="text"
      enterkeyhint="search"
      (ionInput)="type($event.detail.value ?? '')"
      (ionClear)="clear()"
      (compositionstart)="compose(true)"
      (compositionend)="compose(false)"
      (keydown.enter)="enter($event)"
    />
  `,
  styles: `
    :host {
      display: block;
      width: 100%;
    }
    /* In the middle of its bar, also beside the back button. */
    ion-searchbar {
      min-height: 44px;
      padding-block: 4px;
    }
  `,
})
export class SearchFieldComponent implements OnDestroy {
  @Input() placeholder = '搜索';
  /** Milliseconds after the last key. */
  @Input({ transform: numberAttribute }) wait = NaN;
  /** What stands in the field. A page that sets another text has its reasons, and knows what that finds. */
  @Input() set text(text: string) {
    if (text !== this.written) this.written = this.lastSearched = text;
  }
  get text(): string {
    return this.written;
  }
  @Output() readonly textChange = new EventEmitter<string>();
  @Output() readonly searched = new EventEmitter<string>();

  @ViewChild(IonSearchbar, { read: ElementRef }) private readonly bar?: ElementRef<HTMLElement>;

  private written = '';
  private lastSearched = '';
  private composing = false;
  private timer?: ReturnType<typeof setTimeout>;

  type(text: string): void {
    this.written = text;
    this.textChange.emit(text);
    this.startWaiting();
  }

  compose(composing: boolean): void {
    this.composing = composing;
    this.startWaiting();
  }

  enter(event: Event): void {
    if (isComposing(event)) return;
    (event.target as HTMLElement).blur();
    this.search(this.text);
  }

  /** For a page on which there is nothing to do before. Opens the keyboard, too, as far as the phone lets an app do so. */
  focus(): void {
    void (this.bar?.nativeElement as HTMLIonSearchbarElement | undefined)?.setFocus();
  }

  /** The field itself tells of its empty text only afterwards. */
  clear(): void {
    this.type('');
    this.search('');
  }

  search(text: string): void {
    clearTimeout(this.timer);
    this.lastSearched = text;
    this.searched.emit(text);
    const page = this.bar?.nativeElement.closest('ion-header')?.parentElement;
    void page?.querySelector('ion-content')?.scrollToTop(100);
  }

  ngOnDestroy(): void {
    clearTimeout(this.timer);
  }

  private startWaiting(): void {
    clearTimeout(this.timer);
    if (this.composing || Number.isNaN(this.wait)) return;
    this.timer = setTimeout(() => {
      if (this.text !== this.lastSearched) this.search(this.text);
    }, this.wait);
  }
}
