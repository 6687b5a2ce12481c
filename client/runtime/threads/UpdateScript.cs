/*
 * Passes five kinds of events on, each through a ListenerRegistry of its own. connect hooks
 * frames, late frames and focus changes to the Application, while fixedTick has to be called from
 * outside and also polls the orientation. Registering only notes a listener down: it takes effect
 * when its registry next dispatches. An exception from one listener is logged and reported there,
 * and the others are still called.
 */
using core;
using engine;

namespace client;

/// <summary>The one place through which the client's objects hear of frames, ticks and changes of the window.</summary>
public class UpdateScript
{
    private const float SETTLED_SECONDS = 1;

    private readonly ListenerRegistry<UpdateListener> updates;
    private readonly ListenerRegistry<FixedTickListener> fixedTicks;
    private readonly ListenerRegistry<LateFrameListener> lateFrames;
    private readonly ListenerRegistry<OrientationChangeListener> orientationChanges;
    private readonly ListenerRegistry<ApplicationFocusListener> focusChanges;
    private readonly OrientationManager orientationManager;
    private readonly KeyValueStore store;

    /// <summary>
    /// Carries the new state to the focus delegate, which reads this field when it runs, so it has
    /// to be set before the dispatch.
    /// </summary>
    private bool hasFocus;

    public UpdateScript(OrientationManager orientationManager, KeyValueStore store, AnalyticsBackend analyticsBackend)
    {
        (this.orientationManager, this.store) = (orientationManager, store);
        Action<Exception> report = analyticsBackend.reportException;
        updates = new(listener => listener.update(), report);
        fixedTicks = new(listener => listener.fixedTick(), report);
        lateFrames = new(listener => listener.lateFrame(), report);
        // The orientation is asked for at each call, so a delayed dispatch passes on the one that
        // holds by then.
        orientationChanges = new(listener => listener.orientationChange(orientationManager.orientation()), report);
        focusChanges = new(listener => listener.applicationFocusChange(hasFocus), report);
    }

    public void register(Listener listener)
    {
        // The checks are independent: a part with three of these interfaces lands in three
        // registries, and one with none is ignored without a word.
        if (listener.part is UpdateListener updated)
        {
            registerUpdateListener(listener.key, updated);
        }
        if (listener.part is FixedTickListener ticking)
        {
            // A part with a fixedTickKey must be unregistered from the ticks under that key, not
            // under its general one.
            registerFixedTickListener(listener.fixedTickKey ?? listener.key, ticking);
        }
        if (listener.part is LateFrameListener late)
        {
            registerLateFrameListener(listener.key, late);
        }
        if (listener.part is OrientationChangeListener turned)
        {
            registerOrientationChangeListener(listener.key, turned);
        }
        if (listener.part is ApplicationFocusListener watching)
        {
            registerApplicationFocusListener(listener.key, watching);
        }
    }

    public void registerUpdateListener(string key, UpdateListener listener) => updates.register(key, listener);
    /// <summary>
    /// At the next dispatch removals come before additions, whatever the order of the calls.
    /// Unregistering a key and registering it again therefore leaves the new listener in place, but
    /// so does registering first and unregistering after.
    /// </summary>
    public void unregisterUpdateListener(string key) => updates.unregister(key);
    public void registerFixedTickListener(string key, FixedTickListener listener) => fixedTicks.register(key, listener);
    public void unregisterFixedTickListener(string key) => fixedTicks.unregister(key);
    public void registerLateFrameListener(string key, LateFrameListener listener) => lateFrames.register(key, listener);

    public void registerOrientationChangeListener(string key, OrientationChangeListener listener) =>
        orientationChanges.register(key, listener);

    public void registerApplicationFocusListener(string key, ApplicationFocusListener listener) => focusChanges.register(key, listener);

    public void connect()
    {
        Application.frame.add(updates.dispatch);
        Application.lateFrame.add(lateFrames.dispatch);
        Application.focused.add(focusChanged);
        // A focus gained before the subscription above would otherwise go unheard. Listeners
        // registered before connect are told here; later ones wait for the next change.
        if (Application.hasFocus)
        {
            focusChanged(true);
        }
    }

    public void fixedTick()
    {
        fixedTicks.dispatch();
        if (orientationManager.checkOrientation())
        {
            orientationChanges.dispatch();
            // A second round once the window has had a second to settle. Listeners must therefore
            // bear being called twice with the same orientation.
            Tweens.delayedCall(SETTLED_SECONDS, orientationChanges.dispatch);
        }
    }

    private void focusChanged(bool focus)
    {
        hasFocus = focus;
        focusChanges.dispatch();
        if (!focus)
        {
            // Saves what was written without a flush, as by setWithoutHurry. It comes after the
            // dispatch, so values that listeners store on losing the focus are included.
            store.flush();
        }
    }
}
