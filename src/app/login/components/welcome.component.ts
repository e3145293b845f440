import { Component } from '@angular/core';

/** Logo and greeting. */
@Component({
  selector: 'welcome-component',
  template: `
    <img src="assets/imgs/logo/logo.svg" alt="" />
    <h1>欢迎来到Vandrel</h1>
  `,
  styles: `
    :host {
      display: block;
      text-align: center;
    }
    img {
      width: 88px;
      height: 88px;
    }
    h1 {
      margin: var(--gap) 0 0;
      font-size: min(1.625rem, 9vw);
      font-weight: 600;
    }
  `,
})
export class WelcomeComponent {}
