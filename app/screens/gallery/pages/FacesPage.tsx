/*
 * Puts avatar rows, pairs and older piles next to each other so that their variants can be
 * compared. The page keeps no state: sample people go straight into the components, and each
 * specimen changes a few props. The theme's main background serves as border colour, which is what
 * sets the ringed examples apart from those with gaps.
 */
import { AvatarPair, FaceRow } from '@/Interface/Avatar';
import { FaceRowLegacyFacePile, FaceRowLegacyLargeFacePile } from '@/Interface/Legacy';
import { useTheme } from '@/Interface/Theme';
import { Section, Specimen } from '../kit';
import { people, picture } from '../samples';

/**
 * Serves twice: as the second source of a pair, and as the team of the one person in the last
 * pile.
 */
const unit = { name: 'Red Oak' };

export function FacesPage() {
  // Read through the hook, not from a fixed palette, so the rings follow a change of theme.
  const ground = useTheme().main.backgroundColor;
  // The last two pairs cover missing input: one has null in first place, the other gets no sources
  // at all.
  return (
    <>
      <Section title="Face rows" note="The gaps are see-through, so they suit any ground." row>
        <Specimen caption="Gaps" centred>
          <FaceRow avatars={people} />
        </Specimen>
        <Specimen caption="Rings" centred>
          <FaceRow avatars={people} borderColor={ground} />
        </Specimen>
        <Specimen caption="Large" centred>
          <FaceRow avatars={people.slice(3)} size={48} offset={0.25} borderWidth={3} />
        </Specimen>
      </Section>
      <Section title="Pairs" row>
        <Specimen caption="Diagonal" centred>
          <AvatarPair sources={people} size={56} border={ground} />
        </Specimen>
        <Specimen caption="With a unit" centred>
          <AvatarPair sources={[picture, unit]} size={56} border={ground} secondTiny />
        </Specimen>
        <Specimen caption="Only one" centred>
          <AvatarPair sources={[null, people[2]]} size={56} />
        </Specimen>
        <Specimen caption="Nobody" centred>
          <AvatarPair size={56} border={ground} />
        </Specimen>
      </Section>
      <Section title="Older piles" row>
        <FaceRowLegacyFacePile users={people} count={10} size={32} gap={0.3} />
        <FaceRowLegacyLargeFacePile users={people} count={150} />
        <FaceRowLegacyLargeFacePile users={[{ ...people[4], fromTeam: unit }]} />
      </Section>
    </>
  );
}
