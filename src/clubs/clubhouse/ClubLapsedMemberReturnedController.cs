[NotBuilt]
public static partial class ClubLapsedMemberReturnedController
{
    public static bool IsReturnedLapsedClubMember(ClubModel? curClub, out string? clubId, out string? lapsedMsgId)
    {
        clubId = null;
        lapsedMsgId = null;
        return false;
    }

    public static void ShowDialog(string clubId, string lapsedMsgId, Action<bool>? callback) => callback?.Invoke(false);
}
