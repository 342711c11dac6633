/*
 * Loads the pickup points with the given ids and shows the details of one, with a select above it
 * if there are several. A spinner takes their place while a request runs. If no point can be shown
 * afterwards, two buttons lead to support by phone and chat instead.
 */
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import type { PickupPoint } from '@/api/records/checkout';
import { SUPPORT_CHAT_URL, SUPPORT_PHONE_URL } from '@/config/constants';
import { links } from '@/platform/links';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { Select } from '@/ui/Select';
import { Text } from '@/ui/Text';
import { useGetLogisticKioskQuery } from '../logisticApi';
import { PickupPointView } from '../PickupPointView';

/** The points where an offer can be collected, one at a time. */
export function PickupPoints({ ids }: { ids: number[] }) {
  // `currentData` is undefined while the points for changed ids load, whereas `data` would still
  // hold those of the previous ids.
  const { currentData: points, isFetching } = useGetLogisticKioskQuery({ id: ids });
  // The form is here for the `control` that the select is given. The point on the screen comes
  // from `chosen`, not from the form's value.
  const { control } = useForm<{ kiosk: PickupPoint | null }>({ defaultValues: { kiosk: null } });
  const [chosen, setChosen] = useState<PickupPoint>();
  // The first point is shown until the customer chooses one. An empty list gives undefined, which
  // leads to the support contacts.
  const point = chosen ?? points?.[0];
  return (
    <View style={styles.body}>
      <Text style={styles.text}>
        tarvel Pickup Points are authorized locations for customers to collect their orders
        themselves. This lets you avoid delivery charges, but is available only at select locations
      </Text>
      {isFetching ? (
        <LoadingSpinner style={styles.spinner} />
      ) : points && point ? (
        <>
          {points.length > 1 && (
            <Select
              hideErrors
              control={control}
              name="kiosk"
              placeholder="Self Pickup Point"
              data={points}
              value={point}
              onValueChange={setChosen}
            />
          )}
          <PickupPointView point={point} />
        </>
      ) : (
        <SupportContacts />
      )}
    </View>
  );
}

/** Shown instead of the pickup points if there are none, or if they fail to load. */
function SupportContacts() {
  // A link that can't be opened is ignored: the catch keeps the rejected promise from going
  // unhandled.
  const open = (url: string) => () => void links.open(url).catch(() => undefined);
  return (
    <>
      <Text style={styles.question}>Please contact support for more information:</Text>
      <ButtonSolid fullWidth title="CALL US VIA PHONE" onPress={open(SUPPORT_PHONE_URL)} />
      <ButtonSolid
        fullWidth
        title="CONTACT US VIA WHATSAPP"
        backgroundColor={colors.PRIMARY}
        onPress={open(SUPPORT_CHAT_URL)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  body: { gap: 15, paddingBottom: 10 },
  text: { fontSize: 14, lineHeight: 20, color: colors.PRIMARY },
  spinner: { paddingVertical: 20 },
  question: { fontSize: 14, fontFamily: fonts.bold, color: colors.PRIMARY },
});
