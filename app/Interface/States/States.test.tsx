import { Platform, Text } from 'react-native';
import { act, fireEvent, render, screen } from '@test/render';
import { coreApiActions } from '@/api';
import { Navigate, navigationRef } from '@/navigation';
import { beginInteraction } from '@/utils';
import { CrossFade, ErrorCard, NotFound } from '.';

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each([
  ['android', '[content][skeleton]'],
  ['web', '[content]'],
] as const)(
  '%s: the skeleton covers transition and loading, and the time is reported once',
  (os, arriving) => {
    jest.replaceProperty(Platform, 'OS', os);
    jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
    jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: 'home', name: 'Gallery' });
    const report = jest.spyOn(coreApiActions, 'measureRenderTime').mockImplementation(() => {});
    const Skeleton = () => <Text>[skeleton]</Text>;
    const page = (isLoading: boolean) => (
      <CrossFade Placeholder={Skeleton} isLoading={isLoading}>
        <Text>[content]</Text>
      </CrossFade>
    );

    const endTransition = beginInteraction();
    const { container, rerender } = render(page(false));
    wait(300);
    expect(container.textContent).toBe(arriving);
    act(endTransition);
    wait(0);
    expect(container.textContent).toBe('[content]');

    rerender(page(true));
    expect(container.textContent).toBe('[skeleton]');
    rerender(page(false));
    wait(1000);
    expect(container.textContent).toBe('[content]');
    expect(report.mock.calls).toEqual([['Gallery', 300]]);
  },
);

test('the button of a missing item leads home', () => {
  const openUrl = jest.spyOn(Navigate, 'openUrl').mockImplementation(jest.fn());
  render(<NotFound />);
  fireEvent.click(screen.getByRole('button'));
  expect(openUrl).toHaveBeenCalledWith('/home');
});

test('an error shows after a moment, and without a button if told so', () => {
  render(<ErrorCard title="No access" action={null} />);
  wait(249);
  expect(screen.queryByRole('alert')).toBeNull();
  wait(1);
  expect(screen.getByRole('alert').textContent).toContain('No access');
  expect(screen.queryByRole('button')).toBeNull();
});
