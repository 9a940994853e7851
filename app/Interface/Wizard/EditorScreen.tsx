import type { ReactNode, Ref } from 'react';
import type { ScrollView } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

import { __ } from '@/i18n';
import { FormHeader } from '@/Interface/Header';
import { Loading } from '@/Interface/Loading';
import { MainView, MainViewScroll, useIsStalled, useOwnScrollValue } from '@/Interface/MainView';
import { ErrorCard, Unavailable } from '@/Interface/States';
import { useCancel, useLeave } from '@/navigation';

import { WizardSimpleFooter } from './WizardSimpleFooter';

interface EditorFrameProps {
  title: string;
  /** What is done with the form: "Save", or "Publish". */
  action?: string;
  /** Out of reach until there is something to send. */
  onAction?: () => void;
  processing?: boolean;
  /** There is no way out meanwhile. */
  isSending?: boolean;
  scrollValue?: SharedValue<number>;
  children: ReactNode;
}

function EditorFrame({
  title,
  action,
  onAction,
  processing,
  isSending = false,
  scrollValue,
  children,
}: EditorFrameProps) {
  const leave = useLeave();
  const cancelling = useCancel({ isSending, onCancel: leave });
  return (
    <MainView>
      <FormHeader
        title={title}
        animatedValue={scrollValue}
        cancelling={cancelling}
        action={action}
        disabled={!onAction || (isSending && !processing)}
        processing={processing}
        onAction={onAction}
      />
      {children}
    </MainView>
  );
}

interface EditorScreenProps extends Omit<EditorFrameProps, 'scrollValue'> {
  ref?: Ref<ScrollView>;
  /** The buttons under the fields. */
  footer: ReactNode;
}

/** A form about something that exists already, on one page. */
export function EditorScreen({ ref, footer, children, ...frame }: EditorScreenProps) {
  const scrollValue = useOwnScrollValue();
  return (
    <EditorFrame {...frame} scrollValue={scrollValue}>
      <MainViewScroll ref={ref} animatedValue={scrollValue} keyboardShouldPersistTaps="handled">
        {children}
        <WizardSimpleFooter inline style={{ gap: 8 }}>
          {footer}
        </WizardSimpleFooter>
      </MainViewScroll>
    </EditorFrame>
  );
}

interface EditorPlaceholderProps extends Pick<EditorFrameProps, 'title' | 'action'> {
  error: unknown;
  /** The thing is there, but not for this person to change. */
  isRefused?: boolean;
  /** Said of a thing that is closed to the person. */
  refusal: string;
  onRetry: () => void;
}

/** Stands for the form until what it begins with has arrived, and says why that does not come. */
export function EditorPlaceholder(props: EditorPlaceholderProps) {
  const { error, isRefused, refusal, onRetry, ...frame } = props;
  const { isStalled, restart } = useIsStalled(!error);
  function retry() {
    restart();
    onRetry();
  }
  return (
    <EditorFrame {...frame}>
      {isRefused ? (
        <ErrorCard title={refusal} body={__('errors.no_access')} />
      ) : error || isStalled ? (
        <Unavailable error={error} refusal={refusal} onRetry={retry} />
      ) : (
        <Loading />
      )}
    </EditorFrame>
  );
}
