/*
 * Tells that no groups were found: with a search word as markup whose links lead on to discovery,
 * otherwise as plain text.
 */
import { __, __markup, escapeMarkup } from '@/i18n';
import { TalkingState } from '@/Interface/States';
import { TypographyMarkup } from '@/Interface/Typography';

interface NoGroupFoundProps {
  /** What was searched for; nothing when there are simply no groups. */
  searchValue: string | undefined;
  onPressDiscover: () => void;
}

/**
 * The word is escaped first, so that signs the person typed are not read as markup.
 */
export const NoGroupFound = ({ searchValue, onPressDiscover }: NoGroupFoundProps) => (
  <TalkingState>
    {searchValue ? (
      <TypographyMarkup onLinkPress={onPressDiscover}>
        {__markup('groups.search_no_results', { searchValue: escapeMarkup(searchValue) })}
      </TypographyMarkup>
    ) : (
      __('groups.empty_discover_other')
    )}
  </TalkingState>
);
