import { Component, type OnInit, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { InquiryItemComponent } from '../../components/inquiry-item/inquiry-item.component';
import { ConsultationServer } from '../../consultation.server';
import type { DoctorConsultation } from '../../inquiry';

/** What patients have asked the doctor `userId`, for everybody to read. */
@Component({
  selector: 'text-image-inquiry-list-page',
  imports: [AppSharedModule, InquiryItemComponent],
  templateUrl: './text-image-inquiry-list.page.html',
})
export class TextImageInquiryListPage implements OnInit {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(ConsultationServer);

  private readonly userId = this.appNavCtrl.getParams<'text-image-inquiry/text-image-inquiry-list'>()!.userId;
  readonly consultationList = pagedList((page) => this.server.doctorConsultationList({ userId: this.userId, ...page }));

  /** Once: on the way back from an inquiry, the reader goes on where the list was left. */
  ngOnInit(): void {
    void this.consultationList.refresh();
  }

  consultationSelected({ id: conversationId }: DoctorConsultation) {
    return this.appNavCtrl.push('group/question-detail', { conversationId, viewerRole: 'anonymous' });
  }
}
