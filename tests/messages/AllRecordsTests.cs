/*
 * Checks the text form in which records travel and are stored. Each case builds a new pool and
 * registers all types in it. One test fills each registered record, writes it and reads it back,
 * which shows that no field is lost. Another starts from fixed texts and checks that each value
 * lands in the right field, which a round trip alone would not show, since writer and reader could
 * change their order together.
 */
using System.Globalization;
using core;
using Xunit;

namespace tests;

public class AllRecordsTests
{
    /// <summary>
    /// Pairs of id and class name, separated by commas. The id opens the written text, so a changed
    /// number would make older texts unreadable or turn them into another record. A newly
    /// registered record is covered only once it is added here.
    /// </summary>
    private const string REGISTERED = """
        1 Message, 2 ResultMessage, 25 Move, 32 PlayerMove,
        24 ClearBoxesMove, 3 ChangeNumPlayersMove, 4 DealCardsMove, 5 FinishGameMove, 6 JoinMove, 7 KickUserMove, 8 LeaveMove,
        9 ModifyGameMove, 10 ResetScoreMove, 12 SeatOnPlaceMove, 13 SpyMove, 14 StandUpMove, 15 StartGameMove, 17 StopGameMove,
        33 ChatMove, 46 ShieldMove, 47 PlayerToPlayerMove, 48 ChangeComputerPlayerMove,
        30 ComputerPlayer, 23 CardStatus, 22 CardModelResult, 44 CardSettings, 45 Shield, 41 GameUserState, 42 CardModelState,
        43 ServerModelState, 40 ServerState,
        26 ClientUser, 27 StatisticsWins, 29 ClientCardBox, 31 GameInfo,
        20 ServerMsg, 21 UserInfoServerMsg, 18 CreateGameSrvMsg, 19 FindGamesSrvMsg, 34 ReconnectTokenServerMsg,
        68 AdminNotificationSrvMsg, 69 AdminGrantItemsSrvMsg, 57 StartRaceGameSrvMsg, 49 SyncMsg, 50 SyncIdsMsg, 51 DeleteAccountMsg,
        52 UserItemMsg, 53 SyncUserItemsMsg, 56 SyncMissionsMsg, 54 MissionScoreMsg, 55 MissionObjectiveScoreMsg,
        800 MissionMsg, 805 JoinGameForMissionMsg, 804 RequestMissionResultsMsg, 806 RestartMissionMsg,
        807 RequestNewDailyMissionsMsg, 811 ClaimRewardMissionMsg, 812 AcceptSecondTryMissionsMsg, 822 FindLocalMissionsMsg,
        824 ClaimTreasureMissionMsg, 825 LocalMissionUpdateMsg, 830 QuestsSummaryMsg, 831 ExtendMissionMsg,
        833 TimeCompletedMissionMsg, 837 MergeMissionScoreMsg,
        819 LocalMission, 815 MissionGeneralInfo, 816 MissionGameInfo, 817 MissionObjective, 818 MissionConstraints,
        821 MissionMatchPointsObjective, 823 MissionTreasure, 838 MissionInitialState, 820 MissionColorObjective,
        826 MissionLessThanObjective, 827 Quest, 828 QuestConfig, 829 QuestSummary,
        801 TournamentState, 802 FindTournamentsMsg, 803 TournamentResultUpdateMsg, 808 TournamentPosition, 809 TournamentUserStatus,
        810 TournamentLeadersMsg, 814 TournamentRankingMsg,
        600 DuelMsg, 602 DuelClub, 601 FindDuelClubsMsg, 604 JoinClubDuelMsg, 603 MatchedUsersDuelMsg, 608 DuelWinnerMsg,
        606 DuelWinner, 609 ExitDuelMsg,
        1500 RaceMsg, 1508 RaceClaimRewardMsg, 1502 RaceConfiguration, 1501 RaceLevelInitialState, 1505 RacePostScoreMsg,
        1507 RaceRewards, 1506 RaceScoresInfo, 1503 RaceSyncMsg, 1504 RaceUserRanking, 1509 RaceLevelLocalScore,
        1510 RaceLocalScores, 1511 RaceCurrentRewardsMsg, 1512 RaceCurrentRewards, 1513 RaceUserReward,
        1600 GamePricing, 1601 ItemPricing, 1604 UnlockItemPricing, 1603 TimedItemPricing, 1000 NotificationConfig,
        1001 NotificationsStrategy,
        75 FriendsMsg, 76 FriendRequestMsg, 77 MyFriendRequestsMsg, 78 MyFriendsMsg, 79 MyFriendsStatusMsg, 80 FriendOnlineStatus
        """;

