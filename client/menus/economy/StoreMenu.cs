using engine;

namespace client;

public class StoreMenu(InQueue inQueue) : Menu("store_menu", "store_menu")
{
    public override void initialize()
    {
        base.initialize();
        onClick("button_back", () => inQueue.post(GameMovesProcedureMessage.backToPrimaryMenu()));
    }
    public override void localize() => setText("title", Loc.t("coin.marketplace"));
}
