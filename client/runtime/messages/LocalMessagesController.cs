/*
 * Takes over the client's own UiMessages in process and shows or hides them in fixedTick. The
 * concurrent queue between the two keeps their order, so a hide can't overtake the show before it.
 */
using System.Collections.Concurrent;
using core;

namespace client;

/// <summary>Brings short texts from the dispatcher to the main thread, one a tick.</summary>
public class LocalMessagesController(UiMessages uiMessages) : ClientMessageProcessor, FixedTickListener
{
    private readonly ConcurrentQueue<UiMessage> queue = new();

    public bool process(Message message, int commId)
    {
        // Ids above 0 belong to server connections, whose texts are not accepted here.
        if (commId > 0 || message is not UiMessage text)
        {
            return false;
        }
        queue.Enqueue(text);
        return true;
    }

    public void fixedTick()
    {
        if (queue.TryDequeue(out UiMessage? text))
        {
            if (text.isAnswered)
            {
                uiMessages.hide(text.message ?? "");
            }
            else
            {
                uiMessages.show(text.message ?? "");
            }
        }
        // Runs even when nothing was queued, since shown texts expire there.
        uiMessages.fixedTick();
    }
}
