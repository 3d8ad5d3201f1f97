/// <summary>
/// Ties the shared grid card view to one bingo or the other by naming its event manager,
/// progression, saved data and grid controller. These properties are evaluated anew at each read,
/// so Controller gives a new object each time. The second bingo also chooses the cells to mark and
/// saves them under the index of their card.
/// </summary>
public class BingoGridCardView : BaseBingoGridCardView
{
    protected override IBaseBingoEventManager Manager => Services.Of<IBingoEventManager>();

    protected override IBaseBingoProgressionController Progression => Services.Of<IBingoProgressionController>();

    protected override IBaseBingoSyncDataService SyncData => BingoSyncDataService.Inst;

    protected override IBaseBingoGridCardController Controller => new BingoGridCardController(Services.Of<IBingoProgressionController>());
}

/// <summary>Marks the cells of the pattern that wins the next prize.</summary>
public class BingoV2GridCardView : BaseBingoGridCardView
{
    protected override IBaseBingoEventManager Manager => Services.Of<IBingoV2EventManager>();

    protected override IBaseBingoProgressionController Progression => V2;

    protected override IBaseBingoSyncDataService SyncData => BingoV2SyncDataService.Inst;

    protected override IBaseBingoGridCardController Controller => new BingoV2GridCardController(V2, Services.Of<IBingoV2EventManager>());

    private static IBingoV2ProgressionController V2 => Services.Of<IBingoV2ProgressionController>();

    /// <summary>
    /// The classic formation marks no cells, and a pattern that can't be found gives none either,
    /// instead of failing.
    /// </summary>
    protected override int[] FindWantedCells() => V2.IsUsingClassicBingoFormation() ? [] : BingoLines.OfPattern(V2.TryGetCurrentBingoFormationLines() ?? []);

    protected override void Save(List<BingoCell> cells, int bingoGridCardIndex) => V2.TrySaveExistingBingoV2CellSyncDataByCardIndex(cells, bingoGridCardIndex);
}
