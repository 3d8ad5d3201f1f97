using System.Collections;

/// <summary>The way to the leagues. It tells of a reward, of an end that comes near, and which way the player's place has moved.</summary>
public class LeaderboardV2HUDUIController : UIBaseController
{
    private const string AbovePreGame = "BottomHudAbovePreGame";
    private const string OwnLayer = "Leaderboard Widget";

    [OptionalReference]
    public Canvas? ButtonCanvas;
    public GameObject? arrowUp;
    public GameObject? arrowDown;
    public GameObject? notify;
    public GameObject? clock;

    /// <summary>There while the places pay more than usual.</summary>
    public GameObject? goldBtnImg;
    public GameObject[] ftueHighlightObjects = [];
    public LeaderboardV2BubbleUIController? lbInfoBubble;

    [OptionalReference]
    public GameObject? ftueArrowObj;

    private bool shouldShowRankInfoBubble = true;
    private bool shouldShowNewEventBubble = true;
    private bool shouldShowNearEndBubble = true;
    private bool canUpdateHudStatus = true;

    /// <summary>There is no room for a bubble at the edge.</summary>
    private bool isAtEdge;

    private int curRank = -1;
    private long eventEndTime;
    private LeaderboardStatus status = LeaderboardStatus.NO_EVENT;
    private CoroutineHandle? _shouldGiveRewardCoHandle;

    public enum LeaderboardStatus
    {
        /// <summary>The event is over.</summary>
        NONE = 0,
        NO_EVENT = 1,
        NEW_EVENT = 2,
        NEAR_END = 3,
        REWARD_READY = 4,
        EVENT_ONGOING = 5,
    }

    public static LeaderboardV2HUDUIController? Inst => Sole<LeaderboardV2HUDUIController>.Inst;

    public static bool IsShowing => Inst is { panel.ActiveInHierarchy: true };

    protected override bool TrackUIScreenAnalytics => false;

    private static LeaderboardV2SyncData State => LeaderboardV2SyncData.Inst;

    private static bool IsLocked => BottomHudFtueUIController.ShowShowHudFtue(FtueType.FTUE_LB);

    public static void UpdateVisibility()
    {
        if (ShouldShow())
            Inst?.Show();
        else if (IsShowing)
            Inst!.Hide();
    }

