import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';

/** Emits with every answer of a server, whatever it says: as long as some come, the line is slow, not dead. */
@Injectable({ providedIn: 'root' })
export class Answers extends Subject<void> {}
