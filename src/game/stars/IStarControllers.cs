using static LorvaneActiveGameInfo;

public interface IGoldStarViewBase
{
    void ChangeStarsToShovel();

    void EnsureGoldStarsAreStars();
}

/// <summary>The star for clearing the table.</summary>
[GameService]
public interface ICompletionStarController
{
    void RegisterView(ICompletionStarView view);

    void Setup(ScoringTable.CompletionStarConfig config, GoldStarsHUDCfg cfg, LorvaneGameType gameType);

    void Reset();

    void UpdateCardsLeft(int allCardsLeft, int goldenMokuCardsLeft, int sharkCardsLeft);

    bool WasCompletionStarAcheived();
}

/// <summary>The star for winning in time.</summary>
[GameService]
public interface ISpeedStarController
{
    void RegisterView(ISpeedStarView view);

    void Reset(GoldStarsHUDCfg cfg, Func<bool> boosterHudIsPowerUpActiveFn, Action boosterHudActivateMoreTimeFn, Func<bool> isInGameFn,
        LorvaneGameType gameType);

    void UpdateTimer(string timeLeft);

    void StarWon();

    void OnClickMoreTimeButton();
}

/// <summary>The meter of cleared runs, with its star at the end.</summary>
public interface IStreakMeterHUDControllerV1
{
    void UpdateTimer(string timeLeft);

    void PlayTimeWonAnim();

    void Stop();

    void Start(LorvaneGameType gametype);

    long CalculateBonus();

    bool WasStreakStarAcheived();

    void HideStreakStarAcheivedAsGameWasNotWon();

    int CardStreakCountAtPriorMilestone(int currentMeterCardStreak, ScoringTable? table);

    int GetNumStreakSegmentsCompleted();
}

public partial interface ICompletionStarView : IGoldStarViewBase;

public partial interface ISpeedStarView : IGoldStarViewBase;
