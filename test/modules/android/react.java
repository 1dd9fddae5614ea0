package com.facebook.react;

import android.app.Activity;
import kotlin.Unit;
import kotlin.jvm.functions.Function0;
import org.jetbrains.annotations.Nullable;

public abstract class ReactActivity extends Activity {
  public @Nullable ReactDelegate getReactDelegate() { return null; }
  protected final ReactHost getReactHost() { return null; }
}

public class ReactDelegate {
  public final void unloadApp() {}
}

public interface ReactHost {
  @Nullable Object getCurrentReactContext();
  void addBeforeDestroyListener(Function0<Unit> listener);
  void removeBeforeDestroyListener(Function0<Unit> listener);
}
