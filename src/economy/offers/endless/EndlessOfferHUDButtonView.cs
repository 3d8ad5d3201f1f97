/*
 * Shows how long the endless offer still runs on its home screen button, and opens the offer's
 * announcement on a click. The view claims the sole instance when created and only then makes its
 * controller, giving itself as the place to write to. Whenever CheckShow leaves the button
 * showing, the controller restarts its ribbon sequence. That sequence waits for the barrier, then
 * writes the time left until the offer is over or the button is gone.
 */
using System.Collections;

public interface IEndlessOfferHUDButtonView
{
    bool IsShowing();

    void SetRibbonTimerText(string text);
}

/// <summary>Leads back to the endless offer while it lasts.</summary>
public class EndlessOfferHUDButtonView : OfferHUDButton, IEndlessOfferHUDButtonView
{
    public BetterButton? endlessOfferButton;
    public Label? ribbonTextTimer;

    private EndlessOfferHUDButtonController? _controller;

    public static EndlessOfferHUDButtonView? Inst => Sole<EndlessOfferHUDButtonView>.Inst;

    public void SetRibbonTimerText(string text) => ribbonTextTimer!.Text = text;

    public override void CheckShow()
    {
        // The base shows or hides first, so that IsShowing below tells the outcome.
        base.CheckShow();
        if (IsShowing())
            _controller!.StartRibbon();
    }

    public void OnClick() => _controller!.OnClick();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<EndlessOfferHUDButtonView>.Claim(this))
            return;
        // The announcement controller may not exist yet and is then passed as null; OnClick looks
        // for it again.
        _controller = Services.Make<EndlessOfferHUDButtonController>(this, new TextWrapper(), AnnouncementController.Inst.OrNull());
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<EndlessOfferHUDButtonView>.Leave(this);
    }
}

public interface IEndlessOfferHUDButtonController
{
    int GetCurrentCampaignDuration();

    void OnClick();

    string GetCampaignDurationTextFormat();

    void StartRibbon();
}

public sealed class EndlessOfferHUDButtonController(IEndlessOfferHUDButtonView _view, IEndlessOfferManager _endlessOfferManager, ITextWrapper _textWrapper,
    ITimerTextUtils _timerTextUtils, ILorvaneApp app, IUpdateMgrService _updateMgrService, IAnnouncementController? _announcementController)
    : IEndlessOfferHUDButtonController
{
    public const float TIMER_TEXT_UPDATE_PAUSE = 1;

    private CoroutineHandle? ribbon;

    /// <summary>
    /// Gives 0 until the barrier is passed, without asking the manager.
    /// </summary>
    public int GetCurrentCampaignDuration() => app.IsAfterBarrier() ? _endlessOfferManager.EndlessOfferRemainingTime() : 0;

    public void OnClick() => (_announcementController ?? AnnouncementController.Inst.OrNull())?.ShowAnnouncementById(
        _endlessOfferManager.GetCurrentEndlessOfferId(), showErrorPopupOnTimeout: true, triggerType: DIPSTriggerType.INVALID);

    public string GetCampaignDurationTextFormat() =>
        _textWrapper.TranslateIfContains(_timerTextUtils.GetTimerText(GetCurrentCampaignDuration()), []);

    public void StartRibbon()
    {
        // Without this stop, each CheckShow would add one more sequence writing to the same label.
        ribbon?.Stop();
        ribbon = _updateMgrService.StartSequence(DoShowTime());
    }

    private IEnumerator DoShowTime()
    {
        while (!app.IsAfterBarrier())
            yield return TIMER_TEXT_UPDATE_PAUSE;
        // Leaves before a time of 0 is written. A button that was hidden gets its ribbon back
        // through CheckShow.
        while (GetCurrentCampaignDuration() >= 1 && _view.IsShowing())
        {
            _view.SetRibbonTimerText(GetCampaignDurationTextFormat());
            yield return TIMER_TEXT_UPDATE_PAUSE;
        }
    }
}
