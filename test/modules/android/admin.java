package android.app.admin;

import android.content.BroadcastReceiver;
import android.content.ComponentName;
import android.content.Context;
import android.content.Intent;

public class DeviceAdminReceiver extends BroadcastReceiver {
  public void onReceive(Context context, Intent intent) {}
}

public class DevicePolicyManager {
  public boolean isDeviceOwnerApp(String name) { return false; }
  public void setGlobalSetting(ComponentName admin, String setting, String value) {}
  public boolean setTime(ComponentName admin, long millis) { return false; }
  public boolean setTimeZone(ComponentName admin, String zone) { return false; }
  @Deprecated public void clearDeviceOwnerApp(String name) {}
}
