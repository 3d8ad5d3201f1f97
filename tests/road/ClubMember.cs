namespace Tests.Road;

/// <summary>Gets a player into a club without the village's lessons.</summary>
internal static class ClubMember
{
    public const string Chat = "Club Chat/panel/tray";

    public static void Join(RoadPlayer player)
    {
        string? club = null;
        ClubsOperationManager.Inst.GetRecommendedClubs_ClubEntry_JoinNow(3, (found, _) => club = found!.clubs![0].clubId);
        player.StepUntil("there are clubs", () => club != null);
        ClubsOperationManager.Inst.JoinClub(club!, null, static (_, _) => { });
        player.StepUntil("the club's chat is there", () => player.Find(Chat) != null);
    }
}
