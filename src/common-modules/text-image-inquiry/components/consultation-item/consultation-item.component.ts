import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { PatientConsultation } from '../../inquiry';

/** An inquiry among the patient's own, with the doctor who was asked. A tap is the page's to answer. */
@Component({
  selector: 'consultation-item-component',
  imports: [AppSharedModule],
  template: `
    @if (item) {
      <ion-item button detail="true">
        <ion-avatar slot="start"><img [src]="item.faceUrl" fallback="assets/imgs/doctorFace.png" alt="" /></ion-avatar>
        <ion-label>
          <h3>{{ item.name }}</h3>
          <div class="question">{{ item.content }}</div>
          <p>{{ item.time }}</p>
        </ion-label>
      </ion-item>
    }
  `,
  styleUrl: '../question.css',
})
export class ConsultationItemComponent {
  @Input() item?: PatientConsultation;
}
