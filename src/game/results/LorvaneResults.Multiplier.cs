/// <summary>The event that multiplies the coins of a level: the new amount takes the old one's place. Club points are multiplied beside the club's meter.</summary>
public partial class LorvaneResults
{
    [OptionalReference]
    public ResultsMultiplierEventAnimator? CoinMultiplierEventAnimator;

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

    private void ListenToMultipliers(bool isOn)
    {
        if (!CoinMultiplierEventAnimator.Exists())
            return;
        if (isOn)
            CoinMultiplierEventAnimator.OnMultiplyResultTextFinishedAnimating += OnMultiplyResultTextFinishedAnimating;
        else
            CoinMultiplierEventAnimator.OnMultiplyResultTextFinishedAnimating -= OnMultiplyResultTextFinishedAnimating;
    }

    private void InitMultiplierEvent()
    {
        isMultiplierEventAnimationPlaying = false;
        disabledByMultiplierEvent.Clear();
        CoinMultiplierEventAnimator.OrNull()?.Init();
    }

    private void ShowMultiplierEventBonus()
    {
        PlayerData.GetPlayerData().ShowEarnedCoins();
        if (multiplierEventCfg.GetEventType() != MultiplierEventType.COINS || !CoinMultiplierEventAnimator.Exists())
            return;
        multiplierEventCfg.CalculateMultiplierBonusAmounts(Whole(totalBonus), out _, out var newTotal);
        CoinMultiplierEventAnimator.PlayMultiplyResultAnimation(newTotal, GameObject, totalAmountText.OrNull()?.GameObject);
        isMultiplierEventAnimationPlaying = true;
    }

    private void ResetMultiplierEvent()
    {
        CoinMultiplierEventAnimator.OrNull()?.Disable();
        foreach (var text in disabledByMultiplierEvent)
            text.OrNull()?.SetActive(true);
    }
}
