/*
 * Shows the small text and layout components with fixed content and no state. Where a component
 * has several variants, they stand next to each other so that their differences can be compared.
 */
import { View } from 'react-native';
import { DashedText } from '@/ui/DashedText';
import { FadeText } from '@/ui/FadeText';
import { formatMoney } from '@/ui/formatMoney';
import { HorizontalLine } from '@/ui/HorizontalLine';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { PageTitle } from '@/ui/PageTitle';
import { ParameterValueView } from '@/ui/ParameterValueView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { TooltipView } from '@/ui/TooltipView';
import { Example } from './Example';

/**
 * Long on purpose for two places: the full-width description has room to show it, while FadeText
 * gets it in a container with a zero flex basis and hidden overflow, where it can't widen the row.
 */
const LONG_NAME = 'Front brake disc, ventilated, for Maruti Suzuki Swift Dzire';

export function TextsPage() {
  // The values are picked to reach different branches of the props. A bare value attribute, as on
  // Genuine, passes true instead of a string, and the country is given in lower case, so whatever
  // is shown for them is up to ParameterValueView. The titles vary one or two flags at a time, and
  // the last one pairs a long name with the back button.
  return (
    <>
      <Example title="PageTitle">
        <PageTitle startText="My" endText="Orders" canGoBack />
        <PageTitle startText="Delivery" endText="Address" info="Where the parts go" slim />
        <PageTitle startText="Order" endText="Summary" secondLine rightText="Edit" />
        <PageTitle startText="Parts that fit your" endText="Maruti Suzuki Swift Dzire" canGoBack />
      </Example>
      <Example title="TooltipView">
        <TooltipView content="platformFee" textComponent={() => <Text>Platform Fee</Text>} />
      </Example>
      <Example title="ShadowContainer with ParameterValueView">
        <ShadowContainer>
          <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
            <ParameterValueView label="Part number" value="55311M68K00" share />
            <ParameterValueView label="Country of Origin" value="south korea" />
            <ParameterValueView label="Genuine" value />
            <ParameterValueView label="Price" value={formatMoney(12345678, { paise: true })} />
            <ParameterValueView label="Description" value={LONG_NAME} fullWidth />
          </View>
        </ShadowContainer>
      </Example>
      <Example title="DashedText and FadeText">
        <View style={{ flexDirection: 'row', gap: 12 }}>
          <DashedText>55311M68K00</DashedText>
          <FadeText containerStyle={{ flexBasis: 0, overflow: 'hidden' }}>{LONG_NAME}</FadeText>
        </View>
      </Example>
      <Example title="HorizontalLine, full and 80 wide">
        <HorizontalLine />
        <HorizontalLine style={{ width: 80 }} />
      </Example>
      <Example title="LoadingPlaceholder">
        <LoadingPlaceholder height={80} />
      </Example>
    </>
  );
}
