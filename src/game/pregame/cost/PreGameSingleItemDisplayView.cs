/// <summary>Something that the next game uses up, with how much of it there is. When the game is paid for, it flips to what is left.</summary>
public sealed class PreGameSingleItemDisplayView : PreGameDisplay
{
    public RewardType itemType;
    public Label itemNumTextUI = null!;
    public Label afterItemNumTextUI = null!;

    /// <summary>Explains the item when it is touched.</summary>
    public string TooltipKey = "";

    private int preFlipItemCount;

    private int ItemCount => StoreInventory.Inst.GetInventoryCountForRewardType(itemType);

    /// <summary>The plays of the club's season stand side by side; free ones show also when there are none left.</summary>
    private bool IsUsable => itemType switch
    {
        RewardType.CSE_FREEPLAYS => IsSeasonGame,
        RewardType.CSE_PAID_PLAYS => IsSeasonGame && ItemCount > 0,
        _ => Lorvane.Inst!.DoesCurrentGameTypeCostCoins() && ItemCount > 0,
    };

    private static bool IsSeasonGame => Services.Of<IGameModeManager>().GetGameTypeFromGameMode() == LorvaneActiveGameInfo.LorvaneGameType.ClubSeasonalEvent;

    /// <summary>Whether it takes the one place.</summary>
    public bool TryShow(bool isTaken)
    {
        var shows = (!isTaken || IsSeasonGame) && IsUsable;
        if (shows)
            Show();
        else
            Hide();
        return shows;
    }

    /// <summary>Whoever pays for the entry has taken the item already.</summary>
    public void TryFlip()
    {
        if (GameObject.ActiveInHierarchy && ItemCount < preFlipItemCount)
            anim.Play("Flip");
    }

    public void IconClicked() =>
        InfoBubbleUIController.Inst.OrNull()?.DisplayInfoBubble(Transform, TooltipKey, new Vector3(0, 28, 0), InfoBubbleBase.anchorPoints.BottomCenter, null);

    protected override void Refresh()
    {
        preFlipItemCount = ItemCount;
        itemNumTextUI.Text = $"x{preFlipItemCount}";
        afterItemNumTextUI.Text = $"x{Math.Max(0, preFlipItemCount - 1)}";
    }
}
