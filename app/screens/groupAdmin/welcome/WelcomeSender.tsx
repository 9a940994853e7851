/*
 * Lists the candidates as radio rows and reports the one pressed. It keeps no choice of its own,
 * so the mark follows `chosenId`. The row itself carries the checked state for screen readers,
 * which is why the drawn checkmark is hidden from them.
 */
import type { Person } from '@protocol';

import { RadioButton } from '@/Interface/Controls';
import { ListUserItem } from '@/Interface/ListItem';
import { MainViewList } from '@/Interface/MainView';
import { mapFirstLast } from '@/utils';

interface WelcomeSenderProps {
  senders: Person[];
  /**
   * While undefined, no row is checked.
   */
  chosenId?: string;
  onChoose: (person: Person) => void;
}

/** In whose name newcomers are greeted. */
export const WelcomeSender = ({ senders, chosenId, onChoose }: WelcomeSenderProps) => (
  <MainViewList role="radiogroup">
    {mapFirstLast(senders).map(({ first, last, ...person }) => (
      <ListUserItem
        key={person._id}
        {...{ first, last }}
        variant="Table"
        role="radio"
        aria-checked={person._id === chosenId}
        user={person}
        rightComponent={
          <RadioButton aria-hidden indicator="Checkmark" value={person._id === chosenId} />
        }
        onPress={() => onChoose(person)}
      />
    ))}
  </MainViewList>
);
