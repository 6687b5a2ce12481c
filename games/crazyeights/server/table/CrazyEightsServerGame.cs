/*
 * Runs the server side of one Crazy Eights table on top of the shared card server. The constructor
 * binds each move type to the processor that carries it out. The status check turns up the first
 * card once the table has waited long enough after the deal, and playComputerMove chooses a move
 * for a computer seat and hands it to processMove.
 */
using core;

namespace crazyeights;

/// <summary>The server of one table: turns up the first card and plays the computer seats.</summary>
public class CrazyEightsServerGame : CardServerGame
{
    private const int FAR_BEHIND = 150;
    private const float BONUS_FAR_BEHIND = 0.5f;
    private const float BONUS_STRONG = 1;

    public CrazyEightsServerGame(
        CardServerGameModel model, Config config, MessageSender sender, Timer timer)
        : base(model, config, sender, timer)
    {
        addProcessor(CrazyEightsFirstCardMove.TYPE, new CrazyEightsFirstCardMoveProcessor(this));
        addProcessor(CrazyEightsDrawCardMove.TYPE, new CrazyEightsDrawCardMoveProcessor(this));
        addProcessor(CrazyEightsDropCardMove.TYPE, new CrazyEightsDropCardMoveProcessor(this));
        addProcessor(CrazyEightsPassMove.TYPE, new CrazyEightsPassMoveProcessor(this));
        // Replaced, not added, because dealing is a move that the base class handles too.
        replaceProcessor(DealCardsMove.TYPE, new CrazyEightsDealCardsMoveProcessor(this));
    }

    public CrazyEightsGame game => (CrazyEightsGame)model.game;

    protected override bool checkForStatusGameSpecific()
    {
        // The delay is compared only while the first card is still missing; in any other state the
        // check ends here with false.
        bool due = checkStatus(CrazyEightsStatus.WAIT_TRANSFER_FRIST_CARD)
            && checkLastTurnDiff(config.serverGameConfig.waitTransferFirstFourCards);
        if (due)
        {
            processOwn(new CrazyEightsFirstCardMove());
        }
        return due;
    }

    protected override bool waitingMove() => model.status().waitingForMove();

    public override void playComputerMove(int place, float skill, int senderId)
    {
        CrazyEightsModel table = game.crazyEightsModel();
        CrazyEightsStatus status = table.crazyEightsStatus();
        ComputerPlayer player = model.users.computerPlayers[place];
        bool isSuper = ComputerPlayer.isSuperAvatar(player.imageId);
        bool isStrong = isSuper || model.hasHumanTeamMate(place);
        // The bonus is added to the skill below without a cap: a skill of 0.4 becomes 1.4 for a
        // strong player, 0.9 for one who is far behind, and otherwise stays 0.4.
        float bonus = isStrong ? BONUS_STRONG
            : status.result.isPlayerLosingSignificantly(place, FAR_BEHIND) ? BONUS_FAR_BEHIND : 0;
        bool boosters = table.crazyEightsSettings().boostersEnabled;
        // The choices stand in falling priority, and each ??= looks further only while no move is
        // found: first a mission move, then a super card, then ordinary play.
        CrazyEightsMove? move = isStrong ? MissionMoves.missionMove(model, place) : null;
        move ??= isSuper && boosters ? ComputerMoves.superCardMove(table, player, place) : null;
        move ??= ComputerMoves.computerPlayMove(place, CrazyEightsGameUtil.cardsOf(table.playerCards(place)),
            CrazyEightsGameUtil.findTeamMatesCards(table, place), status.bottomCard, status.currentColor, status.gameStatus,
            skill + bonus, status.stackedCards, boosters);
        // Without a move the table stays as it is. The game id must be set before the move is
        // processed.
        if (move != null)
        {
            move.gameId = model.id;
            processMove(move, senderId);
        }
    }
}
