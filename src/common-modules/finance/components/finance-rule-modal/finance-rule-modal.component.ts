import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';

/** How the server comes to the income tax that it withholds. */
@Component({
  selector: 'finance-rule-modal-component',
  imports: [AppSharedModule, DialogCardComponent],
  templateUrl: './finance-rule-modal.component.html',
  styleUrl: './finance-rule-modal.component.css',
})
export class FinanceRuleModalComponent {}
