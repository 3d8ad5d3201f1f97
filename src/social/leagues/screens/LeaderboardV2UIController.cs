using System.Collections;

/// <summary>The players of one's own league: who is where, what each place pays, and above which line one rises.</summary>
[CanUnloadPrefabInstance]
public class LeaderboardV2UIController : UIBaseController, ILoopScrollRectViewHelper, ILoopScrollRectSizes
{
    private const float InitialLBTutorialPause = 1;
    private const float LongestSearch = 1.5f;

    /// <summary>A row with the line between two leagues is higher.</summary>
    private const float DividerHeight = 46;

    public GameObject? loadingPrefabInst;
    public GameObject? contentObj;
    public LeaderboardV2BannerController? bannerController;
    public Label? msgText;

    /// <summary>Stand here until the player has won his first red stars of the week: what the first places pay, and the way to a level.</summary>
    public GameObject? prizes;
    public Label[] prizeTexts = [];
    public GameObject? play;

    public GameObject? playerListItemPrefab;
    public LoopVerticalScrollRect? scrollRect;
    public ClimbingPlace? climbing;

    /// <summary>What the guide says to the player's place.</summary>
    public Label? hintText;
    public GameObject? hint;

    /// <summary>In weeks that pay more: red stars around the list, and what it says about it.</summary>
    public GameObject[] redStarFx = [];
    public Image? woodBlockBgImg;
    public Color woodBlockRewardBoostColor = Color.white;

    private readonly List<LeaderboardV2ListItemData> allItemData = [];
    private bool isPlaying;

    public static LeaderboardV2UIController? Inst => Sole<LeaderboardV2UIController>.Inst;

    /// <summary>The players, the best first.</summary>
    public IReadOnlyList<LeaderboardV2ListItemData> Places => allItemData;

    protected override string BackButtonContext => "leaderboardV2UIController";

    private static string CurLeagueId => LeaderboardV2SyncData.Inst.CurLeagueId;

    public static void LoadAndCall(Action<LeaderboardV2UIController?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<LeaderboardV2UIController>.Use(action, callOnFailure, activityIndicator);

    public void OnClickClose() => Hide();

    /// <summary>Wired to the button below the prizes.</summary>
    public void OnClickPlay()
    {
        isPlaying = true;
        Hide();
    }

    public int NumOfItems() => allItemData.Count;

    public float SizeOfRow(int idx) => playerListItemPrefab!.RectTransform.SizeDelta.y + (allItemData[idx] is { needPromoteDivider: true } or { needDemoteDivider: true } ? DividerHeight : 0);

    public RectTransform GetCellForRow(int idx, RectTransform? reusableCell, Transform parent) =>
        LeaderboardV2ListItemUIController.Fill(reusableCell, playerListItemPrefab!, parent, allItemData[idx], idx);

    /// <summary>Only for players of the newer first days: the guide explains the list at its first sight.</summary>
    public void TryShowFirstTimeEntryMokuTutorialForNewOnboarding(bool initialPause)
    {
        if (LorvaneOnboardingConfig.IsNewOnboardingPath() && LorvaneFtueSequenceController.Inst.OrNull()?.HasOnboardingLeaderboardFtueTriggered() == false)
            UpdateMgr.Inst.StartSequence(GameObject, ShowTutorial(initialPause));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<LeaderboardV2UIController>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
        scrollRect!.viewHelper = this;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<LeaderboardV2UIController>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        TryShowFirstTimeEntryMokuTutorialForNewOnboarding(true);
        isPlaying = false;
        ShowWeek();
        FollowWhileShown(static () => LeaderboardV2Manager.GetCurrentEvent()?.eventGroupId, () =>
        {
            LeaderboardV2Manager.TryResolveOrCopyRewards();
            ShowWeek();
        });
        FollowWhileShown(static () => LeaderboardV2Manager.IsRewardWaiting, TakeReward);
        TakeReward();
    }

    /// <summary>Red stars may have changed here, as by a booster.</summary>
    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        if (LorvanePreGame.Inst.OrNull() is { } preGame && preGame.IsShowing())
            preGame.UpdatePreGameScreen();
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        if (!isPlaying || LorvanePreGame.Inst.OrNull()?.IsShowing() == true)
            return;
        var (app, endOfWorld) = (Services.Of<ILorvaneApp>(), Services.Of<IEndOfWorldManager>());
        var next = app.GetLatestAvailableTrackAndLevel();
        if (endOfWorld.CanAccessEndOfWorld())
            endOfWorld.ShowMainViewEnteringNextLevel(EndOfWorldShowViewSource.NotDefined);
        else
            app.SetLevelToBeLoaded(next.trackId, next.level, true, false, Lorvane.INVALID_OVERRIDE_LEVEL_INDEX, true, "");
    }

