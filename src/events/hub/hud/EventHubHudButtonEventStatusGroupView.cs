using System.Globalization;
using static EventHubCardType;

/// <summary>Below an event's icon on the button: how far it is, in the way that fits the event.</summary>
public class EventHubHudButtonEventStatusGroupView : MonobehaviorView, IRankDisplayView
{
    private const string ForANewOne = "event_new";
    private const string NoPlace = "–";

    public ProgressMeterController? MeterGroup;

    /// <summary>Words in place of the meter.</summary>
    public GameObject? StateGroup;
    public Label? StateText;

    private readonly HubRankedEventCardRankDisplayController rankDisplay = new();
    private CardCreationEntry entry = new();
    private int distance;

    /// <summary>What is looked for is under the player's feet.</summary>
    public bool CanCollectDistanceType { get; private set; }

    private static IZuvsTreasure Treasure => Services.Of<IZuvsTreasure>();

    private static RankedEventLocalPlayerData Races => PlayerData.GetPlayerData().rankedEventLocalPlayerData;

    private bool IsOver => Services.Of<ITimerTextUtils>().GetTimerText(entry) == ITimerTextUtils.Expired;

    private bool IsRace => entry.CardType == RankedEvent_Progress;

    public void Init(CardCreationEntry shown)
    {
        entry = shown;
        ShowWords("");
        ShowMeter(0, 0);
        if (entry.HasOptInConfig())
            ShowWords(StateOfJoined() ?? (IsOver ? "" : Text.Inst.TranslateIfContains(ForANewOne)));
        else if (IsRace && Races.NeedsToQualifyForMainGoal(entry.GoalId) && Races.GetQualifierGoalSyncData(entry.GoalId) is { } qualifier)
            ShowMeter(qualifier.Current, qualifier.Target);
        else if (IsRace && Services.Of<IQuestDisplaySnapshotManager>().GetSnapshotForGoalId(entry.GoalId, true) is { } race)
        {
            rankDisplay.Init(race, this, false);
            rankDisplay.Update();
        }
        else if (entry.CardType is LuckyZuv or EndOfWorldLeaderboardTeaser)
            UpdateDistance();
        else if (entry.CardType == EndOfWorldLeaderboard)
            ShowWords(PlaceOnSeasonBoard() ?? NoPlace);
        else if (entry.CurrentScore < entry.TargetScore)
            ShowMeter(entry.CurrentScore, entry.TargetScore);
    }

    /// <summary>A distance stays as it was read, but for one that is not known yet, or reached.</summary>
    public void Refresh()
    {
        if (entry.CardType == LuckyZuv && (distance == Treasure.CanCollectDistance || distance == Treasure.InvalidDistance))
            UpdateDistance();
    }

    public void SetRankText(string text) => ShowWords(text == "" ? "" : $"#{text}");

    public void ToggleUpObject(bool isOn)
    {
    }

    public void ToggleDownObject(bool isOn)
    {
    }

    public void SetGoalDesc(string text)
    {
    }

    protected override void RegisterController()
    {
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        rankDisplay.ViewDestroyed();
    }

    /// <summary>As the server told it last; none before the first point.</summary>
    private static string? PlaceOnSeasonBoard() =>
        Services.Of<IGetGenericLeaderboardPlayerRank>().GetLastKnownRank(EndOfWorldLeaderboardManager.END_OF_WORLD_PLAYER_LEADERBOARD) is { score: > 0 } place
            ? $"#{place.rank}" : null;

    /// <summary>Nothing for an event that the player can only join.</summary>
    private string? StateOfJoined()
    {
        var (coconuts, powers) = (Services.Of<IDozodUVezProgressionController>(), Services.Of<IPowerStreakProgressionController>());
        return entry.CardType switch
        {
            DozodUVez when coconuts.IsEligibleToUpdateStreakState() || coconuts.IsActiveAndHasMaxedStreak() => coconuts.GetCurrentProgressionStateForEventHubIcon(),
            Bingo => StateOf(Services.Of<IBingoEventManager>()),
            BingoV2 => StateOf(Services.Of<IBingoV2EventManager>()),
            PowerStreak when powers.IsEligibleToUpdateStreakState() || powers.IsActiveAndHasMaxedStreak() => powers.GetCurrentStreakText(),
            ChainedEvents => ChainedEventsSyncService.Inst.GetCurrToTargetProgressionStatus(),
            _ => null,
        };
    }

    private static string? StateOf(IBaseBingoEventManager bingo) => bingo.IsEligibleToUpdateStatusOnEventHud() ? bingo.GetStatusForEventHud() : null;

    private void UpdateDistance()
    {
        distance = entry.CardType == LuckyZuv ? Treasure.GetDistanceToZuvLevel() : Services.Of<IEndOfWorldManager>().GetLevelsToEndOfWorld();
        CanCollectDistanceType = entry.CardType == LuckyZuv && distance == Treasure.CanCollectDistance;
        ShowWords(distance < 0 || CanCollectDistanceType ? ""
            : $"{distance.ToString(CultureInfo.InvariantCulture)} {Text.Inst.TranslateIfContains(distance == 1 ? "level" : "levels")}");
    }

    private void ShowWords(string words)
    {
        StateGroup.OrNull()?.SetActive(words != "");
        StateText.OrNull()?.Text = words;
    }

    private void ShowMeter(int current, int target)
    {
        MeterGroup.OrNull()?.GameObject.SetActive(target > 0);
        if (target > 0)
            MeterGroup.OrNull()?.SetProgressAndText(current, target);
    }
}
