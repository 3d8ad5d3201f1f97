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

    /// <summary>Pays for the stock, the totems and the streaks of a game.</summary>
    private void PayForWhatIsLeft(EndedGame game)
    {
        if (GetGameHud is IGoldStarGameHUD stars)
        {
            stars.PayMilestoneBonuses();
            AddToStreakBonus(stars.GetTotalMilestoneBonuses());
        }
        if (game is { Won: true, ScoringOff: false })
            PayForLeftStock();
        PayTotems(game.Won);
        game.IsAwesome = 2 * GetEntryCostForCalculation(SolitaireEntryCostCalculationReason.Coins) < streakBonus + stockBonus;
    }

    private IEnumerator ShowWhatIsLeft(EndedGame game)
    {
        if (game.Won && ShouldSkipWinSequence())
            CalculateAndClearMyStockCardsForWonGameNoAnim(game.ScoringOff);
        else if (game.Won)
            yield return DoCalculateAndClearMyStockCardsForWonGame(game.ScoringOff);
        if (ShouldSkipWinSequence())
            TotemCompletionSequenceNoAnim(game.Won);
        else
            yield return DoTotemCompletionSequence(game.Won);
        Guarded(() => LeaveGameBehind(game));
    }

    private void PayBonuses(EndedGame game)
    {
        Report(() => ApplyBetUp(game), HandleMokuBarEventForGameEnd, BookStreakMania);
        if (game is { Won: true, ScoringOff: false })
        {
            var carried = leftoverFractionalTokens;
            leftoverFractionalTokens = 0;
            var table = GetScoringTable();
            var multiplier = GetBetupMultiplier();
            var winning = table?.winningBonus ?? 0;
            var timePercent = table?.CalculateTimeBonusPercentOfBet(game.TimeLeft) ?? 0;
            PayCompletion((winning + MinWinPayoutBonus(winning, timePercent)) * multiplier);
            timeBonus = EarnTokens(timePercent * multiplier);
            leftoverFractionalTokens += carried;
        }
        if (!game.ScoringOff)
            PayStreakBenefit();
        game.TotalBonus = completionBonus + stockBonus + timeBonus + streakBonus + completionBonusBenefit + streakBonusBenefit + totemBonus;
        if (game.TotalBonus >= 1 && !game.ReportingOff)
            Guarded(PlayerData.GetPlayerData().AddAndSyncPlayerGamesPlayed);
        if (!game.Won)
            (currentResultsTime, levelStartTime) = (0, CurrentTime.Now());
    }

    private void PayCompletion(float percent)
    {
        completionBonus = EarnTokens(percent);
        completionBonusBenefit = GetCompletionBonusBenefitDelta(completionBonus);
        PlayerData.GetPlayerData().EarnCoins(completionBonusBenefit);
        Guarded(() =>
        {
            Services.Of<IFriendChallengeGameScoreService>().EndGameCoinProgress_CompletionBonus(completionBonusBenefit);
            BenefitAnalyticHelper.SendBenefitUIEvents(new BenefitAnalyticParams(BenefitType.MULT_COMPLETION_BONUS, (int)completionBonus));
        });
    }

    private void PayStreakBenefit()
    {
        streakBonusBenefit = GetStreakBonusBenefit(streakBonus);
        PlayerData.GetPlayerData().EarnCoins(streakBonusBenefit);
        Guarded(() =>
        {
            Services.Of<IFriendChallengeGameScoreService>().EndGameCoinProgress_StreakBonus(streakBonusBenefit);
            if (streakBonus > 0)
                BenefitAnalyticHelper.SendBenefitUIEvents(new BenefitAnalyticParams(BenefitType.MULT_STREAK_BONUS, (int)streakBonus));
        });
    }

    private IEnumerator ShowBonuses(EndedGame game)
    {
        var texts = 0;
        if (game is { Won: true, ScoringOff: false })
        {
            if (!ShouldSkipWinSequence())
            {
                PlaySound(game.IsAwesome ? "SFX_perfectGame" : "SFX_perfectGameBigWin");
                PlaySound("SFX_stockBonus");
            }
            Show(completionBonus, game.IsAwesome ? "perfect_game" : "good_game");
            yield return WaitOrSkip(0.5f);
            Show(timeBonus, "time_bonus");
            if (completionBonusBenefit > 0)
            {
                yield return WaitOrSkip(0.5f);
                Show(completionBonusBenefit, "Perk Completion Bonus!!");
            }
        }
        if (streakBonusBenefit > 0)
        {
            yield return WaitOrSkip(0.5f);
            Show(streakBonusBenefit, "Perk Streak Bonus!!");
        }
        yield return WaitOrSkip(0.25f);
        if (game.Won && !ShouldSkipWinSequence())
        {
            MoveMoku("idle3", 9, true, SequenceType.Normal, 0, 0);
            yield return WaitOrSkip(1.1f);
        }
        // What an event adds is told by the results.
        if (!game.HasMultiplierEvent)
            PlayerData.GetPlayerData().ShowEarnedCoins();
        yield return null;

        void Show(long coins, string text) => ShowWin(coins, TextPlace(texts++), Text.Inst.TranslateIfContains(text) + CoinsTextSpaced, OwnDuration);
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
}
