import { Directive } from '@angular/core';
import type { RecordIcon } from './components/record-icon/record-icon.component';
import { RecordPage } from './record.page';

interface RecordFeature {
  labelName: string;
  /** Names the picture. */
  cssClass: RecordIcon;
  handler: () => void;
}

/** A page of the record that leads to every kind of entry and shows none itself. */
@Directive()
export abstract class RecordEntrancePage extends RecordPage {
  abstract readonly featureList: RecordFeature[];

  /** For the tab bar. */
  readonly healthRecordPageState = this.healthRecordStateProvider.getPageState();

  featureSelect(feature: RecordFeature): void {
    feature.handler();
  }

  protected feature(labelName: string, cssClass: RecordIcon, url: string, params?: object): RecordFeature {
    return { labelName, cssClass, handler: () => void this.openRecordPage(url, params) };
  }
}
