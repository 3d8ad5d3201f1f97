/*
 * Draws one place in the relay list and keeps its timer going. Init stores the relay together with
 * its status, and the rest works from that pair: ShowChallenge sets texts, buttons, round and
 * progress, OnStep runs the timer, and the button handlers choose their request by it. The status
 * is a snapshot, so a change shows when Init runs again; OnStep calls it by itself when a running
 * relay expires. A null relay shows the empty place with the count of relays.
 */
using System.Globalization;
using static FriendChallengeUIManager;

/// <summary>One relay in the list: what it needs now, and the buttons for it. Without a relay it begins a new one.</summary>
public partial class CoOpChallenge_Slot_View : Component
{
    /// <summary>
    /// Less than this left gives the timer its warning color: 1:59:59 warns, exactly 2:00:00
    /// doesn't.
    /// </summary>
    private static readonly TimeSpan Hurry = TimeSpan.FromHours(2);

    /// <summary>What the friend is said to do, and what the player can answer.</summary>
    private static readonly Dictionary<UIStatus, (string Message, string Confirm, bool CanCancel)> Looks = new()
    {
        [UIStatus.PENDING_RESPONSE] = ("fc_waiting_on_accept_msg", "", true),
        [UIStatus.PENDING_ACCEPTION] = ("fc_accept_request_msg", "fc_accept_btn_label", true),
        [UIStatus.CANCELED] = ("fc_unavailable_to_start_msg", "fc_dismiss_btn_label", false),
        [UIStatus.REJECTED] = ("fc_unavailable_to_start_msg", "fc_dismiss_btn_label", false),
        [UIStatus.EXPIRED] = ("fc_failed_msg", "fc_dismiss_btn_label", false),
        [UIStatus.COMPLETE] = ("fc_collect_msg", "fc_collect_btn_label", false),
        [UIStatus.COMPLETE_EXPIRED] = ("fc_collect_msg", "fc_collect_btn_label", false),
        [UIStatus.PENDING_SERVER_RESULT] = ("fc_results_pending_msg", "", false),
    };

    public GameObject? normalSlotGrp;
    public GameObject? emptySlotGrp;
    public Label? challengeCounterTxt;
    public Label? msgTxt;
    public UserPortraitUIController? friendPortrait;
    public Label? playerNameTxt;
    public BetterButton? confirmButton;
    public Label? confirmButtonTxt;
    public Image? confirmButtonImage;

    /// <summary>For what invites, for what goes on, and for what ends.</summary>
    public Sprite[] confirmSprites = [];
    /// <summary>
    /// Runs in step with confirmSprites. ShowChallenge reads index 0, 1 or 2 from both, so each
    /// needs three entries.
    /// </summary>
    public Color[] confirmOutlines = [];
    public BetterButton? cancelButton;

    /// <summary>Leads to the relay while the friend plays.</summary>
    public BetterButton? enterButton;
    public GameObject? rewardImg;
    public GameObject? timerGrp;
    public Label? timerTxt;
    public Color timerNormal = Color.white;
    public Color timerWarning = Color.white;
    public Label? streakTxt;
    public GameObject? turnIndicator;
    public CoOpChallengeProgressBarView? progress;

    private IFriendChallengeModel? _challenge;
    private UIStatus _status;
    /// <summary>
    /// Seconds until the timer is next looked at; zero makes the next step do it at once.
    /// </summary>
    private float untilNextSecond;

    private static IFriendChallengeUIManager Manager => Locator.Inst.GetRequiredService<IFriendChallengeUIManager>();

    private static IFriendCenterProfilesService Profiles => Locator.Inst.GetRequiredService<IFriendCenterProfilesService>();

    /// <summary>
    /// Needs a relay, so it must not be read for the empty place.
    /// </summary>
    private string FriendId => _challenge!.GetOtherPlayerTuid(Manager.MyTuid());

    public void Init(IFriendChallengeModel? challenge)
    {
        (_challenge, _status) = (challenge, Manager.GetUIStatus(challenge));
        // A request still under way for what was shown here before no longer blocks the slot.
        isBusy = false;
        normalSlotGrp!.SetActive(challenge != null);
        emptySlotGrp!.SetActive(challenge == null);
        if (challenge == null)
            challengeCounterTxt!.Text = $"{CoOpChallengeMainScreen.CurChallenges}/{CoOpChallengeMainScreen.MaxChallenges}";
        else
            ShowChallenge(challenge);
    }

