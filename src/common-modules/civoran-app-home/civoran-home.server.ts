import { Injectable } from '@angular/core';
import { HomeServerApis } from '@shared/home/home.server';

/** The public-health home asks for nothing beyond what every edition shows. */
@Injectable()
export class CivoranHomeServerApis extends HomeServerApis {}
