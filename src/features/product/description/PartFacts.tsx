/*
 * Shows the part number, the class and up to three texts: a title from the custom attributes and
 * two HTML descriptions. Each piece except the number is left out when its value is empty. The
 * result is a fragment, so the pieces become direct children of the parent's column and take their
 * spacing from its `gap`.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { PartInfo } from '@/api/records/parts';
import { PaidPartNumber } from '@/features/account/PaidPartNumber';
import { useAppDispatch } from '@/store/hooks';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { HtmlText } from '@/ui/HtmlText';
import { ParameterValueView } from '@/ui/ParameterValueView';
import { Text } from '@/ui/Text';
import { refetchPart } from './refetchPart';

/** A part's number and class, and what is written about it. */
export function PartFacts({ part, pin }: { part: PartInfo; pin?: number }) {
  const dispatch = useAppDispatch();
  const contentWidth = useWindowDimensions().width - 40;
  const { number, altNumbers, family, description, longDescription, custom_attributes } = part;
  // The number's view can ask for a reload. This refetches the same part for the same PIN and
  // passes the view's `onMasked` callback along. A class named 'UNKNOWN' is treated like a missing
  // one.
  return (
    <>
      <View style={styles.cells}>
        <ParameterValueView
          fullWidth
          label="Part Number"
          valueComponent={
            <PaidPartNumber
              partNumber={number}
              altNumbers={altNumbers ?? undefined}
              onReload={(onMasked) => dispatch(refetchPart({ partId: part.id, pin }, onMasked))}
            />
          }
        />
        {family?.name && family.name !== 'UNKNOWN' && (
          <ParameterValueView label="Class" value={family.name} />
        )}
      </View>
      {custom_attributes?.gmc_title && (
        <Text style={styles.title}>{custom_attributes.gmc_title}</Text>
      )}
      {description && <HtmlText html={description} contentWidth={contentWidth} style={TEXT} />}
      {longDescription && (
        <HtmlText html={longDescription} contentWidth={contentWidth} style={TEXT} />
      )}
    </>
  );
}

/**
 * Kept outside the component so that both HTML views receive the same style object on every
 * render.
 */
const TEXT = { fontSize: 14, lineHeight: 20, color: colors.PRIMARY };

/**
 * The negative margin of the cells takes back the 15 of the parent's gap before the next piece.
 */
const styles = StyleSheet.create({
  cells: { flexDirection: 'row', flexWrap: 'wrap', marginBottom: -15 },
  title: { fontSize: 15, fontFamily: fonts.semiBold, color: colors.PRIMARY },
});
