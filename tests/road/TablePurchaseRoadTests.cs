namespace Tests.Road;

/// <summary>What was bought comes over a running game.</summary>
public sealed class TablePurchaseRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-table").FullName;

    private static Lorvane Table => Lorvane.Inst!;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void TheGameWaitsUntilWhatWasBoughtIsCollected()
    {
        using var player = RoadPlayer.AtLevel(45, folder, 3);
        SitDown(player);
        ShopInGameView.LoadAndCall(static shop => shop!.InitializeAndShowViewOfType(InGameShopTypes.wild), false, true);
        player.StepUntil("the shop shows", static () => ShopInGameView.Inst.OrNull()?.IsAlreadyIdle == true);
        ShopInGameView.Inst!.GetComponentInChildren<ShopInGamePackageInstance>()!.OnBuyButtonClick(1);
        player.Click("StoreSheet/panel/window/content/buy");
        player.StepUntil("the cards are celebrated", static () => !ShopInGameView.Inst.Exists() && PurchaseCelebrationView.Inst.OrNull()?.IsAlreadyIdle == true);
        var (time, stock) = (Table.gameDuration, Table.coreGame.StockCards().GetCards().Count);
        player.Touch(Table.coreGame.StockCards().GetCards()[0]);
        player.Step(60);
        Assert.Equal((time, stock), (Table.gameDuration, Table.coreGame.StockCards().GetCards().Count));
        player.Click("Celebration/panel/collect/button");
        player.StepUntil("the game goes on", () => Table.gameDuration > time);
        Assert.True(RoadPlayer.CanPlay);
    }

    /// <summary>The line was cut when he bought it, and came back during the game.</summary>
    [Fact]
    public void TheGameWaitsUntilABankThatCameLateIsBroken()
    {
        using var player = RoadPlayer.AtLevel(45, folder, 3);
        SitDown(player);
        new PiggyBankBreak(1000, PiggyBankFeatureConfig.ANIM_STATE_DEFAULT, "").Show();
        player.StepUntil("the hammer waits", static () => PiggyBankBreakSequence.Inst.OrNull()?.IsAlreadyIdle == true);
        var time = Table.gameDuration;
        player.Step(60);
        Assert.Equal(time, Table.gameDuration);
        player.Click("Break/panel/touch", 2);
        player.Click("Break/panel/collect", 3);
        player.StepUntil("the game goes on", () => Table.gameDuration > time);
        Assert.True(RoadPlayer.CanPlay);
    }

    /// <summary>The hour in which he gets more ends while he still thinks about it.</summary>
    [Fact]
    public void AsManyCardsComeAsTheButtonPromises()
    {
        using var player = RoadPlayer.AtLevel(45, folder, 3);
        SitDown(player);
        var hour = TimerSyncData.Inst.vuruCardTimer;
        hour.AddMinute(60, false);
        player.WasteStock();
        player.StepUntil("ten cards are for sale", static () => HudBottomController.Inst!.moreCardsGrp is { moreCardBtn.Interactable: true, moreStockNumCardsText.Text: "+10" });
        hour.Reset();
        player.Click("more/panel/button");
        player.StepUntil("they are dealt", static () => Table.GetMoreCardsBuyCount() == 1);
        Assert.Equal(10, Table.coreGame.StockCards().NumberOfCardsLeft());
    }

    private static void SitDown(RoadPlayer player)
    {
        player.ChooseLevel();
        player.BeginLevel();
        player.HearLessonsOut();
    }
}
