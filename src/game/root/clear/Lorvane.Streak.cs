/// <summary>Streaks, and turning percents of the bet into whole coins.</summary>
public partial class Lorvane
{
    public void IncreaseStreakCounter(Card card)
    {
        var features = Services.Of<ISolitaireFeatureAvailability>();
        var change = StreakCountChange(features.AllHazardBoostersDisabled());
        currentCardStreak += change;
        if (features.AllNormalGameScoringDisabled())
            return;
        SetMeterCardStreak(meterCardStreak + change);
        bestCardStreak = Math.Max(bestCardStreak, currentCardStreak);
        onIncreaseStreakCounter?.Invoke();
        onStreakCountChange?.Invoke(card, change);
    }

    public int StreakCountChange(bool boostersDisabled) => !boostersDisabled && IsPowerUpActive(PowerUp.PowerUpType.SunShine) ? 2 : 1;

    public void SetMeterCardStreak(int streak)
    {
        meterCardStreak = streak;
        if (GoldStarsHUDView.Inst is { } stars && stars.Exists())
            stars.StreakChanged(streak, IsPowerUpActive(PowerUp.PowerUpType.SunShine), ActiveGameType);
    }

    public bool IsPowerUpActive(PowerUp.PowerUpType type) => (myActivePowerUps & type) == type;

    /// <summary>
    /// Pays a part of the bet. What is left of a coin is carried on; a payout below one coin is raised to one, and the next ones pay that back.
    /// </summary>
    public long WinTokens(float percentOfBet, Vector3 position, string text, float textDurationOverride = 0, bool noAnim = false)
    {
        var coins = TakeWholeCoins(percentOfBet, true);
        return noAnim ? WinTokensIntNoAnim(coins, false) : WinTokensInt(coins, position, text, percentOfBet, false, textDurationOverride);
    }

    /// <summary>As <see cref="WinTokens"/>, but the counter waits until <see cref="ShowWin"/> tells where the coins come from.</summary>
    public long EarnTokens(float percentOfBet)
    {
        var coins = TakeWholeCoins(percentOfBet, true);
        PlayerData.GetPlayerData().EarnCoins(coins);
        return coins;
    }

    /// <summary>The coins of a payout; what is left of the last one is carried on.</summary>
    private long TakeWholeCoins(float percentOfBet, bool raisesPartOfCoin)
    {
        // Percents are of single precision. A whole coin is not lost to their last digit.
        const double precision = 1e-6;
        var raw = leftoverFractionalTokens + GetEntryCostForCalculation(SolitaireEntryCostCalculationReason.Coins) * (double)percentOfBet * 0.01;
        var whole = Math.Round(raw);
        if (Math.Abs(raw - whole) < precision * Math.Max(Math.Abs(raw), 1))
            raw = whole;
        var coins = raisesPartOfCoin && raw is > 0 and < 1 ? 1 : (long)raw;
        leftoverFractionalTokens = (float)(raw - coins);
        return coins;
    }

    /// <summary>A little above the card and before it.</summary>
    public Vector3 WinTokenPos(Card card) =>
        card.root.Position + new Vector3(0, 0.5f, -0.1f) * UIScale;

    public void AddToStreakBonus(long tokens)
    {
        if (Services.Of<ISolitaireFeatureAvailability>().AllNormalGameScoringDisabled())
            return;
        ScoringTable.TrackStreakBonus(tokens);
        streakBonus += tokens;
        Services.Of<IFriendChallengeGameScoreService>().InGameCoinProgress_StreakBonus(tokens);
    }
}
