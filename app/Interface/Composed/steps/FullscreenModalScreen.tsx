import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { StackHeader } from '@/Interface/Header';
import { MainView, MainViewList } from '@/Interface/MainView';
import { filterChildren } from '@/utils';
import { elementsOf } from '../children';
import { FullscreenModalHeaderAction } from './FullscreenModalHeaderAction';
import { useStep } from './useStep';

interface Props {
  subtitle?: string;
  children?: ReactNode;
}

/** One step: its title and its two main actions go into the header, the rest is its body. */
export function FullscreenModalScreen({ subtitle, children }: Props) {
  const { valid, scrollable } = useStep().params;
  const scroll = useSharedValue(0);

  const contentOf = (tag: string) => elementsOf(children, tag)[0]?.props.children;
  const actions = elementsOf(children, 'action');
  const cancel = actions.find(({ props }) => props.action === 'cancel');
  const submit = actions.find(({ props }) => props.action === 'submit');
  const body = filterChildren(children, [cancel, submit]);
  // A choice brings a list of its own.
  const scrolls = scrollable ?? elementsOf(children, 'select').length === 0;

  return (
    <MainView skipHeader>
      <StackHeader
        isModal
        alwaysShowTitle
        title={contentOf('title')}
        subtitle={subtitle ?? contentOf('medium')}
        animatedValue={scroll}
        leftComponent={<FullscreenModalHeaderAction {...cancel?.props} />}
        rightComponent={
          submit && (
            <FullscreenModalHeaderAction {...submit.props} bold disabled={valid === false} />
          )
        }
      />
      {scrolls ? (
        <MainViewList skipHeader animatedValue={scroll}>
          <View style={[styles.body, styles.scrolling]}>{body}</View>
        </MainViewList>
      ) : (
        <View style={[styles.body, styles.fixed]}>{body}</View>
      )}
    </MainView>
  );
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: 16 },
  scrolling: { paddingVertical: 16 },
  fixed: { flex: 1 },
});
