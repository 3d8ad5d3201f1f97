public interface IBaseBingoGridCardController
{
    /// <summary>The cells of a card, which is dealt when there is none yet.</summary>
    List<BingoCell> LoadBingoCellListFromSyncDataIfAvailable(int bingoCellListIndex);

    List<BingoCell> GetRandomizedBingoCellList();
}

/// <summary>Deals bingo cards.</summary>
public abstract class BaseBingoGridCardController : IBaseBingoGridCardController
{
    public abstract List<BingoCell> LoadBingoCellListFromSyncDataIfAvailable(int bingoCellListIndex);

    /// <summary>Each value once in red and once in black.</summary>
    public List<BingoCell> GetRandomizedBingoCellList()
    {
        List<BingoCell> cells = [];
        for (var face = Card.FaceValue.Ace; face <= Card.FaceValue.King; face++)
        {
            cells.Add(new BingoCell(BingoCellDaubStatus.NotDaubed, Card.ColorType.Red, face));
            cells.Add(new BingoCell(BingoCellDaubStatus.NotDaubed, Card.ColorType.Black, face));
        }
        MathUtil.Shuffle(cells);
        return cells;
    }
}

/// <summary>One card, stored with the cells that find no place on it.</summary>
public sealed class BingoGridCardController(IBingoProgressionController progression) : BaseBingoGridCardController
{
    public override List<BingoCell> LoadBingoCellListFromSyncDataIfAvailable(int bingoCellListIndex)
    {
        if (progression.TryLoadBingoCellSyncData() is { Count: > 0 } known)
            return known;
        var dealt = GetRandomizedBingoCellList();
        progression.SaveBingoCellSyncData(dealt);
        return dealt;
    }
}

/// <summary>Several cards, stored one after the other.</summary>
public sealed class BingoV2GridCardController(IBingoV2ProgressionController progression, IBingoV2EventManager manager) : BaseBingoGridCardController
{
    public override List<BingoCell> LoadBingoCellListFromSyncDataIfAvailable(int bingoCellListIndex)
    {
        var size = manager.GetBingoCardCellCount();
        var board = progression.TryLoadBingoCellSyncData() ?? [];
        // Cards are asked for in their order, so a missing one is the next.
        if (board.Count < (bingoCellListIndex + 1) * size)
        {
            board.AddRange(GetRandomizedBingoCellList().Take(size));
            progression.SaveBingoCellSyncData(board);
        }
        return [.. board.Skip(bingoCellListIndex * size).Take(size)];
    }
}
