/// <summary>Whoever has no free games left reads here when they come back.</summary>
public class ClubSeasonalEventFreePlayTimerView : Component
{
    public Label? timerText;

    /// <summary>Above whatever was touched.</summary>
    public static void ExplainRefresh(Transform caller) => InfoBubbleUIController.Inst.OrNull()?.DisplayInfoBubble(
        caller, "cse_playButton_tooltip", new Vector3(0, 50, 0), InfoBubbleBase.anchorPoints.BottomCenter, null);

    public void MainViewShown() => Refresh();

    public void Refresh()
    {
        var refresh = Services.Of<IClubSeasonalEventGameEntryRefreshManager>();
        // The inventory and the refresh are only asked while the event is active and the season
        // isn't completed.
        var isWaiting = Services.Of<IClubSeasonalEventDB>().IsEventActive() && !Services.Of<IClubSeasonalEventManager>().IsCompleted();
        if (isWaiting)
        {
            // Runs before the count is read, so that any free game it brings is already included.
            refresh.Update();
            isWaiting = Services.Of<IStoreInventory>().GetInventoryCountForRewardType(RewardType.CSE_FREEPLAYS) < 1;
        }
        if (isWaiting)
            timerText!.Text = refresh.GetTimeLabelUntilNextRefresh();
        // One free game is enough to hide the timer. Paid games don't count here, so it can show
        // while the main button still offers a game.
        GameObject.SetActive(isWaiting);
    }

    /// <summary>Wired to the timer.</summary>
    public void OnClicked() => ExplainRefresh(Transform);
}
