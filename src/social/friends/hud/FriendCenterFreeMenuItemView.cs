/// <summary>Friends among the things that bring free coins.</summary>
public class FriendCenterFreeMenuItemView : Component
{
    public Label? CoinRequestAmount;

    /// <summary>Wired to the item's button.</summary>
    public void OnAskClicked()
    {
        UIAnalyticHelper.SendLegacyUIEvent("free_coins_hud", "fc_ask_btn_clicked");
        // While the introduction is still due, a tap leads there and stops: the state doesn't
        // change and the free coins window stays open.
        if (BottomHudFtueUIController.ShowShowHudFtue(FtueType.FTUE_FRIEND_CENTER))
        {
            FriendCenterIntroduction.Show();
            return;
        }
        Locator.Inst.GetService<IGameStateMachine>()?.TransitionState(GameStateMachine.State.FriendCenter, null, "share_tab");
        FreeCoinsUIController.Inst.OrNull()?.OnCloseButtonClick();
    }

    /// <summary>
    /// Read again each time the item is enabled, so a changed configuration shows at the next
    /// opening. The label must be assigned.
    /// </summary>
    protected override void OnEnabled() =>
        CoinRequestAmount!.Text = Locator.Inst.GetRequiredService<IFriendCenterCoinShareConfig>().CoinsPerRequest.Grouped();
}
