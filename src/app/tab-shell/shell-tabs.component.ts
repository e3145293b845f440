import { Component, ContentChild, ContentChildren, QueryList, ViewChild } from '@angular/core';
import { RelativeInUseComponent } from '@core/login/relative-in-use.component';
import { PageOutletComponent } from '@core/navigation/page-outlet.component';
import { IonTabs } from '@ionic-parts/directives/navigation/tabs';
import { IonTab } from '@ionic/angular/ion-tab';
import { IonTabBar } from '@ionic/angular/ion-tab-bar';

/**
 * The screen framework's tabs for tabs that have addresses. Its own component does the same, but imports every piece of
 * the framework that any page uses, which would then be part of the first screen.
 */
@Component({
  selector: 'ion-tabs',
  imports: [RelativeInUseComponent, PageOutletComponent],
  template: `
    <div class="tabs-inner" #tabsInner>
      <ion-router-outlet
        #outlet
        tabs="true"
        (stackWillChange)="onStackWillChange($event)"
        (stackDidChange)="onStackDidChange($event)"
      />
    </div>
    <relative-in-use />
    <ng-content />
  `,
  styles: `
    :host {
      position: absolute;
      inset: 0;
      display: flex;
      flex-direction: column;
      contain: layout size style;
    }
    .tabs-inner {
      position: relative;
      flex: 1;
      contain: layout size style;
    }
  `,
})
export class ShellTabsComponent extends IonTabs {
  @ViewChild('outlet', { read: PageOutletComponent }) override outlet!: PageOutletComponent;
  @ContentChild(IonTabBar) override tabBar: IonTabBar | undefined;
  @ContentChildren(IonTabBar) override tabBars!: QueryList<IonTabBar>;
  @ContentChildren(IonTab) override tabs!: QueryList<IonTab>;
}
