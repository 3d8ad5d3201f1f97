using System.Collections;
using static LorvaneActiveGameInfo;

/// <summary>The coins of a game's end, one text after the other.</summary>
public partial class Lorvane
{
    private const float TextDistance = 10;

    /// <summary>The guide dances in the middle, so the texts come by turns at his left and his right.</summary>
    private const float TextAside = 1.25f;
    private const float FirstTextHeight = 0.1f;

    /// <summary>Two lines of a rising text.</summary>
    private const float TextStep = 0.55f;

    /// <summary>What the show is going to pay, as far as that is known before it.</summary>
    private long CoinsToCome(EndedGame game)
    {
        if (GetScoringTable() is not { } table)
            return 0;
        var bet = GetEntryCostForCalculation(SolitaireEntryCostCalculationReason.Coins) * 0.01 * GetBetupMultiplier();
        var completion = (long)(bet * table.winningBonus);
        var stock = Enumerable.Range(0, coreGame.StockCards().NumberOfCardsLeft()).Sum(place => table.GetStockBonus(place, this));
        return completion + (long)(bet * (stock + table.CalculateTimeBonusPercentOfBet(game.TimeLeft)))
            + GetCompletionBonusBenefitDelta(completion) + GetStreakBonusBenefit(streakBonus);
    }

    private IEnumerator PayForWhatIsLeft(EndedGame game)
    {
        game.IsEndOfWorldLevel = endOfWorldManager.IsOnProgressingLevel();
        game.UnlockedNextLevel = game.Won && (game.IsEndOfWorldLevel || !game.Level.completed);
        // The praise depends on the game before.
        Guarded(() => TryShowAccolade(game));
        Guarded(() => TellLastGame(game));
        if (game.Won && ShouldSkipWinSequence())
            CalculateAndClearMyStockCardsForWonGameNoAnim(game.ScoringOff);
        else if (game.Won)
            yield return DoCalculateAndClearMyStockCardsForWonGame(game.ScoringOff);
        if (ShouldSkipWinSequence())
            TotemCompletionSequenceNoAnim(game.Won);
        else
            yield return DoTotemCompletionSequence(game.Won);
        game.IsAwesome = 2 * GetEntryCostForCalculation(SolitaireEntryCostCalculationReason.Coins) < streakBonus + stockBonus;
    }

    private IEnumerator PayBonuses(EndedGame game)
    {
        Guarded(() => ApplyBetUp(game));
        Guarded(HandleMokuBarEventForGameEnd);
        var texts = 0;
        if (game is { Won: true, ScoringOff: false })
        {
            var carried = leftoverFractionalTokens;
            leftoverFractionalTokens = 0;
            var table = GetScoringTable();
            var multiplier = GetBetupMultiplier();
            var winning = table?.winningBonus ?? 0;
            var timePercent = table?.CalculateTimeBonusPercentOfBet(game.TimeLeft) ?? 0;
            PayCompletion((winning + MinWinPayoutBonus(winning, timePercent)) * multiplier, game.IsAwesome, TextPlace(texts++));

            yield return WaitOrSkip(0.5f);
            timeBonus = WinTokens(timePercent * multiplier, TextPlace(texts++), Text.Inst.TranslateIfContains("time_bonus") + CoinsTextSpaced, OwnDuration,
                ShouldSkipWinSequence());
            if (completionBonusBenefit > 0)
            {
                yield return WaitOrSkip(0.5f);
                PayBenefit(completionBonusBenefit, "Perk Completion Bonus!!", TextPlace(texts++));
            }
            leftoverFractionalTokens += carried;
        }
        if (!game.ScoringOff)
            yield return PayStreakBenefit(TextPlace(texts));

        yield return WaitOrSkip(0.25f);
        if (game.Won && !ShouldSkipWinSequence())
        {
            MoveMoku("idle3", 9, true, SequenceType.Normal, 0, 0);
            yield return WaitOrSkip(1.1f);
        }
        FlushGame(game);
        yield return null;
    }

