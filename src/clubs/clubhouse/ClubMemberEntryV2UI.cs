using System.Globalization;

/// <summary>A member in the list of his club.</summary>
public class ClubMemberEntryV2UI : Component
{
    public Label? rankTextUI;
    public Label? nameTextUI;
    public Label? roleTextUI;
    public Label? idleTextUI;
    public Label? contributionTextUI;
    public UserPortraitUIController? userPortrait;
    public GameObject? organizerHeaddressGO;
    public Image? bgWoodImg;
    public Color selfColor = Color.white;

    private ClubInfoUIController list = null!;
    private ClubMemberModel member = null!;

    public void SetClubMember(ClubInfoUIController list, ClubMemberModel member, ClubModel club, int rank)
    {
        (this.list, this.member) = (list, member);
        var isMe = member.userId == PlayerData.GetPlayerData().userId;
        var role = club.GetRole(member.userId);
        rankTextUI!.Text = rank.ToString(CultureInfo.InvariantCulture);
        nameTextUI!.Text = member.Name;
        roleTextUI!.Text = Text.Inst.TranslateIfContains(role switch
        {
            ClubModel.Role.Owner => ClubsText.CLUB_OWNER,
            ClubModel.Role.Coordinator => ClubsText.CLUB_CO_LEADER,
            _ => ClubsText.CLUB_MEMBER,
        });
        organizerHeaddressGO!.SetActive(role == ClubModel.Role.Owner);
        idleTextUI!.Text = isMe ? Text.Inst.TranslateIfContains(ClubsText.IDLE_TIME_ACTIVE)
            : Services.Of<IPlayerIdleTextFormatter>().GetTextForIdleTime(ClubBulletinModel.GetDateTimeFromString(member.lastUpdate));
        contributionTextUI!.Text = member.totalContribution.ToString("N0", CultureInfo.InvariantCulture);
        userPortrait!.SetSpriteById(member.picId, fbId: member.facebookId, enableCrown: Services.Of<IClubMVPTrackerService>().IsUserAClubMVP(member.clubMVPPlayerData));
        if (isMe)
            bgWoodImg!.Color = selfColor;
    }

    /// <summary>Wired to the row.</summary>
    public void OnClicked() => list.OnMemberClicked(member);
}
