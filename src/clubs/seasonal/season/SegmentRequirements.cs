/// <summary>How far somebody has come between two finds. Score and meter only ever grow.</summary>
public interface ISegmentRequirements
{
    int StartingRequirement { get; }

    int CompletionRequirement { get; }

    /// <summary>
    /// Given separately, not worked out from the two ends. The meter divides by it, so it should
    /// equal completion minus start for the bar to fill evenly.
    /// </summary>
    int SegmentRequirement { get; }

    int CurrentScore { get; }

    float CurrentMeterFillPercent { get; }

    int RequirementRemaining { get; }

    /// <summary>
    /// Sets score and meter outright, even to lower values, and calls nobody back. The TryUpdate
    /// methods then let each grow on its own.
    /// </summary>
    void Init(int score);

    float GetMeterFillPercent(int score);

    bool IsCurrentScoreInSegmentRange();

    bool IsComplete();

    void TryUpdateCurrentScore(float score, Action? onSuccess = null);

    void TryUpdateCurrentScore(int score, Action? onSuccess = null);

    void TryUpdateMeterFillPercent(float score, Action? onSuccess = null);
}

/// <inheritdoc cref="ISegmentRequirements"/>
public sealed class SegmentRequirements(int startingRequirement, int completionRequirement, int segmentRequirement) : ISegmentRequirements
{
    public int StartingRequirement => startingRequirement;

    public int CompletionRequirement => completionRequirement;

    public int SegmentRequirement => segmentRequirement;

    public int CurrentScore { get; private set; }

    public float CurrentMeterFillPercent { get; private set; }

    /// <summary>
    /// Falls below zero once the score has passed the completion.
    /// </summary>
    public int RequirementRemaining => completionRequirement - CurrentScore;

    public void Init(int score) => (CurrentScore, CurrentMeterFillPercent) = (score, GetMeterFillPercent(score));

    /// <summary>
    /// The cast picks the float overload; without it the method would call itself without end. From
    /// 10 to 30 with a segment of 20, a score of 15 gives 5 / 20 = 0.25.
    /// </summary>
    public float GetMeterFillPercent(int score) =>
        score <= startingRequirement ? 0 : score >= completionRequirement ? 1 : GetMeterFillPercent((float)score);

    /// <summary>
    /// A segment that asks for less than 1 is full at once, which also avoids dividing by zero.
    /// </summary>
    public float GetMeterFillPercent(float score) => segmentRequirement < 1 ? 1 : Maths.Clamp01((score - startingRequirement) / segmentRequirement);

    public bool IsCurrentScoreInSegmentRange() => CurrentScore >= startingRequirement && CurrentScore <= completionRequirement;

    public bool IsComplete() => CurrentScore >= completionRequirement;

    /// <summary>
    /// Rounded down, so a score still being counted up at 14.9 is 14 and doesn't reach 15 early.
    /// </summary>
    public void TryUpdateCurrentScore(float score, Action? onSuccess = null) => TryUpdateCurrentScore((int)MathF.Floor(score), onSuccess);

    public void TryUpdateCurrentScore(int score, Action? onSuccess = null)
    {
        if (score <= CurrentScore)
            return;
        // Stored before the callback runs, so the callback reads the new score. An equal or lower
        // score has already returned without calling it.
        CurrentScore = score;
        onSuccess?.Invoke();
    }

    /// <summary>
    /// Keeps the fraction of the score, so the bar can move between whole points. CurrentScore is
    /// left alone, and once the bar is full further calls do nothing.
    /// </summary>
    public void TryUpdateMeterFillPercent(float score, Action? onSuccess = null)
    {
        if (GetMeterFillPercent(score) is var fill && fill <= CurrentMeterFillPercent)
            return;
        CurrentMeterFillPercent = fill;
        onSuccess?.Invoke();
    }
}
