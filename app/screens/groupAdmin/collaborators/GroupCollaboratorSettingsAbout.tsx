/*
 * Edits the text with which a unit presents itself in one group. The unit has two descriptions:
 * one belonging to its place in this group, which is what gets stored here, and its own general
 * one, which is offered as a starting point when it exists. Taking up the suggestion opens the
 * editor with that text through a ref, and storing happens in the field's change handler.
 */
import type { GroupCollaboratorRecord } from '@protocol';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { FormItemLongText, type FormItemLongTextHandle } from '@/Interface/Form';
import { MainViewList } from '@/Interface/MainView';
import { ReadMore } from '@/Interface/ReadMore';
import { Surface } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import type { ScreenProps } from '@/navigation';
import { groupServerActions } from '@/screens/groups';

import { GroupUnitFrame } from '../frame/GroupUnitFrame';
import { SettingTip } from '../frame/rows';

/** How a unit presents itself to the group. */
export const GroupCollaboratorSettingsAbout = ({
  route,
}: ScreenProps<'GroupCollaboratorSettingsAbout'>) => (
  <GroupUnitFrame {...route.params}>
    {({ group, unit }) => <Presentation groupId={group._id} unit={unit} />}
  </GroupUnitFrame>
);

GroupCollaboratorSettingsAbout.navigationOptions = () => ({
  title: __('groups.collaborator_settings.about.title'),
  alwaysShowTitle: true,
});

interface PresentationProps {
  groupId: string;
  /**
   * The group's record of the unit; the unit's own name and general description sit one level
   * down, in team.
   */
  unit: GroupCollaboratorRecord;
}

/**
 * Two descriptions meet here: description is the one for this group, and team.description is the
 * unit's own. Only the first is ever sent to the server.
 */
function Presentation({ groupId, unit: { teamId, team, description } }: PresentationProps) {
  // The form's open state lives inside the field, so the suggestion needs this handle to open it
  // from outside. Before the field has mounted the ref is null, and the optional call then does
  // nothing.
  const field = useRef<FormItemLongTextHandle>(null);
  return (
    <MainViewList>
      <SettingTip>{__('groups.collaborator_settings.about.tip.body')}</SettingTip>
      <FormItemLongText
        ref={field}
        allowEmpty
        title={__('groups.collaborator_settings.about.title')}
        subtitle={team.name}
        placeholder={__('form.placeholder.write_here')}
        value={description}
        onChange={(text) =>
          groupServerActions.updateCollaboratorSettings({
            groupId,
            unitId: teamId,
            description: text,
          })
        }
      />
      {!!team.description && (
        <Suggestion
          name={team.name}
          text={team.description}
          onUse={() => field.current?.openForm(team.description)}
        />
      )}
    </MainViewList>
  );
}

interface SuggestionProps {
  name: string;
  text: string;
  /**
   * Called without the text, as the parent already has it. Pressing sends nothing to the server by
   * itself.
   */
  onUse: () => void;
}

/** What the unit says about itself elsewhere. */
function Suggestion({ name, text, onUse }: SuggestionProps) {
  // The theme's name is renamed because name already stands for the unit here. It picks the button
  // variant, while surface gives ReadMore the background of the Elevated surface it lies on;
  // change that variant and the colour has to change with it.
  const { name: theme, main, surface } = useTheme();
  return (
    <Surface style={[styles.card, { backgroundColor: main.borderColor }]}>
      <View style={styles.heading}>
        <Typography variant="HeaderS" numberOfLines={1} style={styles.name}>
          {name}
        </Typography>
        <Button variant={theme === 'dark' ? 'Secondary' : 'Tertiary'} size="Small" onPress={onUse}>
          {__('groups.welcome_post.form.text.use_existing_description')}
        </Button>
      </View>
      <Surface variant="Elevated" style={styles.text}>
        <ReadMore
          variant="Description"
          color="SecondaryGrey"
          numberOfLines={6}
          backgroundColor={surface.Elevated.backgroundColor}
        >
          {text}
        </ReadMore>
      </Surface>
    </Surface>
  );
}

/**
 * The name takes the spare width, which pushes the button to the far edge, and heading may wrap,
 * so a button that doesn't fit beside the name moves to a line of its own.
 */
const styles = StyleSheet.create({
  card: { gap: 12, margin: 16, padding: 12 },
  heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  name: { flexGrow: 1, flexShrink: 1 },
  text: { padding: 12 },
});
