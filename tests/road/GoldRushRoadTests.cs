namespace Tests.Road;

/// <summary>A gold rush as a member lives it, from the game that lets him in to the gems.</summary>
public sealed class GoldRushRoadTests : IDisposable
{
    private const string Way = "gold-rush/way", Lobby = "Gold Rush/panel/close", Play = "panel/window/play", Field = "Gold Field/panel/close",
        GivenBack = "Messages/standard/panel/window/content/buttons/ok";

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-gold").FullName;
    private readonly Watch clock = new(2027, 1, 4);

    private static IClubCompetitionUIManager Rush => Services.Of<IClubCompetitionUIManager>();

    private static List<ClubCompetitionCellModel> Cells => Rush.GetPlayField()!.cellModels!;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void Members_finish_what_others_began_and_gems_come_once()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(40), folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        ClubMember.Join(player);
        ClubsOperationManager.Inst.SetOverlaysAndPopupsAllowed(true);
        EnterLobby(player);

        // One game lets the player in, and counts once although nobody hears so at first.
        PlayForShovels(player, "qualify");
        player.StepUntil("the lobby knows it", () => player.Find(Lobby) != null && Rush.MemberQualifiedForCurrentEvent());
        Assert.InRange(Rush.MyShovels(), 1, 3);
        OpenChat(player);
        Leave(player);

        // On the next day others have begun to dig.
        clock.Ahead += TimeSpan.FromHours(24);
        EnterLobby(player);
        player.Click(Play);
        player.StepUntil("the field is there", () => player.Find(Field) != null && Cells.Count > 0);
        OpenChat(player);
        for (var hour = 0; hour < 12 && !Cells.Exists(static cell => cell.Digging()); hour++)
        {
            clock.Ahead += TimeSpan.FromHours(1);
            Rush.RefreshData();
            player.StepUntil("the news is there", static () => !Rush.DataLoading());
        }
        var (shovels, begun) = (Rush.MyShovels(), Cells.Where(static cell => cell.Digging()).MinBy(static cell => cell.DigsLeft)!);
        RoadPlayer.LoseAnAnswer("club_competition/dig");
        Dig(player, begun);
        player.StepUntil("the club has heard of it", () => At(begun).currentDigs > begun.currentDigs);
        Assert.Equal((shovels - 1, begun.currentDigs + 1), (Rush.MyShovels(), At(begun).currentDigs));
        if (At(begun).RewardCollected())
            player.Click("content/ok");
        else
            Dig(player, begun);
        Assert.Equal(shovels - 1, Rush.MyShovels());

        // Where the player has begun, somebody soon goes on.
        if (Rush.MyShovels() > 0)
        {
            var fresh = Cells.Where(static cell => cell.Untouched()).MaxBy(static cell => cell.numDigsRequired)!;
            player.Step(60);
            Dig(player, fresh);
            Assert.True(Rush.IsLastDigByCurPlayer(At(fresh)));
            clock.Ahead += TimeSpan.FromMinutes(12);
            Rush.RefreshData();
            player.StepUntil("somebody has gone on", () => At(fresh).currentDigs > 1);
            Assert.False(Rush.IsLastDigByCurPlayer(At(fresh)));
        }
        player.Click(Field);
        player.StepUntil("the lobby is back", () => player.Find(Lobby) != null);
        Leave(player);

