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

    bool WasStreakStarAchieved();

    int GetNumSegementsCompleted();

    void HideStreakStarAcheivedAsGameWasNotWon();

    int GetCardStreakCountAtPriorMilestone(int currentMeterCardStreak);

    bool WasCompletionStarEarned(bool wonGame);

    long StreakMeter_LogicOnlyTotalMilestoneBonuses();
}

[NotBuilt]
public partial class GoldStarGameHUD(Lorvane lorvaneGame) : IGameHUD, IGoldStarGameHUD
{
    protected Lorvane LorvaneGame { get; } = lorvaneGame;

    public void Start()
    {
    }

    public void Hide()
    {
    }

    public void UpdateCardsLeft()
    {
    }

    public void UpdateTimeLeft(string timeLeft, int timeLeftInInt)
    {
    }

    public void PlayTimeWonAnim()
    {
    }

    public long GetTotalMilestoneBonuses() => 0;

    public bool WasStreakStarAchieved() => false;

    public int GetNumSegementsCompleted() => 0;

    public void HideStreakStarAcheivedAsGameWasNotWon()
    {
    }

    public int GetCardStreakCountAtPriorMilestone(int currentMeterCardStreak) => 0;

    public bool WasCompletionStarEarned(bool wonGame) => wonGame;

    public long StreakMeter_LogicOnlyTotalMilestoneBonuses() => 0;
}
