using core;
using engine;

namespace client;

/// <summary>The one place through which the client's objects hear of frames, ticks and changes of the window.</summary>
public class UpdateScript
{
    private const float SETTLED_SECONDS = 1;

    private readonly ListenerRegistry<UpdateListener> updates = new(listener => listener.update());
    private readonly ListenerRegistry<FixedTickListener> fixedTicks = new(listener => listener.fixedTick());
    private readonly ListenerRegistry<LateFrameListener> lateFrames = new(listener => listener.lateFrame());
    private readonly ListenerRegistry<OrientationChangeListener> orientationChanges;
    private readonly OrientationManager orientationManager;
    private readonly KeyValueStore store;

    public UpdateScript(OrientationManager orientationManager, KeyValueStore store)
    {
        (this.orientationManager, this.store) = (orientationManager, store);
        orientationChanges = new(listener => listener.orientationChange(orientationManager.orientation()));
    }

    public void registerUpdateListener(string key, UpdateListener listener) => updates.register(key, listener);
    public void unregisterUpdateListener(string key) => updates.unregister(key);
    public void registerFixedTickListener(string key, FixedTickListener listener) => fixedTicks.register(key, listener);
    public void unregisterFixedTickListener(string key) => fixedTicks.unregister(key);
    public void registerLateFrameListener(string key, LateFrameListener listener) => lateFrames.register(key, listener);

    public void registerOrientationChangeListener(string key, OrientationChangeListener listener) =>
        orientationChanges.register(key, listener);

    public void connect()
    {
        Application.frame.add(updates.dispatch);
        Application.lateFrame.add(lateFrames.dispatch);
        Application.focused.add(focusChanged);
    }

    public void fixedTick()
    {
        fixedTicks.dispatch();
        if (orientationManager.checkOrientation())
        {
            orientationChanges.dispatch();
            Tweens.delayedCall(SETTLED_SECONDS, orientationChanges.dispatch);
        }
    }

    private void focusChanged(bool focus)
    {
        if (!focus)
        {
            store.flush();
        }
    }
}
