/*
 * Plays the beginners' beach in the whole program, from the first game to the islands, with closed
 * programs, lost games, other players and a missing line in between. A program started with beach:
 * true may begin there, but a save that has begun on the islands must stay on them. ComeToBeach
 * leads into the first game. WinLevel plays a game until it is won, and BeginFromMap starts the
 * one after it. LoseFirstGame, ComeToBeach and WinLevel are open to other tests, and whoever calls
 * ComeToBeach disposes the player.
 */
using System.Globalization;

namespace Tests.Road;

/// <summary>Who is on the newer road for beginners plays six games on a small beach before the islands open.</summary>
public sealed class IntroIslandTests : IDisposable
{
    public const int Levels = 6;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-intro").FullName;

    /// <summary>
    /// Null while no island is loaded, so it is read only where the map stands, or with a question
    /// mark.
    /// </summary>
    private static IslandInfo? Island => IslandController.CurrentController.OrNull()?.IslandInfo;

    public void Dispose() => TestFolder.Remove(folder);

    /// <param name="closesProgram">In each game, and on the results of the last one, which hold back a wheel, a celebration and a flight.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void SixGamesOnTheBeachLeadToTheIslands(bool closesProgram)
    {
        // No using, because the variable changes hands: each restart disposes the old player and
        // puts a new one in its place, and the finally block disposes the last.
        var player = ComeToBeach(folder);
        try
        {
            for (var level = 1; level <= Levels; level++)
            {
                // The first game has been begun by ComeToBeach. The later ones start from the
                // results of the one before.
                if (level > 1)
                    BeginNext(player, level);
                if (closesProgram)
                {
                    player.WaitForTable();
                    // One card is cleared, so that the program closes in a game that is under way
                    // and not in one that is merely dealt.
                    player.Clear(1);
                    player.Dispose();
                    player = new RoadPlayer(folder, 5, beach: true);
                    GoOn(player, level);
                }
                WinLevel(player);
                AssertCoinsAddUp(player);
            }
            player.StepUntil("the results can be left", () => player.Find("window/close") != null);
            // The results are left by closing the program. What they held back has to be made up
            // for by the next start, and the celebration must come there.
            if (closesProgram)
            {
                player.Dispose();
                player = new RoadPlayer(folder, 5, beach: true);
                player.StepUntil("the beach is celebrated", () => player.Find("Complete/panel/exit") != null);
            }
            else
                player.Click("window/close");
            // Whichever way the results were left, the celebration is seen once, neither skipped
            // nor repeated after the restart.
            Assert.Equal(1, player.CountCelebrations());
            Assert.True(RoadPlayer.IsBeforeLevel && Island?.GetTrackID() == PlayfieldDataDB.MAIN_TRACK_ID, player.Describe());
            player.AssertContent();
        }
        finally
        {
            player.Dispose();
        }
    }

    /// <summary>Escape ends a story on the results, and one at the table costs no time.</summary>
    [Fact]
    public void TheParrotsStoriesHurryNobody()
    {
        using (var player = ComeToBeach(folder))
        {
            WinLevel(player);
            WaitForStory(player);
            player.Step(60);
            player.PressBack();
            player.Step(60);
            Assert.False(IsStoryTold, player.Describe());
            player.Click("window/close");
            // Marks the games 1 to 4 as won. Together with the first, which was played and counts
            // as 0, that makes five, so the next start stands before the sixth.
            for (var game = 1; game < Levels - 1; game++)
                PlayerData.GetPlayerData().UpdateLevelProgress(PlayfieldDataDB.ONBOARDING_TRACK_ID, game, true, true, true, true);
            // Written out before the player is disposed, since the next program knows only what
            // lies in the folder.
            PlayerData.GetPlayerData().SyncLocalLevelData();
        }
        using var later = new RoadPlayer(folder, 5, beach: true);
        later.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        later.ChooseLevel();
        later.HearGuideOut();
        Assert.True(LorvaneFtueSequenceController.Inst!.HasIslandNodeFtueTriggered());
        later.Click("play/button");
        WaitForStory(later);
        later.Step(120);
        // Taken while the story is being told. If the clock of the game ran behind it, 60 more
        // frames would change the value.
        var time = Lorvane.Inst!.gameDuration;
        later.Step(60);
        Assert.Equal((Levels, time), (Lorvane.currentLevelText, Lorvane.Inst.gameDuration));
        later.AssertContent();

        // Goes frame by frame and stops at the first in which the story shows, or after 1200.
        static void WaitForStory(RoadPlayer player)
        {
            for (var patience = 1200; patience > 0 && !IsStoryTold; patience--)
                player.Step();
        }
    }

    private static bool IsStoryTold => Locator.Inst.GetRequiredService<LorvaneStoryFtueController>().IsFtueUIShowing();

