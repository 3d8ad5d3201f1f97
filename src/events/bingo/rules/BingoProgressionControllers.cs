/// <summary>The first kind of bingo: one card, five in a row.</summary>
public sealed class BingoProgressionController(IBingoSyncDataService syncData, IProgressionRide progressionRide, IBingoEventManager manager,
    IEventHubMessenger eventHubMessenger, IGameStateMachine gameStateMachine)
    : BaseBingoProgressionController(syncData, progressionRide, manager, eventHubMessenger, gameStateMachine), IBingoProgressionController
{
    /// <summary>
    /// This bingo has a single meter, so the card index is ignored here and in SetMeter.
    /// </summary>
    public override int LoadBingoFreeDaubMeterData(int bingoCardIndex) => syncData.FreeDaubMeterPoints;

    /// <summary>
    /// NextRewardIndex counts the paid prizes and so points at the goal of the next one. If there
    /// is no config, or it is of another kind, the cast gives null and the goal is Standard.
    /// </summary>
    public BingoGoal GetCurrentBingoGoal() => (manager.CurrentConfig as IBingoEventHubConfig)?.GetAllBingoGoalTypes().ElementAtOrDefault(syncData.NextRewardIndex) is { } type
        ? new BingoGoal(type)
        : new BingoGoal(BingoGoalType.Standard);

    /// <summary>
    /// The config is tested before the board is loaded. If either is missing the result is an empty
    /// array, not null.
    /// </summary>
    public int[] GetIndiciesOfMostFilledBingoLine() =>
        manager.CurrentConfig is { } config && TryLoadBingoCellSyncData() is { } board ? FindMostWanted(board, config) : [];

    protected override void SetMeter(int points, int bingoCardIndex) => syncData.FreeDaubMeterPoints = points;

    protected override void SendProgress(string source) => Services.Of<IBingoEventAnalytics>().SendProgressAnalytic(source);

    /// <summary>
    /// Lines are looked for only while the goal is Standard. Under another goal the answer is null,
    /// however the cells are stamped.
    /// </summary>
    protected override int[]? FindBingo(List<BingoCell> cells, IBaseBingoEventHubConfig config) =>
        GetCurrentBingoGoal().BingoGoalType == BingoGoalType.Standard ? base.FindBingo(cells, config) : null;
}

/// <summary>The second kind: several cards, whose prizes ask for patterns.</summary>
public sealed class BingoV2ProgressionController(IBingoV2SyncDataService syncData, IProgressionRide progressionRide, IBingoV2EventManager manager,
    IEventHubMessenger eventHubMessenger, IGameStateMachine gameStateMachine)
    : BaseBingoProgressionController(syncData, progressionRide, manager, eventHubMessenger, gameStateMachine), IBingoV2ProgressionController
{
    private static readonly string CLASSIC_BINGO_FORMATION_4x4 = "classic-bingo-4x4";

    private IBingoV2EventHubConfig? Config => (IBingoV2EventHubConfig?)manager.CurrentConfig;

    /// <summary>
    /// ElementAtOrDefault gives null past the last formation, so the name falls back instead of
    /// throwing once all prizes are paid.
    /// </summary>
    private string CurrentFormation => Config?.GetAllBingoFormations().ElementAtOrDefault(syncData.NextRewardIndex) ?? "";

    public override int LoadBingoFreeDaubMeterData(int bingoCardIndex) => syncData.GetFreeDaubMeterPointsByIndex(bingoCardIndex);

    /// <summary>
    /// Replaces the cells of one card inside the list that holds all cards, then saves that whole
    /// list.
    /// </summary>
    public void TrySaveExistingBingoV2CellSyncDataByCardIndex(List<BingoCell> bingoCells, int bingoCardIndex)
    {
        if (bingoCells.Count == 0 || Config is not { } config || TryLoadBingoCellSyncData() is not { } board)
            return;
        // Cards lie one after the other: if SizeOf gives 16, card 1 starts at 16 and ends at 31.
        var start = bingoCardIndex * SizeOf(config);
        // RemoveRange would throw on a board that is too short. With 32 cells, 16 new ones for
        // card 2 would need 48, so nothing is changed.
        if (board.Count < start + bingoCells.Count)
        {
            HOKU.Warn("TrySaveExistingBingoV2CellSyncDataByCardIndex failed because input range exceeded existing syncData", HOKU.Topic.BINGO);
            return;
        }
        // As many cells go out as come in, so the cards behind this one keep their places.
        board.RemoveRange(start, bingoCells.Count);
        board.InsertRange(start, bingoCells);
        SaveBingoCellSyncData(board);
    }

    public bool IsUsingClassicBingoFormation() => CurrentFormation == CLASSIC_BINGO_FORMATION_4x4;

    /// <summary>
    /// A name without characters has to end in null here, because Contains would accept it for the
    /// first formation in the list.
    /// </summary>
    public string[]? TryGetCurrentBingoFormationLines() => CurrentFormation is { Length: > 0 } name
        ? LorvaneGlobals.Inst?.bingoFormationEventDBCfg?.bingoFormations.FirstOrDefault(formation => formation.id.Contains(name, StringComparison.Ordinal))?.formationLines
        : null;

    /// <summary>
    /// Cards that came with the event lie first, so Take cuts off any added later: with one such
    /// card of 16 cells, cells from 16 on don't count. A key stamped on two cards appears once in
    /// the set.
    /// </summary>
    public HashSet<string> GetNonPurchasedBingoBoardDaubedValues() => Config is { } config
        ? [.. (TryLoadBingoCellSyncData() ?? []).Take(config.NumCards * SizeOf(config)).Where(static cell => cell.IsDaubed()).Select(static cell => cell.GetColorFaceKey())]
        : [];

    protected override void SetMeter(int points, int bingoCardIndex) => syncData.SaveFreeDaubMeterPointsByIndex(points, bingoCardIndex);

    protected override void SendProgress(string source) => Services.Of<IBingoV2EventAnalytics>().SendProgressAnalytic(source);

    /// <summary>
    /// Plain lines are left to the base class. Otherwise the pattern itself is returned once all of
    /// it is complete, and null if it isn't or if no rows are found.
    /// </summary>
    protected override int[]? FindBingo(List<BingoCell> cells, IBaseBingoEventHubConfig config) => IsUsingClassicBingoFormation() ? base.FindBingo(cells, config)
        : TryGetCurrentBingoFormationLines() is { } rows && BingoLines.OfPattern(rows) is var pattern && BingoLines.IsComplete(pattern, cells) ? pattern
        : null;

    /// <summary>
    /// A pattern is wanted as a whole. Its places come from the rows alone, so some may be filled
    /// already and the caller has to expect that.
    /// </summary>
    protected override int[] FindMostWanted(List<BingoCell> cells, IBaseBingoEventHubConfig config) => IsUsingClassicBingoFormation()
        ? base.FindMostWanted(cells, config)
        : BingoLines.OfPattern(TryGetCurrentBingoFormationLines() ?? []);
}
