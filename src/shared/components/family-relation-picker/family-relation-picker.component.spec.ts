/*
 * Tests the form field and the tree that it opens, apart from each other. For the field, a stubbed
 * `ModalController` records the nodes offered and closes at once with `chosen`; for the tree, a
 * stubbed `dismiss` shows when a relation ends the dialog.
 */
import { TestBed } from '@angular/core/testing';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { ModalController } from '@core/overlays/modal-controller';
import { FamilyRelationPickerComponent } from './family-relation-picker.component';
import { FamilyTreeComponent } from './family-tree.component';
import { type RelationNode, familyTreeList } from './relation-trees';

describe('family relation', () => {
  let offered: RelationNode[];
  let chosen: RelationNode | undefined;
  const dismiss = vi.fn();

  beforeEach(() => {
    // The mock is shared by the tests, and one of them expects no call up to a certain point.
    dismiss.mockReset();
    const create = async ({ componentProps }: { componentProps: { nodes: RelationNode[] } }) => {
      offered = componentProps.nodes;
      return { present: async () => undefined, onDidDismiss: async () => ({ data: chosen }) };
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: ModalController, useValue: { create } },
        { provide: IonModalToken, useValue: { dismiss } },
      ],
    });
  });

  it('tells the form of another relation only', async () => {
    const picker = TestBed.createComponent(FamilyRelationPickerComponent).componentInstance;
    const told: string[] = [];
    picker.registerOnChange((value) => told.push(value));
    picker.writeValue('爸爸');
    // In turn: the value already set, a dialog closed without a choice, a new relation, and the
    // same one again. The third alone reaches the form.
    for (const name of ['爸爸', undefined, '爷爷', '爷爷']) {
      chosen = name ? { name } : undefined;
      await picker.showModal();
    }
    expect([told, picker.value, offered[0].name]).toEqual([['爷爷'], '爷爷', '祖辈']);
    picker.relationType = 'transplantation';
    await picker.showModal();
    expect(offered.map(({ name, children }) => [name, children?.length])).toEqual([['亲属肾移植', 12]]);
  });

  it('asks group by group, and lets another group take the place of the one gone back to', () => {
    const tree = TestBed.createComponent(FamilyTreeComponent).componentInstance;
    tree.nodes = familyTreeList;
    // The nodes are set by hand, so the hook that copies them into the level shown is called by
    // hand, after them.
    tree.ngOnInit();
    const [elders, parents] = familyTreeList;
    tree.getTreeNodes(elders);
    expect([tree.treeTabs, tree.tabActive, tree.treeList]).toEqual([['祖辈'], 0, elders.children]);
    // Going back keeps the tab and stores position 0 + 1, which marks it as the one to replace.
    tree.getPrevTreeNodes('祖辈', 0);
    expect([tree.treeTabs, tree.tabActive, tree.treeList]).toEqual([['祖辈'], 1, familyTreeList]);
    // `slice(0, 1 - 1)` keeps no earlier tab, so the new group stands alone.
    tree.getTreeNodes(parents);
    expect([tree.treeTabs, tree.tabActive, tree.treeList]).toEqual([['父辈'], 0, parents.children]);
    expect(dismiss).not.toHaveBeenCalled();
    tree.getTreeNodes(parents.children![0]);
    expect(dismiss).toHaveBeenCalledWith({ name: '爸爸' });
  });
});
