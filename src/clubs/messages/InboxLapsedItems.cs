/// <summary>The player was away for so long that his club has given his place to somebody else. He gets a way back, or another club.</summary>
public class InboxClubLapsedMemberRemovedUIController : InboxClubLetterItem
{
    private const HOKU.Topic Topic = HOKU.Topic.CLUB_LAPSED_MEMBER_REMOVAL;

    private WayBack way;

    private static IClubAnalytics Analytics => Services.Of<IClubAnalytics>();

    protected override void SetText()
    {
        var letter = _msg;
        title.OrNull()?.Text = Fill("lpr_inbox_player_removed_title", letter.GetClubName());
        Offer(WayBack.FindNew);
        Clubs.GetClubByClubId(letter.GetClubId() ?? "", (club, error) =>
        {
            if (error != null)
                HOKU.Error($"Get club error {error.code}: {error.message}", Topic);
            if (!this.Exists() || _msg != letter || club == null)
                return;
            Offer(ClubLapsedMemberReturnedController.WayBackTo(club));
            Analytics.ClubLprMemberKickedDialogViewed(club.clubId, $"{(int)way}");
        });
    }

    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        var (letter, chosen) = (_msg, way);
        if (!DemandClubLevel())
            return;
        if (chosen == WayBack.Rejoin)
            AskToLeaveFor(letter.GetClubId(), () => Go(letter, chosen));
        else
            Go(letter, chosen);
    }

    private void Go(InboxMessageModel letter, WayBack chosen)
    {
        if (!TryBegin(letter))
            return;
        var club = letter.GetClubId() ?? "";
        switch (chosen)
        {
            case WayBack.Rejoin:
                Analytics.ClubLprMemberKickedDialogRejoinClicked(club);
                Clubs.JoinClub(club, null, (joined, error) => Finish(letter, joined == null ? error ?? new ClubsOperationError() : null, EnterClub));
                break;
            case WayBack.Ask:
                Analytics.ClubLprMemberKickedDialogRequestJoinClicked(club);
                Clubs.RequestJoinClub(PlayerData.GetPlayerData().playerName ?? "", club, null, "lapsed_return_dialog",
                    (_, error) => Finish(letter, error, () => Dialogs.Alert(letter.GetClubName() ?? "", "fc_invite_sent_title")));
                break;
            default:
                Analytics.ClubLprMemberKickedDialogFindClicked(club);
                InboxUIController.Inst.OrNull()?.OnCloseButtonClick();
                ClubEntryControllerProvider.LoadAndCall(static entry => entry?.Show(), false, true);
                Delete(letter);
                break;
        }
    }

    private void Offer(WayBack offered)
    {
        way = offered;
        Write(text, offered switch
        {
            WayBack.Rejoin => "lpr_inbox_player_removed_rejoin",
            WayBack.Ask => "lpr_inbox_player_removed_ask",
            _ => "lpr_inbox_player_removed_find_new",
        });
        Write(okBtnText, offered switch
        {
            WayBack.Rejoin => "lpr_dialog_returned_option_rejoin",
            WayBack.Ask => "lpr_dialog_returned_option_request_invite",
            _ => "lpr_dialog_returned_option_find_new",
        });
    }

    private void Finish(InboxMessageModel letter, ClubsOperationError? error, Action next)
    {
        if (error == null)
        {
            next();
            Delete(letter);
            return;
        }
        HOKU.Error($"Join club error {error.code}: {error.message}", Topic);
        Dialogs.Alert("error", "error_unexpected_msg");
        End(letter);
    }
}

/// <summary>What those who lead a club hear of members who stay away. The sign for more explains how that goes.</summary>
public abstract class InboxClubCareItem : InboxClubLetterItem
{
    protected static ClubLprCfg? Rules => Services.Of<IClubLpr_CfgDb_Wrapper>().GetConfig(ClubsCachedDataCenter.Inst.MyClub);

    protected virtual string? InfoPage => Rules?.MoreInfoUrl;

    public override void OnClickClubInfo()
    {
        ReportInfoClick(Services.Of<IClubAnalytics>());
        if (InfoPage?.Split("help:") is ["", var page])
            Services.Of<ICallHelp>().ShowPage(page);
        else
            WebPages.Open(InfoPage);
    }

    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        if (TryBegin(_msg))
            Delete(_msg);
    }

    /// <summary>Nothing can be told to a club without such rules.</summary>
    protected sealed override void SetText()
    {
        if (Rules is { } rules)
            SetText($"{rules.InactivePeriodDays}");
        else
            Write(text, "error_unexpected_msg");
    }

    /// <param name="days">For so long members may stay away.</param>
    protected abstract void SetText(string days);

    protected virtual void ReportInfoClick(IClubAnalytics analytics) => analytics.ClubLprMemberRemovedMessageMoreInfoClicked();

    protected static string NameOrGuest(string? name) => string.IsNullOrEmpty(name) ? Translate("guest_name_label") : name;
}

/// <summary>Members have lost their places.</summary>
public class InboxClubLapsedMembersRemovedUIController : InboxClubCareItem
{
    protected override void SetText(string days)
    {
        var names = (_msg.GetCSMsgData("userNames") as IEnumerable<object?> ?? []).Select(static name => NameOrGuest(name as string)).ToArray();
        portrait.OrNull()?.SetSpriteById((_msg.GetCSMsgData("picIds") as IEnumerable<object?>)?.FirstOrDefault() as string);
        InlinePicText.DrawLocalizedText(text, Fill(names.Length == 1 ? "lpr_inbox_club_removed_body_singular" : "lpr_inbox_club_removed_body_plural", List(names), days));
    }

    /// <summary>All names, with a word between the last two.</summary>
    private static string List(string[] names) => names.Length < 2 ? string.Concat(names)
        : Fill("lpr_inbox_names_2", string.Join(", ", names[..^1]), names[^1]);
}

/// <summary>A member is about to lose his place. Whoever leads the club can keep it for him.</summary>
public class InboxClubMemberLapsedUIController : InboxClubCareItem
{
    protected override void SetText(string days) =>
        InlinePicText.DrawLocalizedText(text, Fill("lpr_inbox_flagged_body", NameOrGuest(_msg.GetUserName()), days));

    protected override void ReportInfoClick(IClubAnalytics analytics) => analytics.ClubLprMemberFlaggedMessageMoreInfoClicked();

    protected override void OnClickAcceptSubCtrl()
    {
        var (letter, member) = (_msg, _msg.GetUserId() ?? "");
        if (!TryBegin(letter))
            return;
        Services.Of<IClubAnalytics>().ClubLprMemberFlaggedMessageDoNotRemoveClicked(member);
        Clubs.SnoozeLapsedMember(member, (_, error) =>
        {
            if (error == null)
            {
                Delete(letter);
                return;
            }
            HOKU.Error("failed to snooze member", HOKU.Topic.CLUB_LAPSED_MEMBER_REMOVAL, $"{error.code}: {error.message}");
            Dialogs.Alert("error", "error_unexpected_msg");
            End(letter);
        });
    }
}

/// <summary>Who begins to lead a club hears how it keeps its places filled.</summary>
public class InboxClubManagingInfoUIController : InboxClubCareItem
{
    protected override string? InfoPage => Rules?.ManagementInfoUrl;

    protected override void SetText(string days) => Write(text, "lpr_inbox_managing_body");
}