    /// <summary>On the way somebody else plays, who begins on the beach, too.</summary>
    [Fact]
    public void WhoStartsAgainOnTheBeachGoesOnThere()
    {
        using (var player = ComeToBeach(folder))
            WinLevel(player);
        using (var player = new RoadPlayer(folder, 5, beach: true))
        {
            player.StepUntil("the guide shows the next level", static () => RoadPlayer.IsOnMap && RoadPlayer.IsGuideSpeaking);
            var coins = RoadPlayer.Coins;
            player.FollowGuide();
            player.HearGuideOut();
            // Raises coins by the guide's gift as it compares, so that the checks further down
            // expect the gift to be contained, and contained once.
            Assert.Equal(coins += LorvaneOnboardingConfig.Inst!.coinTutorialAmountForNewOnboardingFlow, RoadPlayer.Coins);
            player.Click("window/close");
            player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
            // Gives the game played so far a name. Only then can the second login begin another
            // one beside it without losing this.
            Household.LogIn(player, "Marlu", "six shells", "new");
            player.Click("buttons/ok");
            Household.LogIn(player, "Runa", "six shells", "new");
            Household.Agree(player);
            // The door to the login stands only beside the first table, so finding it shows that
            // Runa has a game of her own from the start.
            player.StepUntil("Runa begins, and may say who she is",
                () => Lorvane.trackId == PlayfieldDataDB.ONBOARDING_TRACK_ID && player.Find(Household.FirstDoor) != null);
            Household.LogIn(player, "Marlu", "six shells", "go");
            Household.Agree(player);
            player.StepUntil("Marlu is back", static () => RoadPlayer.IsOnMap);
            // Marlu finds his track, his second level and his coins with the gift in them,
            // untouched by what Runa began.
            Assert.Equal((PlayfieldDataDB.ONBOARDING_TRACK_ID, 2, coins), (Island!.GetTrackID(), Island.CurrentLevelNum, RoadPlayer.Coins));
            player.ChooseLevel();
            player.HearGuideOut();
            // The guide may speak again before the level, but his coins have been paid and mustn't
            // come twice.
            Assert.Equal(coins, RoadPlayer.Coins);
            player.BeginLevel();
            player.AssertContent();
        }
    }

    /// <summary>Nobody has told the game of the beach, and he stays where he has begun.</summary>
    [Fact]
    public void WhoBeginsWithoutALineBeginsOnTheIslands()
    {
        using (var player = new RoadPlayer(folder, 5, beach: true))
        {
            // Set before the first frame, so that not even the first request of a new player gets
            // an answer.
            RoadPlayer.OnTheWay = static _ => Server.Trouble.NoConnection;
            player.StepUntil("the first game begins", static () => RoadPlayer.CanPlay, 120);
            WinLevel(player);
            player.ReturnToMap();
        }
        // Now the line is there and the beach is offered, but the game begun on the islands
        // decides.
        using var later = new RoadPlayer(folder, 5, beach: true);
        later.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        Assert.Equal(PlayfieldDataDB.MAIN_TRACK_ID, Island!.GetTrackID());
        later.WinNextLevel();
    }

    [Fact]
    public void WhoBeganOnTheIslandsStaysThereAndGetsHisCoins()
    {
        using (var player = new RoadPlayer(folder, 5))
        {
            player.StepUntil("the first game begins", static () => RoadPlayer.CanPlay);
            WinLevel(player);
            player.ReturnToMap();
            player.WinNextLevel();
        }
        // The beach is switched on only for the second start. The guide's gift is then that of the
        // regular road and not that of the new one.
        using var later = new RoadPlayer(folder, 5, beach: true);
        later.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        Assert.Equal(PlayfieldDataDB.MAIN_TRACK_ID, Island!.GetTrackID());
        var coins = RoadPlayer.Coins;
        later.ChooseLevel();
        later.HearGuideOut();
        Assert.Equal(coins + LorvaneOnboardingConfig.Inst!.coinTutorialAmountForRegularFlow, RoadPlayer.Coins);
    }

    [Fact]
    public void WhoLosesTheFirstGameHearsWhatTheNextOneCostsBeforeHePays()
    {
        using var player = ComeToBeach(folder);
        LoseFirstGame(player, static _ => { });
        player.AssertContent();
    }

    [Fact]
    public void TheFirstGameMayBeWonBeforeTheServerHasToldOfItsEvents()
    {
        using var player = new RoadPlayer(folder, 5, beach: true);
        // Ten minutes are far longer than a game takes here, so the events are still outstanding
        // when it is won.
        RoadPlayer.OnTheWay = static request => request.Path.Contains("liveops", StringComparison.Ordinal) ? new Server.Trouble { Delay = TimeSpan.FromMinutes(10) } : null;
        player.StepUntil("the beach comes", static () => RoadPlayer.CanPlay);
        WinLevel(player);
        // Shows that the win did come first. If the events had arrived by then, the test would
        // have proved nothing.
        Assert.False(Lorvane.AfterBarrier);
        player.AssertContent();
    }

