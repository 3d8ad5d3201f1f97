using System.Collections;

/// <summary>Streaks, coins and the end of the game.</summary>
[NotBuilt("streaks and payouts")]
public partial class Lorvane
{
    public void IncreaseStreakCounter(Card card)
    {
    }

    public void SetMeterCardStreak(int streak)
    {
    }

    public int CurrentStreakCardCount() => 0;

    public void SetCurrentStreakCardCount(int count)
    {
    }

    public bool IsPowerUpActive(PowerUp.PowerUpType type) => false;

    public long GetEntryCostForCalculation(SolitaireEntryCostCalculationReason reason) => 0;

    public long WinTokens(float percentOfBet, Vector3 position, string text, float textDurationOverride = 0, bool noAnim = false) => 0;

    public long WinTokensInt(long tokensWon, Vector3 position, string text, float percentOfBet, bool flush,
        float textDurationOverride) => 0;

    public long WinTokensIntNoAnim(long tokensWon, bool flush) => 0;

    public long WinTokensLogicOnly(float percentOfBet) => 0;

    public string WinTokensText(bool fromBonusCard) => "";

    public Vector3 WinTokenPos(Card card) => default;

    public Vector3 WinTokenPos(IInGameCard card) => default;

    public void CalculateAndAwardStreakBonus(Card card, float bonus, bool fromBonusCard, UndoInfo? undoInfo)
    {
    }

    public void AddToStreakBonus(long tokens)
    {
    }

    public void ModifyStreakBonus(long change)
    {
    }

    public void UndoCoinAward(long tokensWon)
    {
    }

    public int GetBetupMultiplier() => 0;

    public long GetCompletionBonusBenefitDelta(long completionBonus) => 0;

    public long GetStreakBonusBenefit(long streakBonus) => 0;

    public float MinWinPayoutBonus(float originalBonus, float originalTimeBonusPercentageOfBet) => 0;

    public bool UserCanWager(long amount, string source) => false;

    public long GetCurrentUndoPrice(bool applyPerk) => 0;

    public bool AnyMovesLeft() => false;

    public bool IsGameOver(bool onlyCheckPFCards) => false;

    public void CheckGameOver(bool onlyCheckWin, bool isLastCardClearedFromBoomerang)
    {
    }

    public void EndGame(Dispatcher? sender, bool isLastCardClearedFromBoomerang, bool isOutOfTime)
    {
    }

    public void ForfeitGame()
    {
    }

    public bool AnyItemsUsedThisLevel() => false;

    public bool AnyUsefulItemsUsedThisLevel() => false;

    public bool ShouldShowEndGameButton() => false;

    public IEnumerator DoShowEndGameButton(float delay)
    {
        yield break;
    }
}
