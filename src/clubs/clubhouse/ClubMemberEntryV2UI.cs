using System.Globalization;

/// <summary>A member in the list of his club.</summary>
public class ClubMemberEntryV2UI : Component
{
    /// <summary>Who has been away longer counts as away that long and more.</summary>
    private const int MostDays = 30;

    public Label? rankTextUI;
    public Label? nameTextUI;
    public Label? roleTextUI;
    public Label? idleTextUI;
    public Label? contributionTextUI;
    public Label? tributeNumTextUI;

    /// <summary>The sign of the perk on which he works.</summary>
    public Image? helpingPerkImgUI;
    public UserPortraitUIController? userPortrait;
    public GameObject? organizerHeaddressGO;
    public Image? bgWoodImg;
    public Color selfColor = Color.white;
    public GameObject? clubMVPBackgroundGO;

    /// <summary>Whether he has tapped the club's free gift.</summary>
    public GameObject? giftGO;
    public GameObject? checkMarkGO;

    /// <summary>Whether he has given to the club's quest all that one may give.</summary>
    public GameObject? clubQuestMaxGO;
    public GameObject? clubQuestMaxCheckmarkGO;

    private ClubMemberList list = null!;
    private ClubMemberModel member = null!;

    public string UserId => member.userId;

    public void SetClubMember(ClubMemberList list, ClubMemberModel member, ClubModel club, int rank)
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
        if (ClubMVPCfg.Inst is { clubMVPFeatureEnabled: true } && member.clubMVPPlayerData is { lifetimeClubMVPCount: > 0 and var times })
            roleTextUI.Text += " - " + string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains("club_mvp_roletag_times_mvp"), times);
        organizerHeaddressGO!.SetActive(role == ClubModel.Role.Owner);
        idleTextUI!.Text = isMe ? Text.Inst.TranslateIfContains(ClubsText.IDLE_TIME_ACTIVE)
            : SinceLastSeen(member.lastUpdate);
        contributionTextUI!.Text = member.totalContribution.ToString("N0", CultureInfo.InvariantCulture);
        tributeNumTextUI!.Text = member.tributeNum.ToString(CultureInfo.InvariantCulture);
        SetPortrait(member.picId);
        if (isMe)
            bgWoodImg!.Color = selfColor;
    }

    public void RefreshCurrentPlayerProfile()
    {
        var player = PlayerData.GetPlayerData();
        nameTextUI!.Text = string.IsNullOrWhiteSpace(player.playerName) ? ProfilePageData.GuestName : player.playerName;
        SetPortrait(player.picId);
    }

    /// <summary>Without a choice, or when it is full, he works on the club's next one.</summary>
    public void UpdatePerkInfo(ClubPerksModel? perks)
    {
        helpingPerkImgUI!.GameObject.SetActive(perks is { perksInfo.Length: > 0 });
        if (perks is not { perksInfo.Length: > 0 })
            return;
        var helped = perks.GetPerkModelById(member.helpPerkId);
        helpingPerkImgUI.Sprite = PerkNumeralData.Inst?.FindSprite(perks, helped is { IsComplete: false } ? helped : perks.GetPerkModelById(perks.DefaultHelpPerkId));
    }

    public void SetClubMvpBackground(bool enable) => clubMVPBackgroundGO!.SetActive(enable);

    public void SetFreeGiftMark(bool check)
    {
        giftGO!.SetActive(true);
        checkMarkGO!.SetActive(check);
    }

    public void SetMaxedClubQuestCheckmark(bool check)
    {
        clubQuestMaxGO!.SetActive(true);
        clubQuestMaxCheckmarkGO!.SetActive(check);
    }

    /// <summary>Wired to the row.</summary>
    public void OnClicked() => list.OnMemberClicked(member);

    private static string SinceLastSeen(string time)
    {
        if (!TimeUtils.TryGetDateTimeFromString(time, out var lastSeen, TimeUtils.DefaultTimeZone.UTC))
            return "unknown";
        return (CurrentTime.NowUTC() - lastSeen).TotalDays < MostDays ? Services.Of<IPlayerIdleTextFormatter>().GetTextForIdleTime(lastSeen)
            : string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains(ClubsText.IDLE_TIME_DAYS), MostDays + "+");
    }

    private void SetPortrait(string? picId) => userPortrait!.SetSpriteById(picId, fbId: member.facebookId,
        enableCrown: Services.Of<IClubMVPTrackerService>().IsUserAClubMVP(member.clubMVPPlayerData), enableSeaStar: Services.Of<IClubSeasonalEventManager>().IsCurrentSeaStar(member));
}
