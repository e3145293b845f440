import { Component, Input, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { PickerResult } from '../../inquiry';

/** Leaves the filter as it is, or clears it. */
@Component({
  selector: 'picker-toolbar',
  imports: [AppSharedModule],
  template: `
    <ion-toolbar>
      <ion-buttons slot="start"><ion-button (click)="dismiss()">取消</ion-button></ion-buttons>
      <ion-title>{{ heading }}</ion-title>
      <ion-buttons slot="end"><ion-button (click)="clearAll()">清空并完成</ion-button></ion-buttons>
    </ion-toolbar>
  `,
  /* In the middle between its buttons, not of the screen: they differ in length, and a small phone has room for no more. */
  styles: `
    ion-title {
      position: static;
      padding: 0;
    }
  `,
})
export class PickerToolbarComponent {
  private readonly dialog = inject(IonModalToken);

  @Input({ required: true }) heading!: string;

  dismiss(): void {
    void this.dialog.dismiss();
  }

  clearAll(): void {
    void this.dialog.dismiss(PickerResult.Refuse);
  }
}
