/// <summary>Thanks for a purchase, and hands over the gift of the day.</summary>
[CanUnloadPrefabInstance]
public class PurchaseCelebrationView : BaseRewardCollectionCelebrationView
{
    /// <summary>
    /// Has to be assigned in the prefab, as OnDidStartShow writes to it without a check.
    /// </summary>
    public Label? title;

    public static PurchaseCelebrationView? Inst => Sole<PurchaseCelebrationView>.Inst;

    protected override string BackButtonContext => "purchaseCelebration";

    private static IPurchaseCelebrationEventService Events => Services.Of<IPurchaseCelebrationEventService>();

    public static void LoadAndCall(Action<PurchaseCelebrationView?> action, bool callOnFailure, bool activityIndicator) =>
        Sole<PurchaseCelebrationView>.UseInTurn(action, callOnFailure, activityIndicator);

    /// <summary>
    /// The same track and blend as in IslandCelebrationView; change both if they are to stay alike.
    /// </summary>
    protected override void PlayMusic() => Jukebox.InstNoCreate?.PlayMusic("Music_happyDays", 1.2f);

    protected override void FireAnalyticEvent(string name) => UIAnalyticHelper.SendLegacyUIEvent("purchase_celebration", name, transaction_id, source);

    protected override void OnCreated()
    {
        base.OnCreated();
        Sole<PurchaseCelebrationView>.Claim(this);
    }

    /// <summary>All that is bought names its source, and the gift none.</summary>
    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        // The source has to be set before the show starts, as the title is chosen only here. Only
        // an empty text selects the gift's title; null would give the thanks for a purchase.
        title!.Text = Text.Inst.TranslateIfContains(source == "" ? "rewards_for_you" : "purchase_thanks");
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        // Raised after the base class has done its own work, so listeners don't run in the middle
        // of it. OnDidFinishHide keeps the same order.
        Events.OnPurchaseCelebrationShowFinished();
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        Events.OnPurchaseCelebrationHideFinished();
    }
}
