/*
 * Keeps the progress of a bingo: it stamps cells on the stored board, counts points towards free
 * stamps and finds wins. After a level, ReportLastCardCleared stamps a matching open cell on each
 * card or else adds a meter point, then saves the board. CheckForBingo looks for a win, which
 * wonCards remembers until MarkRewardAsCollected. The cards follow one another in a single list,
 * so the cell indexes given to the manager count over all cards. Derived classes store the meters
 * and may replace plain lines through FindBingo and FindMostWanted.
 */
using System.Text.Json;
using Halcyra.Utils.Json;
using static BingoCellDaubStatus;
using static BingoDaubedAnimStatus;

/// <inheritdoc cref="IBaseBingoProgressionController"/>
public abstract partial class BaseBingoProgressionController(IBaseBingoSyncDataService syncData, IProgressionRide progressionRide, IBaseBingoEventManager manager,
    IEventHubMessenger eventHubMessenger, IGameStateMachine gameStateMachine)
    : IBaseBingoProgressionController
{
    /// <summary>Cards whose newest point the player has yet to see.</summary>
    private readonly HashSet<int> pendingMeterFillAnimation = [];
    /// <summary>
    /// Filled by CheckForBingoByCardIndex and not stored with the board, so a new controller knows
    /// of no win until a check has run.
    /// </summary>
    private readonly HashSet<int> wonCards = [];

    protected static int SizeOf(IBaseBingoEventHubConfig config) => config.NumRows * config.NumColumns;

    /// <summary>Cards that cannot be read are dealt anew.</summary>
    public List<BingoCell>? TryLoadBingoCellSyncData()
    {
        try
        {
            // Whoever changes cells must pass this same list to SaveBingoCellSyncData, or the
            // change never reaches the stored text.
            return string.IsNullOrEmpty(syncData.EncodedBingoBoard) ? null : JsonText.Read<List<BingoCell>>(syncData.EncodedBingoBoard);
        }
        catch (JsonException exception)
        {
            HOKU.Error("The cards of a bingo cannot be read", HOKU.Topic.BINGO, exception);
            return null;
        }
    }

    public void SaveBingoCellSyncData(List<BingoCell>? bingoCells)
    {
        // An empty list is ignored, so a board that could not be read is not overwritten with
        // nothing.
        if (bingoCells is not { Count: > 0 })
            return;
        syncData.EncodedBingoBoard = JsonText.Write(bingoCells);
        syncData.Flush();
    }

    public abstract int LoadBingoFreeDaubMeterData(int bingoCardIndex);

    /// <summary>Points beyond the stamp stay.</summary>
    public void ResetBingoFreeDaubMeterData(int bingoCardIndex)
    {
        // With 7 points and 5 for a stamp, 2 remain. Without a config nothing is subtracted, and
        // the result never drops below zero.
        SetMeter(Math.Max(LoadBingoFreeDaubMeterData(bingoCardIndex) - (manager.CurrentConfig?.NumFreeStamps ?? 0), 0), bingoCardIndex);
        syncData.Flush();
    }

    public bool ShouldPlayPendingMeterFillAnimation(int bingoCardIndex) => pendingMeterFillAnimation.Contains(bingoCardIndex);

    public void MarkPendingMeterFillAnimationFinished(int bingoCardIndex) => pendingMeterFillAnimation.Remove(bingoCardIndex);

    public void ReportLastCardCleared(Card.ColorType color, Card.FaceValue faceValue, Card? lastCard)
    {
        if (manager.CurrentConfig is not { } config)
            return;
        // Without a readable board no cell is found, so each card gets a failed match and a meter
        // point.
        var board = TryLoadBingoCellSyncData() ?? [];
        for (var card = 0; card < manager.GetNumBingoCards(); card++)
        {
            // The result is an index into the whole board: on cards of 25 cells, the fourth cell
            // of card 1 is 28, not 3.
            var cell = FindCell(board, card * SizeOf(config), SizeOf(config), color, faceValue);
            manager.BingoCardClearedCellIndex[card] = cell;
            if (cell < 0)
                manager.SetfailedMatchCardData(lastCard.Exists() ? BaseBingoEventManager.LastCardFailedMatchData.Of(lastCard) : new(color, faceValue), card);
            // A fresh stamp skips the meter; a missing or already filled cell earns a point
            // instead.
            if (cell >= 0 && !board[cell].IsFilled)
            {
                (board[cell].bingoCellDaubStatus, board[cell].bingoDaubedAnimStatus) = (Daubed, AnimateToDaubed);
                SendProgress("gameplay");
                continue;
            }
            // The cell was filled before this level. A stamped one is shown as it is, while a free
            // space gets its own animation.
            if (cell >= 0)
                board[cell].bingoDaubedAnimStatus = board[cell].IsDaubed() ? AlreadyDaubed : AnimateForFreeSpace;
            AddMeterPoint(card, config);
        }
        SaveBingoCellSyncData(board);
        // SaveBingoCellSyncData returns before its own flush when the board is empty, yet meter
        // points may have changed by then.
        syncData.Flush();
    }

    public bool CheckForBingo()
    {
        // Stamps still owed by full meters must be given before the check, as they can complete a
        // line.
        if (syncData.HasCurrentEventExpired())
            StampFullMeters();
        // The search ends at the first winning card, so later cards are not checked in this call.
        for (var card = 0; card < manager.GetNumBingoCards(); card++)
            if (CheckForBingoByCardIndex(card))
                return true;
        return false;
    }

    public bool CheckForBingoByCardIndex(int bingoCardIndex)
    {
        var isWon = HighlightBingo(bingoCardIndex);
        // NextRewardIndex still points to the reward being won: with 5 rewards, a win at index 4
        // is the last one and completes the event.
        if (isWon && manager.GetCurrentEventTotalRewardCount() == syncData.NextRewardIndex + 1)
            syncData.CheckAndAddCurrentEventToCompletedList();
        if (isWon)
            wonCards.Add(bingoCardIndex);
        else
            wonCards.Remove(bingoCardIndex);
        eventHubMessenger.SendAboutToChangeHubVisibilityMessage(true);
        eventHubMessenger.SendRefreshInventoryEvent();
        return isWon;
    }

    /// <summary>Cards of an event that is gone have won nothing.</summary>
    public bool IsRewardReadyToCollect() => wonCards.Count > 0 && wonCards.Min() < manager.GetNumBingoCards();

    public void MarkRewardAsCollected() => wonCards.Clear();

    public void DaubMostFilledBingoSpot(int bingoCardIndex) => DaubMostFilledBingoSpotByCardIndex(bingoCardIndex, true);

    /// <summary>
    /// Does not touch the meter; the caller takes the points off with ResetBingoFreeDaubMeterData.
    /// </summary>
    public void DaubMostFilledBingoSpotByCardIndex(int bingoCardIndex, bool animateToDaubed)
    {
        if (manager.CurrentConfig is not { } config || TryLoadBingoCellSyncData() is not { } board)
            return;
        var start = bingoCardIndex * SizeOf(config);
        // CellsOf makes a new list but shares the cell objects, so stamping one here also changes
        // the board that is saved below.
        var cells = CellsOf(board, bingoCardIndex, config);
        foreach (var place in FindMostWanted(cells, config))
        {
            if (place >= cells.Count || cells[place].IsFilled)
                continue;
            (cells[place].bingoCellDaubStatus, cells[place].bingoDaubedAnimStatus) = (Daubed, animateToDaubed ? AnimateToDaubed : AlreadyDaubed);
            // A silent stamp leaves the index alone, so the views are not pointed to a cell that
            // nobody is to see filling.
            if (animateToDaubed)
                manager.BingoCardClearedCellIndex[bingoCardIndex] = start + place;
            SaveBingoCellSyncData(board);
            return;
        }
    }

    public bool AreAllRewardsClaimed() => manager.CurrentConfig is { } config && syncData.NextRewardIndex >= config.GetTotalRewardsCount();

    protected static List<BingoCell> CellsOf(List<BingoCell> board, int bingoCardIndex, IBaseBingoEventHubConfig config) =>
        [.. board.Skip(bingoCardIndex * SizeOf(config)).Take(SizeOf(config))];

    /// <summary>
    /// Takes the new total, not a difference.
    /// </summary>
    protected abstract void SetMeter(int points, int bingoCardIndex);

    protected abstract void SendProgress(string source);

    /// <summary>The cells that win a card; null while some of them are missing.</summary>
    protected virtual int[]? FindBingo(List<BingoCell> cells, IBaseBingoEventHubConfig config) => BingoLines.FindComplete(config.NumColumns, cells);

    /// <summary>The cells among which a free stamp is given, the first open one first.</summary>
    protected virtual int[] FindMostWanted(List<BingoCell> cells, IBaseBingoEventHubConfig config) => BingoLines.FindMostFilled(config.NumColumns, cells);

    /// <summary>
    /// The bounds check comes first because FindIndex throws when the range reaches past the list.
    /// A card that is missing or incomplete counts as no match.
    /// </summary>
    private static int FindCell(List<BingoCell> board, int start, int size, Card.ColorType color, Card.FaceValue faceValue) =>
        start + size <= board.Count ? board.FindIndex(start, size, cell => cell.Shows(color, faceValue)) : -1;

    /// <summary>
    /// Marks the winning cells for highlighting and saves that mark, so a check that finds a win
    /// also changes the stored board.
    /// </summary>
    private bool HighlightBingo(int bingoCardIndex)
    {
        if (manager.CurrentConfig is not { } config || TryLoadBingoCellSyncData() is not { } board)
            return false;
        var cells = CellsOf(board, bingoCardIndex, config);
        if (cells.Count == 0 || FindBingo(cells, config) is not { } line)
            return false;
        foreach (var place in line)
            cells[place].bingoDaubedAnimStatus = CellHighlight;
        SaveBingoCellSyncData(board);
        return true;
    }

    /// <summary>Nobody sees them fill when the event is over.</summary>
    private void StampFullMeters()
    {
        // The loop below ends because each round takes NumFreeStamps off the meter; at zero it
        // would run forever. With 12 points and 5 for a stamp, two stamps are given and 2 points
        // stay.
        if (manager.CurrentConfig is not { NumFreeStamps: > 0 } config)
            return;
        for (var card = 0; card < manager.GetNumBingoCards(); card++)
            for (; LoadBingoFreeDaubMeterData(card) >= config.NumFreeStamps; ResetBingoFreeDaubMeterData(card))
                DaubMostFilledBingoSpotByCardIndex(card, false);
    }

    /// <summary>The stamp of a full meter comes when the player sees it fill.</summary>
    private void AddMeterPoint(int card, IBaseBingoEventHubConfig config)
    {
        var points = LoadBingoFreeDaubMeterData(card) + 1;
        SetMeter(points, card);
        // Equality reports the full meter once, when the threshold is reached. Points may pile up
        // beyond it until the stamp is given, and those are not reported again.
        if (points == config.NumFreeStamps)
            SendProgress("free_meter");
        pendingMeterFillAnimation.Add(card);
    }
}
