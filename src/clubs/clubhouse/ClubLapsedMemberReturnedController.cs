using System.Collections;
using System.Globalization;

/// <summary>Welcomes back whom his club has let go for staying away, and offers the way there again or to another club.</summary>
[CanUnloadPrefabInstance]
public class ClubLapsedMemberReturnedController : UIBaseModalDialogController
{
    private const HOKU.Topic Topic = HOKU.Topic.CLUB_LAPSED_MEMBER_REMOVAL;

    public Label? lblTitle;
    public Label? lblBody;
    public Label? lblOption0;
    public Label? lblOption1;
    public GameObject? objOption0;
    public GameObject? objOption1;
    public Image? crest;

    private ClubModel _clubKickedFrom = new();
    private string? _lapsedMsgId;
    private Action? _action0;
    private Action? _action1;
    private bool hasChosen;

    private static IClubAnalytics Analytics => Services.Of<IClubAnalytics>();

    private static IGenericDialogManager Dialogs => Services.Of<IGenericDialogManager>();

    private string ClubId => _clubKickedFrom.clubId;

    /// <summary>Whether a letter in the inbox tells of it.</summary>
    public static bool IsReturnedLapsedClubMember(ClubModel? curClub, out string? clubId, out string? lapsedMsgId)
    {
        var letter = curClub != null ? null
            : InboxManager.Inst.MsgItems.OfType<InboxMessageModel>().FirstOrDefault(static letter => letter.type == InboxMessageModel.TYPE_CLUB_LAPSED);
        (clubId, lapsedMsgId) = (letter?.GetClubId(), letter?.msgId);
        return letter != null;
    }

    /// <param name="callback">Told whether the dialog shows.</param>
    public static void ShowDialog(string? clubId, string? lapsedMsgId, Action<bool>? callback) => ClubsOperationManager.Inst.GetClubByClubId(clubId ?? "", (club, error) =>
    {
        if (error != null || club == null)
        {
            HOKU.Error(error != null ? $"Get club error {error.code}: {error.message}" : $"lapsed member returned dialog failed to get club {clubId}", Topic);
            callback?.Invoke(false);
            return;
        }
        LoadAndCall(club, lapsedMsgId, dialog =>
        {
            dialog?.Show();
            callback?.Invoke(dialog != null);
        }, true, true);
    });

    public static void LoadAndCall(ClubModel kickedFromClub, string? lapsedMsgId, Action<ClubLapsedMemberReturnedController?> action, bool callOnFailure, bool activityIndicator) =>
        Sole<ClubLapsedMemberReturnedController>.Use(dialog =>
        {
            if (dialog != null)
                (dialog._clubKickedFrom, dialog._lapsedMsgId) = (kickedFromClub, lapsedMsgId);
            action(dialog);
        }, callOnFailure, activityIndicator);

    public static WayBack WayBackTo(ClubModel club) =>
        club.membership != ClubModel.Membership_Public ? WayBack.Ask : club.memberCount >= ClubModel.MAX_NUM_CLUB_MEMBER ? WayBack.FindNew : WayBack.Rejoin;

    /// <summary>Wired to the first button.</summary>
    public void Option0Clicked() => Choose(_action0);

    /// <summary>Wired to the second button.</summary>
    public void Option1Clicked() => Choose(_action1);

    /// <summary>Wired to the close button. Who doesn't want back isn't asked again.</summary>
    public void CloseClicked()
    {
        RemoveLetter();
        Hide();
    }

    /// <summary>The back button leaves the letter with the way back in the inbox.</summary>
    public override void HideDialog() => Hide();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Sole<ClubLapsedMemberReturnedController>.Claim(this))
            MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<ClubLapsedMemberReturnedController>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        hasChosen = false;
        var way = WayBackTo(_clubKickedFrom);
        var (more, option) = way switch
        {
            WayBack.Rejoin => ("", "lpr_dialog_returned_option_rejoin"),
            WayBack.Ask => (" " + Translate("lpr_dialog_returned_body_B"), "lpr_dialog_returned_option_request_invite"),
            _ => (" " + Translate("lpr_dialog_returned_body_C"), "lpr_dialog_returned_option_find_new"),
        };
        lblTitle!.Text = Translate("lpr_dialog_returned_title");
        lblBody!.Text = string.Format(CultureInfo.CurrentCulture, Translate("lpr_dialog_returned_body_A"), ChatTexts.Plain(_clubKickedFrom.name)) + more;
        lblOption0!.Text = Translate(option);
        lblOption1!.Text = Translate("lpr_dialog_returned_option_find_new");
        objOption1!.SetActive(way != WayBack.FindNew);
        crest!.Sprite = ClubIconData.Inst.OrNull()?.FindSprite(_clubKickedFrom.iconId);
        (_action0, _action1) = (way switch { WayBack.Rejoin => Rejoin, WayBack.Ask => RequestInvitation, _ => FindNewClub }, FindNewClub);
        Analytics.ClubLprMemberKickedDialogViewed(ClubId, $"{(int)way}");
    }

    private static string Translate(string key) => Text.Inst.TranslateIfContains(key);

    private void Choose(Action? action)
    {
        if (hasChosen)
            return;
        hasChosen = true;
        ScreenTrackingController.SkipHideNotifyUntilNextShow();
        UpdateMgr.Inst.StartSequence(HideAndCall(action));
    }

    private IEnumerator HideAndCall(Action? action)
    {
        yield return WaitHide();
        action?.Invoke();
        RemoveLetter();
    }

    private void FindNewClub()
    {
        Analytics.ClubLprMemberKickedDialogFindClicked(ClubId);
        ClubEntryControllerProvider.LoadAndCall(static entry => entry?.Show(), false, true);
    }

    private void Rejoin()
    {
        Analytics.ClubLprMemberKickedDialogRejoinClicked(ClubId);
        ClubsOperationManager.Inst.JoinClub(ClubId, null, static (club, error) =>
        {
            if (error == null && club != null)
                ClubArrival.Lead(ClubMainScreenEntranceSource.LapsedMemberRemoval);
            else
                Fail(error != null ? $"Join club error {error.code}: {error.message}" : "Join club error unable to join");
        });
    }

    private void RequestInvitation()
    {
        Analytics.ClubLprMemberKickedDialogRequestJoinClicked(ClubId);
        var name = _clubKickedFrom.name;
        ClubsOperationManager.Inst.RequestJoinClub(PlayerData.GetPlayerData().playerName ?? "", ClubId, null, "lapsed_return_dialog", (_, error) =>
        {
            if (error != null)
                Fail($"lapsed send invite {error.code}: {error.message}");
            else
                Tell(name, "fc_invite_sent_title");
        });
    }

    private static void Fail(string report)
    {
        HOKU.Error(report, Topic);
        Tell("error", "error_unexpected_msg");
    }

    private static void Tell(string title, string message)
    {
        Dialogs.Alert(title, message);
        ScreenTrackingController.UndoSkipHideNotify();
    }

    private void RemoveLetter()
    {
        if (!string.IsNullOrEmpty(_lapsedMsgId))
            InboxManager.Inst.MsgMgr.DeleteMsgById(_lapsedMsgId, static (_, _) => InboxManager.Inst.Refresh());
    }
}
