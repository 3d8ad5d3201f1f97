using System.Collections;

/// <summary>The season's screen as the rest of the season speaks to it.</summary>
public interface IClubSeasonalEventMainView
{
    /// <summary>All that came since the last visit has been shown.</summary>
    bool IsFinishedShowing { get; }

    /// <summary>It is the scenery behind the cards.</summary>
    bool IsShowingAsInGameDeco { get; }

    IClubSeasonalEventScoringVisualsView ScoringVisualsView { get; }

    void ShowMoreInfo(Action? callOnHide);

    void SetProgressingNode(IClubSeasonalEventNodeView node);

    void SetClubScorePosition(float xPos);

    void SetClubScoreText(string clubScore);

    void SetClubMeterWidth(float lastNodeClubMeterMaxWorldX);

    IEnumerator ScrollToProgressingNode(float scrollTimeSeconds);

    void ShowToolTipForProgressingNode();

    void DismissToolTipForProgressingNode();

    void ShowLeaderboardView();
}

/// <summary>Loads the season's screens in the look of their season.</summary>
public interface IClubSeasonalEventMainViewSpawner
{
    /// <param name="themeIDs">The best first.</param>
    void ShowMainView(List<string>? themeIDs);

    void ShowEventEndView(InboxClubSeasonalEventEndMessageModel eventEndMessageModel);
}
