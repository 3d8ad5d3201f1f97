/// <summary>How the boomerang charges: by streaks, and once charged it stays so.</summary>
public sealed class BoomerangSimulator
{
    public const int PROGRESS_TO_ACTIVATE = 3;

    private int curProgress;

    public void Reset() => curProgress = 0;

    public void UpdateProgressFromStreakIncrease(int streakAmount) => curProgress += streakAmount;

    public void UpdateProgressFromStreakReset()
    {
        if (!IsActive())
            curProgress = 0;
    }

    public bool IsActive() => curProgress >= PROGRESS_TO_ACTIVATE;
}
