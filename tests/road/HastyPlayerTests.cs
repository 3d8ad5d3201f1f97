/*
 * Plays the real game through a RoadPlayer and disturbs it at awkward moments with repeated taps,
 * Escape, a closed window or a crash, then checks that coins, boosters, levels and messages are as
 * they should be. A test starts a player on the temporary folder, brings him to the map or to a
 * table, acts, and lets frames pass with Step or StepUntil until a condition holds. What it checks
 * is mostly read from the game's own singletons, such as Lorvane.Inst and StoreInventory.Inst, so
 * the player must be started before they are touched. The private helpers at the end deal with
 * reaching a table and with playing or tapping up to its last card.
 */
using Button = Jorn.V1_1.BetterButton;

namespace Tests.Road;

/// <summary>Whoever clicks faster than he looks loses nothing by it.</summary>
public sealed class HastyPlayerTests : IDisposable
{
    /// <summary>
    /// Matched as the end of a button's full name in TapOnAfterTheLastCard, and looked up with
    /// Find, where null means that the player cannot reach it yet.
    /// </summary>
    private const string Offer = "over/slide/more/panel/button";
    private const string FreeCoins = "UI_FreeCoinsButton/panel/button";

    /// <summary>
    /// xUnit makes a new instance for each test and each InlineData row, so no case starts from
    /// another's saved game.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-haste").FullName;

    /// <summary>
    /// Runs after the test method has returned, when its "using" has already disposed the player
    /// who writes here.
    /// </summary>
    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void WhoGoesOnTappingAfterTheLastCardBuysNothing()
    {
        using var player = AtTable();
        TapOnAfterTheLastCard(player);
        // The offer goes when more cards come, and comes again with the same buttons.
        Lorvane.Inst!.WinMoreCards(6, default, "");
        // Both are needed: the six cards may be counted before the table takes moves again.
        player.StepUntil("the cards are there", static () => Lorvane.Inst!.StockCards().NumberOfCardsLeft() == 6 && RoadPlayer.CanPlay);
        player.Step(60);
        var place = TapOnAfterTheLastCard(player);
        // Without a reachable offer the next check would prove nothing, since no tap could buy
        // then.
        player.StepUntil("he may buy after a moment's rest", () => player.Find(Offer) != null, 2);
        var coins = RoadPlayer.Coins;
        // The tap goes to where the pile lay, not to the offer's button, so it must cost nothing
        // even now that buying is possible.
        player.Click(place, 1, "the place of the pile");
        player.Step(60);
        Assert.Equal(coins, RoadPlayer.Coins);
        player.AssertContent();
    }

    [Fact]
    public void OnTheWayToALevelNoTapLeadsElsewhere()
    {
        using var player = RoadPlayer.AtLevel(9, folder, 5);
        // Shows that the button can be found on the map, so that a null further down means it was
        // shut off.
        Assert.NotNull(player.Find(FreeCoins));
        player.ChooseLevel();
        // The condition is asked again as the frames pass, so the assertion inside it watches the
        // whole way and not only its end.
        player.StepUntil("the level can begin", () =>
        {
            Assert.True(RoadPlayer.IsBeforeLevel || player.Find(FreeCoins) == null);
            return RoadPlayer.IsBeforeLevel;
        });
        // A screen that blocked its own buttons as well would pass the loop above, but not this.
        player.StepUntil("its own buttons can be touched", () => player.Find("play/button") != null);
    }

    /// <summary>As a quest's button does, tapped twice.</summary>
    [Fact]
    public void ALevelThatIsAskedForTwiceCanBePlayed()
    {
        using var player = RoadPlayer.AtLevel(30, folder, 5);
        player.ChooseLevel();
        player.StepUntil("the level is offered", static () => RoadPlayer.IsBeforeLevel);
        // Stands for the second tap: the screen is told to show while it already stands, and
        // BeginLevel must still get through it.
        LorvanePreGame.Inst!.Show();
        player.BeginLevel();
        player.AssertContent();
    }

