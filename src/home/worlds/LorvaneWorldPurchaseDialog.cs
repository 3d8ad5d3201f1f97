using System.Collections;

/// <summary>Sells a world that is still locked, for the store's money or for coins.</summary>
[CanUnloadPrefabInstance]
public partial class LorvaneWorldPurchaseDialog : WorldDialog
{
    private const float StorePatience = 7;
    private const float buyTimeout = 15;

    public Animator? UnlockNowPanelAnim;
    public Label? worldTitle;
    public Label? worldUnlockConditionProgressMsg;
    public Label? worldUnlockOr;
    public Label? worldUnlockNowAndReceiveMsg;
    public Label? worldPriceText;
    public Label? worldCoinBonusText;
    public Label? worldCoinBonusPercentText;

    /// <summary>The game has brought the dialog up, not the player.</summary>
    public bool checkOutW2;

    public static LorvaneWorldPurchaseDialog? Inst { get; protected set; }

    protected override Animator? PanelAnimator => UnlockNowPanelAnim;

    public static void LoadAndCall(Action<LorvaneWorldPurchaseDialog?> action, bool callOnFailure, bool activityIndicator) =>
        PrefabInstance.UseType<LorvaneWorldPurchaseDialog>(static () => Inst.Exists(), () => action(Inst.OrNull()),
            callOnFailure, activityIndicator);

    public CoroutineHandle? OpenUnlockNowPanel(int trackId) => Queue(nameof(LorvaneWorldPurchaseDialog), DoShowPanel(trackId));

    public override void HideDialog() => CloseWorldPurchaseDialog();

    public void CloseWorldPurchaseDialog() => UpdateMgr.Inst.StartSequence(GameObject, DoHide());

    public void BuyWorldClicked() => UpdateMgr.Inst.StartSequence(DoBuy());

    protected override void OnCreated()
    {
        if (Inst.Exists())
            HOKU.Error("Duplicated inst of LorvaneWorldPurchaseDialog", HOKU.Topic.NONE, new InvalidOperationException(Name));
        else
            Inst = this;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Inst == this)
            Inst = null;
    }

    private IEnumerator DoShowPanel(int trackId)
    {
        // Whatever ends the panel, the game goes on.
        yield return new RunAfterCurrentCoroutine(_ => Close());
        wConfig = LorvaneWorldPurchaseConfigDB.Inst?.GetWorldPurchaseConfigByTrack(trackId);
        if (wConfig is not { } world)
            yield break;
        TakeInput();
        Report(world, "show", checkOutW2 ? "prompted" : "user");
        string price;
        if (world.useTokenPrice)
            price = $"[[coin]] {world.worldTokenPrice:n0}";
        else
        {
            yield return IAPAvailableWaiter.TryWaitingForIAPAvailable(null, null, StorePatience);
            if (!IAPGates.IsIAPAvailable || IAPProducts.GetProduct(world.worldProductId) is not { } product)
            {
                Services.Of<IGenericDialogManager>().Alert("error", "purchase_unavailable_msg", "OK");
                yield break;
            }
            price = product.DisplayPrice;
        }
        Write(worldPriceText, price);
        Write(worldCoinBonusText, $"{world.worldPurchaseBonusCoinAmount:n0}");
        Write(worldCoinBonusPercentText, "BONUS");
        Write(worldUnlockConditionProgressMsg, world.worldUnlockConditionProgressMsg);
        Write(worldUnlockOr, "world_2_unlock_or");
        Write(worldUnlockNowAndReceiveMsg, "world_unlock_now_and_receive_msg");
        yield return DoStay(trackId, () => Write(worldTitle, world.worldTitle));
    }

    private static void Write(Label? label, string text) => label.OrNull()?.Text = Text.Inst.TranslateIfContains(text);

    private static void Report(LorvaneWorldPurchaseConfig world, string what, string how = "") =>
        UIAnalyticHelper.SendLegacyUIEvent($"{world.worldPurchaseAnalyticKey}_purchase", what, how);

    public class WorldPurchaseDialogInfo
    {
        public int trackId = 4;
        public string showAnimKey = "unlockNow_show";
        public GameObject?[] GOs = [];

        public void EnableGOs(bool enable)
        {
            foreach (var part in GOs)
                part.OrNull()?.SetActive(enable);
        }
    }
}
