using System.Globalization;

/// <summary>A letter about clubs. Whatever it offers is done once, however long the answer takes and however often the list is filled anew.</summary>
public abstract class InboxClubLetterItem : InboxListItemChildUi
{
    private static readonly HashSet<string> underWay = [];

    /// <summary>Only letters that somebody wrote have one.</summary>
    [OptionalReference]
    public UserPortraitUIController? portrait;

    protected InboxMessageModel _msg = null!;

    static InboxClubLetterItem() => Locator.AddReset(underWay.Clear);

    protected static ClubsOperationManager Clubs => ClubsOperationManager.Inst;

    protected static IGenericDialogManager Dialogs => Services.Of<IGenericDialogManager>();

    /// <summary>The list of letters to a club, if the row lies there and not in the player's own inbox.</summary>
    protected ClubInboxScrollDelegate? ClubInbox => GameObject.GetComponentInParent<ClubInboxScrollDelegate>(true);

    protected static string UserId => PlayerData.GetPlayerData().userId ?? "";

    public override void Init(IInboxMsgModel data)
    {
        _msg = (InboxMessageModel)data;
        portrait.OrNull()?.SetSpriteById(_msg.GetUserPicId(), fbId: _msg.GetUserFbId());
        SetInteractable(!underWay.Contains(Id(_msg)));
        SetText();
    }

    /// <summary>Wired to the letter's sign for more about the club.</summary>
    public virtual void OnClickClubInfo() => ShowClub(_msg.GetClubId());

    protected abstract void SetText();

    protected override void OnCreated()
    {
        base.OnCreated();
        Part<BetterButton>("info")?.onClicked.Add(OnClickClubInfo);
        Part<BetterButton>("niche")?.onClicked.Add(ShowSender);
    }

    protected override void OnClickRejectSubCtrl()
    {
        base.OnClickRejectSubCtrl();
        if (TryBegin(_msg))
            Reject(_msg);
    }

    protected virtual void Reject(InboxMessageModel letter) => Delete(letter);

    protected static string Fill(string key, params object?[] values) => string.Format(CultureInfo.CurrentCulture, Translate(key), values);

    protected static void ShowClub(string? clubId)
    {
        if (!string.IsNullOrEmpty(clubId))
            Clubs.GetClubByClubId(clubId, static (club, _) =>
            {
                if (club != null)
                    ClubInfoUIController.LoadAndCall(info => Show(info, club), false, true);
            });
    }

    /// <summary>Who has not come far enough hears from which level on there are clubs.</summary>
    protected static bool DemandClubLevel()
    {
        var isAllowed = ClubHudButtonController.CheckClubLevelLimit();
        if (!isAllowed)
            ClubHudButtonController.ShowClubLevelLimitDialog();
        return isAllowed;
    }

    /// <summary>Nobody leaves his club for another one without being asked. Who has none, goes at once.</summary>
    protected static void AskToLeaveFor(string? clubId, Action agreed)
    {
        if (string.IsNullOrEmpty(Clubs.GetMyCachedClubIdWithoutNetworkCall()))
        {
            agreed();
            return;
        }
        Clubs.GetClubByClubId(clubId ?? "", (club, error) =>
        {
            if (club == null)
                Dialogs.Alert(error!.alertTitle, error.alertMessage);
            else
                Dialogs.Confirm(ClubsText.CLUB_LEAVE_JOIN_TITLE, Fill(ClubsText.CLUB_LEAVE_JOIN_MSG, club.name), callback_: isSure =>
                {
                    if (isSure)
                        agreed();
                }, isMessageTranslated: true);
        });
    }

    protected static void EnterClub()
    {
        InboxUIController.Inst.OrNull()?.OnCloseButtonClick();
        ClubArrival.Lead(ClubMainScreenEntranceSource.Inbox);
    }

    private static void Show(ClubInfoUIController? info, ClubModel club)
    {
        if (!info.Exists())
            return;
        (info.m_Club, info.m_Perk, info.m_Rank) = (club, null, -1);
        info.infoCfg = new ClubInfoUIController.ShowCfg { isShowJoinBtn = false, source = "inbox" };
        info.Show();
    }

    /// <summary>False if an answer to this letter is still awaited. End or Delete ends it.</summary>
    protected bool TryBegin(InboxMessageModel letter)
    {
        if (!underWay.Add(Id(letter)))
            return false;
        SetInteractable(false);
        InitializeClickActivity();
        return true;
    }

    protected void End(InboxMessageModel letter)
    {
        underWay.Remove(Id(letter));
        if (!IsShowing(letter))
            return;
        MarkClickActivityFinished();
        SetInteractable(true);
    }

    protected void Delete(InboxMessageModel letter, Action? deleted = null)
    {
        if (ClubInbox is { } club)
        {
            End(letter);
            club.DeleteMessage(letter, true);
            return;
        }
        InboxManager.Inst.MsgMgr.DeleteMsgByModel(letter, (_, _) =>
        {
            End(letter);
            deleted?.Invoke();
            RemoveRow(letter);
        });
    }

    /// <summary>By then the row may serve another letter.</summary>
    protected bool IsShowing(InboxMessageModel letter) => this.Exists() && GameObject.ActiveInHierarchy && Id(_msg) == Id(letter);

    /// <summary>A letter without a name is signed with the one that its sender has now.</summary>
    protected void SetTitle(string? name, string? facebookId, string? userId, Func<string, string>? sign = null)
    {
        var letter = _msg;
        if (!string.IsNullOrEmpty(name))
            Sign(name);
        else
            ProfilePageData.Inst.OrNull()?.GetPlayerName(Sign, facebookId, userId);

        void Sign(string found)
        {
            if (this.Exists() && _msg == letter)
                title.OrNull()?.Text = sign?.Invoke(found) ?? found;
        }
    }

    private static string Id(InboxMessageModel letter) => letter.msgId ?? "";

    private void ShowSender()
    {
        if (_msg.GetUserId() is { Length: > 0 } sender)
            PlayerProfileSpawner.SpawnProfile(PlayerProfileShowCfg.Of(_msg.GetUserFbId(), sender, PlayerProfileSource.ClubInbox));
    }

    private void SetInteractable(bool isFree)
    {
        okBtn.OrNull()?.Interactable = isFree;
        cancelBtn.OrNull()?.Interactable = isFree;
    }
}
