/*
 * Shows Avatar and ImageWithPreloader in their variants: people with and without a picture, groups
 * beside units, a row of ringed avatars that overlap, and wide pictures with a fallback colour or
 * a gradient. The page keeps no state; its people and picture come from the samples, and the kit's
 * Section and Specimen arrange them.
 */
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/Interface/Avatar';
import { ImageWithPreloader } from '@/Interface/Image';
import { useTheme } from '@/Interface/Theme';
import { nothing, Section, Specimen } from '../kit';
import { people, picture } from '../samples';

export function AvatarsPage() {
  // Some colours are passed as props and so are read here. The ring takes that of the screen's
  // ground, which makes overlapping avatars look cut apart, in either theme.
  const theme = useTheme();
  // Both lists of sizes use the keys 64, 32 and 20. That is no clash, since React compares keys
  // only within one array, but joining the lists would make it one.
  return (
    <>
      <Section title="People" note="The first letter picks the colour." row>
        {people.map((user) => (
          <Specimen key={user._id} caption={user.firstname} centred>
            <Avatar user={user} />
          </Specimen>
        ))}
        <Specimen caption="Picture" centred>
          <Avatar user={people[0]} image={picture} onPress={nothing} />
        </Specimen>
        <Specimen caption="Nobody" centred>
          <Avatar user={{}} />
        </Specimen>
      </Section>
      <Section title="Groups are round, units square" row>
        {[64, 32, 20].map((size) => (
          <Avatar key={size} group={{ title: 'Garden friends' }} size={size} />
        ))}
        {[64, 32, 20].map((size) => (
          <Avatar key={size} unit={{ name: 'Oslo East' }} size={size} />
        ))}
      </Section>
      <Section title="With a ring">
        <View style={styles.row}>
          {people.map((user) => (
            <Avatar
              key={user._id}
              user={user}
              size={40}
              border={theme.main.backgroundColor}
              style={styles.overlap}
            />
          ))}
        </View>
      </Section>
      <Section title="Pictures">
        <Specimen caption="Fades in over its fallback colour">
          <ImageWithPreloader
            source={{ uri: picture }}
            fallbackColor={theme.palette.BlueSky}
            preloader
            style={styles.picture}
          />
        </Specimen>
        <Specimen caption="Under a gradient">
          <ImageWithPreloader
            source={{ uri: picture }}
            cover={{ colors: ['transparent', theme.palette.BlackOverlay] }}
            style={styles.picture}
          />
        </Specimen>
      </Section>
    </>
  );
}

/**
 * The negative margin pulls each following avatar 8 points over the one before. The aspect ratio
 * gives a picture its height, 180 for a width of 320, because React Native doesn't size an image
 * from its uri.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  overlap: { marginRight: -8 },
  picture: { aspectRatio: 16 / 9, borderRadius: 12 },
});
