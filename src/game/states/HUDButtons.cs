/// <summary>A button whose controller stands in the scene, or does not.</summary>
public abstract class HUDButtonOf<T>(Func<T?> find, Action<T> hide, Action<T> tryShow) : HUDButtonBase where T : Component
{
    /// <summary>
    /// find runs anew at each call, so a controller that appears or goes between two calls is
    /// handled. Without one, nothing happens.
    /// </summary>
    public override void MustHide()
    {
        // The pattern rules out plain null only, which a destroyed Unity component is not, so
        // Exists() is asked as well.
        if (find() is { } button && button.Exists())
            hide(button);
    }

    public override void AllowedToShow()
    {
        if (find() is { } button && button.Exists())
            tryShow(button);
    }
}

public class HUDButtonPortrait_CoinBal_Buy()
    : HUDButtonOf<VexoHud>(static () => VexoHud.Inst, static hud => hud.Hide(null), static hud => hud.Show(null));

public class HUDButtonStarRewards() : HUDButtonOf<StarRewardsHudButtonController>(
    static () => StarRewardsHudButtonController.Inst, static button => button.Hide(), static button => button.TryShow());

public class HUDButtonBack(IEndOfWorldManager endOfWorldManager) : HUDButtonOf<IslandBackButtonController>(
    static () => IslandBackButtonController.Inst, static button => button.Hide(), static button => button.TryShow())
{
    /// <summary>
    /// Only showing has this extra condition; MustHide is inherited and works whatever is on
    /// screen.
    /// </summary>
    public override void AllowedToShow()
    {
        // && binds before ||, so the end-of-world manager is asked only when there is no current
        // map or it is not showing. If neither view shows, the call does nothing and the button
        // stays as it was.
        if (IslandController.CurrentController is { } map && map.Exists() && map.IsShowing() || endOfWorldManager.IsIslandViewStateShowing())
            base.AllowedToShow();
    }
}

public class HUDButtonInbox() : HUDButtonOf<InboxHudButtonUIController>(
    static () => InboxHudButtonUIController.Inst, static button => button.Hide(), static button => button.TryShow());

public class HUDButtonClub() : HUDButtonOf<ClubHudButtonController>(
    static () => ClubHudButtonController.Inst, static button => button.Hide(), static button => button.TryShow());

public class HUDButtonFreeCoins() : HUDButtonOf<FreeCoinsHUDController>(
    static () => FreeCoinsHUDController.Inst, static button => button.Hide(), static button => button.TryShow());

/// <summary>
/// Unlike the buttons above, this one hides and shows the chat UI through a helper.
/// </summary>
public class HUDButtonClubChat() : HUDButtonOf<NewUICompatibilityHelper>(
    static () => NewUICompatibilityHelper.Inst, static helper => helper.HideChatUI(null), static helper => helper.ShowChatUI(null));

/// <summary>The button of the leagues knows by itself whether it shows.</summary>
public class HUDButtonLeaderBoard() : HUDButtonOf<LeaderboardV2HUDUIController>(
    static () => LeaderboardV2HUDUIController.Inst, static button => button.Hide(), static _ => LeaderboardV2HUDUIController.UpdateVisibility());

/// <summary>Three buttons share one place. They are only allowed to show; their offers decide when.</summary>
public class HUDButtonThreeOffers : HUDButtonBase
{
    public override void MustHide() => Allow(false);

    public override void AllowedToShow() => Allow(true);

    /// <summary>
    /// Both calls end here, so the three offers get the same answer one after another.
    /// </summary>
    private static void Allow(bool allowed)
    {
        // The instances are read afresh each time and any may be missing. OrNull and ?. skip such
        // a one, and the rest are still told: with only the chest in the scene, it alone hears the
        // call.
        foreach (var button in new OfferHUDButton?[] { ThreeOffersPopupButtonController.Inst, BouncyChestHUDButtonView.Inst, EndlessOfferHUDButtonView.Inst })
            button.OrNull()?.HudButtonAllowedToBeShown(allowed);
    }
}
