/*
 * Follows the guide through the first levels and checks what he says, when he lets cards be taken,
 * and which lesson comes next. The lesson reached is read from the guide's tutorialState, and
 * tests that need to know whether it was kept end one RoadPlayer and start another on the same
 * folder. BeginSecondGame brings a player to the second game for the tests that begin there.
 * Others change the lesson through the backend's answer or by setting the state themselves.
 */
using System.Text.Json.Nodes;
using LorvaneGame.FTUE;

namespace Tests.Road;

/// <summary>Nobody has told a new player how the game is played.</summary>
public sealed class FirstLessonTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-lesson").FullName;

    private static LorvaneFtueSequenceController Guide => LorvaneFtueSequenceController.Inst!;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void TheGuideTeachesTheFirstGameOnce()
    {
        using (var player = new RoadPlayer(folder, 5))
        {
            player.StepUntil("the guide speaks", static () => RoadPlayer.CanPlay && Guide.IsVisible);
            player.Step(2);
            Assert.False(Guide.checkPlayablePFCardInput);
            Assert.Equal(Text.Inst["welcome_tutorial"], Guide.tutorialTextField!.Text);
            // Six seconds at sixty frames each: the game's time must stand still while the guide
            // waits for the player.
            player.Step(60 * 6);
            Assert.Equal(0, Lorvane.Inst!.gameDuration);
            player.WinLevel();
            Assert.False(Guide.IsVisible);
            Assert.Equal(LorvaneFtueType.Tutorial2Streak, Guide.tutorialState);
            player.AssertContent();
        }
        // The same folder again: the lesson reached was saved, and the program now leads to the
        // map instead of the first game.
        using (var player = new RoadPlayer(folder, 5))
        {
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            Assert.Equal(LorvaneFtueType.Tutorial2Streak, Guide.tutorialState);
        }
    }

    /// <summary>On a table of its own, and in the guide's dialog.</summary>
    [Fact]
    public void TheBackendMayExchangeTheFirstLesson()
    {
        using var player = new RoadPlayer(folder, 5);
        ExchangeLessons();
        player.StepUntil("the guide speaks", static () => RoadPlayer.CanPlay && RoadPlayer.IsGuideSpeaking);
        Assert.Equal("tap_tutorial", LorvaneFtueView.Inst!.cfg!.message);
        player.StepUntil("cards may be taken", static () => Guide.checkPlayablePFCardInput);
        // The guide's next words depend on progress, so cards are taken one by one until 18 of
        // those that must be cleared are left.
        while (Lorvane.Inst!.MustClearCardCount() > 18)
            player.PlayCard();
        player.StepUntil("he speaks of the stock", static () => RoadPlayer.IsGuideSpeaking);
        player.WinLevel();
        Assert.Equal(LorvaneFtueType.Tutorial2Streak, Guide.tutorialState);
        player.AssertContent();
    }

    /// <summary>
    /// Only the answer to "index" is exchanged, for one that holds nothing but this setting. For
    /// other requests the hook returns null, which leaves them as they are.
    /// </summary>
    internal static void ExchangeLessons() => RoadPlayer.OnTheWay = static request => request.Path != Server.Routes.Base + "index" ? null
        : new Server.Trouble { Instead = new JsonObject { [FtueNetConfig.CONFIGKEY] = new JsonObject { ["UseNewOnboardingSequenceAndPf"] = true } } };

    [Fact]
    public void EachOfTheFirstLevelsTeachesOneThingMore()
    {
        using var player = BeginSecondGame();
        player.FollowGuide();
        player.PlayLevel();
        // Checked before the outcome is looked at: the lesson of coins comes next whether this
        // game was won or lost.
        Assert.Equal(LorvaneFtueType.Tutorial5Coin, Guide.tutorialState);
        // The cards may have been against him.
        while (!LorvaneResults.Inst!.wonLastGame)
        {
            player.Click("buttons/retry");
            player.BeginLevel();
            player.PlayLevel();
        }
        player.ReturnToMap();

        // Noted before the lesson, so that the guide's gift can be checked to the coin.
        var coins = RoadPlayer.Coins;
        player.ChooseLevel();
        player.StepUntil("the guide speaks of coins", static () => RoadPlayer.IsGuideSpeaking);
        player.FollowGuide();
        player.StepUntil("he goes on", static () => RoadPlayer.IsGuideSpeaking);
        // Has to be compared before BeginLevel, because beginning a level costs coins as well.
        Assert.Equal(coins + LorvaneOnboardingConfig.Inst!.coinTutorialAmountForRegularFlow, RoadPlayer.Coins);
        player.FollowGuide();
        player.BeginLevel();
        Assert.Equal(LorvaneFtueType.Tutorial6Wild, Guide.tutorialState);
        player.AssertContent();
    }

    [Fact]
    public void WhoEndsTheGameInTheLessonOfCoinsStillGetsThem()
    {
        long coins;
        using (var player = RoadPlayer.AtLevel(3, folder, 5, beach: false))
        {
            coins = RoadPlayer.Coins;
            // The lesson of coins is set by hand and saved, which spares the test the games that
            // lead to it.
            Guide.tutorialState = LorvaneFtueType.Tutorial5Coin;
            Guide.savedData.Save();
            player.ChooseLevel();
            // The block ends here without following the guide, so the program closes in the middle
            // of the lesson.
            player.StepUntil("the guide speaks of coins", static () => RoadPlayer.IsGuideSpeaking);
        }
        using var later = new RoadPlayer(folder, 5);
        later.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        later.ChooseLevel();
        later.StepUntil("the guide speaks of coins again", static () => RoadPlayer.IsGuideSpeaking);
        later.FollowGuide();
        // One gift on top of the old sum: the interrupted lesson must neither swallow the coins
        // nor pay them twice.
        later.ExpectCoins(coins + LorvaneOnboardingConfig.Inst!.coinTutorialAmountForRegularFlow);
    }

    [Fact]
    public void WhatIsNewIsExplainedOnceAndStopsNobody()
    {
        using var player = BeginSecondGame();
        LorvaneFtueSequenceController.SayOnce("first thing");
        player.FollowGuide();
        // Said again before the first saying is over. It must not be queued a second time, or the
        // text awaited below would not be followed by silence.
        LorvaneFtueSequenceController.SayOnce("first thing");
        LorvaneFtueSequenceController.Introduce(Card.CardType.HazardCrystal);
        player.StepUntil("he speaks again", static () => Guide.IsVisible);
        player.Step(2);
        Assert.Equal("first thing", Guide.tutorialTextField!.Text);
        // A card is taken while the guide still speaks, which shows that his words stop nobody.
        player.Clear(1);
        player.StepUntil("he has said the first thing", static () => Guide.tutorialTextField!.Text == Text.Inst["first_HazardCrystal"], 10);
        player.Step(30);
        Assert.True(Guide.tutorialTextField!.GameObject.ActiveInHierarchy);
        player.StepUntil("he has said everything", static () => !Guide.IsVisible, 10);
        // By now it has been said to the end, and asking once more must leave him hidden.
        LorvaneFtueSequenceController.SayOnce("first thing");
        player.Step(30);
        Assert.False(Guide.IsVisible);

        // Counts the calls instead of noting that there was one, so that a second call at the end
        // of the story would be seen. The first press of Back must not end it yet, the second
        // does, and the thirty steps after that leave time for a surplus call.
        var told = 0;
        Locator.Inst.GetRequiredService<LorvaneStoryFtueController>().TriggerStoryFtue("Once upon a time", () => told++, true);
        player.PressBack();
        player.Step(60);
        Assert.Equal(0, told);
        player.PressBack();
        player.StepUntil("the story is over", () => told > 0, 5);
        player.Step(30);
        Assert.Equal(1, told);
        // Both presses were meant for the story, and neither may have paused the game as well.
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
        LorvaneFtueSequenceController.Introduce(Card.CardType.SplitCard);
        player.StepUntil("pictures explain a card", static () => BottomHudFtueUIController.IsShowing, 10);
        // Taking a card is enough to put the pictures away.
        player.Clear(1);
        Assert.False(BottomHudFtueUIController.IsShowing);
        player.AssertContent();
    }

    [Fact]
    public void TheCardsUnderTheMenuStayUntouched()
    {
        using var player = new RoadPlayer(folder, 5);
        player.StepUntil("the guide lets a card be taken", static () => RoadPlayer.CanPlay && Guide.checkPlayablePFCardInput);
        // Subscribed only once cards may be taken, since before that an untouched table would
        // prove nothing. The handler counts each touch that gets past the menu and returns true
        // every time.
        var touches = 0;
        InputMgr.Inst.onTouchBegin.Subscribe(_ => ++touches > 0, SubscriptionPriority.Highest, "");
        player.Click("panel/menu");
        player.Click("options/sound");
        player.Click("window/close");
        Assert.Equal(0, touches);
    }

    /// <summary>The question lies above him, Escape answers it, and he goes on where he was.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(12)]
    public void WhoClosesTheWindowWhileTheGuideTeachesIsAsked(int level)
    {
        // On level 2 the guide speaks in the second game, which BeginSecondGame has begun already.
        // Level 12 is reached directly and still has to be entered, hence LeaveForLevel below.
        using var player = level == 2 ? BeginSecondGame() : RoadPlayer.AtLevel(level, folder, 5, beach: false);
        if (level > 2)
            player.LeaveForLevel();
        player.StepUntil("the guide teaches", static () => Lorvane.Inst is { isPlayingGame: true } && RoadPlayer.IsGuideSpeaking);
        player.Step(60);
        player.CloseWindow();
        player.StepUntil("he is asked", () => player.Find("content/confirm") != null, 5);
        player.Step(60);
        player.PressBack();
        player.StepUntil("the question has gone", () => player.Find("content/confirm") == null, 5);
        // Back belonged to the question alone: the guide must still be speaking, and no pause may
        // have been counted by the end.
        Assert.True(RoadPlayer.IsGuideSpeaking);
        player.FollowGuideOn();
        player.WaitForTable();
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
        player.AssertContent();
    }

    /// <summary>
    /// Plays the first game to its end and returns with the second one begun and the guide
    /// explaining. The caller owns the player and has to dispose of it.
    /// </summary>
    private RoadPlayer BeginSecondGame()
    {
        var player = new RoadPlayer(folder, 5);
        player.StepUntil("the first game begins", static () => RoadPlayer.CanPlay);
        player.WinLevel();
        player.ReturnToMap();
        player.ChooseLevel();
        player.BeginLevel();
        player.StepUntil("the guide speaks of the stars", static () => RoadPlayer.IsGuideExplaining);
        return player;
    }
}