    /// <summary>Before it opens, the button explains itself.</summary>
    public static bool ShouldShow() => Services.Of<ISolitaireFeatureAvailability>().AreRedStarsAvailable()
        && (UnlockFtueConfig.Inst is { IsActive: true } || Lorvane.Inst.OrNull()?.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) > LeaderboardV2EventDB.Inst?.LeaderboardAvailableLevel);

    /// <summary>The row below would put it under the price.</summary>
    public void MoveLayerAbovePreGame()
    {
        lbInfoBubble.OrNull()?.QuickDismiss();
        MoveTo(AbovePreGame, HomeEdge.EndsSoon);
    }

    public void MoveToOriginalLayer() => MoveTo(OwnLayer, HomeEdge.Go);

    /// <summary>Wired to the button.</summary>
    public void OnClickLBV2()
    {
        UIAnalyticHelper.SendLegacyUIEvent("leaderboard", "hud_clicked", IsLocked ? "" : status.ToString(), IsLocked ? "locked" : "");
        if (IsLocked)
        {
            BottomHudFtueUIController.LoadAndCall(static view => view.OrNull()?.InitializeFtueAndShow(FtueType.FTUE_LB, true, null), true, true);
            return;
        }
        ResetRankStatus();
        if (State.PendingResolve || State.shouldSaveRewards.Data)
            LeaderboardV2Manager.TryResolveOrCopyRewards();
        else if (LeaderboardV2Manager.GiveRewards())
        {
            UpdateHudStatus();
            return;
        }
        ToggleFtueArrowForNewOnboarding(false);
        LeaderboardV2UIController.LoadAndCall(static screen => screen?.Show(), false, true);
    }

    public void ToggleFtueArrowForNewOnboarding(bool flag)
    {
        ftueArrowObj.OrNull()?.SetActive(flag);
        canUpdateHudStatus = !flag;
    }

    public void UpdateHudStatus()
    {
        if (IsLocked || !canUpdateHudStatus)
            return;
        var running = LeaderboardV2Manager.GetCurrentEvent();
        goldBtnImg!.SetActive(running is { IsRewardsBoostEnabled: true });
        status = FindStatus(running);
        // To who has never run in a league each one is new.
        notify!.SetActive(status == LeaderboardStatus.REWARD_READY
            || status == LeaderboardStatus.NEW_EVENT && shouldShowNewEventBubble && !string.IsNullOrEmpty(State.eventGroupId.Data));
        clock!.SetActive(status == LeaderboardStatus.NEAR_END);
        if (status == LeaderboardStatus.REWARD_READY)
            _shouldGiveRewardCoHandle?.Stop();
        if (status == LeaderboardStatus.NO_EVENT)
            shouldShowRankInfoBubble = shouldShowNewEventBubble = shouldShowNearEndBubble = true;
    }

    public void ShowRankUp() => ShowArrow(true, false);

    public void ShowRankDown() => ShowArrow(false, true);

    public void ResetRankStatus() => ShowArrow(false, false);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Sole<LeaderboardV2HUDUIController>.Claim(this))
            LeaderboardV2Manager.onLbPlayerUpdate += OnLbPlayerUpdate;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        LeaderboardV2Manager.onLbPlayerUpdate -= OnLbPlayerUpdate;
        Sole<LeaderboardV2HUDUIController>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        shouldShowRankInfoBubble |= LeaderboardV2Manager.IsAnEventRunning();
        LeaderboardV2Manager.TryResolveOrCopyRewards();
        BottomHudController.ProcessBadgeHighlight(ftueHighlightObjects, !IsLocked);
        _shouldGiveRewardCoHandle = UpdateMgr.Inst.StartSequence(GameObject, WaitForReward());
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        UpdateHudStatus();
        if (!IsLocked && !isAtEdge)
            Speak();
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        _shouldGiveRewardCoHandle?.Stop();
        lbInfoBubble.OrNull()?.QuickDismiss();
    }

    private LeaderboardStatus FindStatus(LeaderboardV2Event? running)
    {
        if (State.shouldGiveReward.Data)
            return LeaderboardStatus.REWARD_READY;
        eventEndTime = State.eventEndTime.Data > 0 ? State.eventEndTime.Data : running?.End.Ticks ?? 0;
        if (eventEndTime == 0)
            return LeaderboardStatus.NO_EVENT;
        if (running != null && running.eventGroupId != State.eventGroupId.Data && shouldShowNewEventBubble)
            return LeaderboardStatus.NEW_EVENT;
        var left = eventEndTime - CurrentTime.Now().Ticks;
        return left < 1 ? LeaderboardStatus.NONE : left < LeaderboardV2EventDB.Inst?.eventNearEnd ? LeaderboardStatus.NEAR_END : LeaderboardStatus.EVENT_ONGOING;
    }

    /// <summary>Each thing is said once.</summary>
    private void Speak()
    {
        switch (status)
        {
            case LeaderboardStatus.REWARD_READY:
                Say("leaderboardv2_bubble_collect");
                break;
            case LeaderboardStatus.NEW_EVENT when shouldShowNewEventBubble:
                shouldShowNewEventBubble = false;
                Say("leaderboardv2_bubble_new_event");
                break;
            case LeaderboardStatus.NEAR_END when shouldShowNearEndBubble:
                shouldShowNearEndBubble = false;
                Say("leaderboardv2_bubble_time");
                break;
            case LeaderboardStatus.EVENT_ONGOING or LeaderboardStatus.NEAR_END when shouldShowRankInfoBubble:
                shouldShowRankInfoBubble = false;
                Say("");
                break;
        }
    }

    /// <param name="key">Empty for the player's place and his red stars.</param>
    private void Say(string key)
    {
        if (!lbInfoBubble.Exists())
            return;
        lbInfoBubble.msg = key == "" ? "" : string.Format(Text.Inst.TranslateIfContains(key), TimeUtils.GetTimeString(new TimeSpan(eventEndTime - CurrentTime.Now().Ticks)));
        lbInfoBubble.ShowInfoBubble();
    }

    private IEnumerator WaitForReward()
    {
        while (!State.shouldGiveReward.Data)
            yield return null;
        yield return null;
        UpdateHudStatus();
    }

    private void OnLbPlayerUpdate(LeaderboardServerPlayer serverPlayer)
    {
        if (curRank != -1 && serverPlayer.rank < curRank)
            ShowRankUp();
        else if (curRank != -1 && serverPlayer.rank > curRank)
            ShowRankDown();
        curRank = serverPlayer.rank;
    }

    private void ShowArrow(bool isUp, bool isDown)
    {
        notify!.SetActive(false);
        arrowUp!.SetActive(isUp);
        arrowDown!.SetActive(isDown);
    }

    private void MoveTo(string layer, HomeEdge edge)
    {
        isAtEdge = layer == AbovePreGame;
        ButtonCanvas.OrNull()?.SortingLayer = layer;
        if (GetComponent<HudPlace>() is { } place)
            HudEdge.Of(edge)?.Take(place);
    }
}