    /// <summary>Two fingers are faster than any screen.</summary>
    [Fact]
    public void ALevelTappedWhileTheFriendsComeWaitsBeneathThem()
    {
        // The test keeps the window so that it can click on it directly, with no Step between the
        // two taps.
        var window = new HeadlessWindow();
        using var player = RoadPlayer.AtLevel(30, folder, 5, window);
        player.ComeHome();
        player.Frame = 1f / 20;
        window.Click(RoadPlayer.PlaceOf(player.Find("friends button/panel/button")!));
        window.Click(Camera.Main!.WorldToScreen(IslandController.CurrentController!.GetCurrentLevel()!.nodeImg!.Transform.Position));
        // One condition for both, because they must stand at the same time; ComeHome then has to
        // find its way out of the pair.
        player.StepUntil("both stand", static () => RoadPlayer.IsBeforeLevel && Sole<FriendCenterMainViewV2>.Inst is { IsAlreadyIdle: true });
        player.ComeHome();
        player.AssertContent();
    }

    /// <summary>Escape answers what lies on top, though the screen below it has come later.</summary>
    [Theory]
    [InlineData(GameStateMachine.State.Island, GameStateMachine.State.FriendCenter)]
    [InlineData(GameStateMachine.State.Quest, GameStateMachine.State.Island)]
    public void AMessageOutlastsTheScreenThatComesUpUnderIt(GameStateMachine.State from, GameStateMachine.State screen)
    {
        using var player = RoadPlayer.AtLevel(30, folder, 5);
        player.ComeHome();
        var isRead = false;
        Services.Of<IGenericDialogManager>().Alert("error", "error_unexpected_msg", "ok", () => isRead = true);
        // The message has to stand first, so that the screen is the later of the two and Escape
        // cannot simply answer the newest.
        player.Step(60);
        var states = Services.Of<IGameStateMachine>();
        states.TransitionState(from, screen, null);
        // Only the friends have a view to ask here; the island gets by with the waits that follow.
        if (screen == GameStateMachine.State.FriendCenter)
            player.StepUntil("the friends come", static () => Sole<FriendCenterMainViewV2>.Inst is { IsAlreadyIdle: true });
        player.Step(60);
        // Escape does not count while something pauses the back button, so it is pressed only when
        // no pause is left.
        player.StepUntil("the screen stands", static () => RoadPlayer.BackButtonPauses == 0);
        player.PressBack();
        player.StepUntil("the message is read", () => isRead);
        player.Step(60);
        // Escape was used up by the message: the state is still the new screen, and no question
        // with a "no" button has been opened either.
        Assert.Equal(screen, states.GetState());
        Assert.Null(player.Find("window/content/buttons/no"));
        player.AssertContent();
    }

    /// <summary>It comes while the next screen is on its way.</summary>
    [Fact]
    public void EscapeAnswersAMessageBeforeItLeavesALevelAGameOrItsResults()
    {
        using var player = RoadPlayer.AtLevel(9, folder, 5);
        player.ChooseLevel();
        ReadOver("the level", static () => RoadPlayer.IsBeforeLevel);
        player.Click("play/button");
        // Caught in the middle of the deal, so that the next message arrives before the cards lie
        // there.
        player.StepUntil("the deal begins", static () => Lorvane.Inst!.dealing);
        // Asks for the end of the deal too; isPlayingGame alone might already hold while cards are
        // still coming.
        ReadOver("the game", static () => Lorvane.Inst is { dealing: false, isPlayingGame: true });
        player.StepUntil("the game goes on", static () => RoadPlayer.CanPlay);
        Lorvane.Inst!.EndGame(null, false, false);
        ReadOver("the results", static () => LorvaneResults.Inst.OrNull()?.IsShowing() == true);
        player.AssertContent();

        // Raises the message first and waits for the screen afterwards, so the screen comes up
        // under it. The callback is the proof that Escape reached the message.
        void ReadOver(string screen, Func<bool> isThere)
        {
            var isRead = false;
            Services.Of<IGenericDialogManager>().Alert("error", "error_unexpected_msg", "ok", () => isRead = true);
            player.StepUntil(screen, isThere);
            player.Step(180);
            player.PressBack();
            player.StepUntil("the message is read", () => isRead);
            player.Step(60);
            // "confirm" belongs to the question that is asked before a game is left, so finding it
            // would mean that Escape went through to the screen as well.
            Assert.True(isThere() && player.Find("confirm") == null, screen);
        }
    }

