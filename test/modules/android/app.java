package android.app;

import android.content.Context;
import android.content.Intent;
import android.content.IntentSender;
import android.os.Bundle;
import org.jetbrains.annotations.Nullable;

public class Activity extends Context {
  protected void onCreate(@Nullable Bundle state) {}
  public Intent getIntent() { return null; }
  public void finish() {}
}

public class PendingIntent {
  public static final int FLAG_MUTABLE = 1 << 25;
  public static PendingIntent getBroadcast(Context context, int code, Intent intent, int flags) { return null; }
  public IntentSender getIntentSender() { return null; }
}
