import { Injectable } from '@angular/core';

@Injectable({ providedIn: 'root' })
export class BackButtonFixer {
  private entranceURL = '';

  init(entranceURL: string): void {
    this.entranceURL = entranceURL;
  }
}
