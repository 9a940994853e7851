/*
 * Lets the viewer switch one screen between loading, ready, missing, error and sent. A segmented
 * control sets an index, the index picks a name from `STATES`, and `CrossFade` gets the skeleton
 * plus whichever child matches that name. The children are exclusive, and none of them is rendered
 * while the state is Loading.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { __, markup } from '@/i18n';
import { SegmentedControl } from '@/Interface/Controls';
import { Illustration } from '@/Interface/Illustrations';
import { ListItemPlaceholder, ListUserItem } from '@/Interface/ListItem';
import { MainView } from '@/Interface/MainView';
import { CrossFade, ErrorCard, FullScreenMessage, NotFound } from '@/Interface/States';
import { people } from '../samples';

/**
 * The order matters: the first entry is the one shown at the start, and dismissing the Sent
 * message calls `setIndex(1)`, which has to remain Ready.
 */
const STATES = ['Loading', 'Ready', 'Missing', 'Error', 'Sent'] as const;

/**
 * Draws one placeholder per person, so the loading list has as many rows as the ready one. Being
 * declared outside the page, it keeps the same component identity from render to render and is not
 * remounted.
 */
const Skeleton = () => people.map(({ _id }) => <ListItemPlaceholder key={_id} />);

export function StatesPage() {
  const [index, setIndex] = useState(0);
  const state = STATES[index];

  return (
    <MainView alwaysShowTitle>
      <SegmentedControl
        values={STATES}
        selectedIndex={index}
        onChange={setIndex}
        style={styles.tabs}
      />
      <CrossFade Placeholder={Skeleton} isLoading={state === 'Loading'}>
        {state === 'Ready' && (
          <View>
            {people.map((user) => (
              <ListUserItem key={user._id} user={user} />
            ))}
          </View>
        )}
        {state === 'Missing' && <NotFound />}
        {state === 'Sent' && (
          <FullScreenMessage
            illustration={<Illustration.ManOnACycle width="100%" height="100%" />}
            title="Tip sent!"
            description={markup`You will find it in <b>messages</b>.`}
            onDismiss={() => setIndex(1)}
          />
        )}
        {state === 'Error' && (
          <ErrorCard
            title={__('groups.details.error.general.title')}
            body={__('errors.no_access')}
            action={null}
          />
        )}
      </CrossFade>
    </MainView>
  );
}

const styles = StyleSheet.create({ tabs: { margin: 16 } });
