import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'mdt-room-task-member-list-page',
  imports: [AppSharedModule],
  templateUrl: './mdt-room-task-member-list.page.html',
})
export class MdtRoomTaskMemberListPage {}
