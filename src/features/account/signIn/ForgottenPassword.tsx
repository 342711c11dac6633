import { useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { TextLink } from '@/ui/TextLink';

/** The link for a forgotten password. After a wrong password it becomes a button. */
export function ForgottenPassword({ onPress }: { onPress: () => void }) {
  const { authError, recoveryIsFetching } = useAppSelector(selectUserState);
  return authError.includes('password') ? (
    <ButtonSolid title="FORGOT PASSWORD?" loading={recoveryIsFetching} onPress={onPress} />
  ) : (
    <TextLink title="Forgot password?" loading={recoveryIsFetching} onPress={onPress} />
  );
}
