import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { DoctorConsultation } from '../../inquiry';

/** An inquiry among those that a doctor has had. Who has asked stays hidden; a tap is the page's to answer. */
@Component({
  selector: 'inquiry-item-component',
  imports: [AppSharedModule],
  template: `
    @if (item) {
      <ion-item button detail="true">
        <ion-avatar slot="start"><img src="assets/imgs/userFace.png" alt="" /></ion-avatar>
        <ion-label>
          <h3>
            匿名用户
            @if (+item.top! === 1) {
              <span class="badge">置顶</span>
            }
          </h3>
          <div class="question">{{ item.question }}</div>
          <p>{{ item.time }}</p>
        </ion-label>
      </ion-item>
    }
  `,
  styleUrl: '../question.css',
})
export class InquiryItemComponent {
  @Input() item?: DoctorConsultation;
}
