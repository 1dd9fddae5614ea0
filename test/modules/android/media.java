package android.media;

/** While the system property "fixedVolume" is set, it keeps its volume, whatever anybody asks for. */
public class AudioManager {
  public static final int STREAM_MUSIC = 3;
  private int volume = 5;
  public int getStreamMaxVolume(int stream) { return 10; }
  public int getStreamVolume(int stream) { return volume; }
  public void setStreamVolume(int stream, int index, int flags) {
    if (!isVolumeFixed()) volume = index;
  }
  public boolean isVolumeFixed() { return Boolean.getBoolean("fixedVolume"); }
}