    [Fact]
    public void EscapeAnswersAMessageBeforeItClosesTheChatTheAlbumOrTheRelays()
    {
        using var player = RoadPlayer.AtLevel(60, folder, 5);
        // Joined before the chat is opened below, which belongs to a club.
        ClubMember.Join(player);
        player.ComeHome();
        ReadOver("the chat", static () => ClubChatScreen.Inst!.OnClickOpen(), static () => ClubChatScreen.Inst!.IsShowing);
        ReadOver("the album", () => player.OpenScreen(nameof(PortraitCollectionUIController)), static () => PortraitCollectionUIController.IsShowing);
        // The relays are looked up only after the friends' screen has been opened and given 120
        // frames, because First throws when there is no such component.
        player.OpenScreen(nameof(FriendCenterMainViewV2));
        player.Step(120);
        var relays = SceneManager.FindComponents<CoOpChallenge_MainScreen_View_V2>(true).First();
        ReadOver("the relays", relays.Show, () => relays.GameObject.ActiveInHierarchy);
        player.AssertContent();

        // Unlike its namesake in the test before, it lets the message stand for 60 frames and then
        // opens the screen itself. ComeHome at the end clears the way for the next one.
        void ReadOver(string screen, Action open, Func<bool> isThere)
        {
            var isRead = false;
            Services.Of<IGenericDialogManager>().Alert("error", "error_unexpected_msg", "ok", () => isRead = true);
            player.Step(60);
            open();
            player.StepUntil(screen, isThere);
            player.Step(180);
            player.PressBack();
            player.StepUntil("the message is read", () => isRead);
            player.Step(60);
            Assert.True(isThere(), screen);
            player.ComeHome();
        }
    }

    /// <summary>The screen that hid it is closed again at once.</summary>
    [Fact]
    public void TheInboxComesBackWhileItIsGoing()
    {
        using var player = RoadPlayer.AtLevel(30, folder, 5);
        player.ComeHome();
        var button = InboxHudButtonUIController.Inst!;
        // Tries 0, 3, 6 and so on up to 18 frames between hiding and showing, so the button is
        // called back at different points of its way out; with 0 both calls fall into the same
        // frame.
        for (var wait = 0; wait < 20; wait += 3)
        {
            button.Hide();
            player.Step(wait);
            button.TryShow();
            // Long enough for a late end of the hiding to do its harm before the button is
            // checked.
            player.Step(60);
            Assert.True(button.IsShowing(), $"It is gone after {wait} frames");
        }
    }

    /// <summary>The game helps out then, and Escape takes what it gives.</summary>
    [Fact]
    public void WhoCannotPayForALevelIsHelped()
    {
        using var player = RoadPlayer.AtLevel(30, folder, 5);
        // The method takes a change, not a total: minus what he owns leaves him with 0 coins.
        PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(-RoadPlayer.Coins, true, false, false);
        player.ChooseLevel();
        player.HearGuideOut();
        player.Click("play/button");
        player.StepUntil("he is told", () => player.Find("window/content/buttons/no") != null);
        player.Step(120);
        // Escape must count as taking the help, not as refusing it: the coins rise from 0, and he
        // is still before the level he wanted.
        player.PressBack();
        player.StepUntil("he has coins", static () => RoadPlayer.Coins > 0);
        Assert.True(RoadPlayer.IsBeforeLevel);
        // The same level is begun again, now with the coins he was given, and the table must
        // really come.
        player.BeginLevel();
        player.WaitForTable();
        player.AssertContent();
    }

    [Fact]
    public void ClosingTheWindowInALevelAsksFirst()
    {
        using var player = AtTable();
        player.CloseWindow();
        // Here "confirm" means to stay, as the wait for CanPlay shows, and "cancel" further down
        // is what ends the program.
        player.Click("confirm");
        player.StepUntil("the game goes on", static () => RoadPlayer.CanPlay);
        player.CloseWindow();
        player.StepUntil("he is asked again", () => player.Find("confirm") != null);
        player.Step(60);
        // Escape has to give the same answer as "confirm", so nobody loses a game by it.
        player.PressBack();
        player.StepUntil("the game goes on after Escape, too", static () => RoadPlayer.CanPlay);
        player.CloseWindow();
        player.Click("cancel");
        player.StepUntil("the program ends and begins anew", () => player.Doing.StartsWith("the end", StringComparison.Ordinal));
        player.AssertContent();
    }

