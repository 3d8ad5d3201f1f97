/// <summary>
/// Defines how a game's progress counter is started, fed and decorated. Init comes first and picks
/// the one type that is counted; points then arrive by flying objects or by direct changes of the
/// score. Effects receive a callback that changes the figure at the right moment.
/// </summary>
public enum InGameProgressCounterEffectType
{
    ClubSeasonalEventDoubler = 0,
}

/// <summary>The figure of the progress counter and what flies into it.</summary>
public interface IInGameProgressCounterController
{
    void StopListeningForUpdates();

    void Init(InGameProgressCounterType type);

    bool IsCounting(InGameProgressCounterType type);

    /// <summary>
    /// Adds the points, so it belongs at the end of a flight.
    /// </summary>
    void OnProgressObjectAnimationComplete(int points);

    void TributeCardCleared(IInGameCard card, int points);

    void StreakSegmentCompleted(IAnimateToTarget fx, IClubSeasonalEventTargetView targetView, int points);

    void MultiplyScore(int multiplier);

    void AddToScore(int points);

    void SetScore(int score);

    void ShowGenericTextEffect(string label, Action changeCounter);

    void ShowEffect(InGameProgressCounterEffectType effectType, Action changeCounter);

    void TurnOffAllEffects();

    /// <summary>Until the next game begins, the counter stands there.</summary>
    void MoveTo(Vector3 place);

    /// <summary>
    /// Asked before Init, to leave out types that cannot be shown.
    /// </summary>
    bool ShouldInit(InGameProgressCounterType type);

    Vector2 GetCounterEffectCurveControlPoint1();

    Vector2 GetCounterEffectCurveControlPoint2();

    float GetCounterEffectCurveSeconds();
}
