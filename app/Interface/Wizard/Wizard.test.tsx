/*
 * Renders the floating footer next to the inline button under a mocked scroll state, then checks
 * which callbacks the presses reach and whether the inline button can be found. A second table
 * checks the percentage exposed to assistive technology.
 */
import { fireEvent, render, screen } from '@test/render';
import { useScrolledToEnd } from '@/Interface/MainView/scrolledToEnd';
import { WizardFooter, WizardFooterInlineActionButton, type WizardFooterProps } from '.';

// Lets each row dictate the scroll state without a screen that really scrolls.
jest.mock('@/Interface/MainView/scrolledToEnd');

test.each<[string, WizardFooterProps, boolean, string[]]>([
  ['advances on a step', { actionVariant: 'Next' }, false, ['advance']],
  ['stays at the end of such a step', { actionVariant: 'Submit' }, true, ['advance']],
  ['only scrolls on the last step', { actionVariant: 'Publish' }, false, ['scroll']],
  ['gives way at its end', { actionVariant: 'Publish' }, true, []],
  ['gives way when told so', { actionVariant: 'Publish', scrolledToEnd: true }, false, []],
  ['is out of reach without an action', { noAction: true }, false, []],
  ['takes no press while busy', { processing: true }, false, []],
])('the step button %s', (_, props, scrolledToEnd, expected) => {
  const calls: string[] = [];
  jest.mocked(useScrolledToEnd).mockReturnValue(scrolledToEnd);
  render(
    <>
      <WizardFooterInlineActionButton onPress={() => {}}>Publish</WizardFooterInlineActionButton>
      <WizardFooter
        {...props}
        onActionPress={() => calls.push('advance')}
        onScrollToEnd={() => calls.push('scroll')}
      />
    </>,
  );
  // Presses whatever buttons are exposed; the inline one has an empty handler, so it adds nothing
  // to `calls`.
  screen.queryAllByRole('button').forEach((button) => fireEvent.click(button));

  expect(calls).toEqual(expected);
  // Follows the mocked state alone, since a row's `scrolledToEnd` prop goes only to the floating
  // footer.
  expect(!!screen.queryByRole('button', { name: 'Publish' })).toBe(scrolledToEnd);
});

// One step of four gives 25, while a total of 0 gives no progress and therefore no progressbar
// role.
test.each([
  [[1, 4], '25'],
  [[0, 0], undefined],
] as const)('the steps %j are spoken as %s percent', (steps, percent) => {
  render(<WizardFooter steps={steps} />);
  expect(screen.queryByRole('progressbar')?.getAttribute('aria-valuenow')).toBe(percent);
});
