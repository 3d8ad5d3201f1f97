using System.Collections;

/// <summary>Sells wild cards during a game, for coins or in the store.</summary>
[NotBuilt("wild cards from the store")]
public partial class LorvaneUpsellWildDialog : Component
{
    public int wildTokenPrice = 5000;
    public bool useTokenPrice;

    /// <summary>A purchase made in the game is under way, so its booking needs no confirmation.</summary>
    public bool skipConfirmationDialog;

    public static LorvaneUpsellWildDialog? Inst { get; protected set; }

    public CoroutineHandle? BuyWild(Result result) => UpdateMgr.Inst.StartSequence(DoBuyWild(result));

    protected override void OnCreated()
    {
        if (!Inst.Exists())
            Inst = this;
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    private IEnumerator DoBuyWild(Result result)
    {
        result.success = false;
        if (!useTokenPrice || Lorvane.Inst is not { } game || !game.Exists() || !game.UserCanWager(wildTokenPrice, "wild"))
            yield break;
        PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(-wildTokenPrice, true, true, true);
        Services.Of<IStoreInventory>().ApplyWildDelta(1, "in_game", true);
        result.success = true;
    }

    public sealed class Result
    {
        public bool success;
    }
}
