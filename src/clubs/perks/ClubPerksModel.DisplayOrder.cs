/// <summary>Leaders of a club put its perks into the order in which they are to be filled.</summary>
public partial class ClubPerksModel
{
    private readonly DisplayOrder order = new();

    public int[]? perkIndexFromDisplayOrder
    {
        get => order.Current;
        set => order.Current = value;
    }

    /// <summary>By the perks' places in the event.</summary>
    public bool[]? isPerkAtIndexSpecial { get; set; }

    public int GetPerkIndexFromDisplayOrder(int displayOrderIndex) => order[displayOrderIndex];

    public void ResizeAndInitPerkIndexFromDisplayOrder() => order.Fit(perksInfo?.Length ?? 0);

    public void ResizeAndInitPreviousPerkIndexFromDisplayOrder() => order.Remember();

    public void ResizeAndInitIsPerkAtIndexSpecial()
    {
        if (isPerkAtIndexSpecial?.Length != perksInfo?.Length)
            isPerkAtIndexSpecial = Array.ConvertAll(perksInfo ?? [], static perk => !string.IsNullOrEmpty(perk.GetCfg()?.overrideIcon));
    }

    public void MovePerkPlacement(PerkModel perkToMove, bool up) => order.Move(Array.IndexOf(perksInfo ?? [], perkToMove), up);

    public int GetLastPerkMovedDisplayIndex() => order.LastMoved;

    public void ResetLastPerkMovedIndex() => order.LastMoved = 0;

    public void CancelPerkReorder() => order.Cancel();

    public void SavePerkReorder(string helpPerkId, Action<ClubPerksModel?, ClubsOperationError?>? handler) => ClubsOperationManager.Inst
        .UpdatePerksDisplayOrder(order.Current ?? [], order.Previous ?? [], isPerkAtIndexSpecial ?? [], helpPerkId, handler);
}
