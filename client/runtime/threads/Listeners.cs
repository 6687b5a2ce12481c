namespace client;

/// <summary>Called on every frame.</summary>
public interface UpdateListener
{
    void update();
}

/// <summary>Called fifty times a second.</summary>
public interface FixedTickListener
{
    void fixedTick();
}

/// <summary>Called after all frame listeners, before the picture is drawn.</summary>
public interface LateFrameListener
{
    void lateFrame();
}

/// <summary>Called when the window changed its format, and once more when it has settled.</summary>
public interface OrientationChangeListener
{
    void orientationChange(Orientation orientation);
}

/// <summary>Called when the window gains or loses the focus.</summary>
public interface ApplicationFocusListener
{
    void applicationFocusChange(bool focus);
}
