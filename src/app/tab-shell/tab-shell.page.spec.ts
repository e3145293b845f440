import { TabsCivoranPage } from '../tabs-civoran/tabs-civoran.page';

it('A shell refreshes its active page on every entry but the first, and survives its failure', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  const component = { ionViewDidEnter: vi.fn() };
  const shell = new TabsCivoranPage();
  Object.assign(shell, { ionTabs: { outlet: { component } } });

  await shell.ionViewDidEnter();
  expect(component.ionViewDidEnter).not.toHaveBeenCalled();
  await shell.ionViewDidEnter();
  expect(component.ionViewDidEnter).toHaveBeenCalledOnce();

  component.ionViewDidEnter.mockRejectedValue(new Error('offline'));
  await shell.ionViewDidEnter();
  expect(warn).toHaveBeenCalledOnce();
});
