import { Component } from '@angular/core';

/** Asks why somebody wants to join. A dialog that closes with `{ reason }`, or with nothing. */
@Component({ selector: 'exam-reason-component', template: '' })
export class ExamReasonComponent {}
