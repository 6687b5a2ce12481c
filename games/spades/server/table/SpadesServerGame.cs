/*
 * Drives one table by its status: it deals after a short pause, opens the bidding once the cards
 * are out, and chooses moves for computer seats. The constructor binds each move type to its
 * processor, and the deal's processor is replaced so that card help runs with it. Computer moves
 * go through processMove like any other, so the rules judge them too.
 */
using core;

namespace spades;

/// <summary>The server of one table: opens the bidding and plays the computer seats.</summary>
public class SpadesServerGame : CardServerGame
{
    private const int DEALING_PAUSE_MS = 150;
    private const int DEALING_MS = 4500;
    private const int COMPUTER_PAUSE_MS = 500;

    private const int FAR_BEHIND = 150;
    private const float BONUS_FAR_BEHIND = 0.5f;
    private const float BONUS_STRONG = 1;

    /// <summary>
    /// After so many deals, whenever the leader has less than this for each of them, all play to end it: where everybody plays at
    /// random, all lose points for ever.
    /// </summary>
    private const int LONG_MATCH = 15;
    private const int LEAST_PER_DEAL = 10;

    private const double OFTEN_SUPER = 0.9;

    public SpadesServerGame(SpadesServerGameModel model, Config config, MessageSender sender, Timer timer)
        : base(model, config, sender, timer)
    {
        addProcessor(SpadesBidMove.TYPE, new SpadesBidMoveProcessor(this));
        addProcessor(SpadesDropCardMove.TYPE, new SpadesDropCardMoveProcessor(this));
        addProcessor(SpadesBreakTheSpadesMove.TYPE, new SpadesBreakTheSpadesMoveProcessor(this));
        addProcessor(SpadesHandsMove.TYPE, new SpadesHandsMoveProcessor(this));
        replaceProcessor(DealCardsMove.TYPE, new SpadesDealCardsMoveProcessor(this));
    }

    public SpadesGame game => (SpadesGame)model.game;

    /// <summary>
    /// Returns true when a step was taken. The bidding opens without delay, while a deal waits for
    /// the pause since the last turn.
    /// </summary>
    protected override bool checkForStatusGameSpecific()
    {
        if (checkStatus(SpadesStatus.WAIT_AFTER_DEAL))
        {
            openBidding();
            return true;
        }
        bool deals = checkStatus(CardStatus.WAIT_DEALING) && checkLastTurnDiff(DEALING_PAUSE_MS);
        if (deals)
        {
            processOwn(new DealCardsMove { overrideClientDuration = DEALING_MS });
        }
        return deals;
    }

    protected override bool waitingMove() => model.status().waitingForMove();
    protected override long waitForComputerMove() => COMPUTER_PAUSE_MS;

    public override void playComputerMove(int place, float skill, int senderId)
    {
        SpadesModel table = game.spadesModel();
        ComputerPlayer player = model.users.computerPlayers[place];
        bool isSuper = ComputerPlayer.isSuperAvatar(player.imageId);
        // The first case that fits decides. A super avatar or a human teammate adds 1 to the
        // skill, so 0.7 becomes 1.7, but a human teammate rules out super skill. Trailing by 150
        // adds 0.5 with super skill, a match that stands still adds 0.5 without it, and otherwise
        // a skill above 0.9 gets super skill half the time.
        bool hasPartner = model.hasHumanTeamMate(place);
        (float bonus, bool superSkill) = isSuper || hasPartner ? (BONUS_STRONG, !hasPartner)
            : model.status().result.isPlayerLosingSignificantly(place, FAR_BEHIND) ? (BONUS_FAR_BEHIND, true)
            : isStandingStill() ? (BONUS_FAR_BEHIND, false)
            : (0, skill > OFTEN_SUPER && Random.Shared.Next(2) == 0);
        SpadesMove? move = null;
        if (isSuper && table.spadesSettings().boostersEnabled && player.boostersUsed.Count == 0
            && ComputerMoves.superAvatarMove(place, table, hasPartner, model.mission, model.missionSecondTry) is { } super)
        {
            // Noted before the move is judged; the check for an empty list above then keeps this
            // player from a second super card.
            player.boostersUsed.Add(super.superCard);
            move = super;
        }
        move ??= ComputerMoves.computerPlayMove(
            place, table, skill + bonus, hasPartner, model.mission, model.missionSecondTry, superSkill);
        if (move != null)
        {
            move.gameId = model.id;
            processMove(move, senderId);
        }
    }

    private bool isStandingStill()
    {
        int deals = game.spadesModel().rounds.Count;
        CardModelResult result = model.status().result;
        // The running deal counts as well: with 16 entries, the first team must have at least 160
        // points, or the match counts as standing still.
        return deals > LONG_MATCH && result.teamTotalPoints(result.teamOnPosition(0)) < LEAST_PER_DEAL * deals;
    }

    private void openBidding()
    {
        // The status has to change before the message is built, because the message carries it to
        // the users. Without bidding, the table waits for a card at once.
        model.status().gameStatus = game.spadesModel().spadesSettings().bidEnabled ? SpadesStatus.WAIT_FOR_BID : CardStatus.WAIT_FOR_MOVE;
        gameSender.sendMessageToAllUsers(new SpadesBidMove(-1, -1) { gameId = model.id, status = model.status() });
    }
}
