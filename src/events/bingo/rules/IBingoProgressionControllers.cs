/// <summary>Turns won levels into stamps, and stamps into prizes.</summary>
public interface IBaseBingoProgressionController : IProgressionRideManager
{
    void RegisterView(IBaseBingoProgressionView view);

    /// <summary>The cells of all cards, one card after the other; null before the first is dealt.</summary>
    List<BingoCell>? TryLoadBingoCellSyncData();

    void SaveBingoCellSyncData(List<BingoCell>? bingoCells);

    int LoadBingoFreeDaubMeterData(int bingoCardIndex);

    void RefreshBingoCellListItemViews(bool isFromDaubMeterFull);

    void RefreshBingoCellListItemViewByIndex(bool isFromDaubMeterFull, int bingoCardIndex);

    /// <summary>The meter has paid its stamp.</summary>
    void ResetBingoFreeDaubMeterData(int bingoCardIndex);

    bool ShouldPlayPendingMeterFillAnimation(int bingoCardIndex);

    void MarkPendingMeterFillAnimationFinished(int bingoCardIndex);

    void ReportLastCardCleared(Card.ColorType color, Card.FaceValue faceValue, Card? lastCard);

    bool CheckForBingo();

    bool CheckForBingoByCardIndex(int bingoCardIndex);

    bool IsRewardReadyToCollect();

    void MarkRewardAsCollected();

    void DaubMostFilledBingoSpot(int bingoCardIndex);

    void ToggleViewInputs(bool flag);

    bool AreAllRewardsClaimed();

    void InitializeBingoGridCard();

    void PlayClaimRewardSequence();

    void PlayBingoCardSwapResetAnim();

    void ShowHideBingoGrid(bool show);
}

public interface IBingoProgressionController : IBaseBingoProgressionController
{
    BingoGoal GetCurrentBingoGoal();

    int[] GetIndiciesOfMostFilledBingoLine();
}

public interface IBingoV2ProgressionController : IBaseBingoProgressionController
{
    void TrySaveExistingBingoV2CellSyncDataByCardIndex(List<BingoCell> bingoCells, int bingoCardIndex);

    bool IsUsingClassicBingoFormation();

    /// <summary>The rows of the pattern that wins the next prize; null where plain lines do, or nothing can.</summary>
    string[]? TryGetCurrentBingoFormationLines();

    /// <param name="animateToDaubed">The player sees the stamp come.</param>
    void DaubMostFilledBingoSpotByCardIndex(int bingoCardIndex, bool animateToDaubed);

    /// <summary>What was stamped on the cards that came with the event.</summary>
    HashSet<string> GetNonPurchasedBingoBoardDaubedValues();
}

/// <summary>A level for players who have won them all.</summary>
public interface IBingoLevelSelectorService
{
    TrackAndLevel GetRandomTrackAndLevel();

    void LevelWasPlayed();
}