        clock.Ahead += TimeSpan.FromDays(3);
        var gems = StoreInventory.Inst!.GetInventoryCountForRewardType(RewardType.GEM);
        EnterLobby(player);
        player.Click("content/collect", 2);
        player.Step(90);
        Assert.NotNull(player.Find(Lobby));
        player.StepUntil("the gems are in the purse", () => StoreInventory.Inst.GetInventoryCountForRewardType(RewardType.GEM) > gems);
        Assert.Equal(gems + (int)Rush.GetClubModel()!.numGemsToAwardForCurrentRanking, StoreInventory.Inst.GetInventoryCountForRewardType(RewardType.GEM));
        player.StepUntil("it is noted", static () => Rush.RewardWasCollectedButWasNotDisplayed() == false);
        Leave(player);
        player.AssertContent();
    }

    [Fact]
    public void No_game_begins_after_the_end()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(40), folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        ClubMember.Join(player);
        player.StepUntil("the map knows of the gold rush", Rush.EventInQualificationState);
        Rush.QualifyMemberUponStartOfPlay();
        player.StepUntil("the player takes part", Rush.MemberQualifiedForCurrentEvent);
        clock.Ahead += TimeSpan.FromHours(24);
        EnterLobby(player);
        player.Click(Play);
        player.StepUntil("the game could begin", () => player.Find("panel/play/button") != null);
        player.Step(60);
        var coins = RoadPlayer.Coins;
        clock.Pass(TimeSpan.FromDays(3));
        player.Click("panel/play/button");
        player.Click("content/buttons/ok");
        player.StepUntil("the lobby is back", () => player.Find(Lobby) != null && !RoadPlayer.IsBeforeLevel);
        Assert.Equal(coins, RoadPlayer.Coins);
        player.AssertContent();
    }

    /// <summary>He is helped to some, and finds the level still open.</summary>
    [Fact]
    public void Whoever_lacks_the_coins_stays_before_his_game()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(40), folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        ComeToGame(player);
        PlayerData.GetPlayerData().ChangeCoins(-RoadPlayer.Coins, true, "test", false);
        player.Click("panel/play/button");
        player.Click("buttons/no");
        player.StepUntil("the help is there", static () => RoadPlayer.Coins > 0);
        player.Click("panel/play/button");
        player.WaitForTable();
        player.AssertContent();
    }

    /// <summary>The club's home still lies under the game.</summary>
    [Fact]
    public void Whom_his_club_lets_go_while_he_plays_finishes_his_game()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(40), folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        ComeToGame(player);
        player.Click("panel/play/button");
        player.WaitForTable();
        ClubsNetwork.Inst.LeaveClub(PlayerData.GetPlayerData().userId!, null);
        player.Step(60);
        ClubsOperationManager.Inst.GetClubByUserId(PlayerData.GetPlayerData().userId!, null, true);
        player.StepUntil("the game knows it", static () => ClubsCachedDataCenter.Inst.MyClubId == null);
        player.Step(300);
        Assert.True(RoadPlayer.CanPlay);
        player.WinLevel();
        player.Click("buttons/next");
        player.Click(Lobby);
        player.Click("buttons/ok");
        player.StepUntil("other clubs can be joined", () => player.Find("banner(Clone)/join") != null);
    }

    /// <summary>Nobody has looked at the club since. The first answer is lost, too, and the start after that asks again.</summary>
    [Fact]
    public void A_game_that_a_crash_has_cut_short_is_given_back()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(40), folder, 3, clock: clock);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            ClubMember.Join(player);
            Begin(player);
            player.Crash();
            player.StepUntil("the player takes part", Rush.MemberQualifiedForCurrentEvent);
            player.Step(300);
            Assert.Null(player.Find(GivenBack));
        }
        clock.Ahead += TimeSpan.FromHours(24);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.StepUntil("the map knows of the digging", Rush.AllowedToPlay);
            var games = Rush.PlaysAvailable();
            Begin(player);
            Assert.Equal(games - 1, Rush.PlaysAvailable());
            player.Crash();
            RoadPlayer.OnTheWay = static request => request.Path.EndsWith("credit_play", StringComparison.Ordinal) ? Server.Trouble.NoConnection : null;
            player.StepUntil("the map knows of the digging", Rush.AllowedToPlay);
            player.Step(900);
            Assert.Equal((games - 1, null), (Rush.PlaysAvailable(), player.Find(GivenBack)));
            player.Crash();
            player.Click(GivenBack);
            Assert.Equal(games, Rush.PlaysAvailable());
            player.Crash();
            player.StepUntil("the map knows of the digging", Rush.AllowedToPlay);
            player.Step(300);
            Assert.Equal((games, null), (Rush.PlaysAvailable(), player.Find(GivenBack)));
        }
    }

    private static void Begin(RoadPlayer player)
    {
        ClubsOperationManager.Inst.SetOverlaysAndPopupsAllowed(true);
        EnterLobby(player);
        player.Click(Play);
        player.BeginLevel();
    }

    private static void ComeToGame(RoadPlayer player)
    {
        ClubMember.Join(player);
        ClubsOperationManager.Inst.SetOverlaysAndPopupsAllowed(true);
        EnterLobby(player);
        player.Click(Play);
        player.StepUntil("the game can begin", () => player.Find("panel/play/button") != null);
    }

    private static void EnterLobby(RoadPlayer player)
    {
        if (!ClubMainScreenController.IsShowing)
            player.Click("club button/panel/button");
        var quiet = 0;
        player.StepUntil("the way to the gold rush is open", () =>
        {
            if (RoadPlayer.IsGuideSpeaking)
                player.FollowGuide();
            else if ((player.Find("Introduction/panel/window/content/ok") ?? player.Find("panel/collect/button")) is { } news)
                player.Click(news);
            quiet = player.Find(Way) != null && !RoadPlayer.IsGuideSpeaking ? quiet + 1 : 0;
            return quiet > 240;
        });
        player.Click(Way);
        player.StepUntil("the lobby opens", () => player.Find(Lobby) != null && !Rush.DataLoading());
        player.Step(120);
    }

    private static void PlayForShovels(RoadPlayer player, string lost)
    {
        player.Click(Play);
        player.StepUntil("the game can begin", () => player.Find("panel/play/button") != null);
        player.Click("panel/play/button");
        player.WaitForTable();
        RoadPlayer.LoseAnAnswer("club_competition/" + lost);
        player.WinLevel();
        player.Click("buttons/next");
    }

    /// <summary>It lies over the screen also when it has been closed before.</summary>
    private static void OpenChat(RoadPlayer player)
    {
        foreach (var _ in new[] { 1, 2 })
        {
            player.Click(ClubMember.Chat);
            player.StepUntil("one can write to the club", () => player.Find("window/send") != null);
            player.Step(60);
            player.PressBack();
            player.StepUntil("the chat is closed", () => player.Find(ClubMember.Chat) != null);
        }
    }

    private static void Dig(RoadPlayer player, ClubCompetitionCellModel cell)
    {
        player.Click(ClubCompetitionPlayfieldView.Inst!.TileViews[(cell.row - 1) * 6 + cell.column - 1].button!);
        player.Step(180);
    }

    private static ClubCompetitionCellModel At(ClubCompetitionCellModel cell) => Cells.Single(one => (one.row, one.column) == (cell.row, cell.column));

    private static void Leave(RoadPlayer player)
    {
        player.Click(Lobby);
        player.StepUntil("the club's home is back", () => ClubMainScreenController.IsShowing && player.Find(Way) != null);
    }
}
