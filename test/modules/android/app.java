package android.app;

import android.content.Context;
import android.content.Intent;
import android.content.IntentSender;
import android.os.Bundle;
import org.jetbrains.annotations.Nullable;

public class Activity extends Context {
  private Intent intent;
  protected void onCreate(@Nullable Bundle state) {}
  public Intent getIntent() { return intent; }
  public void setIntent(Intent intent) { this.intent = intent; }
  public void finish() {}
}

public class Instrumentation {
  public void callActivityOnCreate(Activity activity, @Nullable Bundle state) { activity.onCreate(state); }
}

public class PendingIntent {
  public static final int FLAG_MUTABLE = 1 << 25;
  public static PendingIntent getBroadcast(Context context, int code, Intent intent, int flags) { return null; }
  public IntentSender getIntentSender() { return null; }
}
