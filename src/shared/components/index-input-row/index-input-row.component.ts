import {
  Component,
  ElementRef,
  EventEmitter,
  Input,
  type OnDestroy,
  type OnInit,
  Output,
  ViewChild,
  inject,
} from '@angular/core';
import { FormsModule } from '@angular/forms';
import { ActionSheetController } from '@ionic/angular/action-sheet-controller';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IndexAbnormalIconComponent } from '@shared/components/index-abnormal-icon/index-abnormal-icon.component';
import { IndexDescriptionComponent } from '@shared/components/index-description/index-description.component';
import { isNumericValue } from '@shared/components/index-row/numeric-value';
import type { IndexValue } from '@shared/health-record/server/index-value';
import abnormal from '@theme/icons/anomaly-abnormal.svg';

/** One index of a lab report while it is entered or corrected. */
export interface IndexInput extends IndexValue {
  engAbbreviation?: string;
  /** "digital" for a number, anything else for free text. */
  indexType?: string;
  /** The fixed values that can be chosen. */
  selectValueArray?: { value: string }[];
  /** The units that can be chosen. */
  unitList?: string[];
  /** The unit that was chosen; shown in preference to `unit`. */
  indexUnit?: string;
  /** The recognition of a photographed sheet was not sure of this index. */
  error_tip?: boolean | number | string;
}

const lineHeight = 25;
let rows = 0;

/**
 * The editable row of one index. It writes into the page's own record, and tells the page once the user has stopped
 * changing it, so that the page can have the value checked.
 */
@Component({
  selector: 'index-input-row-component',
  imports: [FormsModule, IonIcon, IndexAbnormalIconComponent, IndexDescriptionComponent],
  templateUrl: './index-input-row.component.html',
  styleUrls: ['../index-row/index-tool.css', './index-input-row.component.css'],
})
export class IndexInputRowComponent<T extends IndexInput> implements OnInit, OnDestroy {
  private readonly actionSheetController = inject(ActionSheetController);

  readonly errorMark = abnormal;
  readonly id = `index-input-${rows++}`;

  @Input() indexRow?: T;
  /** 2 s after the last change. */
  @Output() readonly changeDelay = new EventEmitter<T>();
  @ViewChild('textArea') textArea?: ElementRef<HTMLTextAreaElement>;

  isDescriptionShown = false;
  isIndexUnitHidden = false;

  private changeTimer?: ReturnType<typeof setTimeout>;
  private startTimer?: ReturnType<typeof setTimeout>;
  private isSheetOpen = false;

  ngOnInit(): void {
    if (this.indexRow?.selectValueArray?.length) {
      this.startTimer = setTimeout(() => this.checkShouldUnitHidden(), 300);
    }
  }

  ngOnDestroy(): void {
    clearTimeout(this.startTimer);
    clearTimeout(this.changeTimer);
  }

  onSelect(): Promise<void> {
    const values = this.indexRow?.selectValueArray?.map(({ value }) => value) ?? [];
    return this.choose(values, (value) => (this.indexRow!.indexValue = value));
  }

  async showIndexUnitSelection(): Promise<void> {
    const units = this.indexRow?.unitList;
    if (units?.length) await this.choose(units, (unit) => (this.indexRow!.indexUnit = unit));
  }

  toggleDescription(): void {
    this.isDescriptionShown = !this.isDescriptionShown;
  }

  onUserChange(): void {
    this.checkShouldUnitHidden();
    clearTimeout(this.changeTimer);
    this.changeTimer = setTimeout(() => this.changeDelay.emit(this.indexRow), 2000);
  }

  /** A unit belongs to a number, and to the empty field that waits for one. */
  checkShouldUnitHidden(): void {
    const value = this.indexRow?.indexValue ?? '';
    this.isIndexUnitHidden = !this.indexRow || (value !== '' && !isNumericValue(value));
  }

  /** Makes the text area as high as its text, in whole lines. */
  growTextArea(): void {
    const area = this.textArea?.nativeElement;
    if (!area) return;
    area.style.height = '0';
    area.style.height = `${lineHeight * Math.ceil((area.scrollTop + area.scrollHeight) / lineHeight)}px`;
  }

  private async choose(texts: string[], take: (text: string) => void): Promise<void> {
    if (this.isSheetOpen) return;
    this.isSheetOpen = true;
    const choices = texts.map((text) => ({
      text,
      handler: () => {
        take(text);
        this.onUserChange();
      },
    }));
    const sheet = await this.actionSheetController.create({
      header: '请选择',
      buttons: [...choices, { text: '取消', role: 'cancel' }],
    });
    await sheet.present();
    await sheet.onDidDismiss();
    this.isSheetOpen = false;
  }
}
