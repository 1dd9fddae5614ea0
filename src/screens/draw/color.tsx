import { Colouring } from '@/features/drawing/colouring/Colouring';
import { pageByKey } from '@/features/drawing/colouring/pages';
import { Picker } from '@/features/drawing/colouring/Picker';
import { ErrorShell } from '@/features/drawing/kit/DrawShell';
import { OpenSaved } from '@/features/drawing/kit/OpenSaved';
import { SOMETHING_WRONG } from '@/foundation/server/errors';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { useTheme } from '@/foundation/ui/theme';

const failed = (error: string) => <ErrorShell title="Colouring" error={error} />;

export default function Colour() {
  useTheme();
  const { id, page: key } = useParams<'id' | 'page'>();
  if (!id) {
    const page = pageByKey(key);
    return page ? <Colouring key={page.key} page={page} /> : <Picker />;
  }
  return (
    <OpenSaved id={id} kind="color" failed={failed}>
      {(saved) => {
        const page = pageByKey(saved.data.page);
        return page ? <Colouring page={page} saved={saved} /> : failed(SOMETHING_WRONG);
      }}
    </OpenSaved>
  );
}
