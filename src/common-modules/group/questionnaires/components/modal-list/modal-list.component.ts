import { Component } from '@angular/core';

/** Picks a template to send or to edit. A dialog that closes with `{ callback, item }`. */
@Component({ selector: 'modal-list-component', template: '' })
export class ModalListComponent {}
