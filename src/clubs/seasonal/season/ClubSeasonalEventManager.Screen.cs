using System.Collections;

/// <summary>What others ask of the season's screen. While it isn't there, nothing happens.</summary>
public partial interface IClubSeasonalEventManager
{
    void RegisterViewSpawner(IClubSeasonalEventMainViewSpawner? spawner);

    void ShowMainView();

    void ShowEventEndView(InboxClubSeasonalEventEndMessageModel eventEndMessageModel);

    void RegisterMainView(IClubSeasonalEventMainView? view);

    bool IsMainViewFinishedShowing();

    bool IsMainViewShowingAsInGameDeco();

    void SetProgressingNodeOnMainView(IClubSeasonalEventNodeView node);

    void SetClubScorePositionOnMainView(float xPos);

    void SetClubScoreTextOnMainView(string clubScore);

    void SetClubMeterWidthOnMainView(float lastNodeClubMeterMaxWorldX);

    IEnumerator ScrollToProgressingNodeOnMainView(float scrollTimeSeconds);

    void ShowToolTipForProgressingNode();

    void DismissToolTipForProgressingNode();

    void ShowMoreInfoOnMainView(Action? callOnHide);

    void ShowLeaderboardView();

    void InitScoringItemsOnMainView(int personalScoringItemCount, int clubScoringItemCount);

    void StopScoringItemsOnMainView();

    void AnimatePersonalScoringItemsOnMainView(IClubSeasonalEventNodeView curNode, int scoringItemCount, float animTimeSeconds,
        Action? onItemAnimCompleted);

    void AnimateClubMembersScoringItemsOnMainView(IClubSeasonalEventNodeView curNode, int scoringItemCount, float initialFillPercent,
        float finalFillPercent, float animTimeSeconds, Action? onItemAnimCompleted);
}

public sealed partial class ClubSeasonalEventManager
{
    private IClubSeasonalEventMainViewSpawner? viewSpawner;
    private IClubSeasonalEventMainView? mainView;

    /// <summary>Campaigns ask this by name.</summary>
    public static bool LiveOps_ExpiredClubSeasonalEventHasPendingReward() => Locator.Inst.GetService<IClubSeasonalEventManager>() is { } manager
        && manager.TryGetCurrentSeason() is { } season && season.IsExpired() && manager.IsRewardPending(season);

    /// <summary>Campaigns call this by name.</summary>
    public static bool LiveOps_ShowExpiredMainViewWithPendingReward()
    {
        var manager = Locator.Inst.GetService<IClubSeasonalEventManager>();
        if (manager == null)
            Complain("unable to LiveOps_ShowExpiredMainViewWithPendingReward, manager == null");
        manager?.ShowMainView();
        return manager != null;
    }

    public void RegisterViewSpawner(IClubSeasonalEventMainViewSpawner? spawner) => viewSpawner = spawner;

    public void ShowMainView()
    {
        if (viewSpawner == null)
            Complain("unable to ShowMainView, viewSpawner == null");
        else if (TryGetCurrentSeason() is { } season)
            viewSpawner.ShowMainView([season.ThemeId]);
        else
            Complain("unable to ShowMainView, season == null");
    }

    public void ShowEventEndView(InboxClubSeasonalEventEndMessageModel eventEndMessageModel)
    {
        if (viewSpawner == null)
            Complain("unable to ShowEventEndView, viewSpawner == null");
        else
            viewSpawner.ShowEventEndView(eventEndMessageModel);
    }

    public void RegisterMainView(IClubSeasonalEventMainView? view) => mainView = view;

    public bool IsMainViewFinishedShowing() => mainView?.IsFinishedShowing == true;

    public bool IsMainViewShowingAsInGameDeco() => mainView?.IsShowingAsInGameDeco == true;

    public void SetProgressingNodeOnMainView(IClubSeasonalEventNodeView node) => mainView?.SetProgressingNode(node);

    public void SetClubScorePositionOnMainView(float xPos) => mainView?.SetClubScorePosition(xPos);

    public void SetClubScoreTextOnMainView(string clubScore) => mainView?.SetClubScoreText(clubScore);

    public void SetClubMeterWidthOnMainView(float lastNodeClubMeterMaxWorldX) => mainView?.SetClubMeterWidth(lastNodeClubMeterMaxWorldX);

    public IEnumerator ScrollToProgressingNodeOnMainView(float scrollTimeSeconds)
    {
        yield return mainView?.ScrollToProgressingNode(scrollTimeSeconds);
    }

    public void ShowToolTipForProgressingNode() => mainView?.ShowToolTipForProgressingNode();

    public void DismissToolTipForProgressingNode() => mainView?.DismissToolTipForProgressingNode();

    public void ShowMoreInfoOnMainView(Action? callOnHide) => mainView?.ShowMoreInfo(callOnHide);

    public void ShowLeaderboardView() => mainView?.ShowLeaderboardView();

    public void InitScoringItemsOnMainView(int personalScoringItemCount, int clubScoringItemCount) =>
        mainView?.ScoringVisualsView.InitScoringItems(personalScoringItemCount, clubScoringItemCount);

    public void StopScoringItemsOnMainView() => mainView?.ScoringVisualsView.StopAndDestroyScoringAnimations();

    public void AnimatePersonalScoringItemsOnMainView(IClubSeasonalEventNodeView curNode, int scoringItemCount, float animTimeSeconds,
        Action? onItemAnimCompleted) =>
        mainView?.ScoringVisualsView.AnimatePersonalScoringItems(curNode, scoringItemCount, animTimeSeconds, onItemAnimCompleted);

    public void AnimateClubMembersScoringItemsOnMainView(IClubSeasonalEventNodeView curNode, int scoringItemCount, float initialFillPercent,
        float finalFillPercent, float animTimeSeconds, Action? onItemAnimCompleted) => mainView?.ScoringVisualsView.AnimateClubMembersScoringItems(
        curNode, scoringItemCount, initialFillPercent, finalFillPercent, animTimeSeconds, onItemAnimCompleted);
}
