using core;

namespace client;

/// <summary>Shows the own card go back when the server refuses it, tells why, and lets the player go on.</summary>
public class RefusalPresentation
{
    private readonly GuiProcessor view;

    public RefusalPresentation(GuiProcessor view, GuiController controller)
    {
        this.view = view;
        controller.addProcessor<ResultMessage>(ResultMessage.RESULT_MESSAGE_TYPE, result);
    }

    private void result(ResultMessage message, float lag)
    {
        ClientModel clientModel = view.clientModel;
        string? reason = ResultTexts.keyOf(message.code);
        if (clientModel.speculatedMoves.get() is { } own && own.moveId == message.forMessage)
        {
            clientModel.speculatedMoves.clear();
            view.cardAnimations.rollbackSpeculatedMove(own.card);
            view.processCardsInHand(own.place, own.place == view.status.playerOnTurn, 0, 0);
            reason ??= message.isSuccess ? null : "common.not_available";
        }
        // the buttons went away with the move
        view.tellOnTurn(view.status.playerOnTurn);
        if (clientModel.active && reason != null)
        {
            view.helper.inQueue.post(new UiMessage(Loc.t(reason)));
        }
    }
}
