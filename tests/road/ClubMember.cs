namespace Tests.Road;

/// <summary>Gets a player into a club without the village's lessons.</summary>
internal static class ClubMember
{
    public const string Chat = "Club Chat/panel/tray";

    /// <param name="club">Or else the first that is recommended.</param>
    /// <returns>Its id.</returns>
    public static string Join(RoadPlayer player, string? club = null)
    {
        if (club == null)
            ClubsOperationManager.Inst.GetRecommendedClubs_ClubEntry_JoinNow(3, (found, _) => club = found!.clubs![0].clubId);
        player.StepUntil("there are clubs", () => club != null);
        ClubsOperationManager.Inst.JoinClub(club!, null, static (_, _) => { });
        player.StepUntil("the club's chat is there", () => player.Find(Chat) != null);
        return club!;
    }
}
