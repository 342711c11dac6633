import { useState } from 'react';
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { PageTitle } from '@/ui/PageTitle';
import { ParameterValueView } from '@/ui/ParameterValueView';

interface Props {
  attributes: { name: string; value: string }[];
  onLayout: (event: LayoutChangeEvent) => void;
}

const FEW = 8;

/** A part's attributes. Only the first few are shown until "VIEW MORE" is pressed. */
export function Specification({ attributes, onLayout }: Props) {
  const [isExpanded, setIsExpanded] = useState(false);
  return (
    <View style={styles.section} onLayout={onLayout}>
      <PageTitle slim startText="Features and" endText="Specification" />
      <View style={styles.cells}>
        {attributes.slice(0, isExpanded ? undefined : FEW).map(({ name, value }, index) => (
          <ParameterValueView key={index} label={name} value={value} />
        ))}
      </View>
      {attributes.length > FEW && (
        <ButtonOutlined
          title={isExpanded ? 'VIEW LESS' : 'VIEW MORE'}
          style={styles.button}
          onPress={() => setIsExpanded(!isExpanded)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 15, paddingHorizontal: 20, paddingVertical: 15 },
  cells: { flexDirection: 'row', flexWrap: 'wrap' },
  button: { alignSelf: 'center', paddingHorizontal: 30 },
});
