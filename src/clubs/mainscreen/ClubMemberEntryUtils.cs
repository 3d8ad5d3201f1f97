[NotBuilt]
public static partial class ClubMemberEntryUtils
{
    /// <summary>
    /// Null for every entry, so callers must cope without a member.
    /// </summary>
    public static ClubMemberModel? GetClubMemberModelForEntry(GameObject entry) => null;

    public static ClubModel? GetClubModelForEntry(GameObject entry) => null;
}