    private readonly SerializersPool types = new();

    public AllRecordsTests()
    {
        // Numbers must be written and read without regard to the culture. With this one, a
        // careless 0.5 would become 0,5, and the comma already separates the items of a list.
        CultureInfo.CurrentCulture = new CultureInfo("sv-SE"); // a decimal comma and an unusual minus sign
        // Must come before any search in the pool, which knows no types until then.
        MessageTypesInitializer.registerMessages(types);
    }

    /// <summary>
    /// Static, because xUnit reads the data without an instance of the class. Trim removes the line
    /// breaks and indents, so "2 ResultMessage" splits into exactly an id and a name.
    /// </summary>
    public static IEnumerable<TheoryDataRow<int, string>> registered => REGISTERED.Split(',')
        .Select(entry => entry.Trim().Split(' '))
        .Select(entry => new TheoryDataRow<int, string>(int.Parse(entry[0]), entry[1]));

    /// <summary>Every field holds a value that no other field and no new record has.</summary>
    [Theory]
    [MemberData(nameof(registered))]
    public void everyFieldComesBack(int id, string name)
    {
        // The object comes from the serializer found by id, so this also shows that the pool can
        // create it. The filler then replaces the values of a new record, because a field that was
        // never written would otherwise come back with its default and go unnoticed.
        Serializable record = new RecordFiller().fill(types.findSerializer(id).newObj());
        // Catches two ids that were swapped, and a record whose own type differs from the id under
        // which it is registered.
        Assert.Equal((id, name), (record.type, record.GetType().Name));

        string text = types.serializeObject(record);
        // Read only as Serializable: the class must be found from the id in the text, as the
        // caller does not name it.
        Serializable read = types.deserializeObject<Serializable>(text)!;

        Assert.StartsWith(id + "[", text);
        // Compares the descriptions of both records, so a failure shows which field differs.
        Assert.Equal(RecordFiller.tell(record), RecordFiller.tell(read));
        // Writing the copy must give the same text again, which also covers what the description
        // may leave out.
        Assert.Equal(text, types.serializeObject(read));
    }

    /// <summary>
    /// These ids are not in REGISTERED. An unknown id must end in a FormatException and not in an
    /// empty result.
    /// </summary>
    [Theory]
    [InlineData(35)]
    [InlineData(500)]
    [InlineData(2000)]
    public void whatNeverTravelsIsNotRegistered(int id) => Assert.Throws<FormatException>(() => types.findSerializer(id));