    private void ShowWeek()
    {
        Array.ForEach([msgText!.GameObject, prizes!, play!, contentObj!], static part => part.SetActive(false));
        hint.OrNull()?.SetActive(false);
        loadingPrefabInst.OrNull()?.SetActive(true);
        var running = LeaderboardV2Manager.GetCurrentEvent();
        EnableLeaderboardRewardsBoostEfx(running is { IsRewardsBoostEnabled: true });
        if (running != null)
            AskForPlaces(running);
        else
            ShowMessage("leaderboardv2_next_event");
    }

    private void AskForPlaces(LeaderboardV2Event running) =>
        LeaderboardV2Network.GetAllPlayerScores(running.eventGroupId, CurLeagueId, (players, error) => Take(running, players, error));

    /// <summary>The prize of the week before comes as soon as its places are final, as by the league's button.</summary>
    private void TakeReward()
    {
        if (LeaderboardV2Manager.GiveRewards())
            Hide();
    }

    private void EnableLeaderboardRewardsBoostEfx(bool enable)
    {
        foreach (var part in redStarFx)
            part.SetActive(enable);
        woodBlockBgImg!.Color = enable ? woodBlockRewardBoostColor : Color.white;
    }

    private void ShowMessage(string key)
    {
        loadingPrefabInst.OrNull()?.SetActive(false);
        msgText!.Text = Text.Inst.TranslateIfContains(key);
        msgText.GameObject.SetActive(true);
    }

    private void Take(LeaderboardV2Event running, LeaderboardServerPlayer[]? players, LeaderboardV2ServerError? error)
    {
        if (!this.Exists() || LeaderboardV2Manager.GetCurrentEvent()?.eventGroupId != running.eventGroupId)
            return;
        var league = LeaderboardV2EventDB.Inst?.GetLeague(running.eventGroupId, CurLeagueId);
        if (error != null || players is null or [])
        {
            ShowMessage(error != null ? "server_busy_msg_label" : "leaderboardv2_no_players");
            if (error != null)
                AskAgainWhileShown(() => AskForPlaces(running));
            else if (league != null)
                ShowPrizes(league);
            return;
        }
        loadingPrefabInst.OrNull()?.SetActive(false);
        msgText!.GameObject.SetActive(false);
        contentObj!.SetActive(true);
        allItemData.Clear();
        allItemData.AddRange(players.Select((player, place) => Describe(player, league, place == players.Length - 1)));
        climbing!.Fill(running.eventGroupId, allItemData);
        ShowHint(league);
        DIPSCfg.Inst?.Trigger(DIPSTriggerType.LEADERBOARD_UI, "", "", false, null);
    }

    private void ShowPrizes(LeaderboardV2League league)
    {
        for (var i = 0; i < prizeTexts.Length; i++)
            prizeTexts[i].Text = LeaderboardV2EventDB.Inst!.GetCoinReward(league.coinRewardId, i + 1).Grouped();
        prizes!.SetActive(true);
        play!.SetActive(true);
    }

    private static LeaderboardV2ListItemData Describe(LeaderboardServerPlayer player, LeaderboardV2League? league, bool isLast)
    {
        var (rises, falls) = (league?.promoteRank ?? 0, league?.demoteRank ?? 0);
        return new()
        {
            userId = player.playerId ?? "", rank = player.rank, picId = player.picId ?? "", fbId = player.facebookId ?? "", playerName = player.displayName ?? "",
            score = player.eventPoints, clubMVPPlayerData = player.clubMVPPlayerData, promoteRank = rises, demoteRank = falls,
            needPromoteDivider = rises != 0 && (player.rank == rises || isLast && player.rank < rises), needDemoteDivider = falls != 0 && player.rank == falls,
            coinRewardAmnt = league == null ? 0 : LeaderboardV2EventDB.Inst!.GetCoinReward(league.coinRewardId, player.rank),
        };
    }

    /// <summary>How far it still is to the next league.</summary>
    private void ShowHint(LeaderboardV2League? league)
    {
        if (league is not { promoteRank: > 0 } || allItemData.Find(static one => one.IsMyPlayer) is not { } own)
            return;
        var missing = own.rank <= league.promoteRank || allItemData.Count < league.promoteRank ? 0 : allItemData[league.promoteRank - 1].score - own.score;
        hintText!.Text = string.Format(Text.Inst.TranslateIfContains(missing > 1 ? "league_hint_stars" : missing == 1 ? "league_hint_star" : "league_hint_climbs"), missing);
        hint.OrNull()?.SetActive(true);
    }

    private IEnumerator ShowTutorial(bool initialPause)
    {
        for (var searched = 0f; searched < LongestSearch; searched += 0.1f)
        {
            yield return 0.1f;
            if (!contentObj!.GetComponentsInChildren<LeaderboardV2ListItemUIController>(true).Any(static row => row.currPlayerListItemIndex >= 0))
                continue;
            if (initialPause)
                yield return InitialLBTutorialPause;
            LorvaneFtueSequenceController.Inst.OrNull()?.TryTriggerOnboardingLeaderboardFtue(contentObj!);
            yield break;
        }
    }
}
