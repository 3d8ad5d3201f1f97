/// <summary>The score of a game for a relay of two friends.</summary>
public interface IFriendChallengeGameScoreService
{
    void ShowInGameHUD();

    void InGameCardProgress(IInGameCard card);

    void InGameCoinProgress_CompletionBonus(long coins);

    void InGameCoinProgress_StreakBonus(long coins);

    void EndGameProgress(bool won, bool streakStar, bool speedStar);

    void EndGameCoinProgress_CompletionBonus(long coins);

    void EndGameCoinProgress_StreakBonus(long coins);

    void EndGameCoinProgress_SpeedBonus(long coins);

    /// <summary>Keeps what an ended game brings, as the program may be gone before the results count it.</summary>
    void NoteProgress(bool won, long completionCoins, long streakCoins, long speedCoins);

    void SaveProgress();

    /// <summary>Coins are counted with the stars; all else is known before them.</summary>
    void SaveProgressBeforeStars();

    bool HasBonusTimeForWins();

    /// <summary>What one win brings.</summary>
    TimeSpan? BonusTimeForWins();

    /// <summary>What the present round will add.</summary>
    TimeSpan? TotalBonusTime();

    bool ShouldShowGameEndMissOutOnBonusDialog();

    /// <summary>The answer is true to play on.</summary>
    void ShowGameEndWarningMessage(Action<bool>? callback);
}
