public class LorvaneUpsellVolcanoDialog : UpsellCardDialog
{
    public int volcanoTokenPrice;

    public static LorvaneUpsellVolcanoDialog? Inst { get; protected set; }

    public static string? VolcanoCardProductId => VolcanoCardCfg.Inst?.productId;

    public override int Price => volcanoTokenPrice;

    protected override string? ProductId => VolcanoCardProductId;

    protected override string Kind => "volcano";

    protected override string RecoveryText => "volcano_recovery_msg";

    public CoroutineHandle BuyVolcano(Result result) => Buy(result);

    protected override void Grant(string source, string transactionId) => StoreInventory.Inst.ApplyVolcanoDelta(1, source, true);

    protected override CustomConsumeInfo ConsumeInfo() => new() { volcanoReward = 1, alohaPoints = VolcanoCardCfg.Inst?.alohaPoints ?? 0 };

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
