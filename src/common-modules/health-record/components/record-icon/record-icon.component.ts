import { Component, Input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import bandage from '@icons/bandage.svg';
import body from '@icons/body.svg';
import clipboard from '@icons/clipboard.svg';
import flask from '@icons/flask.svg';
import images from '@icons/images.svg';
import medkit from '@icons/medkit.svg';
import people from '@icons/people.svg';
import pulse from '@icons/pulse.svg';
import scan from '@icons/scan.svg';
import shieldCheckmark from '@icons/shield-checkmark.svg';
import thermometer from '@icons/thermometer.svg';

const pictures = {
  'daily-index': [pulse, 'blue'],
  'clinical-symptom': [thermometer, 'rose'],
  'physical-exam': [body, 'green'],
  'exam-index': [flask, 'teal'],
  'image-pathology': [scan, 'violet'],
  immunizatton: [shieldCheckmark, 'amber'],
  operation: [bandage, 'rose'],
  treatment: [medkit, 'green'],
  'family-disease-history': [people, 'violet'],
  'disease-history': [clipboard, 'blue'],
  'personal-disease-history': [clipboard, 'blue'],
  'report-blue': [images, 'amber'],
} as const;

export type RecordIcon = keyof typeof pictures;

/** The round picture of one kind of record entry. */
@Component({
  selector: 'record-icon',
  imports: [IonIcon],
  template: `<ion-icon [icon]="picture[0]" aria-hidden="true" />`,
  host: { '[class]': `'tile-icon hue-' + picture[1]` },
})
export class RecordIconComponent {
  @Input({ required: true }) key!: RecordIcon;

  get picture() {
    return pictures[this.key];
  }
}
