/*
 * Shows the buttons in their states, for looking at them and for pressing them in tests. The
 * examples about behaviour share one counter, whose value stands at the top as a status text;
 * those about long titles and layout ignore presses. The solid buttons that are disabled or
 * loading are wired to the counter too, so a press that gets through them would show up there.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ButtonFlat } from '@/ui/ButtonFlat';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { Example } from './Example';

/**
 * Long enough to show how a title behaves when a button has little room for it.
 */
const LONG_TITLE = 'SEE EVERY REPLACEMENT AND OFFER FOR THIS PART';
/**
 * For examples that are there only to be looked at.
 */
const ignore = () => undefined;

export function ButtonsPage() {
  const [presses, setPresses] = useState(0);
  // Counts from the latest value rather than the one of this render: two presses before the next
  // render give 2, not 1.
  const count = () => setPresses((before) => before + 1);
  return (
    <>
      <Text role="status">{`Pressed ${presses} times`}</Text>
      <Example title="ButtonSolid">
        <ButtonSolid title="ADD TO CART" onPress={count} />
      </Example>
      <Example title="with an icon">
        <ButtonSolid title="SHARE" icon="share-android" onPress={count} />
      </Example>
      <Example title="disabled">
        <ButtonSolid title="CHECKOUT" disabled onPress={count} />
      </Example>
      <Example title="loading">
        <ButtonSolid title="SAVING" loading onPress={count} />
      </Example>
      <Example title="long title, without and with an icon">
        <ButtonSolid title={LONG_TITLE} onPress={ignore} />
        <ButtonSolid title={LONG_TITLE} icon="search" onPress={ignore} />
        <ButtonSolid title="VIEW ALL 12 REPLACEMENTS AND OFFERS" icon="search" onPress={ignore} />
      </Example>
      <Example title="ButtonOutlined, over the full width and disabled">
        <ButtonOutlined
          title="SERVICE KIT FOR MARUTI SWIFT"
          icon="service-kit"
          fullWidth
          onPress={ignore}
        />
        <ButtonOutlined title="SERVICE KIT" icon="service-kit" disabled onPress={ignore} />
      </Example>
      <Example title="ButtonFlat, and as bare text">
        <View style={{ flexDirection: 'row', height: 50 }}>
          <ButtonFlat title="ADD NEW ADDRESS" onPress={count} />
          <ButtonFlat
            title="SKIP"
            style={{ maxHeight: 50 }}
            textStyle={{ color: colors.PRIMARY }}
            onPress={count}
          />
        </View>
      </Example>
      <Example title="PressableView">
        <PressableView onPress={count}>
          <Text>Any content</Text>
        </PressableView>
      </Example>
    </>
  );
}
