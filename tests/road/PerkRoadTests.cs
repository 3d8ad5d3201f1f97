using System.Globalization;

namespace Tests.Road;

/// <summary>In a perk week, every game of a member helps his club.</summary>
public sealed class PerkRoadTests : IDisposable
{
    private const int Level = 40;
    private const string Others = "block/find";

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-perks").FullName;
    private readonly Watch clock = new(2027, 1, 7);

    private static ClubsOperationManager Clubs => ClubsOperationManager.Inst;

    public void Dispose() => TestFolder.Remove(folder);

    /// <summary>He looks for more after a level of the suitcase. The club's days end while his events are told.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(Server.Islands.LevelBehindAll)]
    public void Whose_tributes_end_on_the_way_to_them_can_play_on(int level)
    {
        RoadPlayer.Reach(level, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        Join(player);
        player.ComeHome();
        player.StepUntil("there are tributes", static () => ClubPerkTributeManager.Inst.NextTributeLocation != null);
        if (level < Server.Islands.LevelBehindAll)
            player.Click("Suitcase/case");
        else
        {
            player.OpenChart();
            player.Click("expert/face/open");
        }
        player.StepUntil("its levels are there", () => player.Find("node-1/button") != null);
        player.Step(30);
        player.Click("node-1/button");
        player.HearGuideOut();
        player.BeginLevel();
        player.WaitForTable();
        Lorvane.Inst!.EndGame(null, false, false);
        player.StepUntil("he can look for tributes", () => player.Find(Others) != null);
        player.Step(60);
        player.Click(Others);
        player.StepUntil("his events are told", () => player.Find("Event Progress/panel/on") != null);
        for (var hours = 0; ClubPerkTributeManager.Inst.NextTributeLocation != null; hours++)
        {
            Assert.True(hours < 200);
            clock.Pass(TimeSpan.FromHours(1));
            player.Step(3);
        }
        player.Click("Event Progress/panel/on");
        player.StepUntil("the map is his", static () => HomeMap.IsFree);
        player.ComeHome();
        player.ChooseLevel();
        player.StepUntil("a level can begin", static () => RoadPlayer.IsBeforeLevel);
        player.AssertContent();
    }

    /// <summary>The guide explains the first tribute, and the way on waits for him; also if the backend can't be reached.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Tributes_of_a_game_reach_the_club(bool isOffline)
    {
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        Join(player);
        ClubPerksTributeData.Inst.Slots.First().tributeLevelId.Data = Level;
        StoreInventory.Inst.ApplyTributeDoublerDelta(2, "test", true);
        player.BeginLevel();
        var before = Clubs.GetCurrentPerkWithoutNetworkCall()!.totalPoints;
        if (isOffline)
            RoadPlayer.OnTheWay = static _ => Server.Trouble.NoConnection;
        try
        {
            player.WinLevel();
            player.StepUntil("the guide speaks of tributes", () =>
            {
                Assert.Null(player.Find("results/panel/window/close"));
                return RoadPlayer.IsGuideSpeaking;
            });
            player.FollowGuideOn();
            player.StepUntil("the way on is open", () => player.Find("buttons/next") != null);
        }
        finally
        {
            RoadPlayer.OnTheWay = null;
        }
        Assert.Equal(3, Services.Of<IHiddenRewardManager>().GetRewardCount(HiddenRewardTypes.ClubTribute));
        if (!isOffline)
        {
            var after = LorvaneResultsManager.Inst.GetPerksModel!.totalPoints;
            Assert.InRange(after - before, 3 * 40 + 5, 1000);
            // A card brings them once more. The club has them though nobody says so, and they don't count again when the card is played again.
            const string card = "club/tributes twice", read = "Messages/standard/panel/window/content/buttons/ok";
            player.StepUntil("there are other tributes to be found", () => player.Find(Others) != null);
            RoadPlayer.OnTheWay = static request => request.Method == "POST" && request.Path.EndsWith("clubs/perks", StringComparison.Ordinal) ? Server.Trouble.LostReply : null;
            player.Click(card);
            Assert.Null(player.Find(Others));
            player.StepUntil("he is told that it didn't work", () => player.Find(read) != null);
            RoadPlayer.OnTheWay = null;
            player.Click(read);
            player.StepUntil("the line is back", static () => Services.Of<IIntegratedNetwork>().NetworkStatusDetector.CurrentStatus != NetworkStatus.Offline);
            Assert.Equal(2, StoreInventory.Inst.GetTributeDoublerCount());
            player.Click(card);
            player.StepUntil("the card is spent", static () => StoreInventory.Inst.GetTributeDoublerCount() == 1);
            Assert.Equal(after + 3 * 40, LorvaneResultsManager.Inst.GetPerksModel.totalPoints, 1.0);
        }
        player.ReturnToMap();
        Assert.False(ClubPerkTributeManager.Inst.LevelContainTributes(PlayfieldDataDB.MAIN_TRACK_ID, Level));
        // Who looks at his club brings what it hasn't heard of.
        player.Click("club button/panel/button");
        player.StepUntil("the club has them", () => Kept().Length == 0 && Clubs.GetCurrentPerkWithoutNetworkCall()!.totalPoints >= before + 3 * 40 + 5);
    }

    [Fact]
    public void Club_days_double_what_the_results_show_and_the_club_gets()
    {
        clock.Ahead += TimeSpan.FromDays(4.5);
        RoadPlayer.Reach(RoadPlayer.Wherever(Level), folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        ClubMember.Join(player);
        FinishLessons("RESULT_INTRO", "VOLCANO_INTRO", "VOLCANO_ERUPTION");
        player.BeginLevel();
        player.WinLevel();
        player.StepUntil("the way on is open", () => player.Find("buttons/next") != null);
        player.Step(240);
        var points = Services.Of<IClubPointsCalcuator>().GetPointsForCoinsWon((int)LorvaneResults.Inst!.totalBonus, ClubPerksCfgManager.Inst.CurrentEvent!);
        Assert.Equal((2 * points, $"+{2 * points}"), ((int)Lorvane.Inst!.currLevelTotalContribution, LorvaneResults.Inst.GetComponentInChildren<ClubPointsInResults>(true)!.contributionText!.Text));
    }

    /// <summary>What is doubled already can't be doubled by a card. A level that was won before isn't, and there the card works.</summary>
    [Fact]
    public void On_club_days_cards_double_what_the_days_do_not()
    {
        const string card = "ClubPointBooster", points = "club/points twice";
        clock.Ahead += TimeSpan.FromDays(4.5);
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        ClubMember.Join(player);
        FinishLessons("RESULT_INTRO", "VOLCANO_INTRO", "VOLCANO_ERUPTION");
        StoreInventory.Inst.ApplyBoosterCardDelta(card, 2, "test", true);
        player.BeginLevel();
        player.WinLevel();
        player.Click(points);
        player.Step(240);
        Assert.Equal(2, StoreInventory.Inst.GetBoosterCardCount(card));
        player.ReturnToMap();

        player.Click(SceneManager.FindComponents<MokuLevelNode>().Single(static node => node.LevelNum == Level - 1));
        player.BeginLevel();
        player.WinLevel();
        player.StepUntil("the card can be used", () => player.Find(points) != null);
        player.Step(240);
        var before = Shown();
        Assert.Equal(Services.Of<IClubPointsCalcuator>().GetPointsForCoinsWon((int)LorvaneResults.Inst!.totalBonus, ClubPerksCfgManager.Inst.CurrentEvent!), before);
        player.Click(points);
        player.StepUntil("the card is spent", static () => StoreInventory.Inst.GetBoosterCardCount(card) == 1);
        player.StepUntil("the club has got as much again", () => Shown() == 2 * before);
        player.ReturnToMap();
        player.AssertContent();

        static int Shown() => int.Parse(LorvaneResults.Inst!.GetComponentInChildren<ClubPointsInResults>(true)!.contributionText!.Text, NumberStyles.AllowLeadingSign | NumberStyles.AllowThousands);
    }

    [Fact]
    public void The_guide_fills_perks_of_his_own_once()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(Level), folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        Join(player);
        FlagInventory.Inst.SetBool("CLUB_MAIN_INTRO_PANEL_FTUE_SHOWN", true, true);
        FinishLessons("CLUB_MAIN_WELCOME_FTUE", "CLUB_PERKS_MAIN");
        ShowPerks(player);
        player.StepUntil("the guide speaks", static () => RoadPlayer.IsGuideSpeaking);
        Assert.Equal(600, FirstPerk());
        player.FollowGuideOn();
        player.StepUntil("the club's own perks are there", static () => !RoadPlayer.IsGuideSpeaking && FirstPerk() == Clubs.GetCurrentPerkWithoutNetworkCall()!.perksInfo![0].progress);
        Assert.Null(Services.Of<ILorvaneFtueController>().CheckShow("EARN_INTRO"));

        static float FirstPerk() => ClubPerkIslandUIController.Inst!.GetComponentInChildren<PerkMeterUIController>(true)!.GetCurCharge() * 6000;
    }

    /// <summary>He would lie over the arrows. What he has to say waits.</summary>
    [Theory]
    [InlineData("CLUB_PERKS_MAIN")]
    [InlineData("EARN_INTRO")]
    public void The_guide_is_silent_while_a_leader_orders_the_perks(string lesson)
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(Level), folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        Clubs.CreateClub("Quiet Corner", "Come in", "crest3", 1, ClubType.invite_only, static (_, _) => { });
        player.StepUntil("there is a club", static () => ClubsCachedDataCenter.Inst.MyClub != null);
        FlagInventory.Inst.SetBool("CLUB_MAIN_INTRO_PANEL_FTUE_SHOWN", true, true);
        FinishLessons([.. new[] { "CLUB_MAIN_WELCOME_FTUE", "CLUB_PERKS_MAIN", "EARN_INTRO" }.Where(one => one != lesson)]);
        ShowPerks(player);
        // He knows what he wants.
        player.StepUntil("the perks can be ordered", () =>
        {
            ClubPerkIslandUIController.Inst?.OnReorderOrSavePerksButtonClicked();
            return ClubPerkIslandUIController.Inst is { IsPerkReorderActive: true };
        });
        player.Step(240);
        Assert.False(RoadPlayer.IsGuideSpeaking);
        player.Click("down");
        player.Click("panel/cancel");
        if (lesson == "EARN_INTRO")
            player.StepUntil("the guide speaks", static () => RoadPlayer.IsGuideSpeaking);
    }

