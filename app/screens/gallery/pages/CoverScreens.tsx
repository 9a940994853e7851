/*
 * Provides three full screens that try out the main layouts: a list under a cover picture, a list
 * under a rich header with an avatar, and a screen split into an upper and a lower part. The two
 * list screens share `Content`, which supplies enough rows to scroll. Each screen carries its
 * `navigationOptions` as a property of the function, so component and header settings travel
 * together.
 */
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/Interface/Avatar';
import { Button } from '@/Interface/Button';
import { type HeaderSide, StackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { Illustration } from '@/Interface/Illustrations';
import { CircleIcon } from '@/Interface/Legacy';
import {
  MainViewCoverList,
  MainViewListItem,
  MainViewRichHeaderList,
  PrioritizedDivider,
} from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { nothing } from '../kit';
import { people, picture } from '../samples';

/**
 * Given as a function rather than an element, so that the header can hand over its `scheme`, which
 * is passed on to the action.
 */
const share: HeaderSide = ({ scheme }) => (
  <StackHeaderAction scheme={scheme} aria-label="Share" onPress={nothing}>
    <Icons.Share />
  </StackHeaderAction>
);

/**
 * The sample people are listed twice to make the content longer. Each person therefore occurs
 * twice and an id would repeat as a key; the index is sound here because the rows never move.
 */
function Content({ heading }: { heading: string }) {
  return (
    <>
      <View style={styles.intro}>
        <Typography variant="HeaderXL">{heading}</Typography>
        <Typography color="SecondaryGrey">
          Scroll, and the picture gives way to a solid bar.
        </Typography>
      </View>
      {[...people, ...people].map((person, index) => (
        <MainViewListItem
          key={index}
          leftComponent={<Avatar user={person} size={40} />}
          onPress={nothing}
        >
          <Typography variant="Labels">{`${person.firstname} ${person.lastname}`}</Typography>
        </MainViewListItem>
      ))}
    </>
  );
}

export function CoverScreen() {
  return (
    <MainViewCoverList
      title="Fjord walk"
      leftComponent="Back"
      rightComponent={share}
      coverImage={{ secure_url: picture }}
    >
      <Content heading="A walk along the fjord" />
    </MainViewCoverList>
  );
}

// The cover is given its own title and back control, so the navigator's header is switched off;
// otherwise there would be two.
CoverScreen.navigationOptions = { headerShown: false };

export function RichHeaderScreen() {
  return (
    <MainViewRichHeaderList
      close
      editable
      title="Anna Berg"
      subtitle="Volunteer"
      alignment="left"
      avatar={<Avatar user={people[0]} />}
      coverImage={{ secure_url: picture }}
      rightComponent={<CircleIcon source="bell" aria-label="Notifications" onPress={nothing} />}
      onEditImage={nothing}
    >
      <Content heading="Anna’s friends" />
    </MainViewRichHeaderList>
  );
}

RichHeaderScreen.navigationOptions = { headerShown: false };

/**
 * The upper part is asked to be at least 240 high. The drawing fills its box with 100% sizes, so
 * it relies on the `flex: 1` wrapper to have a size at all.
 */
export function DividedScreen() {
  return (
    <PrioritizedDivider
      priority="Lower"
      minUpperComponentHeight={240}
      upperComponent={
        <View style={styles.drawing}>
          <Illustration.Reading width="100%" height="100%" />
        </View>
      }
      lowerComponent={
        <View style={[styles.intro, styles.form]}>
          <Typography variant="HeaderL">Who is this for?</Typography>
          <Typography color="SecondaryGrey">
            This part keeps its height. The drawing takes what is left.
          </Typography>
          <Button variant="Primary" size="Large" onPress={nothing}>
            Choose a group
          </Button>
        </View>
      }
    />
  );
}

// Unlike the two cover screens, this one leaves the navigator's header on, because the divider is
// given no title.
DividedScreen.navigationOptions = { title: 'New post', alwaysShowTitle: true, progressBar: [2, 4] };

/**
 * `form` is applied after `intro`, so its gap of 16 replaces 8 and its bottom padding of 80
 * replaces 24 on that side.
 */
const styles = StyleSheet.create({
  intro: { gap: 8, padding: 24 },
  drawing: { flex: 1, alignSelf: 'stretch', padding: 24 },
  form: { gap: 16, paddingBottom: 80 },
});
