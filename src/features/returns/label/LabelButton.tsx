import { ActivityIndicator } from 'react-native';
import { colors } from '@/ui/colors';
import { Icons } from '@/ui/Icons';
import { PressableView } from '@/ui/PressableView';
import { useSelfShipLabel } from './useSelfShipLabel';

/** Saves the label of one return. */
export function LabelButton({ returnId }: { returnId: number }) {
  const { downloadingId, onDownloadSelfShipLabel } = useSelfShipLabel();
  if (downloadingId === returnId) {
    return <ActivityIndicator size={20} color={colors.PRIMARY} aria-label="Downloading label" />;
  }
  return (
    <PressableView
      aria-label="Download label"
      hitSlop={12}
      onPress={() => void onDownloadSelfShipLabel(returnId)}
    >
      <Icons name="download" width={20} height={20} fill={colors.PRIMARY} />
    </PressableView>
  );
}
