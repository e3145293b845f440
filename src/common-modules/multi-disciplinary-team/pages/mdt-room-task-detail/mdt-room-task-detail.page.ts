import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'mdt-room-task-detail.page',
  imports: [AppSharedModule],
  templateUrl: './mdt-room-task-detail.page.html',
})
export class MdtRoomTaskDetailPage {}
