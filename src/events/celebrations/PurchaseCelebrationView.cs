/// <summary>Thanks for a purchase.</summary>
[CanUnloadPrefabInstance]
public class PurchaseCelebrationView : BaseRewardCollectionCelebrationView
{
    public static PurchaseCelebrationView? Inst;

    protected override string BackButtonContext => "purchaseCelebration";

    private static IPurchaseCelebrationEventService Events => Services.Of<IPurchaseCelebrationEventService>();

    public static void LoadAndCall(Action<PurchaseCelebrationView?> action, bool callOnFailure, bool activityIndicator) =>
        LoadWhenFree(static () => Inst, action, callOnFailure, activityIndicator);

    protected override void PlayMusic() => Jukebox.InstNoCreate?.PlayMusic("Music_happyDays", 1.2f);

    protected override void FireAnalyticEvent(string name) => UIAnalyticHelper.SendLegacyUIEvent("purchase_celebration", name, transaction_id, source);

    protected override void OnCreated()
    {
        base.OnCreated();
        Register(ref Inst, "Multiple instance of PurchaseCelebrationView ");
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Inst == this)
            Inst = null;
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        Events.OnPurchaseCelebrationShowFinished();
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        Events.OnPurchaseCelebrationHideFinished();
    }
}
