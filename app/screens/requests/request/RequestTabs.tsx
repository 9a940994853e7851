/*
 * Draws the switch between the description and the responders of a request. The second segment
 * carries a badge with the number of agreed offers and of those in dialogue, or a plain icon if
 * there are neither. The selection is not kept here: it comes in as selected and goes out through
 * onChange.
 */
import type { OfferState, RequestRecord } from '@protocol';
import { OfferStatus } from '@protocol/constants';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { SegmentedControl } from '@/Interface/Controls';
import { type IconColor, type IconComponent, Icons } from '@/Interface/Icons';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

interface RequestTabsProps {
  request: RequestRecord;
  /**
   * 0 stands for the description, 1 for the responders.
   */
  selected: number;
  onChange: (tab: number) => void;
}

export function RequestTabs({ request: { offers }, selected, onChange }: RequestTabsProps) {
  // Offers in another status are left out of both counts. Of three offers with two agreed and one
  // in some other status, the badge shows a 2 and no dialogue part.
  const countOf = (state: OfferState) => offers.filter(({ status }) => status === state).length;
  const counts = {
    agreed: countOf(OfferStatus.AGREED),
    inDialogue: countOf(OfferStatus.IN_DIALOG),
  };
  const hasOffers = counts.agreed + counts.inDialogue > 0;

  return (
    <SegmentedControl
      selectedIndex={selected}
      onChange={onChange}
      style={styles.tabs}
      values={[
        { label: __('requests.details.about'), icon: <Icons.Wave /> },
        {
          label: __('requests.details.responders'),
          icon: hasOffers ? (
            <RespondersBadge {...counts} isSelected={selected === 1} />
          ) : (
            <Icons.Users />
          ),
        },
      ]}
    />
  );
}

interface RespondersBadgeProps {
  agreed: number;
  inDialogue: number;
  isSelected: boolean;
}

/**
 * A count of zero leaves out its part. On the selected segment the parts take colours that tell
 * them apart by status; otherwise both use the theme's border colours as ground.
 */
function RespondersBadge({ agreed, inDialogue, isSelected }: RespondersBadgeProps) {
  const { pressable, main, badge } = useTheme();
  return (
    <View style={styles.badge}>
      {agreed > 0 && (
        <Count
          Icon={Icons.Checkmark}
          count={agreed}
          color={isSelected ? 'Success' : 'AlmostBlack'}
          ground={isSelected ? pressable.SuccessTint.normal : main.lightBorderColor}
        />
      )}
      {inDialogue > 0 && (
        <Count
          Icon={Icons.Message}
          count={inDialogue}
          color="AlmostBlack"
          customColor={isSelected ? badge.Informative.textColor : undefined}
          ground={isSelected ? pressable.Quaternary.active : main.borderColor}
        />
      )}
    </View>
  );
}

interface CountProps {
  Icon: IconComponent;
  count: number;
  /**
   * Limited to these names because the same value colours both the icon and the number.
   */
  color: IconColor & ('Success' | 'AlmostBlack');
  /**
   * Replaces color for the icon, and is handed to the number alongside it.
   */
  customColor?: string;
  ground: string;
}

function Count({ Icon, count, color, customColor, ground }: CountProps) {
  return (
    <View style={[styles.count, { backgroundColor: ground }]}>
      <Icon size={12} color={customColor ?? color} />
      <Typography variant="MiniSemibold" color={color} customColor={customColor}>
        {count}
      </Typography>
    </View>
  );
}

/**
 * The hidden overflow clips the square grounds of the counts to the rounded badge.
 */
const styles = StyleSheet.create({
  tabs: { marginHorizontal: 16 },
  badge: { flexDirection: 'row', borderRadius: 10, overflow: 'hidden' },
  count: { flexDirection: 'row', alignItems: 'center', gap: 2, height: 18, paddingHorizontal: 6 },
});
