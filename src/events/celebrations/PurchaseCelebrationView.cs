/// <summary>Thanks for a purchase.</summary>
[CanUnloadPrefabInstance]
public class PurchaseCelebrationView : BaseRewardCollectionCelebrationView
{
    public static PurchaseCelebrationView? Inst => Sole<PurchaseCelebrationView>.Inst;

    protected override string BackButtonContext => "purchaseCelebration";

    private static IPurchaseCelebrationEventService Events => Services.Of<IPurchaseCelebrationEventService>();

    public static void LoadAndCall(Action<PurchaseCelebrationView?> action, bool callOnFailure, bool activityIndicator) =>
        Sole<PurchaseCelebrationView>.UseInTurn(action, callOnFailure, activityIndicator);

    protected override void PlayMusic() => Jukebox.InstNoCreate?.PlayMusic("Music_happyDays", 1.2f);

    protected override void FireAnalyticEvent(string name) => UIAnalyticHelper.SendLegacyUIEvent("purchase_celebration", name, transaction_id, source);

    protected override void OnCreated()
    {
        base.OnCreated();
        Sole<PurchaseCelebrationView>.Claim(this);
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
