/*
 * Opens modal sheets from buttons and logs the callbacks they make. The confirm modals are opened
 * through refs, while the other sheets follow one state value that names the open sheet. Handlers
 * made by one helper add words to a list, and the status text at the top prints that list in
 * order.
 */
import { useRef, useState } from 'react';
import { useForm } from 'react-hook-form';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { BottomSheet } from '@/ui/BottomSheet';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { CustomModal } from '@/ui/CustomModal';
import { FormInput } from '@/ui/FormInput';
import { LoadingModal } from '@/ui/LoadingModal';
import { ScrollView } from '@/ui/ScrollView';
import { SweetAlertConfirm } from '@/ui/SweetAlertConfirm';
import { Text } from '@/ui/Text';
import { Example } from './Example';

export function SheetsPage() {
  const dispatch = useAppDispatch();
  // The empty default gives the name field a defined value from its first render.
  const { control } = useForm({ defaultValues: { name: '' } });
  const [calls, setCalls] = useState<string[]>([]);
  // Takes the word first and returns the handler, so each callback prop can carry its own word.
  // The updater form matters when callbacks follow each other closely: starting from an empty
  // list, two calls in one batch still give "will show, shown".
  const note = (call: string) => () => setCalls((before) => [...before, call]);
  // The three refs belong to modals that are rendered unconditionally, so each is filled once the
  // page has mounted. Rendering one of them conditionally would make its button do nothing while
  // it is absent, because the optional call hides a null ref.
  const confirmModal = useRef<ConfirmModalHandle>(null);
  const actionsMenu = useRef<ConfirmModalHandle>(null);
  const longTitle = useRef<ConfirmModalHandle>(null);
  // One value for four sheets means that at most one of them is visible, and undefined means none.
  // The confirm modals aren't covered by this, since their visibility doesn't depend on it.
  const [openSheet, setOpenSheet] = useState<'bare' | 'custom' | 'question' | 'loading'>();
  const hide = () => setOpenSheet(undefined);
  const [isLoading, setIsLoading] = useState(false);
  // Handed to the rename modal when it is opened. It imitates a slow save by holding the loading
  // prop true for one second, and it stores nothing, not even the name that was typed.
  const save = () => {
    setIsLoading(true);
    setTimeout(() => setIsLoading(false), 1000);
  };

  // The sheets are siblings of the examples instead of children, and each stays mounted while
  // closed, with its visibility passed as a prop.
  return (
    <>
      <Text role="status">{`Calls: ${calls.join(', ')}`}</Text>
      <Example title="ConfirmModal">
        <ButtonSolid title="RENAME" onPress={() => confirmModal.current?.open(save)} />
        <ButtonSolid title="LONG TITLE" onPress={() => longTitle.current?.open()} />
        <ButtonSolid title="ACTIONS" onPress={() => actionsMenu.current?.open()} />
      </Example>
      <Example title="CustomModal">
        <ButtonSolid title="REFERENCE" onPress={() => setOpenSheet('custom')} />
      </Example>
      <Example title="BottomSheet">
        <ButtonSolid title="BARE SHEET" onPress={() => setOpenSheet('bare')} />
      </Example>
      <Example title="SweetAlertConfirm">
        <ButtonSolid title="QUESTION" onPress={() => setOpenSheet('question')} />
      </Example>
      <Example title="LoadingModal">
        <ButtonSolid
          title="UPLOAD"
          onPress={() => {
            setOpenSheet('loading');
            // The loading modal gets no closing callback, so this timer is what ends it, after 1.5
            // seconds. It clears whichever sheet is named at that moment, not specifically the
            // loading one.
            setTimeout(hide, 1500);
          }}
        />
      </Example>

      <ConfirmModal
        ref={confirmModal}
        title="Rename"
        titleEnd="Wishlist"
        buttonTitle="SAVE"
        loading={isLoading}
        onOpen={note('opened')}
        onClose={note('closed')}
      >
        <FormInput control={control} name="name" placeholder="Name" rules={{ required: true }} />
        <ButtonSolid
          title="SHOW A TOAST"
          onPress={() =>
            dispatch(showTimeoutAlert({ type: 'success', message: 'Above the sheet' }))
          }
        />
      </ConfirmModal>
      <ConfirmModal ref={actionsMenu} cancelButton buttonTitle="DELETE">
        <Text>
          Do you want to delete this address? Orders that are on their way to it stay as they are.
        </Text>
      </ConfirmModal>
      <ConfirmModal
        ref={longTitle}
        title="Choose another part for"
        titleEnd="Front brake disc, ventilated"
        buttonTitle="CHOOSE"
        disabled
      >
        <Text>Nothing is chosen yet.</Text>
      </ConfirmModal>
      <CustomModal
        isVisible={openSheet === 'custom'}
        title={{ startText: 'Set', endText: 'Reference' }}
        onBackdropPress={hide}
        onBackButtonPress={hide}
      >
        {Array.from({ length: 40 }, (_, index) => (
          <Text key={index}>{`Line ${index + 1}`}</Text>
        ))}
      </CustomModal>
      <BottomSheet
        isVisible={openSheet === 'bare'}
        accessibilityLabel="Bare sheet"
        onBackdropPress={hide}
        onBackButtonPress={hide}
        onSwipeDown={hide}
        onWillShow={note('will show')}
        onShow={note('shown')}
        onWillHide={note('will hide')}
        onHide={note('hidden')}
      >
        <Text style={{ padding: 20 }}>Swipe here</Text>
        <ScrollView style={{ height: 200 }}>
          {Array.from({ length: 40 }, (_, index) => (
            <Text key={index}>{`Line ${index + 1}`}</Text>
          ))}
        </ScrollView>
        <ButtonSolid title="CLOSE" onPress={hide} />
      </BottomSheet>
      <SweetAlertConfirm
        visible={openSheet === 'question'}
        header="Notifications"
        message="Allow Tarvel to tell you when your order is on its way?"
        onCancel={hide}
        onConfirm={hide}
      />
      <LoadingModal
        loading={openSheet === 'loading'}
        message="Uploading photo"
        subtitle="Please wait"
      />
    </>
  );
}
