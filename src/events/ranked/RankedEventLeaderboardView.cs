using System.Collections;

public interface IRankedEventLeaderboardView : IThemedView
{
    void TurnOffLoadingGraphic();

    void AddRankedEntry(IRankedEventPlayerModel model, bool isThisPlayer, int rank, IRewardItem? reward);

    void ShowRankings();
}

/// <summary>Who runs in a race, and what each place brings. The player's own row also stands below the list, where he always finds it.</summary>
[CanUnloadPrefabInstance]
public class RankedEventLeaderboardView : UIBaseModalDialogController, IRankedEventLeaderboardView, ILoopScrollRectViewHelper, ILoopScrollRectSizes
{
    public Label? TimeRemainingText;
    public GameObject? LoadingGraphic;
    public GameObject? RowTemplate;
    public LoopVerticalScrollRect? ScrollRect;
    public ClimbingPlace? Climbing;
    public LeaderboardV2ListItemUIController? ThisPlayerRankInfo;

    private readonly List<LeaderboardV2ListItemData> allItemData = [];
    private RankedEventLeaderboardController? _controller;

    /// <summary>The race to show; without one it is the running one.</summary>
    public static string EventToView { get; set; } = "";

    public static RankedEventLeaderboardView? Inst => Sole<RankedEventLeaderboardView>.Inst;

    public static void LoadAndCall(Action<RankedEventLeaderboardView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<RankedEventLeaderboardView>.Use(action, callOnFailure, activityIndicator);

    public void TurnOffLoadingGraphic() => LoadingGraphic?.SetActive(false);

    public void AddRankedEntry(IRankedEventPlayerModel model, bool isThisPlayer, int rank, IRewardItem? reward)
    {
        var item = new LeaderboardV2ListItemData
        {
            fbId = model.GetFbId(), picId = model.GetPicId(), playerName = model.GetDisplayName(), rank = rank, score = model.GetScore(),
            userId = model.GetPlayerId(), reward = reward, profileSource = PlayerProfileSource.RankedEventLeaderboard,
        };
        if (isThisPlayer)
        {
            ThisPlayerRankInfo?.GameObject.SetActive(true);
            ThisPlayerRankInfo?.Init(item, -1);
        }
        allItemData.Add(item);
    }

    public void ShowRankings() => Climbing!.Fill(EventToView, allItemData);

    public RectTransform GetCellForRow(int idx, RectTransform? reusableCell, Transform parent) =>
        LeaderboardV2ListItemUIController.Fill(reusableCell, RowTemplate!, parent, allItemData[idx], idx);

    public int NumOfItems() => allItemData.Count;

    public float SizeOfRow(int idx) => RowTemplate!.RectTransform.SizeDelta.y;

    public void OnCloseClicked() => Hide();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<RankedEventLeaderboardView>.Claim(this))
            return;
        ModalDialogType = DialogType.SUB_DIALOG;
        MainCanvas?.WorldCamera = Camera.Main;
        ScrollRect?.viewHelper = this;
        _controller = new RankedEventLeaderboardController(
            this, EventToView != "" ? EventToView : RankedEventManager.Inst.GetActiveEventData()?.GetId() ?? "", RankedEventRankingsModel.Inst,
            Services.Of<IEventHubMessenger>(), Services.Of<IEventHubFeatureConfig>());
        UpdateMgr.Inst.StartSequence(GameObject, ShowTime());
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Sole<RankedEventLeaderboardView>.Leave(this))
            _controller?.ViewDestroyed();
    }

    private IEnumerator ShowTime()
    {
        while (true)
        {
            TimeRemainingText?.Text = TimeUtils.GetTimeString(QuestDisplaySnapshot.TimeRemainingForRankedEvent());
            yield return 1f;
        }
    }
}

/// <summary>Fetches the places of a race for its list.</summary>
public sealed class RankedEventLeaderboardController
{
    private readonly IRankedEventLeaderboardView _view;
    private readonly string _eventId;
    private readonly IRankedEventRankingsModel _rankings;
    private readonly IEventHubMessenger _eventHubMessenger;

    public RankedEventLeaderboardController(IRankedEventLeaderboardView view, string eventId, IRankedEventRankingsModel rankings,
        IEventHubMessenger eventHubMessenger, IEventHubFeatureConfig featureConfig)
    {
        (_view, _eventId, _rankings, _eventHubMessenger) = (view, eventId, rankings, eventHubMessenger);
        rankings.OnUpdateFinished += OnUpdateFinished;
        rankings.SetEvent(eventId);
        rankings.Update();
        if (featureConfig.FindRankedEventConfigContainingGoalId(eventId) is { } config)
            view.SetThemeFromList([config.ThemeId]);
    }

    public void ViewDestroyed()
    {
        _rankings.OnUpdateFinished -= OnUpdateFinished;
        _eventHubMessenger.SendAboutToChangeHubVisibilityMessage(true);
    }

    private void OnUpdateFinished(bool success)
    {
        _rankings.OnUpdateFinished -= OnUpdateFinished;
        if (!success)
            return;
        _view.TurnOffLoadingGraphic();
        var (place, own) = (1, PlayerData.GetPlayerData().userId);
        foreach (var player in _rankings.GetRankings())
        {
            _view.AddRankedEntry(player, player.GetPlayerId() == own, place, RankedEventsConfigDB.Inst?.GetRewardForRank(_eventId, place));
            place++;
        }
        _view.ShowRankings();
    }
}