    private void PayCompletion(float percent, bool isAwesome, Vector3 place)
    {
        var skips = ShouldSkipWinSequence();
        if (!skips)
        {
            PlaySound(isAwesome ? "SFX_perfectGame" : "SFX_perfectGameBigWin");
            PlaySound("SFX_stockBonus");
        }
        var text = skips ? "" : Text.Inst.TranslateIfContains(isAwesome ? "perfect_game" : "good_game") + CoinsTextSpaced;
        completionBonus += WinTokens(percent, place, text, OwnDuration, skips);
        var benefit = GetCompletionBonusBenefitDelta(completionBonus);
        completionBonusBenefit += benefit;
        Guarded(() =>
        {
            Services.Of<IFriendChallengeGameScoreService>().EndGameCoinProgress_CompletionBonus(benefit);
            BenefitAnalyticHelper.SendBenefitUIEvents(new BenefitAnalyticParams(BenefitType.MULT_COMPLETION_BONUS, (int)completionBonus));
        });
    }

    private IEnumerator PayStreakBenefit(Vector3 place)
    {
        var benefit = GetStreakBonusBenefit(streakBonus);
        streakBonusBenefit += benefit;
        Guarded(() =>
        {
            Services.Of<IFriendChallengeGameScoreService>().EndGameCoinProgress_StreakBonus(benefit);
            if (streakBonus > 0)
                BenefitAnalyticHelper.SendBenefitUIEvents(new BenefitAnalyticParams(BenefitType.MULT_STREAK_BONUS, (int)streakBonus));
        });
        if (streakBonusBenefit <= 0)
            yield break;
        yield return WaitOrSkip(0.5f);
        PayBenefit(streakBonusBenefit, "Perk Streak Bonus!!", place);
    }

    private void PayBenefit(long coins, string text, Vector3 place)
    {
        if (ShouldSkipWinSequence())
            WinTokensIntNoAnim(coins, false);
        else
            WinTokensInt(coins, place, Text.Inst.TranslateIfContains(text) + CoinsTextSpaced, -1, false, OwnDuration);
    }

    private Vector3 TextPlace(int number) => camTrans.Exists()
        ? camTrans.Position + new Vector3(number % 2 == 0 ? -TextAside : TextAside, FirstTextHeight - number / 2 * TextStep, 0)
            + camTrans.Forward * (TextDistance * UIScale)
        : default;

    private void ApplyBetUp(EndedGame game)
    {
        var betUp = Services.Of<IBetUpService>();
        if (ActiveGameType == LorvaneGameType.SeasonalEvent)
            betUp.GetBetUpV1()?.SetPlayTime();
        if (ActiveGameType is not (LorvaneGameType.BetupV2 or LorvaneGameType.BetupV2_AnimalSanctuary) || betUp.GetBetUpV2() is not { } points)
            return;
        points.ApplyGamePlayed();
        game.BetUpPoints = points.ApplyPoints(game.Won);
        LevelAnalyticHelper.SendEventForParams(new LorvaneGame.Analytics.Params.BetupPointWonLevelEventParams(points.GetBetupMultiplierForAnalytics(),
            game.BetUpPoints, points.TotalPointsEarned, points.GetCurEventFromCalendar()?.Id));
    }

    /// <summary>From here on the coins are the player's, whatever the reports do.</summary>
    private void FlushGame(EndedGame game)
    {
        game.TotalBonus = completionBonus + stockBonus + timeBonus + streakBonus + completionBonusBenefit + streakBonusBenefit + totemBonus;
        if (game.TotalBonus >= 1 && !game.ReportingOff)
            Guarded(PlayerData.GetPlayerData().AddAndSyncPlayerGamesPlayed);
        PlayerData.GetPlayerData().ExpectCoins(0);
        PlayerData.FlushCoins();
        CrashRecovery.OnGameEnd();
        if (!game.Won)
            (currentResultsTime, levelStartTime) = (0, CurrentTime.Now());
    }
}
