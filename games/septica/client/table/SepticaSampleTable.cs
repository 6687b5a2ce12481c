/*
 * Builds a fixed trick and a fixed own hand, and fills the other hand and the boxes from a
 * shuffled stock of the remaining cards. Seat 0 led H10, seat 1 cut it with S10, and seat 0 is on
 * turn. The two named moments change such a table once it is open: one takes the cut back, the
 * other ends the game in a draw.
 */
using core;
using Microsoft.Extensions.DependencyInjection;
using septica;

namespace client;

/// <summary>A table in the middle of a game for people who draw it: the own lead was cut, and can be cut back.</summary>
public static class SepticaSampleTable
{
    private const int TAKEN = 6;

    public static SampleTable create(int ownCards)
    {
        string[] hand = ["H13", "D1", "C7"];
        string[] trick = ["H10", "S10"];
        Stack<string> stock = SampleTable.shuffle(SepticaClientModelUtil.allCards.Except([.. hand, .. trick]));
        var result = new SepticaModelResult();
        (result.currentPoints[0], result.currentPoints[1]) = (3, 2);
        var status = new SepticaStatus(result) { gameStatus = CardStatus.WAIT_FOR_MOVE, playerOnTurn = 0 };
        // deal pops from the shared stock, so the hands and taken boxes must be filled before the
        // rest becomes the draw pile: 32 - 5 - 3 - 12 leaves 12. With ownCards 1 only C7 stays,
        // which can still cut.
        List<string>[] hands = [[.. hand.TakeLast(ownCards)], deal(hand.Length)];
        ClientCardBox[] boxes =
        [
            new(CardBox.BOTTOM_CARDS, [.. trick]), new(CardBox.TAKEN_CARDS + 0, deal(TAKEN)), new(CardBox.TAKEN_CARDS + 1, deal(TAKEN)),
            new(CardBox.DEAL_CARDS, [.. stock]),
        ];
        return new(status, new CardSettings(), hands, boxes) { moments = { ["lead"] = lead, ["draw"] = draw } };

        List<string> deal(int count) => [.. Enumerable.Range(0, count).Select(_ => stock.Pop())];
    }

    /// <summary>Only the other's first card lies there.</summary>
    private static void lead(IServiceProvider client)
    {
        ActiveGame active = client.GetRequiredService<ActiveGame>();
        string cut = active.clientModel!.bottomCards().cards[^1];
        active.clientModel.bottomCards().remove(cut);
        active.guiModel!.bottomCards().findCardByHash(cut)!.root.setActive(false);
        active.guiModel.update();
    }

    private static void draw(IServiceProvider client)
    {
        ClientModel table = client.GetRequiredService<ActiveGame>().clientModel!;
        // 8 / 2 gives each seat 4 points; they are set first because the finishing move carries
        // this same status.
        Array.Fill(table.status!.result.lastGamePoints, SepticaModelUtil.POINTS / SepticaStatus.SEATS);
        table.status.gameStatus = CardStatus.FINISHED;
        client.GetRequiredService<ClientGames>().process(new FinishGameMove { gameId = table.gameId, status = table.status }, table.serverId);
    }
}
