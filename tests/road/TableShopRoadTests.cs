namespace Tests.Road;

/// <summary>The small shop above a running game.</summary>
public sealed class TableShopRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-table-shop").FullName;

    private static Lorvane Table => Lorvane.Inst!;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void TheGameWaitsUntilWhatWasBoughtIsCollected()
    {
        using var player = RoadPlayer.AtLevel(45, folder, 3);
        player.ChooseLevel();
        player.BeginLevel();
        player.HearLessonsOut();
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
}
