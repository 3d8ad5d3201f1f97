/// <summary>
/// Shows an offer before it is bought: its prizes, a translated header and a timer text. Init on
/// the view first lets the inherited ShowPrizes pass the offer to the controller, then gives that
/// same controller the announcement config. The controller writes the header once and renews the
/// timer on each heartbeat, reaching back to the view through the _ForController interface.
/// </summary>
public interface IDripOfferPrePurchaseView
{
    void Init(IAnnouncementCfg cfg, IDripOffer dripOffer);

    void OnPrizeRewardCelebrationShowStarted();
}

public interface IDripOfferPrePurchaseView_ForController : IDripOfferRewardsViewsView_ForController
{
    void SetHeaderText(string text);

    void SetMiniMokuTravelerVisibility(bool isVis);

    void SetTimerText(string text);
}

/// <summary>What the player would get, and how long he can have it.</summary>
public class DripOfferPrePurchaseView : DripOfferRewardsViewsView, IDripOfferPrePurchaseView, IDripOfferPrePurchaseView_ForController
{
    public GameObject? miniMokuTraveler;
    public Label? headerText;
    public Label? timerText;

    private DripOfferPrePurchaseController? controller;

    /// <summary>
    /// Gives the base class the same controller that this view uses, so the offer that ShowPrizes
    /// stores is the one that Controller.Init reads.
    /// </summary>
    protected override DripOfferRewardsViewsController BaseController => Controller;

    private DripOfferPrePurchaseController Controller => controller ??= Services.Make<DripOfferPrePurchaseController>(this);

    public void Init(IAnnouncementCfg cfg, IDripOffer dripOffer)
    {
        // Must come before Controller.Init, which takes the header from the stored offer and would
        // find null there on a first call.
        ShowPrizes(dripOffer);
        Controller.Init(cfg);
    }

    /// <summary>Called each second by the template.</summary>
    public void OnHeartBeat() => Controller.OnHeartBeat();

    public void OnPrizeRewardCelebrationShowStarted() => Controller.OnPrizeRewardCelebrationShowStarted();

    public void SetHeaderText(string text) => headerText!.Text = text;

    public void SetMiniMokuTravelerVisibility(bool isVis) => miniMokuTraveler!.SetActive(isVis);

    public void SetTimerText(string text) => timerText!.Text = text;
}

public interface IDripOfferPrePurchaseController
{
    void Init(IAnnouncementCfg announcementCfg);

    void OnHeartBeat();

    void OnPrizeRewardCelebrationShowStarted();
}

public sealed class DripOfferPrePurchaseController(IDripOfferManager dripOfferManager, IDripOfferPrePurchaseView_ForController view, ITextWrapper textWrapper,
    ITimerTextUtils timerTextUtils) : DripOfferRewardsViewsController(dripOfferManager, view), IDripOfferPrePurchaseController
{
    private IAnnouncementCfg? announcementCfg;

    public void Init(IAnnouncementCfg announcementCfg)
    {
        this.announcementCfg = announcementCfg;
        view.SetHeaderText(textWrapper.TranslateIfContains(dripOffer!.Config.prePurchaseHeader, []));
        // Fills the timer at once, so that it need not wait for the next heartbeat.
        OnHeartBeat();
    }

    public void OnHeartBeat()
    {
        // A heartbeat that comes before Init finds no config and is ignored.
        if (announcementCfg != null)
            view.SetTimerText(textWrapper.TranslateIfContains(timerTextUtils.GetTimerText(announcementCfg), []));
    }

    public void OnPrizeRewardCelebrationShowStarted() => view.SetMiniMokuTravelerVisibility(false);
}
