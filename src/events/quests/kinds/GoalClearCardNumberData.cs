/*
 * Counts cards cleared in a game for quests that want either one face value or one special card
 * type. A face quest draws its face once, when its record is initialized, and both the title and
 * GameEnded read it back from there. A special-card quest takes its type from the goal instead,
 * and its suggested level is drawn from levels that hold such a card.
 */
using static Card;

/// <summary>Clear cards of one face, or of one special kind.</summary>
public sealed class GoalClearCardNumberData : GoalTimedData
{
    private const int PoolSize = 10;

    public CardType cardType;
    /// <summary>
    /// The faces a new record may draw from; used only while cardType is Normal.
    /// </summary>
    public FaceValue[] faceValues = [];

    public override Type GetSyncDataType() => typeof(GoalClearCardNumberSyncData);

    /// <summary>
    /// Number cards, special types and a missing record share the title without a suffix.
    /// </summary>
    public override string GetTitleText() => TitleFor(cardType != CardType.Normal ? "" : (FaceValue?)RecordOf<GoalClearCardNumberSyncData>()?.faceValue.Data switch
    {
        FaceValue.Ace => "_ace",
        FaceValue.Jack => "_jack",
        FaceValue.Queen => "_queen",
        FaceValue.King => "_king",
        _ => "",
    });

    /// <summary>A special card is looked for where there are some.</summary>
    public override void GetLatestAvailableLevel(out int trackId, out int levelNum)
    {
        if (cardType == CardType.Normal)
        {
            base.GetLatestAvailableLevel(out trackId, out levelNum);
            return;
        }
        var pool = new List<TrackAndLevel>();
        foreach (var track in PlayfieldDataDB.GetNormalMapTracksDescending(true))
            AddLevelsWithCard(pool, track);
        // When no reachable level holds the card, level 1 of the main track is offered.
        var chosen = pool.Count == 0 ? new TrackAndLevel(PlayfieldDataDB.MAIN_TRACK_ID, 1) : pool[Chance.Range(0, pool.Count)];
        (trackId, levelNum) = (chosen.trackId, chosen.level);
    }

    /// <summary>Behind the last island nobody knows where they lie.</summary>
    public override bool CanGoalBeCompletedInEndOfWorld() => cardType == CardType.Normal && base.CanGoalBeCompletedInEndOfWorld();

    public static void GameEnded()
    {
        if (!GoalReport.IsAvailable)
            return;
        var cleared = Services.Of<ICardsCleared>();
        // The count is looked up per record, since two running quests may have drawn different
        // faces.
        GoalReport.ForEach<GoalClearCardNumberData, GoalClearCardNumberSyncData>((goal, record) => record.AddProgress(goal.cardType == CardType.Normal
            ? cleared.GetNumClearedForFaceValue((FaceValue)record.faceValue.Data)
            : cleared.GetNumClearedForCardType(goal.cardType), false, false));
    }

    private void AddLevelsWithCard(List<TrackAndLevel> pool, int track)
    {
        // Starts at the lower of the two limits: 50 unlocked but 40 available gives 40. A missing
        // manager gives 0 and the loop is skipped.
        var last = Math.Min(Lorvane.Inst.OrNull()?.GetUnlockedLevel(track) ?? 0, IslandManager.Inst.OrNull()?.LastAvailableLevelNum(track) ?? 0);
        for (var level = last; level > 0; level--)
        {
            // Levels count from 1 and the list from 0, so level 12 is entry 11. Missing data
            // counts as no match.
            if (LorvaneGlobals.Inst.OrNull()?.playfieldDataDB?.GetTrack(track)?.playfieldDatas.ElementAtOrDefault(level - 1)?.cardData.Any(card => card.cardType == cardType) != true)
                continue;
            pool.Add(new TrackAndLevel(track, level));
            if (pool.Count >= PoolSize)
                return;
        }
    }
}

public sealed class GoalClearCardNumberSyncData : GoalTimedSyncData
{
    public SyncPrimitiveData<int> faceValue = new();

    public override Type GetStaticDataType() => typeof(GoalClearCardNumberData);

    public override void Initialize(GoalBaseData goalData, GoalSlotSyncData slotData)
    {
        base.Initialize(goalData, slotData);
        if (goalData is GoalClearCardNumberData { cardType: CardType.Normal, faceValues: { Length: > 0 } faces })
            faceValue.Data = (int)faces[Chance.Range(0, faces.Length)];
    }
}
