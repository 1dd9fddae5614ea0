package android.view;

public class MotionEvent {}

public class View {
  public boolean postDelayed(Runnable work, long ms) { return true; }
}

public abstract class Window {
  public abstract View getDecorView();
}
