public interface IRankedEventLeaderboardView : IThemedView
{
    void TurnOffLoadingGraphic();

    void AddRankedEntry(IRankedEventPlayerModel model, bool isThisPlayer, int rank, IRewardItem? reward);

    void ShowRankings();

    /// <inheritdoc cref="Jorn.V1_1.IUIBaseController.AskAgainWhileShown"/>
    void AskAgainWhileShown(Action ask);
}

/// <summary>Who runs in a race, and what each place brings.</summary>
[CanUnloadPrefabInstance]
public class RankedEventLeaderboardView : PlacesScreen, IRankedEventLeaderboardView
{
    private RankedEventLeaderboardController? _controller;

    /// <summary>The race to show; without one it is the running one.</summary>
    public static string EventToView { get; set; } = "";

    public static RankedEventLeaderboardView? Inst => Sole<RankedEventLeaderboardView>.Inst;

    public static void LoadAndCall(Action<RankedEventLeaderboardView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<RankedEventLeaderboardView>.Use(action, callOnFailure, activityIndicator);

    public void AddRankedEntry(IRankedEventPlayerModel model, bool isThisPlayer, int rank, IRewardItem? reward) => AddPlace(new LeaderboardV2ListItemData
    {
        fbId = model.GetFbId(), picId = model.GetPicId(), playerName = model.GetDisplayName(), rank = rank, score = model.GetScore(),
        userId = model.GetPlayerId(), reward = reward, profileSource = PlayerProfileSource.RankedEventLeaderboard,
    }, isThisPlayer);

    public void ShowRankings() => ShowPlaces(EventToView);

    protected override string GetTimeText() =>
        Services.Of<ITimeUtils>().GetTimeString(QuestDisplaySnapshot.TimeRemainingForRankedEvent(), ITimerTextUtils.Expired);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<RankedEventLeaderboardView>.Claim(this))
            return;
        Begin();
        _controller = new RankedEventLeaderboardController(
            this, EventToView != "" ? EventToView : RankedEventManager.Inst.GetActiveEventData()?.GetId() ?? "", RankedEventRankingsModel.Inst,
            Services.Of<IEventHubMessenger>(), Services.Of<IEventHubFeatureConfig>());
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Sole<RankedEventLeaderboardView>.Leave(this))
            _controller?.ViewDestroyed();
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
        if (!_rankings.IsOfEvent)
        {
            _rankings.Update();
            return;
        }
        if (!success)
        {
            _view.AskAgainWhileShown(() => _rankings.Update());
            return;
        }
        _rankings.OnUpdateFinished -= OnUpdateFinished;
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
