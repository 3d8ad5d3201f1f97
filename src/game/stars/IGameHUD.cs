/// <summary>The top of the HUD, which differs by the kind of game.</summary>
public interface IGameHUD
{
    void Start();

    void Hide();

    void UpdateCardsLeft();

    void UpdateTimeLeft(string timeLeft, int timeLeftInInt);
}

/// <summary>The HUD with the three gold stars.</summary>
public interface IGoldStarGameHUD
{
    void PlayTimeWonAnim();

    long GetTotalMilestoneBonuses();

    void PayMilestoneBonuses();

    bool WasStreakStarAchieved();

    int GetNumSegementsCompleted();

    void HideStreakStarAcheivedAsGameWasNotWon();

    int GetCardStreakCountAtPriorMilestone(int currentMeterCardStreak);

    bool WasCompletionStarEarned(bool wonGame);

    long StreakMeter_LogicOnlyTotalMilestoneBonuses();
}
