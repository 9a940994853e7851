/*
 * Renders the welcome page of the review, whose one control, the button, calls `onNext`. It holds
 * no state and leaves the move to the next page to its parent.
 */
import { StyleSheet } from 'react-native';

import { useSafeAreaInsets } from '@/hooks';
import { __ } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Illustration } from '@/Interface/Illustrations';
import { MainViewList } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';

export function ReviewWelcome({ onNext }: { onNext: () => void }) {
  const { top } = useSafeAreaInsets();
  // The top inset is added to the padding of 24, so an inset of 47 gives 71. It is known only at
  // run time and so can't sit in the style sheet.
  return (
    <MainViewList contentContainerStyle={[styles.content, { paddingTop: top + 24 }]}>
      <Illustration.BigHugCloud width="100%" height={240} />
      <TalkBubble direction="Up">
        <Typography role="heading" variant="HeaderM">
          {__('groups.collaborator_settings.verify.welcome.title')}
        </Typography>
        <Typography variant="Paragraph">
          {__('groups.collaborator_settings.verify.welcome.description')}
        </Typography>
      </TalkBubble>
      <Button
        variant="Primary"
        size="Large"
        rightComponent={<Icons.Arrow direction="Right" />}
        onPress={onNext}
      >
        {__('system.review_changes')}
      </Button>
    </MainViewList>
  );
}

/**
 * `flexGrow` stretches the content to the height of the view, without which `justifyContent` would
 * have no spare room to centre it in.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'center', gap: 32, paddingHorizontal: 24 },
});
