import { ErrorShell } from '@/features/drawing/kit/DrawShell';
import { OpenSaved } from '@/features/drawing/kit/OpenSaved';
import { MindEditor } from '@/features/drawing/mind/MindEditor';
import { t } from '@/foundation/language/t';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { useTheme } from '@/foundation/ui/theme';

export default function Mind() {
  useTheme();
  const { id } = useParams<'id'>();
  if (!id) return <MindEditor />;
  return (
    <OpenSaved id={id} kind="mind" failed={(error) => <ErrorShell title={t('Mind map')} error={error} />}>
      {(saved) => <MindEditor saved={saved} />}
    </OpenSaved>
  );
}
