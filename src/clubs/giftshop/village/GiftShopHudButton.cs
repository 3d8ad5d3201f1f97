/*
 * Connects the button in the club's home with the gift shop. The view raises ViewClicked, and the
 * controller, which listens from ViewRegistered to ViewDestroyed, blocks the button and runs
 * GiftShopUIController.DoOpen. The button is freed when that coroutine ends, or when the view is
 * shown anew.
 */
using System.Collections;

public interface IGiftShopHudButtonView : IHudButtonView
{
    event Action? ViewClicked;

    void SetClickable(bool clickable);
}

public interface IGiftShopHudButtonController
{
    void RegisterView(IGiftShopHudButtonView view);
}

/// <summary>Opens the gift shop from the club's home, behind clouds.</summary>
public sealed class GiftShopHudButtonController(IClubsCfgWrapper clubsCfg, IUpdateMgrService updateMgr, IHUDButtonEventManager hudEventManager)
    : HudButtonController<IGiftShopHudButtonView>(hudEventManager), IGiftShopHudButtonController
{
    protected override HUDButtonEvent HudButtonShowEvent => HUDButtonEvent.ClubGiftShopAllowedToShow;

    protected override HUDButtonEvent HudButtonHideEvent => HUDButtonEvent.ClubGiftShopMustHide;

    protected override string HudButtonKey => "ClubGiftShop";

    protected override void ViewRegistered() => _view.ViewClicked += OnButtonClicked;

    /// <summary>
    /// Takes off what ViewRegistered put on; otherwise the old view would keep a reference to this
    /// controller.
    /// </summary>
    protected override void ViewDestroyed() => _view.ViewClicked -= OnButtonClicked;

    /// <summary>
    /// A missing shop configuration counts as switched off, since null is not equal to true.
    /// </summary>
    protected override bool ShouldBeActive() => clubsCfg.ClubsVersion == ClubsVersion.V2 && GiftShopDBCfg.Inst?.GIFTSHOP_FEATURE_ON == true;

    private void OnButtonClicked()
    {
        _view.SetClickable(false);
        // The view goes along as an argument, so the one that was tapped is freed, even if _view
        // has changed by then.
        updateMgr.StartSequence(DoOpen(_view));
    }

    private static IEnumerator DoOpen(IGiftShopHudButtonView view)
    {
        // Comes first, so that it is in place however DoOpen ends, even at once because a shop
        // exists.
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            if (view.Exists())
                view.SetClickable(true);
        });
        yield return GiftShopUIController.DoOpen();
    }
}

/// <inheritdoc cref="IGiftShopHudButtonController"/>
public class GiftShopHudButtonView : HudButtonView, IGiftShopHudButtonView
{
    public BetterButton? hudButton;

    public event Action? ViewClicked;

    /// <summary>Wired to the button.</summary>
    public void OnClicked()
    {
        ClubMainScreenView.Inst?.HideFtueArrows();
        ViewClicked?.Invoke();
    }

    public void SetClickable(bool clickable) => hudButton!.Interactable = clickable;

    /// <summary>
    /// A view hidden while its button was blocked must not come back with a dead button.
    /// </summary>
    public override void ShowView()
    {
        base.ShowView();
        SetClickable(true);
    }

    protected override void RegisterController() => Services.Of<IGiftShopHudButtonController>().RegisterView(this);
}