    /// <summary>The coins still rise when he is gone.</summary>
    [Fact]
    public void WhoClosesTheWindowAfterTheLastCardHasWon()
    {
        using var player = AtTable();
        PlayToTheLastCard(player);
        // Comes straight after the loop that saw isPlayingGame turn false. No question is answered
        // here: the program must end by itself.
        player.CloseWindow();
        player.StepUntil("the program ends and begins anew", () => player.Doing.StartsWith("the end", StringComparison.Ordinal));
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        // He began at level 9, so 10 can only be reached if the win was counted.
        Assert.Equal(10, PlayerData.GetPlayerData().GetHighestLevelReachedOnTrack(PlayfieldDataDB.MAIN_TRACK_ID, false));
        player.AssertContent();
    }

    /// <summary>Nobody has counted anything yet.</summary>
    [Fact]
    public void WhoLosesThePowerAfterTheLastCardHasWon()
    {
        using var player = AtTable();
        PlayToTheLastCard(player);
        // A crash gives no chance to save, so the test waits until the finished game has been
        // written; the win must then be counted from the saved data at the next start.
        player.StepUntil("the disk knows", static () => GamePrefs.Inst.IsWritten(Lorvane.savedData!));
        player.Crash();
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        Assert.Equal(10, PlayerData.GetPlayerData().GetHighestLevelReachedOnTrack(PlayfieldDataDB.MAIN_TRACK_ID, false));
        player.AssertContent();
    }

    /// <summary>The game begins anew for whoever was away for long.</summary>
    [Fact]
    public void WhoComesBackToAWonGameSeesItsResults()
    {
        using var player = AtTable();
        PlayToTheLastCard(player);
        // Called before any result could show, so the results must come from the won game that was
        // kept.
        Lorvane.HandleSessionTimeout();
        player.StepUntil("the results come", static () => LorvaneResults.Inst.OrNull()?.IsShowing() == true);
        player.Step(60);
        Assert.True(Lorvane.Inst!.showResults);
        player.AssertContent();
    }

    /// <summary>A volcano goes on beneath the offer, and may win the game.</summary>
    [Fact]
    public void ADoubleTapTakesOneBoosterAndNoneIsOfferedAfterTheGame()
    {
        using var player = RoadPlayer.AtLevel(60, folder, 5);
        player.ChooseLevel();
        player.BeginLevel();
        player.HearLessonsOut();
        Own(PowerUp.PowerUpType.MoreTime, 3);
        player.Click(SlotOf(PowerUp.PowerUpType.MoreTime));
        player.Step(6);
        // Only 6 frames after the first tap: of 3 boosters 2 must be left, not 1.
        player.Click(SlotOf(PowerUp.PowerUpType.MoreTime));
        player.Step(60);
        Assert.Equal(2, StoreInventory.Inst.GetBoosterCount(nameof(PowerUp.PowerUpType.MoreTime)));

        // With none left, a tap on the slot leads to the offer instead of using a booster.
        Own(PowerUp.PowerUpType.SunShine, 0);
        player.Click(SlotOf(PowerUp.PowerUpType.SunShine));
        player.StepUntil("one is offered", static () => LorvaneUpsellBoosterUIController.IsPowerUpDialogOpen());
        // Takes the place of the volcano's win: the game ends while the offer is open, and the
        // offer must be gone when the results stand.
        Lorvane.Inst!.EndGame(null, false, false);
        player.StepUntil("the results come", static () => LorvaneResults.Inst.OrNull()?.IsShowing() == true);
        Assert.False(LorvaneUpsellBoosterUIController.IsPowerUpDialogOpen());

        static Button SlotOf(PowerUp.PowerUpType booster) => BoosterHUD.Inst!.boosterButtons.First(slot => slot.type == booster).boosterButton!;

        // Turns a wished total into the change the inventory expects: for 0 wanted and 2 owned it
        // applies -2.
        static void Own(PowerUp.PowerUpType booster, int count) =>
            StoreInventory.Inst.ApplyBoosterDelta($"{booster}", count - StoreInventory.Inst.GetBoosterCount($"{booster}"), "test", true);
    }

