using System.Globalization;

/// <summary>Who a member of one's own club is. Leaders can give him more to say, or less, or send him away.</summary>
public class ClubMemberActions : Component
{
    private const string Report = "clubs_main_ui";

    public Label? memberNameTextUI;
    public Label? memberSinceTextUI;
    public Label? memberPointsTextUI;
    public Label? memberPromoteTextUI;
    public GameObject? memberPromoteBtn;
    public GameObject? memberDemoteBtn;
    public GameObject? memberRemoveBtn;
    public FriendCenterProfileButtonView? memberAddFriendBtn;

    private ClubMemberList list = null!;
    private ClubModel club = null!;
    private ClubMemberModel member = null!;

    private static ClubsOperationManager Clubs => ClubsOperationManager.Inst;

    private static IGenericDialogManager Dialogs => Services.Of<IGenericDialogManager>();

    private static string UserId => PlayerData.GetPlayerData().userId ?? "";

    private bool MakesLeader => club.IsOwner(UserId) && club.IsCoordinator(member.userId);

    private bool IsBelowMe => member.userId != UserId && (club.IsOwner(UserId) || club.IsCoordinator(UserId) && !club.IsLeader(member.userId));

    public void Show(ClubMemberList list, ClubModel club, ClubMemberModel member)
    {
        (this.list, this.club, this.member) = (list, club, member);
        GameObject.SetActive(true);
        memberNameTextUI!.Text = member.Name;
        memberSinceTextUI!.Text = Said("club_member_since",
            TimeUtils.GetAbbreviatedMonthYear(TimeUtils.GetDateTimeFromString(member.joinTime, TimeUtils.DefaultTimeZone.UTC)));
        memberPointsTextUI!.Text = Said("club_member_points", member.lifetimeContribution.ToString("N0", CultureInfo.InvariantCulture));
        memberAddFriendBtn!.Init(new DatastoreFriendProfileModel
        {
            playerId = member.userId, fbId = member.facebookId, picId = member.picId, displayName = member.Name,
        });
        memberPromoteTextUI!.Text = Text.Inst.TranslateIfContains(MakesLeader ? ClubsText.PROMOTE_LABEL : ClubsText.PROMOTE_CO_LABEL);
        memberPromoteBtn!.SetActive(IsBelowMe);
        memberDemoteBtn!.SetActive(MakesLeader);
        memberRemoveBtn!.SetActive(IsBelowMe);
    }

    /// <summary>Wired to what lies around it.</summary>
    public void Hide() => GameObject.SetActive(false);

    /// <summary>Wired to its button, as all that follow.</summary>
    public void OnProfileButtonClicked()
    {
        Hide();
        PlayerProfileSpawner.SpawnProfile(PlayerProfileShowCfg.Of(member.facebookId, member.userId, PlayerProfileSource.InfoBubble));
    }

    public void OnPromoteButtonClicked()
    {
        if (MakesLeader)
            Ask("promote", ClubsText.PROMOTE_LABEL, ClubsText.PROMOTE_MEMBER_CONFIRM, () => Clubs.PromoteMember(member.userId,
                Take("promote", ClubsText.GENERAL_CLUB_SUCCESS_TITLE, ClubsText.CLUB_PROMOTION_SUCCESS)));
        else
            Ask("promote_co", ClubsText.PROMOTE_CO_LABEL, ClubsText.PROMOTE_MEMBER_CO_CONFIRM, () => Clubs.PromoteCoordinator(member.userId,
                Take("promote_co", ClubsText.PROMOTE_CO_SUCCESS_TITLE, ClubsText.CLUB_CO_PROMOTION_SUCCESS)));
    }

    public void OnDemoteButtonClicked() => Ask("demote", ClubsText.DEMOTE_LABLE, ClubsText.DEMOTE_CO_CONFIRM, () => Clubs.RevokeCoordinator(member.userId,
        Take("demote", ClubsText.DEMOTE_SUCCESS_TITLE, ClubsText.CLUB_DEMOTION_SUCCESS)));

    public void OnRemoveButtonClicked() => Ask("kick", ClubsText.KICK_LABEL, ClubsText.KICK_MEMBER_CONFIRM, () =>
    {
        var (waiting, news) = (new ActivityIndicator(), Named(ClubsText.CLUB_KICK_SUCCESS));
        Clubs.KickMember(member.userId, (members, error) =>
        {
            waiting.Dispose();
            if (Tell("kick", ClubsText.DEMOTE_SUCCESS_TITLE, news, error))
                list.UpdateClub(club, members);
        });
    });

    private static string Said(string key, string value) => string.Format(Text.Inst.TranslateIfContains(key), value);

    private string Named(string key) => Said(key, member.Name);

    private void Send(string what, string? code = "") => UIAnalyticHelper.SendLegacyUIEvent(Report, what, member.userId, code, member.clubId);

    private void Ask(string what, string title, string question, Action act)
    {
        Hide();
        Send(what + "_clicked");
        Dialogs.Confirm(title, Named(question), "Yes", "No", isSure =>
        {
            Send(what + (isSure ? "_yes" : "_no"));
            if (isSure)
                act();
        }, type_: DialogType.ALERT);
    }

    /// <summary>The sheet may show somebody else when the answer comes.</summary>
    private Action<ClubModel?, ClubsOperationError?> Take(string what, string title, string message)
    {
        var news = Named(message);
        return (changed, error) =>
        {
            if (Tell(what, title, news, error) && changed != null)
                list.UpdateClub(changed);
        };
    }

    /// <summary>Answers whether it worked and the list still shows.</summary>
    private bool Tell(string what, string title, string news, ClubsOperationError? error)
    {
        Send(what + (error == null ? "_success" : "_failed"), error?.code);
        if (error == null)
        {
            Dialogs.Alert(title, news);
            return list.Exists() && list.IsShowing;
        }
        var isKick = what == "kick";
        var reason = error.code switch
        {
            ZOZNetworkError.NOT_FOUND => ClubsText.CLUB_MEMBER_CLUB_MISMATCH,
            ZOZNetworkError.CLUB_MEMBER_MIS when !isKick => ClubsText.CLUB_MEMBER_CLUB_MISMATCH,
            ZOZNetworkError.AUTH_FAIL => isKick ? ClubsText.CLUB_AUTH_FAIL_KICK : ClubsText.CLUB_AUTH_FAIL_PROMOTE,
            ZOZNetworkError.INVALID_TARGET when !isKick => ClubsText.CLUB_PROMOTE_INVALID,
            ZOZNetworkError.LIMIT_REACHED when isKick => ClubsText.CLUB_KICK_LIMIT_BODY,
            _ => null,
        };
        if (reason == null)
            HOKU.Error($"{(isKick ? "Kick" : what == "demote" ? "Demote" : "Promoting")} a member error {error.message}", HOKU.Topic.CLUBS);
        Dialogs.Alert(reason == ClubsText.CLUB_KICK_LIMIT_BODY ? ClubsText.CLUB_KICK_LIMIT_TITLE : error.alertTitle, reason ?? error.alertMessage);
        return false;
    }
}
