import { Component, Output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IndexAbnormalIconComponent } from '@shared/components/index-abnormal-icon/index-abnormal-icon.component';
import { IndexDescriptionComponent } from '@shared/components/index-description/index-description.component';
import { type IndexInput, IndexInputRowComponent } from './index-input-row.component';

export interface ReportIndexInput extends IndexInput {
  /** The recognition of a photographed sheet was not sure of this value, and the user has not looked at it yet. */
  errorTip?: boolean | number | string;
}

/** The row of the health record's own report form: the user's first change settles what the recognition doubted. */
@Component({
  selector: 'index-input-row-component',
  imports: [FormsModule, IonIcon, IndexAbnormalIconComponent, IndexDescriptionComponent],
  templateUrl: './index-input-row.component.html',
  styleUrl: './index-input-row.component.css',
})
export class ReportIndexInputRowComponent<T extends ReportIndexInput> extends IndexInputRowComponent<T> {
  /** 2 s after the last change. */
  @Output() readonly valueChange = this.changeDelay;

  override get isDoubtful(): boolean {
    return !!this.indexRow?.errorTip;
  }

  override onUserChange(): void {
    super.onUserChange();
    if (this.indexRow) this.indexRow.errorTip = 0;
  }
}
