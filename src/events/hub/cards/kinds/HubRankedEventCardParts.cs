using System.Globalization;

/// <summary>What a card of a race shows of the quest that opens it.</summary>
public sealed class HubRankedEventCardQualifierController(IQuestDisplaySnapshotManager snapshots, ITextWrapper text)
{
    private IQuestDisplaySnapshot snapshot = null!;
    private IHubRankedEventCardView? view;
    private string qualifierImageUrl = "";
    private string progressImageUrl = "";

    private static RankedEventLocalPlayerData Local => PlayerData.GetPlayerData().rankedEventLocalPlayerData;

    public void Init(IQuestDisplaySnapshot quest, IHubRankedEventCardView cardView, IRankedEventQuestHubConfig config)
    {
        (snapshot, view) = (quest, cardView);
        (qualifierImageUrl, progressImageUrl) = (config.QualifierImageUrl, config.ProgressImageUrl);
        view.SetQualifierParentActive(false);
        (view as IThemedView)?.SetThemeFromList([config.ThemeId]);
    }

    public bool NeedsToQualifyForMainGoal() => Local.NeedsToQualifyForMainGoal(snapshot.goalId);

    public IQuestDisplaySnapshot? GetQualifierGoalSnapshot() => snapshots.GetSnapshotForGoalId(Local.GetQualifierGoalIdForEvent(snapshot.goalId), true);

    public void Update()
    {
        if (view == null)
            return;
        var qualifier = NeedsToQualifyForMainGoal() ? GetQualifierGoalSnapshot() : null;
        view.SetQualifierParentActive(qualifier != null);
        view.SetGoalDescActive(qualifier == null);
        view.UpdateProgressImage(qualifier != null ? qualifierImageUrl : progressImageUrl);
        if (qualifier == null)
        {
            view.SwapToMainTimer();
            return;
        }
        view.SetQualifierMeterProgress(qualifier.current, qualifier.target);
        view.SetQualifierProgressTitle(qualifier.GetCollectDescWithIcon(qualifier.descStrTranslated));
        view.SetQualifierInfoTarget(qualifier.target.Grouped());
        view.SetQualifierInfoText(string.Format(CultureInfo.CurrentCulture, text.GetText(qualifier.infoBubbleTitle), text.GetText(qualifier.infoBubbleDesc)));
        view.SwapToQualifierTimer();
    }
}

/// <summary>The player's place in a race, and whether it got better since he last saw it.</summary>
public sealed class HubRankedEventCardRankDisplayController
{
    private IQuestDisplaySnapshot snapshot = null!;
    private IRankDisplayView view = null!;
    private RankedEventLocalPlayerData local = null!;
    private bool inited;
    private bool isEventCard;
    private CoroutineHandle? news;

    private bool IsSeen => local.LastSeenEvent == snapshot.goalId;

    /// <param name="isCard">Only a card counts as seen.</param>
    public void Init(IQuestDisplaySnapshot quest, IRankDisplayView rankView, bool isCard)
    {
        ViewDestroyed();
        (snapshot, view, isEventCard, inited) = (quest, rankView, isCard, true);
        local = PlayerData.GetPlayerData().rankedEventLocalPlayerData;
        local.RankUpdated += OnRankUpdated;
        view.ToggleUpObject(false);
        view.ToggleDownObject(false);
        view.SetRankText("");
        if (!local.DidCompleteQualifierGoal(snapshot.goalId))
            return;
        if (!isCard)
        {
            local.UpdateRankForFirstTime(snapshot.goalId);
            return;
        }
        // The others run on while the game is open.
        AskForPlace();
        news = (view as Component).OrNull()?.Follow(Following.Minute, AskForPlace);
    }

    public void Update()
    {
        if (!inited)
            return;
        view.SetGoalDesc(snapshot.GetCollectDescWithIcon(snapshot.descStrTranslated));
        Show(IsSeen ? local.LastUpdatedRanked : 0);
    }

    public void AskForFinalPlace()
    {
        if (!inited || !local.DidCompleteQualifierGoal(snapshot.goalId))
            return;
        view.ToggleUpObject(false);
        view.ToggleDownObject(false);
        AskForPlace();
    }

    private void AskForPlace() =>
        Services.Of<IRankedEventGetRank>().UpdateFromServer(PlayerData.GetPlayerData().userId ?? "", snapshot.goalId, null);

    private void Show(int rank)
    {
        if (rank < 1 || local.NeedsToQualifyForMainGoal(snapshot.goalId))
            return;
        view.SetRankText(rank.ToString(CultureInfo.InvariantCulture));
        if (IsSeen && rank != local.LastSeenRank)
        {
            view.ToggleUpObject(rank < local.LastSeenRank);
            view.ToggleDownObject(rank > local.LastSeenRank);
        }
        Record(rank);
    }

    private void Record(int rank)
    {
        if (isEventCard)
            local.UpdateLastSeenInfo(snapshot.goalId, rank);
    }

    private void OnRankUpdated(int rank)
    {
        Record(rank);
        Show(rank);
    }

    public void ViewDestroyed()
    {
        if (!inited)
            return;
        local.RankUpdated -= OnRankUpdated;
        news?.Stop();
        inited = false;
    }
}
