import { useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { TextLink } from '@/ui/TextLink';

/** A way in without the password, which stands out after a wrong one. */
export function ForgottenPassword({ onPress }: { onPress: () => void }) {
  const { authError, recoveryIsFetching } = useAppSelector(selectUserState);
  return authError.includes('password') ? (
    <ButtonSolid title="FORGOT PASSWORD?" loading={recoveryIsFetching} onPress={onPress} />
  ) : (
    <TextLink title="Forgot password?" loading={recoveryIsFetching} onPress={onPress} />
  );
}
