import { useNavigation } from '@react-navigation/native';
import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { navigate } from '@/api/navigationService';
import type { ReturnMediaFile, SalesReturn } from '@/api/records/returns';
import { deviceInfo } from '@/platform/deviceInfo';
import { useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { BottomSheet } from '@/ui/BottomSheet';
import { colors } from '@/ui/colors';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { SHEET_PADDING } from '@/ui/SheetBody';
import { SheetHeader } from '@/ui/SheetHeader';
import { Text } from '@/ui/Text';
import { useLatestRequest } from '@/ui/useLatestRequest';
import { useSheet } from '@/ui/useSheet';
import { restorePhotos } from './media/restorePhotos';
import type { ReturnPhoto } from './media/ReturnPhoto';
import { readReturnsConfig, type ReturnsConfig } from './media/returnsConfig';
import { PrepareReturnForm } from './request/PrepareReturnForm';
import { UpdateReturnForm } from './request/UpdateReturnForm';
import { PREPARING, WaitNotice } from './request/WaitNotice';
import type { ReturnCandidate, ReturnsPackageItem } from './ReturnsPackage';

/** What the sheet is opened for. */
export type ReturnRequest =
  | { formType: 'create'; items: ReturnCandidate[] }
  | { formType: 'update-prepared-return'; items: [ReturnsPackageItem] }
  | { formType: 'update'; returnItem: SalesReturn };

export interface ReturnRequestModalHandle {
  openModal: (request: ReturnRequest) => void;
}

interface Props {
  ref: Ref<ReturnRequestModalHandle>;
  /**
   * The sheet is on the screen of prepared returns. Elsewhere, saving a prepared return opens that screen.
   */
  isPreparedReturnsPage?: boolean;
  /** Called after a save, once the sheet has closed, unless the screen of prepared returns opens. */
  successUpdate?: () => void;
}

const TITLES = {
  create: 'Prepare Return',
  'update-prepared-return': 'Edit Prepared Return',
  update: 'Edit Return',
};

/**
 * The button's labels on the screen of prepared returns. Elsewhere the label is "PROCEED", as a save opens
 * that screen.
 */
const SUBMIT_TITLES = { create: 'ADD', 'update-prepared-return': 'SAVE', update: 'PROCEED' };

/** How long the sheet stays once the message with the upload's progress has gone. */
const CLOSING_DELAY_MS = 100;

function getStoredPhotos(request: ReturnRequest | undefined): ReturnMediaFile[] {
  if (request?.formType === 'update') return request.returnItem.photos ?? [];
  return request?.formType === 'update-prepared-return' ? request.items[0].photos : [];
}

/** The sheet to prepare a return, or to edit a prepared or an existing one. */
export function ReturnRequestModal({ ref, isPreparedReturnsPage = false, successUpdate }: Props) {
  const navigation = useNavigation();
  const { height } = useWindowDimensions();
  const profile = useAppSelector(selectUserProfile);
  const { isVisible, content: request, open, isStillOpen, close } = useSheet<ReturnRequest>();
  const [item, setItem] = useState<ReturnCandidate>();
  const [config, setConfig] = useState<ReturnsConfig>({ photoText: '', videoText: '' });
  const [photos, setPhotos] = useState<ReturnPhoto[]>();
  const startLoading = useLatestRequest();
  /** The return has changed, or may have: the screen has to react once the sheet has closed. */
  const hasChanged = useRef(false);

  const openModal = async (next: ReturnRequest) => {
    const isLatest = startLoading();
    hasChanged.current = false;
    open(next);
    setItem(next.formType !== 'update' && next.items.length === 1 ? next.items[0] : undefined);
    setPhotos(undefined);
    const newConfig = await readReturnsConfig().catch(() => ({ ...config, photoTypes: undefined }));
    const restored = await restorePhotos(getStoredPhotos(next), newConfig.photoTypes);
    if (!isLatest()) return;
    setConfig(newConfig);
    setPhotos(restored);
  };
  useImperativeHandle(ref, () => ({ openModal: (next) => void openModal(next) }));

  const finish = () => {
    // The sheet may have been closed during the save, or opened for another return.
    if (!isStillOpen()) return;
    hasChanged.current = true;
    setTimeout(close, CLOSING_DELAY_MS);
  };
  const handleHide = () => {
    if (!hasChanged.current) return;
    if (isPreparedReturnsPage || request?.formType === 'update') successUpdate?.();
    else if (navigation.isFocused()) navigate('PreparedReturns');
  };

  const title = request && TITLES[request.formType];
  const partName = request?.formType === 'update' ? request.returnItem.partName : item?.partName;
  const form = { config, restoredPhotos: photos ?? [], onSaved: finish };
  return (
    <BottomSheet
      isVisible={isVisible}
      accessibilityLabel={title}
      onBackdropPress={close}
      onBackButtonPress={close}
      onHide={handleHide}
      leaveMs={400}
    >
      <View style={[styles.frame, { maxHeight: height - (deviceInfo.hasNotch ? 65 : 40) }]}>
        <View>
          <SheetHeader title={{ startText: title }} cross={20} onClose={close} />
          <Text numberOfLines={1} style={styles.part}>{`For ${partName ?? ''}`}</Text>
        </View>
        {!photos && <LoadingPlaceholder height={height / 2} />}
        {photos && request?.formType === 'update' && (
          <UpdateReturnForm
            {...form}
            returnItem={request.returnItem}
            onMayHaveChanged={() => (hasChanged.current = true)}
          />
        )}
        {photos && profile && request && request.formType !== 'update' && (
          <PrepareReturnForm
            {...form}
            customerId={profile.id}
            items={request.items}
            item={item}
            onChooseItem={setItem}
            edited={request.formType === 'update-prepared-return' ? request.items[0] : undefined}
            submitTitle={isPreparedReturnsPage ? SUBMIT_TITLES[request.formType] : 'PROCEED'}
          />
        )}
      </View>
      <WaitNotice loading={!photos && getStoredPhotos(request).length > 0} message={PREPARING} />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  frame: { flexShrink: 1, gap: 12, padding: SHEET_PADDING },
  part: { marginTop: 4, fontSize: 14, color: colors.PRIMARY },
});
