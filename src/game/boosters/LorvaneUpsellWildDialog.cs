public class LorvaneUpsellWildDialog : UpsellCardDialog
{
    public int alohaPoints = 90;
    public int wildTokenPrice;
    public string wildCardProductId = "wildcards1";

    public static LorvaneUpsellWildDialog? Inst { get; protected set; }

    public override int Price => wildTokenPrice;

    protected override string ProductId => wildCardProductId;

    protected override string Kind => "wild";

    protected override string RecoveryText => "wild_recovery_msg";

    public CoroutineHandle BuyWild(Result result) => Buy(result);

    protected override void Grant(string source, string transactionId) =>
        Services.Of<IStoreInventory>().ApplyWildDelta(1, source, true, transactionId: transactionId);

    protected override CustomConsumeInfo ConsumeInfo() => new() { wildReward = 1, alohaPoints = alohaPoints };

    protected override void OnCreated()
    {
        base.OnCreated();
        Inst = this;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Inst == this)
            Inst = null;
    }
}
