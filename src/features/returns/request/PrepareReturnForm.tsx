/*
 * Collects the reason, item, quantity and either a car or photos for one return, and stores it as
 * part of a package on the device. The chosen reason decides which of the extra sections appears.
 * Submitting validates the fields, the car and the photos in turn, scrolls to a section that
 * fails, and otherwise saves. Saving uploads the media first, then stores the item, and deletes
 * unused photos last. The chosen item belongs to the parent, which gets it through `onChooseItem`
 * and passes it back as `item`.
 */
import { useForm, useWatch } from 'react-hook-form';
import { View } from 'react-native';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { formatAmount } from '@/features/orders/formatAmount';
import { createUuid } from '@/platform/createUuid';
import { useAppDispatch } from '@/store/hooks';
import { AlertMessage } from '@/ui/AlertMessage';
import { Select } from '@/ui/Select';
import type { SelectItem } from '@/ui/selectRows';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { deleteReturnPhotos } from '../media/deleteReturnPhotos';
import { MediaFields } from '../media/MediaFields';
import { getStored, lacksPhotos, PHOTOS_MISSING, type ReturnPhoto } from '../media/ReturnPhoto';
import type { ReturnsConfig } from '../media/returnsConfig';
import { useReturnMedia } from '../media/useReturnMedia';
import { RETURN_PHOTO_REASONS_CODE } from '../returnConstants';
import { returnsApi } from '../returnsApi';
import type { ReturnCandidate, ReturnsPackageItem } from '../ReturnsPackage';
import { excludeSent } from '../unconfirmedReturns';
import { addToPreparedReturns, getCurrenPackage } from './addToPreparedReturns';
import { CarFields } from './CarFields';
import { getFirstQuantity } from './quantity';
import { QuantityField } from './QuantityField';
import { ReturnFormBody } from './ReturnFormBody';
import type { ReasonOption, ReturnValues } from './ReturnValues';
import { useReturnCar } from './useReturnCar';
import { useSaving } from './useSaving';
import { useSections } from './useSections';

interface Props {
  customerId: number;
  /** The items that can be returned. If there are several, the customer has to choose one. */
  items: ReturnCandidate[];
  /** The item to return; undefined until it is chosen. */
  item?: ReturnCandidate;
  onChooseItem: (item: ReturnCandidate | undefined) => void;
  /** The stored item to be changed. */
  edited?: ReturnsPackageItem;
  config: ReturnsConfig;
  /**
   * Photos to start with. If the reason ends up needing none, the stored ones among them are
   * deleted on saving.
   */
  restoredPhotos: ReturnPhoto[];
  submitTitle: string;
  onSaved: () => void;
}

/**
 * In the order of the screen, so that submitting scrolls to the topmost field that is invalid.
 */
const FIELDS = ['reason', 'salesItemList', 'quantity'] as const;

/**
 * The limit is part of the name, so that deliveries of the same part can be told apart, along with
 * warehouse, order and price.
 */
const toItemOption = (item: ReturnCandidate): SelectItem => ({
  id: item.salesItemId,
  name: [
    item.warehouseName,
    item.orderNumber,
    formatAmount(item.price),
    `Qty: ${item.canReturnQty}`,
  ].join(', '),
});

/** The reason of a stored item. Its type isn't stored, but only the type "modification" comes with a car. */
const toReason = (item: ReturnsPackageItem): ReasonOption => ({
  id: item.reasonCode,
  name: item.reasonName,
  type: item.modification ? 'modification' : undefined,
});

