/// <summary>The event that multiplies what a level pays: the new amount takes the old one's place.</summary>
public partial class LorvaneResults
{
    [OptionalReference]
    public ResultsMultiplierEventAnimator? CoinMultiplierEventAnimator;

    [OptionalReference]
    public ResultsMultiplierEventAnimator? ClubPointsMultiplierEventAnimator;

    private readonly List<GameObject> disabledByMultiplierEvent = [];

    /// <summary>Told whose screen it was, and which text the new amount replaces.</summary>
    public void OnMultiplyResultTextFinishedAnimating(GameObject?[] objects)
    {
        isMultiplierEventAnimationPlaying = false;
        if (objects is not [var screen, { } text] || screen != GameObject)
            return;
        text.SetActive(false);
        disabledByMultiplierEvent.Add(text);
    }

    public float GetMultiplyResultAnimationLength(MultiplierEventType eventType)
    {
        switch (eventType)
        {
            case MultiplierEventType.CLUB_POINTS:
                return ClubPointsMultiplierEventAnimator.OrNull()?.MultiplyResultAnimationLength ?? 0;
            case MultiplierEventType.COINS:
                return CoinMultiplierEventAnimator.OrNull()?.MultiplyResultAnimationLength ?? 0;
            default:
                HOKU.Error("GetMultiplyResultAnimationLength does not support MultiplierEventType = ", HOKU.Topic.RESULTS,
                    eventType.ToString());
                return 0;
        }
    }

    private static void MultiplierEventEndOfProgressSetLevelWasPlayed() =>
        Services.Of<IMultiplierEventEndOfMainProgressLevelSelectorService>().LevelWasPlayed();

    private void ListenToMultipliers(bool isOn)
    {
        ResultsMultiplierEventAnimator?[] multipliers = [CoinMultiplierEventAnimator, ClubPointsMultiplierEventAnimator];
        foreach (var multiplier in multipliers.Where(static one => one.Exists()))
            if (isOn)
                multiplier!.OnMultiplyResultTextFinishedAnimating += OnMultiplyResultTextFinishedAnimating;
            else
                multiplier!.OnMultiplyResultTextFinishedAnimating -= OnMultiplyResultTextFinishedAnimating;
    }

    private void InitMultiplierEvent()
    {
        isMultiplierEventAnimationPlaying = false;
        disabledByMultiplierEvent.Clear();
        CoinMultiplierEventAnimator.OrNull()?.Init();
        ClubPointsMultiplierEventAnimator.OrNull()?.Init();
    }

    private void ShowMultiplierEventBonus(MultiplierEventType eventType)
    {
        switch (eventType)
        {
            case MultiplierEventType.CLUB_POINTS when ClubPerksCfgManager.Inst.CurrentEvent is { } perks:
                PlayMultiplierAnimation(CalculateMultipliedClubPoints(perks), ClubPointsMultiplierEventAnimator, contributionText);
                break;
            case MultiplierEventType.CLUB_POINTS:
                break;
            case MultiplierEventType.COINS:
                PlayMultiplierAnimation(totalBonus, CoinMultiplierEventAnimator, totalAmountText);
                break;
            default:
                HOKU.Error("PlayMultiplierEventAnimation does not support MultiplierEventType = ", HOKU.Topic.RESULTS,
                    eventType.ToString());
                break;
        }
    }

    private void PlayMultiplierAnimation(long total, ResultsMultiplierEventAnimator? multiplier, Label? text)
    {
        if (!multiplier.Exists())
            return;
        multiplierEventCfg.CalculateMultiplierBonusAmounts(Whole(total), out _, out var newTotal);
        multiplier.PlayMultiplyResultAnimation(newTotal, GameObject, text.OrNull()?.GameObject);
        isMultiplierEventAnimationPlaying = true;
    }

    private void ResetMultiplierEvent()
    {
        CoinMultiplierEventAnimator.OrNull()?.Disable();
        ClubPointsMultiplierEventAnimator.OrNull()?.Disable();
        foreach (var text in disabledByMultiplierEvent)
            text.OrNull()?.SetActive(true);
    }
}
