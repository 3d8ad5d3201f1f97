using System.Globalization;

/// <summary>What the rows tell beside the names: who is among the best, and in one's own club, who has done what the others count on.</summary>
public partial class ClubMemberList
{
    /// <summary>In a smaller club nearly everybody would be one of the best.</summary>
    private const int FewestMembersWithMvps = 4;

    /// <summary>Told when one sees who has given all to the club's quest.</summary>
    [NotStored]
    public Action? questMarksShown;

    private static bool HasMvps => ClubMVPCfg.Inst is { clubMVPFeatureEnabled: true, clubMVPNormalEventEnabled: true };

    private static int FirstAfterMvps => HasMvps ? ClubMVPCfg.Inst!.clubMVPRankCutoff : -1;

    private static bool IsMvp(int index, int members) => members >= FewestMembersWithMvps && index < FirstAfterMvps;

    /// <summary>Says what it means to stand above it, or that the club is still too small for that.</summary>
    private void AddDivider(int members)
    {
        var rules = ClubMVPCfg.Inst!;
        var (key, color) = members < rules.clubMVPMemberCountCutoff ? ("club_mvp_divider_minimum_members", new Color(0.737f, 0.153f, 0.137f))
            : rules.clubMVPBonusChestEventEnabled && rules.IsEligibleForChestEvent(perks?.GetLeagueId() ?? 0) ? ("club_mvp_divider_body_event", new Color(0.976f, 1, 0.25f))
            : ("club_mvp_divider_body", new Color(0.122f, 0.839f, 0.557f));
        var divider = Instantiate(clubMVPDividerPrefab!, memberListRootNode!.Transform, false);
        divider.GetComponentInChildren<Label>(true)!.Text = string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains(key), rules.clubMVPMemberCountCutoff);
        divider.GetComponentsInChildren<Image>(true)[1].Color = color;
    }

    private void LoadMarks(ClubMemberEntryV2UI[] rows)
    {
        if (GiftShopDBCfg.Inst?.GetGiftShop(false) != null)
            ClubsOperationManager.Inst.CheckClubFreeGift(club.clubId, (gift, _) => Mark(rows, gift?.clickedUserIds, static (row, isDone) => row.SetFreeGiftMark(isDone)));
        if (CQV2Manager.Inst is var quests && quests.ShouldDisplayClubQuest())
            quests.SyncMaxedClubQuestClubMembersModel(quests.GetClubQuestGuid()!, (maxed, _) =>
            {
                if (Mark(rows, maxed?.maxedClubMemberIds, static (row, isDone) => row.SetMaxedClubQuestCheckmark(isDone)))
                    questMarksShown?.Invoke();
            });
    }

    /// <summary>Without an answer there are no marks. The rows may be gone by then.</summary>
    private static bool Mark(ClubMemberEntryV2UI[] rows, string[]? whoHasDoneIt, Action<ClubMemberEntryV2UI, bool> mark)
    {
        if (whoHasDoneIt == null || !Array.TrueForAll(rows, static row => row.Exists()))
            return false;
        foreach (var row in rows)
            mark(row, whoHasDoneIt.Contains(row.UserId));
        return true;
    }
}
