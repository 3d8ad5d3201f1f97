using static ShopMainStore.EStoreType;

public interface IPreGameCseDoublerView
{
    void TryShow();

    void Hide();

    /// <summary>The game has been paid for.</summary>
    void TryDecrement();
}

/// <summary>Doubles the points of the next game of the club's season. Whoever has none may buy some.</summary>
public class PreGameCseDoublerView : Component, IPreGameCseDoublerView
{
    public GameObject? glowGo;
    public GameObject? plusGo;
    public GameObject? checkmarkGo;
    public GameObject? itemCountGo;
    public Label? itemCountText;

    private IShopMainStore? cseShopMainStore;
    private bool isActivated;

    private static IStoreInventory Inventory => Services.Of<IStoreInventory>();

    private static int Count => Inventory.GetInventoryCountForRewardType(RewardType.CSE_POINTS_DOUBLER);

    private bool IsShopAvailable => cseShopMainStore != null && Services.Of<IClubSeasonalEventManager>().IsCseShopEnabled();

    public void TryShow()
    {
        cseShopMainStore = Services.Of<IShopV3ConfigDBWrapper>().TryGetCurrentStoreForUser(CLUB_SEASONAL_EVENT);
        var isVisible = Services.Of<IGameModeManager>().GetGameTypeFromGameMode() == LorvaneActiveGameInfo.LorvaneGameType.ClubSeasonalEvent
            && (Count > 0 || IsShopAvailable);
        GameObject.SetActive(isVisible);
        Activate(isVisible && Count > 0);
    }

    public void Hide()
    {
        GameObject.SetActive(false);
        isActivated = false;
    }

    /// <summary>Wired to the button. Where there are no more to buy, nobody needs to save them.</summary>
    public void OnClicked()
    {
        if (isActivated && IsShopAvailable)
        {
            Activate(false);
            return;
        }
        if (Count < 1)
        {
            Services.Of<IShopV3Manager>().ShowMainShop("PreGameCseDoubler", "seahorse ticket", cseShopMainStore);
            return;
        }
        Activate(true);
        InfoBubbleUIController.Inst.OrNull()?.DisplayPreGameInfoBubble(Transform, "cse_double_streak_booster", "cse_doubler_tooltip");
    }

    public void TryDecrement()
    {
        if (!isActivated || Count < 1)
            return;
        Inventory.ApplyDeltaForRewardType(RewardType.CSE_POINTS_DOUBLER, -1, PaidEntry.PlaySource, true, "", "", "", false);
        PaidEntry.Inst.hasDoubler = true;
        Services.Of<ILorvaneApp>().SetClubSeasonalEventDoublerState(true);
    }

    private void Activate(bool isOn)
    {
        isActivated = isOn;
        checkmarkGo!.SetActive(isOn);
        glowGo!.SetActive(isOn);
        var canBuy = IsShopAvailable && Count < 1;
        plusGo!.SetActive(canBuy);
        itemCountGo!.SetActive(!canBuy);
        itemCountText!.Text = $"{Count}";
    }
}
