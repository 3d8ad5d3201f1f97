/// <summary>The cooler for the fruit of a game, from the deal on. The bar's results take it away.</summary>
public sealed class MokuBarCooler : TablePart
{
    public override void Deal()
    {
        if (GameType == LorvaneActiveGameInfo.LorvaneGameType.MokuBar)
            Services.Of<IInGameProgressCounterManager>().ShowMokuBarInventoryHud();
    }
}
