import type { EventGroupRow } from '@protocol';
import { type ReactNode, useRef } from 'react';
import { type ScrollView, View } from 'react-native';

import { Button } from '@/Interface/Button';
import { EditorScreen } from '@/Interface/Wizard';

import { EventFormGroup } from '../form/EventFormGroup';
import { EventFormOptions, requiredOptions } from '../form/EventFormOptions';
import { EventFormTexts, requiredTexts } from '../form/EventFormTexts';
import type { EventFormProps } from '../form/useEventForm';
import { useFieldTops } from '../form/useFieldTops';

interface EventEditorProps extends EventFormProps {
  /** The groups in which the person may publish. */
  offered: EventGroupRow[];
  title: string;
  action: string;
  /** The same, as the wide button at the form's end says it. */
  longAction: string;
  processing: boolean;
  isSending: boolean;
  /** Runs once nothing is missing. */
  onSubmit: () => void;
  /** Stands under the wide button. */
  children?: ReactNode;
}

/** The whole form of an event on one page. */
export function EventEditor({
  event,
  offered,
  longAction,
  onSubmit,
  children,
  ...frame
}: EventEditorProps) {
  const scroll = useRef<ScrollView>(null);
  const { measure, show } = useFieldTops(scroll);

  function submit() {
    // Some events belong to a unit alone. Any other without a group would be lost to its people.
    const groups = event.first.groups.length > 0 ? (['groups'] as const) : [];
    const missing = event.check([...requiredTexts, ...groups, ...requiredOptions]);
    if (missing.length > 0) show(missing);
    else onSubmit();
  }

  return (
    <EditorScreen
      {...frame}
      ref={scroll}
      onAction={submit}
      footer={
        <>
          <Button
            variant="Primary"
            size="Large"
            disabled={frame.isSending && !frame.processing}
            processing={frame.processing}
            onPress={submit}
          >
            {longAction}
          </Button>
          {children}
        </>
      }
    >
      <EventFormTexts event={event} measure={measure}>
        <View onLayout={measure('groups')}>
          <EventFormGroup event={event} offered={offered} />
        </View>
      </EventFormTexts>
      <EventFormOptions event={event} measure={measure} />
    </EditorScreen>
  );
}