    /// <summary>The order is what peers and stored texts rely on; it often differs from the order in the class.</summary>
    [Theory]
    [InlineData("5[1::3:0:1:1::7,8]", "anonimizeDealCards=True finishSession=True ratedUsers=[7, 8]")]
    [InlineData("6[1::3:0:7:crazy_eights:Room:1::::5:44[15:0]:9:10:r:11]", "userId=7 gameType=crazy_eights gameName=Room isFistUser=True code=5 missionId=9 duelId=10 raceId=r raceLevelNum=11")]
    [InlineData("8[1::3:0:7:8]", "userId=7 newOperatorId=8")]
    [InlineData("12[1::3:0:2:7:0R7::45[0:0:0:0]:44[10:1]]", "place=2 userId=7 cards=[0R7]")]
    [InlineData("13[1::3:0:1:2;3::0;4]", "place=1 positions=[2, 3] shields=[0, 4]")]
    [InlineData("33[1::3:0:7:8:hi:1]", "userId=7 msgCode=8 textMessage=hi place=1")]
    [InlineData("47[0[1::3:0]:2:0:1:x]", "gameId=3 action=2 player1=0 player2=1 present=x")]
    [InlineData("48[0[1::3:0]:2:avatar_3:]", "position=2 requestedAvatar=avatar_3")]
    [InlineData("30[x:character_4:1500:2:y:spy,wild]", "name=x imageId=character_4 rating=1500 frame=2 animal=y boostersUsed=[spy, wild]")]
    [InlineData("45[3:1:0:0]", "count=3 shieldFromNormalWild=True shieldFromSuperWild=False shieldFromSpy=False")]
    [InlineData("41[7:5000:1:2:4]", "id=7 joined=5000 isOperator=True seatOnPlace=2 missedMoves=4")]
    [InlineData("43[1:x:0.5:9:1>>>2,3:4>>>5:]", "finishedWithTotalWinner=True name=x computerSkill=0.5 prevMovesExpiration=9 movesOnPlace={1: 2,3} playerMoves={4: 5}")]
    [InlineData("26[3:x:character_4:1500:1:0:2:-1::0:v:5:Lion:u:]", "id=3 name=x imageId=character_4 rating=1500 isComputer=True isOperator=False seatOnPlace=2 version=v frame=5 animal=Lion uuid=u")]
    [InlineData("31[12:spades:Game 12:1:4:5]", "id=12 gameType=spades name=Game 12 numUsers=1 numPlayers=4 code=5")]
    [InlineData("18[1:name:type:2:3:0.5:4:info]", "gameName=name gameType=type gameId=2 numPlayers=3 computerSkill=0.5 code=4 additionalInfo=info")]
    [InlineData("68[1:2:3:a___b]", "userId=2 gameId=3 message=a:b")]
    [InlineData("69[1:2:3:coins:4:1]", "userId=2 gameId=3 item=coins count=4 isServerPresent=True")]
    [InlineData("51[0[4711]:v:c:0]", "uuid=4711 version=v clientId=c deleteSuccess=False")]
    [InlineData("54[x:1:2:3:55[4:5]|55[6:7]]", "missionId=x moveAttempts=1 matchAttempts=2 numPlayers=3")]
    [InlineData("53[c:7:1:52[frame:2:3]::]", "clientId=c checksum=7 requestSync=True")]
    [InlineData("806[0[0[512]:7]]", "uuid=512 missionId=7")]
    [InlineData("831[0[0[1]:7]:1:5:]", "secondTry=True extension=5 mission=")]
    [InlineData("833[0[0[1]:7]:60:1]", "timeCompleted=60 secondTry=True")]
    [InlineData("822[0[0[1]:-1]::daily_mission_:crazy_eights:1]", "questPrefix=daily_mission_ gameTypes=[crazy_eights] requestMissionsForSync=True")]
    [InlineData("815[3:daily_mission_2:86400000:0.375:0:823[1:50]:5:20:1]", "missionId=3 questId=daily_mission_2 validUntil=86400000 difficulty=0.375 rewardGiven=False entryFee=5 reward=20 isStartedOnce=True")]
    [InlineData("816[crazy_eights:2:3,4:1:x]", "gameType=crazy_eights numPlayers=2 games=[3, 4] computerSkill=1 additionalInfo=x")]
    [InlineData("818[5:6:2:1:3:4:7:60:8:9]", "maxMoveAttempts=5 maxMatchAttempts=6 moveAttempts=2 matchAttempts=1 secondTryMoveAttempts=3 secondTryMatchAttempts=4 extension=7 timeLimit=60 timeCompleted=8 secondTryTimeCompleted=9")]
    [InlineData("826[0[750:3:0:4]]", "objectiveType=750 points=3 secondTryPoints=0 targetPoints=4")]
    [InlineData("821[0[1:2:3:4]:5:6]", "targetMatchPoints=5 matchPoints=6")]
    [InlineData("827[pirate:sea:1::city:500]", "name=pirate prefab=sea number=1 dependsOn=city coinsToUnlock=500")]
    [InlineData("829[pirate:3:12:1]", "questName=pirate passedLevels=3 totalLevels=12 isDependencyPassed=True")]
    [InlineData("801[1:2:g:4:5:6:0.5:7,8:a,b::r:9:10:q]", "tournamentId=1 tournamentType=2 gameType=g numPlayers=4 validUntil=5 expiresIn=6 difficulty=0.5 games=[7, 8] parameters=[a, b] rewardsGiven=r maxMatchAttempts=9 maxMoveAttempts=10 questId=q")]
    [InlineData("802[0[0[512]:-1]:::crazy_eights,crazy_2vs2:1]", "tournaments=[] gameTypes=[crazy_eights, crazy_2vs2] durationType=1")]
    [InlineData("808[120:3:7:2]", "totalPoints=120 moveAttempts=3 position=7 matchAttempts=2")]
    [InlineData("602[1:2:g:4:5:6:7:8:9,10:solo]", "id=1 nameId=2 gameType=g numPlayers=4 numUsers=5 ratingFrom=6 ratingTo=7 entryFee=8 rewards=[9, 10] teamMode=solo")]
    [InlineData("604[0[0[1]:9]:7:8]", "duelId=9 userId=7 clubId=8")]
    [InlineData("606[u:1:2:1510:30:50]", "userUUID=u index=1 position=2 newRating=1510 points=30 reward=50")]
    [InlineData("1502[r:1:2:3:4:1:5::sea:6]", "id=r startsAt=1 endsAt=2 startsIn=3 endsIn=4 rewardsAvailable=True levelsVersion=5 environment=sea startingPoint=6")]
    [InlineData("1501[1:g:2:x::a,b:44[10:1]:0.7]", "orderNum=1 gameType=g numPlayers=2 additionalInfo=x opponents=[a, b] computerSkill=0.7")]
    [InlineData("1507[r:a,b:1,2:3]", "raceId=r winners=[a, b] rewards=[1, 2] taken=[3]")]
    [InlineData("1508[0[0[1]]:c:v:r:5]", "clientId=c version=v raceId=r numCoins=5")]
    [InlineData("1509[1:2:3]", "levelOrderNum=1 score=2 attempts=3")]
    [InlineData("76[0[0[512]]:v:a:b:req:suc]", "uuid=512 version=v clientId1=a clientId2=b action=req result=suc")]
    [InlineData("1600[3:1601[last_hand:2:0];1604[0[frame:50:0]:86400000];1603[0[spy:20:0]:7200000:3]]", "version=3")]
    [InlineData("1601[x:5:7]", "name=x coins=5 rewardValue=7")]
    [InlineData("1603[0[spy:20:0]:7200000:3]", "name=spy coins=20 timeToBuild=7200000 maxItems=3")]
    [InlineData("1000[gift_box:showIfNotCollected>>>1~minWaitMinutes>>>30:20,44]", "notificationType=gift_box parameters={showIfNotCollected: 1, minWaitMinutes: 30} schedule=[20, 44]")]
    public void fieldsStandInTheirPlaces(string text, string fields)
    {
        // A text is an id and, in brackets, values separated by colons that count by their place
        // alone. In 8[1::3:0:7:8] the fifth and sixth are userId=7 and newOperatorId=8. Two colons
        // in a row hold an empty value, which keeps the later ones in place. True is 1 and False
        // is 0, and records inside a record have their own id and brackets, as 44[10:1] does.
        Serializable record = types.deserializeObject<Serializable>(text)!;
        // Lists are told as [7, 8], but the expected fields are split at spaces. The commas are
        // removed on both sides, so that the pieces "ratedUsers=[7" and "8]" can each be found.
        string told = RecordFiller.tell(record).Replace(", ", " ");
        // Looks for each piece on its own, so a row may name just some of the fields, in any
        // order. Values with a space, such as "Game 12", are checked in two pieces. The row
        // 68[1:2:3:a___b] shows that a colon inside a text is written as three underscores, as a
        // bare one would begin the next field.
        Assert.All(fields.Replace(", ", " ").Split(' '), field => Assert.Contains(field, told));
        // Writing it again must give the very same text, which also checks the places that the row
        // does not name, empty ones included.
        Assert.Equal(text, types.serializeObject(record));
    }
}
