/*
 * Runs the dialog for choosing temporary secretaries against a stubbed `dismiss` that records each
 * answer, then compares all the answers at the end.
 */
import { TestBed } from '@angular/core/testing';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import type { MdtLaunchDoctor } from '../../mdt-launch';
import { TempSecretaryComponent } from './temp-secretary.component';

it('marks ordinary members of the team, in a list of its own', () => {
  const items: MdtLaunchDoctor[] = [
    { userId: 1, roleType: '2' },
    { userId: 2, roleType: '0', isTempSecretary: true },
    { userId: 3, roleType: '1' },
    { userId: 4, roleType: '0' },
    { userId: 5, roleType: '0', inviteType: 1 },
  ];
  // A deep copy, to show later that the dialog marks its own records and not the caller's.
  const before = structuredClone(items);
  const closedWith: (MdtLaunchDoctor[] | undefined)[] = [];
  const dismiss = (answer?: MdtLaunchDoctor[]) => void closedWith.push(answer);
  TestBed.configureTestingModule({ providers: [{ provide: IonModalToken, useValue: { dismiss } }] });
  const fixture = TestBed.createComponent(TempSecretaryComponent);
  fixture.componentRef.setInput('items', items);
  fixture.detectChanges();
  const dialog = fixture.componentInstance;

  dialog.cancel();
  dialog.done();
  // The mark starts empty, whatever is ticked: the first tap ticks everybody, the second nobody.
  for (let tap = 0; tap < 2; tap++) {
    dialog.choice.checkedAll();
    dialog.done();
  }
  const marked = closedWith.map((answer) =>
    answer?.filter((doctor) => doctor.isTempSecretary).map((doctor) => doctor.userId),
  );
  // In order: cancel gives nothing, done keeps the mark of 2, the first tap marks 2 and 4, the
  // second nobody. Users 1 and 3 have other roles, and 5 carries an `inviteType`.
  expect(marked).toEqual([undefined, [2], [2, 4], []]);
  // The answer holds the whole team in its order, not just those marked.
  expect(closedWith.at(-1)!.map(({ userId }) => userId)).toEqual([1, 2, 3, 4, 5]);
  expect(items).toEqual(before);
});
