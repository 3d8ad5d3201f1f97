/// <summary>Leaders of a club change the order in which its perks are filled.</summary>
public partial class ClubPerkIslandUIController
{
    public GameObject? reorderOrSavePerksGO;
    public Label? reorderOrSaveText;
    public GameObject? cancelReorderPerksGO;
    public GameObject? exitButtonGO;

    public bool IsPerkReorderActive { get; private set; }

    private static bool IsAllowedToReorderPerks => ClubsCfg.Inst?.PERK_REORDER_ENABLED == true && ClubsCachedDataCenter.Inst.MyClub is { } club
        && club.IsLeader(UserId);

    /// <summary>Wired to the button that begins, and that saves in the end.</summary>
    public void OnReorderOrSavePerksButtonClicked()
    {
        SetReorderPerksActive(!IsPerkReorderActive);
        if (!IsPerkReorderActive)
            SavePerkReorder();
    }

    /// <summary>Wired to its button; the back button does the same.</summary>
    public void OnCancelPerkReorderButtonClicked()
    {
        curPerks?.CancelPerkReorder();
        SetReorderPerksActive(false);
    }

    public void MovePerk(PerkModel perk, bool up)
    {
        curPerks!.MovePerkPlacement(perk, up);
        UpdatePerkInfo();
    }

    private void SetReorderPerksActive(bool isActive)
    {
        if (isActive == IsPerkReorderActive || isActive && (!IsAllowedToReorderPerks || curPerks == null))
            return;
        IsPerkReorderActive = isActive;
        if (isActive)
        {
            curPerks!.ResizeAndInitPreviousPerkIndexFromDisplayOrder();
            AddEventForBackButton(OnCancelPerkReorderButtonClicked);
        }
        else
        {
            curPerks?.ResetLastPerkMovedIndex();
            RemoveEventForBackButton();
        }
        UpdatePerkInfo();
    }

    private void UpdatePerksPanelReorderUIButtons(bool hasPerks)
    {
        reorderOrSavePerksGO!.SetActive(hasPerks && IsAllowedToReorderPerks);
        reorderOrSaveText!.Text = Text.Inst.TranslateIfContains(IsPerkReorderActive ? "perks_save" : "perks_reorder");
        cancelReorderPerksGO!.SetActive(IsPerkReorderActive);
        exitButtonGO!.SetActive(!IsPerkReorderActive);
    }

    /// <summary>From now on all help the first perk that is open.</summary>
    private void SavePerkReorder()
    {
        if (curPerks?.GetNextHelpPerkId() is not { } next)
            return;
        foreach (var member in curMembers!.Where(member => member.helpPerkId != next))
        {
            member.helpPerkId = next;
            ClubsCachedDataCenter.Inst.AddOrUpdateMember(member);
        }
        UpdatePerkInfo();
        curPerks.SavePerkReorder(next, (_, error) =>
        {
            if (error != null && this.Exists())
                Tell(error, ZOZNetworkError.AUTH_FAIL);
        });
    }
}
