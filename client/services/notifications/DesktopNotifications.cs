using System.Text.Json;
using core;
using engine;

namespace client;

/// <summary>
/// Keeps the pending notifications in the store and shows each when it is due: through the desktop, or where it can't, in
/// the window. Only while the program runs.
/// </summary>
public class DesktopNotifications : NotificationScheduler, FixedTickListener
{
    private const string KEY = "pending_notifications";

    private readonly KeyValueStore store;
    private readonly Timer timer;
    private readonly InQueue inQueue;
    private readonly DesktopMessage desktopMessage;
    private List<Pending> pending;
    private volatile bool isPressed;

    public DesktopNotifications(KeyValueStore store, Timer timer, InQueue inQueue, DesktopMessage desktopMessage)
    {
        (this.store, this.timer, this.inQueue, this.desktopMessage) = (store, timer, inQueue, desktopMessage);
        pending = store.read(KEY, text => JsonSerializer.Deserialize<List<Pending>>(text)) ?? [];
    }

    private record Pending(long at, string title, string text, string data);

    public string openedBy { get; private set; } = "";

    public void replaceAll(IReadOnlyList<NotificationResult> notifications)
    {
        if (notifications.Count + pending.Count > 0)
        {
            save([.. notifications.Select(each => new Pending(
                timer.millis() + (long)each.delay.TotalMilliseconds, each.title, each.text, each.data))]);
        }
    }

    public void fixedTick()
    {
        if (isPressed)
        {
            isPressed = false;
            GameWindow.bringToFront();
        }
        if (pending.Count == 0 || pending.Find(each => each.at <= timer.millis()) is not { } due)
        {
            return;
        }
        save([.. pending.Where(each => each != due)]);
        if (Application.hasFocus)
        {
            // who is playing needs no reminder; when he turns away, they are planned anew
            return;
        }
        desktopMessage.show(due.title, due.text, failed: () => inQueue.post(new UiMessage($"{due.title} {due.text}")),
            pressed: () => (openedBy, isPressed) = (due.data, true));
    }

    private void save(List<Pending> list)
    {
        pending = list;
        store.setString(KEY, JsonSerializer.Serialize(list));
        store.flush();
    }
}
