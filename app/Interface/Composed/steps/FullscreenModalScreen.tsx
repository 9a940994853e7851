import { type ReactNode, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HeaderOptions } from '@/Interface/Header';
import { MainView, MainViewList } from '@/Interface/MainView';
import { filterChildren } from '@/utils';
import { elementsOf } from '../children';
import { FullscreenModalHeaderAction } from './FullscreenModalHeaderAction';
import { useStep } from './useStep';

interface Props {
  subtitle?: string;
  children?: ReactNode;
}

/**
 * One step: its title and its two main actions go into the header, the rest is its body. What the
 * body wants under the header's bar, it sets as the option `headerChildren`.
 */
export function FullscreenModalScreen({ subtitle, children }: Props) {
  const { params, navigation } = useStep();
  const { valid, scrollable } = params;

  const contentOf = (tag: string) => elementsOf(children, tag)[0]?.props.children;
  const actions = elementsOf(children, 'action');
  const cancel = actions.find(({ props }) => props.action === 'cancel');
  const submit = actions.find(({ props }) => props.action === 'submit');
  const body = filterChildren(children, [cancel, submit]);
  // A choice brings a list of its own.
  const scrolls = scrollable ?? elementsOf(children, 'select').length === 0;

  useLayoutEffect(() => {
    const header = {
      title: contentOf('title'),
      subtitle: subtitle ?? contentOf('medium'),
      leftComponent: <FullscreenModalHeaderAction {...cancel?.props} />,
      rightComponent: submit && (
        <FullscreenModalHeaderAction {...submit.props} bold disabled={valid === false} />
      ),
    } satisfies HeaderOptions;
    navigation.setOptions(header);
  });

  if (!scrolls) {
    return (
      <MainView skipHeader>
        <View style={[styles.body, styles.fixed]}>{body}</View>
      </MainView>
    );
  }
  return (
    <MainViewList>
      <View style={[styles.body, styles.scrolling]}>{body}</View>
    </MainViewList>
  );
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: 16 },
  scrolling: { paddingVertical: 16 },
  fixed: { flex: 1 },
});