/** Prepares a return on the device, or changes one that is prepared. */
export function PrepareReturnForm({
  customerId,
  items,
  item,
  onChooseItem,
  edited,
  config,
  restoredPhotos,
  submitTitle,
  onSaved,
}: Props) {
  const dispatch = useAppDispatch();
  const {
    data: reasons = [],
    isFetching,
    isError,
    refetch,
  } = returnsApi.useGetReturnReasonsQuery();
  // The quantity of an edited item comes first, then the first quantity of a given item. It stays
  // empty if no item is chosen yet. It is text, as the quantity field expects.
  const form = useForm<ReturnValues>({
    mode: 'all',
    defaultValues: {
      reason: edited ? toReason(edited) : null,
      salesItemList: null,
      quantity: String(edited?.qty ?? (item && getFirstQuantity(item)) ?? ''),
    },
  });
  const { control } = form;
  const reason = useWatch({ control, name: 'reason' });
  const needsCar = reason?.type === 'modification';
  // A reason that needs a car never asks for photos, even if its code is in the list.
  const needsMedia = reason !== null && !needsCar && RETURN_PHOTO_REASONS_CODE.includes(reason.id);

  const car = useReturnCar(edited, needsCar);
  const media = useReturnMedia({
    restored: restoredPhotos,
    shipmentId: item?.forwardShipment,
    shipmentVideo: item?.forwardShipmentVideo,
  });
  const { photoTypes = [] } = config;
  const sections = useSections<keyof ReturnValues | 'media' | 'car'>();
  const { isSaving, run } = useSaving(onSaved);

  // Replaces the quantity too, as the old one may not suit the limit or the pack size of the new
  // item.
  const chooseItem = ({ id }: SelectItem) => {
    const chosen = items.find(({ salesItemId }) => salesItemId === id);
    onChooseItem(chosen);
    form.setValue('quantity', String((chosen && getFirstQuantity(chosen)) ?? 1));
    // An error that is still displayed would refer to the item chosen before.
    form.clearErrors('quantity');
  };

  // Gets the item and the reason as arguments, since both can still be missing in the component's
  // own state.
  const save = async (chosen: ReturnCandidate, { id: reasonCode, name }: ReasonOption) => {
    const { warehouseId } = chosen;
    // Looks for a package of the same warehouse and reason to add the item to. Its id, or a new
    // one, has to be known before the upload, which takes it as an argument.
    const existing = getCurrenPackage(customerId, { warehouseId, reasonCode });
    const packageId = existing?.id ?? createUuid();
    // Photos that were added for an earlier choice of reason aren't uploaded if the final reason
    // needs none.
    const stored = needsMedia ? await media.upload(packageId) : undefined;
    // The car and the form's values come after `chosen`, so they replace its fields of the same
    // name. Without a newly stored video, the one of the shipment is kept.
    addToPreparedReturns({
      customerId,
      packageId,
      editedId: edited?.id,
      item: {
        ...chosen,
        ...car.getCar(),
        reasonCode,
        reasonName: name,
        qty: Number(form.getValues('quantity')),
        forwardShipmentVideo: stored?.video ?? media.shipmentVideo,
        photos: stored?.photos ?? [],
      },
    });
    // If the reason needs media, only the photos that were removed are unused. Otherwise all the
    // restored ones are, because the item was stored with an empty list.
    const unused = needsMedia ? media.removed : getStored(restoredPhotos);
    // Runs only after the item is stored, so a failed upload deletes nothing. It isn't awaited, so
    // saving doesn't take longer because of it.
    void deleteReturnPhotos(excludeSent(customerId, unused));
  };
  const submit = async () => {
    const areFieldsValid = await form.trigger(undefined, { shouldFocus: true });
    // The car has forms of its own, which `form.trigger` doesn't reach. It is validated even if
    // other fields are invalid, so all the errors show at once.
    const isCarValid = !needsCar || (await car.validate());
    const invalidField = FIELDS.find((name) => form.getFieldState(name).invalid);
    // If none of the three fields is invalid, it was the car that failed.
    if (!areFieldsValid || !isCarValid) sections.scrollTo(invalidField ?? 'car');
    else if (needsMedia && lacksPhotos(photoTypes, media.photos)) {
      dispatch(PHOTOS_MISSING);
      sections.scrollTo('media');
    } else if (item && reason) {
      CrashlyticsService.log(`Submit Return - ${edited ? 'update-prepared-return' : 'create'}`);
      await run(() => save(item, reason));
    }
  };

  // The reason's `onValueChange` has nothing to do, because `useWatch` already renders the form
  // again with the new reason.
  return (
    <ReturnFormBody
      scrollView={sections.scrollView}
      photoTypes={needsMedia ? photoTypes : undefined}
      media={media}
      isSaving={isSaving}
      submitTitle={submitTitle}
      onSubmit={() => void submit()}
    >
      <AlertMessage type="warning" message="Please select a valid reason for faster claims" />
      <Select
        control={control}
        name="reason"
        placeholder="Select reason"
        data={reasons.map(({ code, name, type }) => ({ id: code, name, type }))}
        loading={isFetching}
        rules={{ required: true }}
        onValueChange={() => undefined}
        onLayout={sections.place('reason')}
      />
      {isError && <UnavailableNotice onRetry={refetch} />}
      {items.length > 1 && (
        <Select
          control={control}
          name="salesItemList"
          placeholder="Select items to return"
          data={items.map(toItemOption)}
          rules={{ required: true }}
          onValueChange={chooseItem}
          onLayout={sections.place('salesItemList')}
        />
      )}
      <View onLayout={sections.place('quantity')}>
        <QuantityField control={control} item={item} />
      </View>
      {needsMedia && (
        <View onLayout={sections.place('media')}>
          <MediaFields media={media} config={config} />
        </View>
      )}
      {needsCar && (
        <View onLayout={sections.place('car')}>
          <CarFields car={car} />
        </View>
      )}
    </ReturnFormBody>
  );
}
