import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'seminar-room-page',
  imports: [AppSharedModule],
  templateUrl: './seminar-room.page.html',
})
export class SeminarRoomPage {}
