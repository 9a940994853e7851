/*
 * Builds a form step from a list that scrolls and an optional footer bar that follows the
 * keyboard. The question block, the caller's fields and the bar share one themed style sheet,
 * which tightens its spacing on narrow windows. Fields go inside the list, while the footer is its
 * sibling and does not scroll with them.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { Markup } from '@/i18n';
import { MainView, MainViewList } from '@/Interface/MainView';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography, TypographyMarkup } from '@/Interface/Typography';
import { accessibilityScale } from '@/utils';

import { KeyboardBar } from './KeyboardBar';
import { useIsSmall } from './useIsSmall';

interface ScreenLayoutProps {
  label?: string;
  description?: Markup;
  footer?: ReactNode;
  children: ReactNode;
}

/**
 * Both the list's keyboard distance and the bar's height start from this number, so a change here
 * moves both.
 */
const FOOTER_HEIGHT = 90;

const tags = {
  main: { variant: 'Description', color: 'SecondaryGrey' },
  b: { variant: 'DescriptionBold' },
} as const;

/** A step with something to fill in: the question, the fields, and a footer on the keyboard. */
export function Screen({ label, description, footer, children }: ScreenLayoutProps) {
  const styles = useStyles(themed, { isSmall: useIsSmall() });
  // The description sits inside the label's block, so it shows only together with a label.
  return (
    <MainView>
      <MainViewList
        alwaysShowTitle
        keyboardShouldPersistTaps="handled"
        keyboardDistance={FOOTER_HEIGHT}
        contentContainerStyle={styles.content}
      >
        {!!label && (
          <View style={styles.question}>
            <Typography role="heading" variant="HeaderM">
              {label}
            </Typography>
            {description && <TypographyMarkup tags={tags}>{description}</TypographyMarkup>}
          </View>
        )}
        {children}
      </MainViewList>
      {!!footer && <KeyboardBar style={styles.footer}>{footer}</KeyboardBar>}
    </MainView>
  );
}

/**
 * A window 340 wide gets 4 above the content and 16 under the question; one of 341 gets 8 and 20.
 */
const themed = createStyles((_, { isSmall }: { isSmall: boolean }) => ({
  content: { paddingTop: isSmall ? 4 : 8, paddingBottom: 16 },
  question: { gap: 5, paddingHorizontal: 16, paddingBottom: isSmall ? 16 : 20 },
  footer: {
    height: accessibilityScale(FOOTER_HEIGHT),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 16,
    paddingHorizontal: 16,
  },
}));