    /// <summary>The second tap could play the card, and the next one buy another.</summary>
    [Theory]
    [InlineData(RewardType.WILD, 3000)]
    [InlineData(RewardType.VOLCANO_CARD, 4000)]
    public void WhoGoesOnTappingOnACardBuysOne(RewardType type, int price)
    {
        using var player = RoadPlayer.AtLevel(60, folder, 5);
        player.ChooseLevel();
        player.BeginLevel();
        player.HearLessonsOut();
        var (inventory, bar) = (StoreInventory.Inst, HudBottomController.Inst!);
        inventory.ApplyWildDelta(-inventory.GetInventoryCountForRewardType(RewardType.WILD), "test", true);
        inventory.ApplyVolcanoDelta(-inventory.GetInventoryCountForRewardType(RewardType.VOLCANO_CARD), "test", true);
        // Enough for more than ten cards at either price, so a second purchase would not fail for
        // want of coins and would be seen.
        PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(50000, true, false, false);
        bar.wildGrp.WaitShow();
        player.Step(60);
        // The place is taken once, so the taps keep hitting the same spot whatever the button
        // turns into.
        var (coins, place) = (RoadPlayer.Coins, RoadPlayer.PlaceOf(type == RewardType.WILD ? bar.wildGrp.wildBtn : bar.volcanoGrp.volcanoBtn));
        for (var i = 0; i < 20; i++)
        {
            player.Click(place, 1, "the card's button");
            player.Step(8);
        }
        // One price paid and one card still owned: no tap bought a second card, and none played
        // the first.
        Assert.Equal((coins - price, 1), (RoadPlayer.Coins, inventory.GetInventoryCountForRewardType(type)));
        // After a rest of 60 frames the same tap is meant again, and now it must play the card.
        player.Step(60);
        player.Click(place, 1, "the card's button");
        player.StepUntil("the card is played", static () => Lorvane.Inst!.WastePileCards().TopWasteCard()!.cardType is Card.CardType.Wild or Card.CardType.Volcano);
    }

    /// <summary>
    /// Returns as soon as the game is over, without a further frame of its own, so callers can act
    /// before the results come. Making a card fit before each move keeps the loop from getting
    /// stuck.
    /// </summary>
    private static void PlayToTheLastCard(RoadPlayer player)
    {
        var table = Lorvane.Inst!;
        while (table.isPlayingGame)
        {
            player.WaitForTable();
            RoadPlayer.LetOnlyOneFit(0);
            player.PlayCard();
        }
    }

    /// <summary>Answers where the pile was.</summary>
    private static Vector2 TapOnAfterTheLastCard(RoadPlayer player)
    {
        player.WasteStock(1);
        var coins = RoadPlayer.Coins;
        // Read while the last card still lies there; afterwards there is no card to ask.
        var place = Camera.Main!.WorldToScreen(RoadPlayer.StockCard!.Transform.Position);
        for (var i = 0; i < 20; i++)
        {
            player.Click(place, 1, "the place of the pile");
            player.Step(8);
        }
        // First throws if the offer has not come, so this also proves that it is there. It is
        // clicked directly, and the unchanged coins show that it does not sell yet.
        player.Click(SceneManager.FindComponents<Button>().First(static button => RoadPlayer.NameOf(button).EndsWith(Offer, StringComparison.Ordinal)));
        Assert.Equal(coins, RoadPlayer.Coins);
        Assert.True(Lorvane.Inst!.isPlayingGame);
        return place;
    }

    /// <summary>
    /// The caller owns the player and must dispose him. Level 9 is the number behind the 10 that
    /// the tests of a won game expect.
    /// </summary>
    private RoadPlayer AtTable()
    {
        var player = RoadPlayer.AtLevel(9, folder, 5);
        player.ChooseLevel();
        player.BeginLevel();
        return player;
    }
}
