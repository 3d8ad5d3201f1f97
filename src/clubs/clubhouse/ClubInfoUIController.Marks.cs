/// <summary>What the rows of members tell beside their names: who is among the best, and in one's own club, who has done what the others count on.</summary>
public partial class ClubInfoUIController
{
    /// <summary>In a smaller club nearly everybody would be one of the best.</summary>
    private const int FewestMembersWithMvps = 4;

    private static bool IsMvp(int index, int members) => ClubMVPCfg.Inst is { clubMVPFeatureEnabled: true, clubMVPNormalEventEnabled: true } rules
        && members >= FewestMembersWithMvps && index < rules.clubMVPRankCutoff;

    private void LoadMarks(ClubMemberEntryV2UI[] rows)
    {
        if (!IsMine || rows.Length == 0)
            return;
        if (GiftShopDBCfg.Inst?.GetGiftShop(false) != null)
            Clubs.CheckClubFreeGift(m_Club!.clubId, (gift, _) => Mark(rows, gift?.clickedUserIds, static (row, isDone) => row.SetFreeGiftMark(isDone)));
        if (CQV2Manager.Inst is var quests && quests.ShouldDisplayClubQuest())
            quests.SyncMaxedClubQuestClubMembersModel(quests.GetClubQuestGuid()!, (maxed, _) =>
                Mark(rows, maxed?.maxedClubMemberIds, static (row, isDone) => row.SetMaxedClubQuestCheckmark(isDone)));
    }

    /// <summary>Without an answer there are no marks. The rows may be gone by then.</summary>
    private static void Mark(ClubMemberEntryV2UI[] rows, string[]? whoHasDoneIt, Action<ClubMemberEntryV2UI, bool> mark)
    {
        if (whoHasDoneIt != null)
            foreach (var row in rows.Where(static row => row.Exists()))
                mark(row, whoHasDoneIt.Contains(row.UserId));
    }
}
