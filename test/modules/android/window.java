package android.window;

public interface SplashScreen {
  void setOnExitAnimationListener(OnExitAnimationListener listener);

  interface OnExitAnimationListener { void onSplashScreenExit(SplashScreenView view); }
}

public class SplashScreenView {
  public void remove() {}
}
