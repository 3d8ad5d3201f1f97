/*
 * Runs the sign on the gift shop's hut: its badge, its timer and its button. The view registers
 * itself once the services are ready and then calls UpdateTimer at each tick, which draws whatever
 * state the gift shop manager holds. UpdateBadge asks for the free gift and passes the answer to
 * the manager, so its result is seen at the next tick. A tap blocks the button and opens the shop.
 */
using System.Collections;

public interface IClubGiftShopController
{
    void RegisterView(IClubGiftShopView view);

    void OnGiftShopButtonClicked();

    /// <summary>
    /// Doesn't touch the view: it renews the manager's state, from which UpdateTimer sets badge and
    /// timer.
    /// </summary>
    void UpdateBadge();

    void UpdateTimer();
}

public interface IClubGiftShopView
{
    void ToggleViewVisibility(bool isVisible);

    void ToggleButtonInteractable(bool isInteractable);

    void ToggleBadgeVisibility(bool isVisible);

    /// <summary>
    /// An empty text hides the whole timer.
    /// </summary>
    void SetTimerText(string text);
}

/// <summary>The gift shop's hut in the village. Its sign tells how the club's free gift stands.</summary>
public sealed class ClubGiftShopController(IGiftShopDBCfgWrapper giftShopDBCfg, IGiftShopManager giftShopManager, IUpdateMgrService updateMgr, ITextWrapper text,
    ITimeUtils timeUtils) : IClubGiftShopController
{
    private IClubGiftShopView? view;
    /// <summary>
    /// A countdown that has run out calls UpdateBadge at every tick; this keeps it to one request
    /// at a time.
    /// </summary>
    private bool isAsking;

    /// <summary>
    /// Turns a view that no longer exists into null, so that callers need only a null check.
    /// </summary>
    private IClubGiftShopView? View => view.Exists() ? view : null;

    public void RegisterView(IClubGiftShopView view)
    {
        this.view = view;
        view.ToggleViewVisibility(giftShopDBCfg.IsFeatureEnabled() && giftShopDBCfg.GetGiftShop() != null);
        UpdateBadge();
    }

    public void OnGiftShopButtonClicked()
    {
        View?.ToggleButtonInteractable(false);
        updateMgr.StartSequence(DoOpen());
    }

    public void UpdateBadge()
    {
        if (isAsking)
            return;
        // Set before the call, so that an answer arriving at once can still clear it.
        isAsking = true;
        giftShopManager.CheckClubFreeGift((gift, error) =>
        {
            // Cleared on errors too, or no later tick could ask again. The manager's state then
            // stays as it was.
            isAsking = false;
            if (error == null)
                giftShopManager.CheckAndChangeState(gift);
        });
    }

    public void UpdateTimer()
    {
        var state = giftShopManager.CurrentState;
        View?.ToggleBadgeVisibility(state is FreeItemState.READY_TO_START or FreeItemState.READY_TO_UNLOCK);
        // Three states have nothing to count, and READY_TO_START shows a call to act. The others,
        // READY_TO_UNLOCK among them, show the time left; at zero or below, the text stays and the
        // gift is asked for again.
        if (state is FreeItemState.READY_TO_CLAIM or FreeItemState.FAILED_TO_UNLOCK or FreeItemState.NONE)
            View?.SetTimerText("");
        else if (state == FreeItemState.READY_TO_START)
            View?.SetTimerText(text.GetText(GiftShopText.GIFTSHOP_ACTIVATE));
        else if (giftShopManager.GetCountDownTimer() is var left && left > TimeSpan.Zero)
            View?.SetTimerText(timeUtils.GetTimeString(left));
        else
            UpdateBadge();
    }

    private IEnumerator DoOpen()
    {
        // Registered before the opening starts, so that the button comes back when this coroutine
        // ends, whether or not the shop opened.
        yield return new RunAfterCurrentCoroutine(_ => View?.ToggleButtonInteractable(true));
        yield return GiftShopUIController.DoOpen();
    }
}

/// <inheritdoc cref="ClubGiftShopController"/>
public class ClubGiftShopView : Component, IClubGiftShopView
{
    public GameObject? badgeGO;
    public Label? timerText;
    public GameObject? timer;
    public BetterButton? giftshopIslandButton;

    private IClubGiftShopController? _controller;

    /// <summary>Wired to the hut.</summary>
    public void OnGiftShopButtonClicked() => _controller?.OnGiftShopButtonClicked();

    public void ToggleViewVisibility(bool isVisible) => GameObject.SetActive(isVisible);

    public void ToggleButtonInteractable(bool isInteractable) => giftshopIslandButton!.Interactable = isInteractable;

    public void ToggleBadgeVisibility(bool isVisible) => badgeGO!.SetActive(isVisible);

    public void SetTimerText(string text)
    {
        timer!.SetActive(text != "");
        timerText!.Text = text;
    }

    protected override void OnCreated() => this.RunAfterBarrier(() =>
    {
        _controller = Services.Of<IClubGiftShopController>();
        // Before the ticks begin, so that the first UpdateTimer already has a view to draw on.
        _controller.RegisterView(this);
        UpdateMgr.Inst.StartSequence(GameObject, DoTick());
    });

    /// <summary>
    /// Asks again whenever the hut reappears. Before the barrier there is no controller, and
    /// RegisterView does the asking.
    /// </summary>
    protected override void OnEnabled() => _controller?.UpdateBadge();

    private IEnumerator DoTick()
    {
        while (true)
        {
            _controller?.UpdateTimer();
            yield return 1f;
        }
    }
}