    [Fact]
    public void Each_perk_tells_what_its_chest_may_hold()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(Level), folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        Join(player);
        FinishLessons("CLUB_MAIN_WELCOME_FTUE", "CLUB_PERKS_MAIN", "EARN_INTRO");
        ShowPerks(player);
        player.Click("meter/chest");
        player.StepUntil("it is explained", static () => InfoBubbleUIController.Inst is { ShowingPanelInfoBubble: true });
        Assert.NotEmpty(InfoBubbleUIController.Inst!.chestNameTextField.Text);
        player.AssertContent();
    }

    /// <summary>The week may have ended while he looked at his results. The level was an island's last, which is celebrated before he goes on.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_looks_for_other_tributes_comes_to_the_map(bool isOver)
    {
        RoadPlayer.Reach(45, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        Join(player);
        player.BeginLevel();
        player.WinLevel();
        player.StepUntil("there are other tributes to be found", () =>
        {
            if (RoadPlayer.IsGuideSpeaking)
                player.FollowGuideOn();
            return player.Find(Others) != null;
        });
        if (isOver)
        {
            clock.Pass(TimeSpan.FromDays(7));
        }
        player.Click(Others);
        player.Step(300);
        if (player.Find("window/close") is { } close)
            player.Click(close);
        Assert.Equal(1, player.CountCelebrations());
        player.StepUntil("the map comes, behind the gift of a new day", static () => RoadPlayer.IsOnMap);
        player.AssertContent();
    }

    /// <summary>His event asks for tributes, and he has found all that there were.</summary>
    [Fact]
    public void Who_needs_new_tributes_can_buy_them_on_the_way()
    {
        clock.Ahead += TimeSpan.FromDays(9);
        RoadPlayer.Reach(60, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        Join(player);
        player.FindHub();
        player.FindBoat<HubEventQuestDisplayView>();
        player.Click("panel/buttons/three");
        foreach (var slot in ClubPerksTributeData.Inst.Slots)
            slot.tributeAvailable.Data = false;
        ClubPerksTributeData.Inst.SetCompleteTimeToNow();
        var (coins, price) = (RoadPlayer.Coins, ClubPerkTributeManager.Inst.GetTributeRefreshPrice());
        player.Click("buttons/go");
        player.Click("buttons/offer/coins");
        player.StepUntil("a level with tributes can be begun", static () => RoadPlayer.IsBeforeLevel);
        Assert.Equal((coins - price, 3), (RoadPlayer.Coins, ClubPerkTributeManager.Inst.AvailableTributeCount));
        player.AssertContent();
    }

    /// <summary>The guide holds the buttons back here, too, and gives them and Escape free.</summary>
    [Fact]
    public void Whoever_finds_a_tribute_and_loses_can_leave_the_results()
    {
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        Join(player);
        ClubPerksTributeData.Inst.Slots.First().tributeLevelId.Data = Level;
        player.BeginLevel();
        while (Services.Of<IHiddenRewardManager>().GetRewardCount(HiddenRewardTypes.ClubTribute) == 0)
        {
            player.WaitForTable();
            RoadPlayer.LetOnlyOneFit(0);
            player.PlayCard();
        }
        Lorvane.Inst!.EndGame(null, false, false);
        player.StepUntil("the guide speaks of tributes", static () => RoadPlayer.IsGuideSpeaking);
        player.FollowGuideOn();
        player.Click("results/panel/window/close");
        player.ComeHome();
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
        player.AssertContent();
    }

    [Fact]
    public void A_game_that_never_began_leaves_its_tribute_on_the_map()
    {
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            Join(player);
            ClubPerksTributeData.Inst.Slots.First().tributeLevelId.Data = Level;
            player.LeaveForLevel();
            player.StepUntil("the cards hide tributes", static () => ClubPerkTributeManager.Inst.tributeSessionActive);
        }
        using var later = RoadPlayer.Return(folder, clock);
        later.StepUntil("the tribute is still there", static () => ClubPerkTributeManager.Inst.LevelContainTributes(PlayfieldDataDB.MAIN_TRACK_ID, Level));
    }

    /// <summary>Nobody has said in this run which club is his. Nobody can say either whether its volcano is awake, so its tributes wait where they are.</summary>
    [Fact]
    public void Points_of_somebody_who_begins_without_a_connection_reach_his_club_later()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(Level), folder, 3, clock: clock);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            Join(player);
            ClubPerksTributeData.Inst.Slots.First().tributeLevelId.Data = Level;
            ClubPerksTributeData.Inst.Flush();
        }
        using (var player = new RoadPlayer(folder, 3, clock: clock) { ReadsMessages = true })
        {
            RoadPlayer.OnTheWay = static _ => Server.Trouble.NoConnection;
            player.StepUntil("the map comes", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
            player.BeginLevel();
            player.WinLevel();
            player.StepUntil("the points are kept", static () => Kept().Length == 1);
            Assert.True(Kept()[0] is { coinNum: > 0, clubId.Length: > 0 });
        }
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.StepUntil("the club has them", static () => Kept().Length == 0);
            Assert.True(Clubs.GetCurrentPerkWithoutNetworkCall()!.totalPoints > 0);
            Assert.True(ClubPerkTributeManager.Inst.LevelContainTributes(PlayfieldDataDB.MAIN_TRACK_ID, Level));
        }
    }

    /// <summary>Nobody has said yet that he is still a member.</summary>
    [Fact]
    public void Points_of_a_game_count_though_the_program_ends_right_after_it()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(Level), folder, 3, clock: clock);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            ClubMember.Join(player);
            player.BeginLevel();
            var isAsked = false;
            RoadPlayer.OnTheWay = request => request.Path.EndsWith("clubs/member", StringComparison.Ordinal) && (isAsked = true)
                ? new Server.Trouble { Delay = TimeSpan.FromMinutes(10) } : null;
            player.WinLevel();
            player.StepUntil("the server is asked for him", () => isAsked);
            Assert.True(Assert.Single(Kept()).coinNum > 0);
        }
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.StepUntil("the club has them", static () => Kept().Length == 0);
            ClubMemberModel? member = null;
            Clubs.GetMember(PlayerData.GetPlayerData().userId!, true, true, (found, _) => member = found, true);
            player.StepUntil("the club tells what he gave", () => member != null);
            Assert.True(member!.coinContribution > 0);
        }
    }

    private static ClubPerkRecovery.PerkRecovery[] Kept() => ClubPerkRecovery.Inst.data.GetValueOrDefault(PlayerData.GetPlayerData().userId!) ?? [];

    /// <summary>Several games may bring the same, and the answer to one may be lost, also when the program ends then.</summary>
    [Fact]
    public void Of_like_games_each_counts_once()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(Level), folder, 3, clock: clock);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            ClubMember.Join(player);
            for (var game = 0; game < 3; game++)
                Give();
            player.StepUntil("the club has them", static () => Kept().Length == 0);
            var isLost = false;
            RoadPlayer.OnTheWay = request => request.Method == "POST" && request.Path.EndsWith("clubs/perks", StringComparison.Ordinal) && (isLost = true)
                ? Server.Trouble.LostReply : null;
            Give();
            player.StepUntil("the answer is lost", () => isLost);
            player.Step(60);
        }
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.StepUntil("the club has the last one, too", static () => Kept().Length == 0);
            ClubMemberModel? member = null;
            Clubs.GetMember(PlayerData.GetPlayerData().userId!, true, true, (found, _) => member = found, true);
            player.StepUntil("the club tells what he gave", () => member != null);
            Assert.Equal(4 * 10, member!.coinContribution);
        }

        static void Give() => Clubs.SyncClubPerks(ClubPerksCfgManager.Inst.CurrentEvent!.eventId, Clubs.GetMyCachedClubIdWithoutNetworkCall()!, "", null, 0, 1000);
    }

    /// <summary>The guide wouldn't speak before an offer is answered that lies beneath.</summary>
    private static void ShowPerks(RoadPlayer player)
    {
        player.StepUntil("nothing lies over the map", () => player.IsUndisturbed);
        ClubPerkIslandUIController.LoadAndCall(static island => island!.Show());
    }

    private static void FinishLessons(params string[] lessons)
    {
        foreach (var lesson in lessons)
            Services.Of<ILorvaneFtueController>().FinishCategory(lesson);
    }

    /// <summary>Not every club's volcano is awake on the same day.</summary>
    private static void Join(RoadPlayer player)
    {
        for (var club = 0; club < 3 && !HasTributes(); club++)
        {
            var chosen = club;
            Clubs.GetRecommendedClubs_ClubEntry_JoinNow(3, (found, _) =>
                Clubs.JoinClub(found!.clubs![chosen % found.clubs.Length].clubId, null, static (_, _) => Clubs.SetOverlaysAndPopupsAllowed(true)), true);
            for (var patience = 20; patience > 0 && !HasTributes(); patience--)
            {
                player.Step(30);
                Thread.Sleep(100);
            }
        }
        player.StepUntil("the volcano is awake, and has tributes", HasTributes);

        static bool HasTributes() => ClubPerkTributeManager.Inst.AvailableTributeCount == 3;
    }
}
