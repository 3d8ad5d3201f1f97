/// <summary>Around the fire sit those who give most these days, and the player.</summary>
public class ClubCampfire : Component
{
    public CampfireSeat[] seats = [];

    private CoroutineHandle? again;

    /// <summary>New ones come, and the others go on giving. Whom the player himself lets in or sends away in the clubhouse, he sees at once.</summary>
    protected override void OnFirstStep()
    {
        this.Follow(Following.Minute, () => CallTogether(true));
        this.Follow(static () => ClubsCachedDataCenter.Inst.MyClub?.memberCount, () => CallTogether(true));
    }

    protected override void OnEnabled() => CallTogether(false);

    private void CallTogether(bool anew) => ClubsOperationManager.Inst.GetClubByUserId(UserId, (club, _) =>
    {
        if (club != null)
            ClubsOperationManager.Inst.GetMemberList(club.clubId, Seat, forceFetch: anew);
        else
            Seat(null, null);
    });

    private static string UserId => PlayerData.GetPlayerData().userId ?? "";

    private void Seat(ClubMemberModel[]? members, ClubsOperationError? error)
    {
        if (!this.Exists())
            return;
        again?.Stop();
        if (members == null)
        {
            again = this.AskAgain(() => CallTogether(true));
            return;
        }
        var best = members.Order().ToList();
        var me = best.Find(static member => member.userId == UserId);
        // The best seats are taken first; the last one is kept free for the player.
        var sitting = best.Where(member => member != me).Take(me == null ? seats.Length : seats.Length - 1).Append(me).OfType<ClubMemberModel>().ToList();
        for (var i = 0; i < seats.Length; i++)
            seats[i].Take(i < sitting.Count ? sitting[i] : null);
    }
}

/// <summary>A log by the fire, and who sits on it.</summary>
public class CampfireSeat : Component
{
    public UserPortraitUIController? portrait;
    public Label? nameLabel;
    public GameObject? points;
    public Label? pointsLabel;

    private ClubMemberModel? member;

    public void Take(ClubMemberModel? member)
    {
        this.member = member;
        GameObject.SetActive(member != null);
        if (member == null)
            return;
        portrait!.SetSpriteById(member.picId, enableCrown: Services.Of<IClubMVPTrackerService>().IsUserAClubMVP(member.clubMVPPlayerData));
        nameLabel!.Text = member.Name;
        points!.SetActive(member.totalContribution > 0);
        pointsLabel!.Text = "+" + member.totalContribution.Grouped();
    }

    /// <summary>Wired to the portrait.</summary>
    public void OnClicked()
    {
        if (member != null)
            PlayerProfileSpawner.SpawnProfile(PlayerProfileShowCfg.Of(member.facebookId, member.userId, PlayerProfileSource.ClubInfo));
    }
}
