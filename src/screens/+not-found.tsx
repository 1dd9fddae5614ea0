import { ToHome } from '@/foundation/ui/ToHome';

export default function NotFound() {
  return <ToHome />;
}
