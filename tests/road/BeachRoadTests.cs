/*
 * Plays levels with a simulated player and checks that a lesson comes back until it has been
 * heard, and that its gift is given a single time. BeachRoad readies the player and lays the table
 * so that the guide has a reason to speak; the tests then compare his subject and the inventory
 * with what is expected. Progress lives in the temporary folder, so opening another RoadPlayer on
 * the same folder stands for starting the program again. That he stays silent is checked after a
 * fixed number of steps, since silence gives nothing to wait for.
 */
namespace Tests.Road;

/// <summary>Who began on the beach is taught each thing once, when he needs it, and gets what belongs to it once.</summary>
public sealed class BeachRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-beach").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    /// <summary>
    /// Level 9 goes through RunOut, which listens three times and ends with 4 more-cards gifts and
    /// 3 wild cards. Level 12 goes through MeetPowers, which listens twice and ends with 2
    /// volcanoes.
    /// </summary>
    [Theory]
    [InlineData(9, 3, 4, 3, 0)]
    [InlineData(12, 2, 0, 0, 2)]
    public void WhatHelpsAtTheTableIsTaughtOnceAndGivenOnce(int level, int lessons, int moreCards, int wilds, int volcanoes)
    {
        using var player = BeachRoad.AtLevel(level, folder);
        var heard = new List<string>();
        Action<RoadPlayer, Action<string>> live = level == 9 ? BeachRoad.RunOut : BeachRoad.MeetPowers;
        live(player, subject =>
        {
            heard.Add(subject);
            // Listen calls this 100 steps after the guide began and before the game goes on, so a
            // bubble that came up beside his words would be seen.
            Assert.False(InfoBubbleUIController.Inst!.isShowing);
        });
        Assert.Equal(lessons, heard.Count);
        var gifts = Gifts;
        Assert.Equal((moreCards, wilds, volcanoes), gifts);
        if (level != 9)
            return;

        player.PlayLevel();
        player.ReturnToMap();
        BeachRoad.Begin(player);
        BeachRoad.Strand(player);
        // The pile has ended with nothing that fits, as in the first game. Equal gifts afterwards
        // mean that nothing was given again.
        player.Step(240);
        Assert.False(RoadPlayer.IsGuideSpeaking);
        Assert.Equal((gifts, 0), (Gifts, RoadPlayer.BackButtonPauses));
        player.AssertContent();
    }

    [Fact]
    public void TheLastCardIsJudgedThoughAnotherTipWasStillThere()
    {
        using var player = BeachRoad.AtLevel(9, folder);
        BeachRoad.Begin(player);
        BeachRoad.Leave(1);
        BeachRoad.Strand(player);
        player.StepUntil("the guide speaks of more cards", static () => IsAbout(LorvaneFtueKeys.MORECARDS_TUTORIAL_CATEGORY));
        // The flip is reported by hand while the words about more cards are still up. The tip
        // about wild cards must survive that and show once the bubble is clicked away.
        LorvaneFtueSequenceController.Inst!.OnNextStockCardFlipEvent(null);
        player.Step(60);
        player.Click("speaker/bubble");
        player.StepUntil("the guide speaks of wild cards", static () => IsAbout(LorvaneFtueKeys.WILD_TUTORIAL_INTRO_ISLANDS));
    }

    /// <summary>A moku clears cards while he comes, and then the player takes the next card before he can have read anything.</summary>
    [Fact]
    public void TheVolcanoIsTaughtToWhoeverHadNoTimeToListen()
    {
        using var player = BeachRoad.AtLevel(12, folder);
        BeachRoad.Begin(player);
        BeachRoad.Leave(8);
        // Leave has turned the whole table to hearts, so these spades are the black cards that lie
        // there when the black moku comes.
        foreach (var card in Lorvane.Inst!.PlayfieldCards().GetPlayableCards().Take(4))
            card.suit = Card.Suit.Spade;
        RoadPlayer.StockCard!.cardType = Card.CardType.MokuBlack;
        player.TurnStock();
        player.StepUntil("the guide speaks of the volcano", static () => IsAbout(LorvaneFtueKeys.ONBOARDING_VOLCANO_TUTORIAL));
        player.Step(60);
        Assert.True(IsAbout(LorvaneFtueKeys.ONBOARDING_VOLCANO_TUTORIAL) && !Lorvane.Inst!.IsMokuActing, player.Describe());
        player.CloseWindow();
        player.Click("content/cancel");

        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        BeachRoad.Begin(player);
        Strike(player);
        player.StepUntil("the guide speaks again", static () => IsAbout(LorvaneFtueKeys.ONBOARDING_VOLCANO_TUTORIAL));
        player.TurnStock();
        player.StepUntil("he goes", static () => !RoadPlayer.IsGuideSpeaking);
        // Turning the stock cut him short, so the lesson still counts as untaught, although its
        // two volcanoes are already in the inventory.
        Assert.True(Locator.Inst.GetRequiredService<LorvaneFtueController>().ShouldShow(LorvaneFtueKeys.ONBOARDING_VOLCANO_TUTORIAL));
        Assert.Equal((0, 0, 2), Gifts);
        // With the gift taken away, a second payment would show as a count above 0.
        StoreInventory.Inst.ApplyVolcanoDelta(-2, "test", true);
        Strike(player);
        player.Step(180);
        Assert.Equal((false, 0), (RoadPlayer.IsGuideSpeaking, StoreInventory.Inst.volcanoCount.Data));
        player.AssertContent();

        static void Strike(RoadPlayer player)
        {
            BeachRoad.Leave(7);
            RoadPlayer.LetOnlyOneFit(0);
            player.PlayCard();
        }
    }

    /// <summary>The first trap teaches the torch, or the next one if nobody did so there. Whoever has won a torch before gets the two as well.</summary>
    [Theory]
    [InlineData(21, true)]
    [InlineData(23, true)]
    [InlineData(21, false)]
    public void TheFirstTrapBringsTwoTorches(int level, bool beganOnBeach)
    {
        const string torch = nameof(PowerUp.PowerUpType.TouristMap);
        using var player = beganOnBeach ? BeachRoad.AtLevel(level, folder) : RoadPlayer.AtLevel(level, folder, 8, beach: false);
        player.ComeHome();
        StoreInventory.Inst.ApplyBoosterDelta(torch, 1, "test", true);
        BeachRoad.Begin(player);
        // One torch was won before and the lesson adds two: 1 + 2 = 3. Using one below leaves 2.
        Assert.Equal(3, StoreInventory.Inst.GetBoosterCount(torch));
        player.Click("third/slot/button");
        player.StepUntil("it burns", static () => StoreInventory.Inst.GetBoosterCount(torch) == 2);
        player.AssertContent();
    }

    /// <summary>The program ends while the guide speaks of it.</summary>
    [Fact]
    public void TheFirstLetterIsAnnouncedUntilSomebodyHasListened()
    {
        // Leaving this block disposes the player in the middle of the announcement, so the next
        // one must hear it again.
        using (var player = BeachRoad.AtLevel(6, folder))
            HearOfLetter(player);
        using (var player = new RoadPlayer(folder, 8))
        {
            HearOfLetter(player);
            player.FollowGuide();
            player.StepUntil("the inbox opens", static () => InboxUIController.Inst.OrNull()?.IsShowing() == true);
            Assert.False(RoadPlayer.IsGuideSpeaking);
            player.StepUntil("the letter lies before him", static () => InboxUIController.Inst!.MsgTabCtrl!.loopScroll!.Content is { GameObject.ActiveInHierarchy: true });
            player.ComeHome();
            player.AssertContent();
        }
        using var later = new RoadPlayer(folder, 8);
        BeachRoad.LookAtLevel(later);
        later.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        later.Step(240);
        Assert.False(RoadPlayer.IsGuideSpeaking);
    }

    private static (int MoreCards, int Wilds, int Volcanoes) Gifts => (StoreInventory.Inst.GetInventoryCountForRewardType(RewardType.MORE_CARDS),
        StoreInventory.Inst.wildCount.Data, StoreInventory.Inst.volcanoCount.Data);

    /// <summary>
    /// Whether the view shows is asked first, because Inst is read without a null check after it.
    /// </summary>
    private static bool IsAbout(string category) => LorvaneFtueView.IsShowing() && LorvaneFtueView.Inst!.cfg?.category == category;

    /// <summary>At the start it isn't there yet.</summary>
    private static void HearOfLetter(RoadPlayer player)
    {
        BeachRoad.LookAtLevel(player);
        player.StepUntil("the guide speaks of the letter", static () => IsAbout(LorvaneFtueKeys.ISLAND_INBOX));
        player.Step(90);
    }
}
