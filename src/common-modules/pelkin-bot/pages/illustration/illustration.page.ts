import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** What the bot's answers are worth, and what they are not. */
@Component({
  selector: 'illustration-page',
  imports: [AppSharedModule],
  templateUrl: './illustration.page.html',
  styleUrl: './illustration.page.css',
})
export class IllustrationPage {}
