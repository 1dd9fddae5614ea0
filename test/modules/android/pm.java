package android.content.pm;

import android.content.Intent;
import android.content.IntentSender;
import java.io.Closeable;
import java.io.IOException;
import java.io.OutputStream;
import java.util.List;
import org.jetbrains.annotations.Nullable;

public class PackageItemInfo {
  public String packageName;
}

public class ActivityInfo extends PackageItemInfo {}

public class ResolveInfo {
  public ActivityInfo activityInfo;
  public CharSequence loadLabel(PackageManager packages) { return null; }
}

public abstract class PackageManager {
  public static final int PERMISSION_GRANTED = 0;
  public PackageInstaller getPackageInstaller() { return null; }
  public @Nullable Intent getLaunchIntentForPackage(String name) { return null; }
  public List<ResolveInfo> queryIntentActivities(Intent intent, int flags) { return List.of(); }
}

public class PackageInstaller {
  public static final String EXTRA_SESSION_ID = "android.content.pm.extra.SESSION_ID";
  public static final String EXTRA_STATUS = "android.content.pm.extra.STATUS";
  public static final String EXTRA_STATUS_MESSAGE = "android.content.pm.extra.STATUS_MESSAGE";
  public static final int STATUS_SUCCESS = 0;
  public static final int STATUS_FAILURE = 1;
  public int createSession(SessionParams params) throws IOException { return 0; }
  public Session openSession(int id) throws IOException { return null; }
  public void abandonSession(int id) {}

  public static class SessionParams {
    public static final int MODE_FULL_INSTALL = 1;
    public SessionParams(int mode) {}
    public void setAppPackageName(@Nullable String name) {}
  }

  public static class Session implements Closeable {
    public OutputStream openWrite(String name, long offset, long length) throws IOException { return null; }
    public void fsync(OutputStream out) throws IOException {}
    public void commit(IntentSender receiver) {}
    public void close() {}
  }
}
