namespace Tests.Road;

/// <summary>The guide helps out when a game is stuck or a card was missed, and what he gives works at once: for those who began before there was a beach.</summary>
public sealed class GuideTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-guide").FullName;

    private static Lorvane Table => Lorvane.Inst!;

    private static Card Waste => Table.WastePileCards().TopWasteCard()!;

    public void Dispose() => TestFolder.Remove(folder);

    private static HudBottomController Bar => HudBottomController.Inst!;

    [Fact]
    public void WildCardsAndUndosComeWhenTheyHelp()
    {
        using var player = RoadPlayer.AtLevel(7, folder, 8, beach: false);
        player.ChooseLevel();
        player.BeginLevel();
        Assert.False(Bar.wildGrp.panel!.ActiveInHierarchy);

        // After this card no other fits, and the streak is worth saving.
        RoadPlayer.LetOnlyOneFit(4);
        player.PlayCard();
        player.StepUntil("the guide speaks", static () => RoadPlayer.IsGuideSpeaking);
        Assert.Equal(3, StoreInventory.Inst.wildCount.Data);
        player.Step(90);
        player.Click(Bar.wildGrp.wildBtn);
        player.StepUntil("the wild card lies there", static () => Table.IsWildCardAtTopOfWaste() && RoadPlayer.CanPlay && !RoadPlayer.IsGuideSpeaking);
        player.PlayCard();
        player.StepUntil("the wild card is paid", static () => StoreInventory.Inst.wildCount.Data == 2);
        Assert.False(Bar.undoGrp.IsShowing);

        // The player turns the stock though a card fits.
        RoadPlayer.LetOnlyOneFit(0);
        var (stock, top) = (Table.StockCards().NumberOfCardsLeft(), Waste);
        player.TurnStock();
        player.StepUntil("the guide speaks", static () => RoadPlayer.IsGuideSpeaking);
        player.Step(90);
        player.Click(Bar.undoGrp.undoBtn);
        player.StepUntil("the card is back", () => Table.StockCards().NumberOfCardsLeft() == stock && Waste == top && !RoadPlayer.IsGuideSpeaking);
        Assert.Equal(1, StoreInventory.Inst.undoItemCount.Data);
        player.PlayLevel();
        player.AssertContent();
    }

    /// <summary>The picture before a level is a copy of the table's scenery, and the dog must not take its places from there.</summary>
    [Fact]
    public void HisDogGoesByTheTablesScenery()
    {
        using var player = RoadPlayer.AtLevel(5, folder, 8);
        player.ChooseLevel();
        player.BeginLevel();
        Assert.Null(LorvaneZuvLevelSettings.Inst!.GetComponentInParent<PreGameScenery>(true));
    }

    [Fact]
    public void HisGiftsStayWhenTheWindowClosesInTheMiddle()
    {
        using (var player = RoadPlayer.AtLevel(7, folder, 8, beach: false))
        {
            player.ChooseLevel();
            player.BeginLevel();
            RoadPlayer.LetOnlyOneFit(4);
            player.PlayCard();
            player.StepUntil("the guide speaks", static () => RoadPlayer.IsGuideSpeaking);
        }
        using (var player = new RoadPlayer(folder, 8))
        {
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            player.ChooseLevel();
            player.BeginLevel();
            Assert.True(Bar.wildGrp.panel!.ActiveInHierarchy);
            Assert.Equal(3, StoreInventory.Inst.wildCount.Data);
        }
    }

    /// <summary>He waits until the menu is closed, goes when it opens, and a player who turns the stock instead keeps his gifts.</summary>
    [Fact]
    public void NobodyHasToDoWhatTheGuideProposes()
    {
        using var player = RoadPlayer.AtLevel(7, folder, 8, beach: false);
        player.ChooseLevel();
        player.BeginLevel();
        RoadPlayer.LetOnlyOneFit(4);
        player.PlayCard();
        player.Click("panel/menu");
        player.Step(120);
        Assert.False(RoadPlayer.IsGuideSpeaking);
        player.Click("window/close");
        player.StepUntil("the guide speaks", static () => RoadPlayer.IsGuideSpeaking);
        player.Step(90);

        var stock = Table.StockCards().NumberOfCardsLeft();
        player.TurnStock();
        player.StepUntil("the guide has gone", static () => !RoadPlayer.IsGuideSpeaking);
        Assert.Equal((stock - 1, 3), (Table.StockCards().NumberOfCardsLeft(), StoreInventory.Inst.wildCount.Data));
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
        player.PlayLevel();
        player.AssertContent();
    }

    /// <summary>He brings a new booster at the beginning of a level. Who plays on instead of trying it keeps the gift.</summary>
    [Fact]
    public void ANewBoosterCanWait()
    {
        using var player = RoadPlayer.AtLevel(5, folder, 8);
        player.ChooseLevel();
        player.BeginLevel();
        player.StepUntil("the guide speaks", static () => RoadPlayer.IsGuideSpeaking);
        player.Step(90);
        RoadPlayer.LetOnlyOneFit(0);
        player.PlayCard();
        player.StepUntil("the guide has gone", static () => !RoadPlayer.IsGuideSpeaking);
        Assert.Equal(2, StoreInventory.Inst.GetBoosterCount(nameof(PowerUp.PowerUpType.MoreTime)));
        player.PlayLevel();
        player.AssertContent();
    }

    /// <summary>Two come also to who owns one already, and they come once, however often he hears of them. Who has used them up hears no more.</summary>
    [Fact]
    public void ANewBoosterComesOnce()
    {
        const string Booster = nameof(PowerUp.PowerUpType.MoreTime);
        RoadPlayer.Reach(5, folder, 8);
        foreach (var (change, owned) in new[] { (1, 3), (0, 3), (-3, 0) })
        {
            using var player = RoadPlayer.Return(folder);
            StoreInventory.Inst.ApplyBoosterDelta(Booster, change, "test", true);
            player.ChooseLevel();
            player.BeginLevel();
            player.Step(300);
            Assert.Equal((owned, owned > 0), (StoreInventory.Inst.GetBoosterCount(Booster), RoadPlayer.IsGuideSpeaking));
        }
    }
}
