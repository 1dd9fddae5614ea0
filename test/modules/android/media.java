package android.media;

public class AudioManager {
  public static final int STREAM_MUSIC = 3;
  public int getStreamMaxVolume(int stream) { return 0; }
  public int getStreamVolume(int stream) { return 0; }
  public void setStreamVolume(int stream, int index, int flags) {}
  public boolean isVolumeFixed() { return false; }
}