    /// <summary>And finds his purse empty before the next one.</summary>
    /// <param name="look">Called where something is said or sold, with what it is.</param>
    internal static void LoseFirstGame(RoadPlayer player, Action<string> look)
    {
        const string End = "over/slide/end/panel/button";
        player.Clear(1);
        // One card has been cleared before, so the game counts as played, and now no move is left.
        BeachRoad.Strand(player);
        player.StepUntil("he can end the game", () => player.Find(End) != null);
        player.Step(60);
        look("nothing fits");
        Assert.False(HudBottomController.Inst!.moreCardsGrp.IsShowing);
        player.CloseWindow();
        player.StepUntil("he is asked whether he gives up", () => player.Find("confirm") != null);
        player.Step(60);
        look("giving up");
        Assert.Contains(Text.Inst.TranslateIfContains("forfeit_question_free"), SceneManager.FindComponents<Label>().Select(static label => label.Text));
        player.Click("confirm");
        player.Click(End);
        player.StepUntil("he can try again", () => player.Find("buttons/retry") != null);
        // Read before the retry, because the guide pays his coins on the way to the next game.
        var coins = RoadPlayer.Coins;
        player.Click("buttons/retry");
        player.StepUntil("the guide speaks of prices", static () => RoadPlayer.IsGuideSpeaking);
        player.Step(100);
        look("prices");
        player.HearGuideOut();
        Assert.Equal(coins += LorvaneOnboardingConfig.Inst!.coinTutorialAmountForNewOnboardingFlow, RoadPlayer.Coins);

        // Takes away just what he has, gift included, so that the purse stands at zero and the
        // game offers help.
        PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(-coins, true, false, false);
        player.Click("play/button");
        player.StepUntil("he is helped", () => player.Find("window/content/buttons/no") != null);
        player.Step(60);
        look("help");
        player.Click("window/content/buttons/no");
        var price = Lorvane.Inst!.GetCurrentPlayfieldData()!.DefaultEntryCost;
        // The purse is filled up to three entries even for one who declines the offer. Beginning
        // the level costs one of them, and two are left.
        player.ExpectCoins(3 * price);
        player.BeginLevel();
        player.ExpectCoins(2 * price);
    }

    internal static RoadPlayer ComeToBeach(string folder, HeadlessWindow? window = null, TimeProvider? clock = null)
    {
        var player = new RoadPlayer(folder, 5, window, clock, beach: true);
        // The right track alone isn't enough, as it is known before the cards are dealt. Callers
        // may play at once after this.
        player.StepUntil("the beach comes", static () => Lorvane.trackId == PlayfieldDataDB.ONBOARDING_TRACK_ID && Lorvane.Inst is { isPlayingGame: true });
        return player;
    }

    /// <summary>After a start in the middle of a game.</summary>
    private static void GoOn(RoadPlayer player, int level)
    {
        // The first game goes on at the table without the map. From the second on, the program
        // starts on the map, and the level has to be chosen again.
        player.StepUntil("the beach comes", static () => RoadPlayer.IsOnMap || RoadPlayer.CanPlay);
        if (level > 1)
            BeginFromMap(player, level);
    }

    private static void BeginNext(RoadPlayer player, int level)
    {
        player.ReturnToMap();
        BeginFromMap(player, level);
    }

    private static void BeginFromMap(RoadPlayer player, int level)
    {
        // Must be called on the map. The check comes first, so that a level that was lost or
        // skipped is noticed before another one is played.
        Assert.Equal((PlayfieldDataDB.ONBOARDING_TRACK_ID, level), (Island!.GetTrackID(), Island.CurrentLevelNum));
        player.ChooseLevel();
        player.HearGuideOut();
        player.BeginLevel();
    }

    /// <summary>Some stars are explained on later levels, and show no coins until then.</summary>
    private static void AssertCoinsAddUp(RoadPlayer player)
    {
        var results = LorvaneResults.Inst!;
        // The catcher is active only during the count. Waiting just for its end would succeed
        // before the count has begun, and the labels would be read too early.
        player.StepUntil("the coins are being counted", () => results.tapCatcher!.ActiveSelf);
        player.StepUntil("the coins are counted", () => !results.tapCatcher!.ActiveSelf);
        Label[] stars = [results.completionTotalText!, results.speedTotalText!, results.streakTotalText!];
        // Compares only where the left star is shown. Stars that aren't explained yet are hidden,
        // and their labels are left out of the sum.
        if (results.goldStarLeft!.ActiveSelf)
            Assert.Equal(Read(results.totalAmountText!), stars.Where(static coins => coins.GameObject.ActiveInHierarchy).Sum(Read));

        // The labels group their digits, so that 1,200 has to be read as 1200.
        static int Read(Label coins) => int.Parse(coins.Text, NumberStyles.AllowThousands);
    }

    /// <summary>The cards may be against him.</summary>
    internal static void WinLevel(RoadPlayer player)
    {
        // Plays once before the first look at the result, and once more after each retry. The body
        // runs only after a loss, and the method ends on the results of a won game.
        for (player.PlayLevel(); !LorvaneResults.Inst!.wonLastGame; player.PlayLevel())
        {
            player.Click("buttons/retry");
            player.BeginLevel();
        }
    }
}