    protected override void OnStep()
    {
        // The subtraction stands last, so the countdown moves only while there is a relay and its
        // timer is shown.
        if (_challenge == null || !timerGrp!.ActiveSelf || (untilNextSecond -= Clock.Delta) > 0)
            return;
        untilNextSecond = 1;
        // The stored status still says IN_PROGRESS though the time has run out, so the whole slot
        // is drawn again with a new status.
        if (_challenge.IsExpired() && _status == UIStatus.IN_PROGRESS)
            Init(_challenge);
        else
            ShowTime(_challenge.GetRemainingTime());
    }

    private void ShowChallenge(IFriendChallengeModel challenge)
    {
        var profile = Profiles.GetProfile(FriendId);
        // An empty id means that the profile has not been loaded. It is asked for here, and the
        // slot shows what the profile holds until it is drawn again.
        if (profile.GetId() == "")
            Profiles.AddNonFriendTuidToProfilesToLoad(FriendId);
        playerNameTxt!.Text = profile.GetName();
        FriendPortrait.Show(friendPortrait, profile);

        var isMyTurn = _status == UIStatus.IN_PROGRESS && Manager.MyTurn(challenge);
        // IN_PROGRESS isn't in Looks, since its texts depend on whose turn it is. A status missing
        // from Looks gets empty texts, and neither button is shown.
        var (message, confirm, canCancel) = _status != UIStatus.IN_PROGRESS ? Looks.GetValueOrDefault(_status, ("", "", false))
            : isMyTurn ? ("fc_your_turn_msg", "fc_play_btn_label", false) : ("fc_their_turn_msg", "", false);
        // The friend's name fills the placeholder; a message without one stays as it is.
        msgTxt!.Text = string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains(message), profile.GetName());
        confirmButton!.GameObject.SetActive(confirm != "");
        confirmButtonTxt!.Text = Text.Inst.TranslateIfContains(confirm);
        // Accept takes look 0 and dismiss 2. Play, collect and the empty label take 1, though with
        // an empty label the button is hidden.
        var look = confirm switch { "fc_accept_btn_label" => 0, "fc_dismiss_btn_label" => 2, _ => 1 };
        (confirmButtonImage!.Sprite, confirmButtonTxt.Outline) = (confirmSprites[look], confirmOutlines[look]);
        cancelButton!.GameObject.SetActive(canCancel);
        // On the friend's turn the main button has no label and is hidden, so this is the way in.
        enterButton!.GameObject.SetActive(_status == UIStatus.IN_PROGRESS && !isMyTurn);
        turnIndicator!.SetActive(isMyTurn);
        var hasReward = _status is UIStatus.COMPLETE or UIStatus.COMPLETE_EXPIRED;
        rewardImg!.SetActive(hasReward);
        ShowRound(challenge, hasReward);
        // The other statuses pass null in place of tasks.
        progress!.SetProgress(_status is UIStatus.IN_PROGRESS or UIStatus.EXPIRED or UIStatus.PENDING_SERVER_RESULT ? Manager.GetStreakModelForView(challenge)?.GetTasks() : null,
            _status == UIStatus.EXPIRED);
        // The && binds first: IN_PROGRESS shows the timer for any version, COMPLETE only above
        // version 1.
        timerGrp!.SetActive(_status == UIStatus.IN_PROGRESS || _status == UIStatus.COMPLETE && challenge.GetModelVersion() > 1);
        // Lets the next step fill in the time, so the text of an earlier relay doesn't stay for up
        // to a second.
        untilNextSecond = 0;
    }

    private void ShowRound(IFriendChallengeModel challenge, bool hasReward)
    {
        var hasRounds = challenge.GetModelVersion() > 1 && (hasReward || _status is UIStatus.IN_PROGRESS or UIStatus.EXPIRED or UIStatus.PENDING_SERVER_RESULT);
        streakTxt!.GameObject.SetActive(hasRounds);
        // While a reward waits, the round shown is one less than the streak count: a count of 3
        // reads as 2 then, and as 3 while in progress.
        streakTxt.Text = string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains("fc_streak_counter_on_slot"), challenge.GetStreakCount() - (hasReward ? 1 : 0));
    }

    private void ShowTime(TimeSpan left)
    {
        // Hiding the group also stops OnStep, which needs it active, until ShowChallenge shows it
        // again.
        timerGrp!.SetActive(left > TimeSpan.Zero);
        timerTxt!.Text = TimeUtils.GetTimeString_V2_Localized(left);
        timerTxt.Color = left < Hurry ? timerWarning : timerNormal;
    }
}
