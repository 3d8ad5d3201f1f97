/*
 * Checks the hidden mini moku cards on a dealt table and their scoring on its own. The first test
 * digs down to the hidden card by clearing what lies on it, then either hits it or lets its time
 * run out, and checks that it is counted once and leaves no links behind. The second feeds
 * HideNSeekScoring directly, with Points and BetUp as simple replacements for the event and
 * multiplier services.
 */
namespace Tests.Game;

/// <summary>The mini mokus of the seasonal events: hidden below cards, found or lost, and what they score.</summary>
public class MiniMokuTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_turns_up_is_found_or_lost(bool isFound)
    {
        using var table = new DealtTable(hasStars: true);
        PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(10_000, true, false, false);
        table.Enter(DealtTable.Level(20), 1, 10);
        var game = table.Game;
        // No event is on, which would say what one is worth.
        game.InGameSeasonalEventScoreController().StartScoring(new SeasonalEventPointsConfig { pointsPerCard = 1 }, 1, 1);
        var hidden = Assert.Single(game.myMiniMokuCards.ToArray());
        // Copied now, because the links between the cards are taken apart when the hidden card
        // goes, and the check below needs the cards it lay on.
        Card[] below = [.. hidden.cardsCoveredByThisCard.ToArray()];
        Assert.NotEmpty(below);
        while (hidden.cardsCoveringThisCard.Count > 0)
        {
            // Climbs to a card with nothing on it, as a covered one isn't free to be taken. Only
            // that card is cleared in each round, so the outer loop repeats until the hidden card
            // is bare.
            var top = hidden.cardsCoveringThisCard[0];
            while (top.cardsCoveringThisCard.Count > 0)
                top = top.cardsCoveringThisCard[0];
            Assert.True(game.CheckCardClearable(top, true, true, false));
            // The next card waits until input is open and nothing moves, or it would be refused in
            // the middle of the last move.
            table.StepUntil(() => game.ShouldCheckInput() && !game.IsCardInMotion());
        }

        // Hit by a card, it is found. Left alone, it goes by itself after 8 to 10.2 seconds, and
        // the counter rises to 1 in that case too.
        if (isFound)
        {
            // The waste card that hits it may take a moment to fly there.
            Assert.True(game.CheckCardClearable(hidden, true, true, false));
            table.StepUntil(() => !game.PlayfieldCards().GetAllCards().Contains(hidden));
        }
        else
            Assert.InRange(table.TimeUntil(() => game.miniMokuCardsAlreadyFoundOrGone == 1), 8, 10.2f);
        // Cards compare by their rank, so it takes the reference to know which one this is.
        Assert.False(game.PlayfieldCards().PlayfieldContains(hidden));
        // The cards below must be freed of it, or they would stay covered by a card that is no
        // longer there.
        Assert.All(below, card => Assert.DoesNotContain(card.cardsCoveringThisCard.ToArray(), above => above == hidden));
        Assert.False(game.ShouldCheckInput());
        // Who is on the way can't leave again.
        Assert.False(game.CheckCardClearable(hidden, true, true, false));
        // A second expiry while it is already leaving must do nothing. The count of 1 further down
        // would be 2 otherwise.
        game.ExpireMiniMokuFromPF(hidden);

        table.StepUntil(game.ShouldCheckInput);
        Assert.Equal((1, 0), (game.miniMokuCardsAlreadyFoundOrGone, game.myMiniMokuCards.Count));
        // One point was set for each card, so a found one scores 1 and a lost one 0.
        Assert.Equal(isFound ? 1 : 0, Services.Of<IInGameSeasonalEventScoreController>().CurrentScore());
        Assert.False(hidden.GetCardMovementTransform()!.GameObject.ActiveInHierarchy);
        // Only messages about debounced calls are accepted; any other error fails the test.
        Assert.DoesNotContain(table.Errors, static error => !error.Contains("debounced"));
    }

    /// <summary>Points of stars count as they are; a card that found no place to hide is paid as if it had been found.</summary>
    [Theory]
    [InlineData(10, 3, 2, 2, 0, 1, 30)]
    [InlineData(10, 4, 4, 1, 3, 1, 13)]
    [InlineData(10, 4, 4, 1, 3, 2, 26)]
    [InlineData(null, 2, 2, 2, 0, 1, 2)]
    public void Points_add_up(int? perCard, int wanted, int placed, int found, int fromStars, int multiplier, int final)
    {
        var score = new HideNSeekScoring(new BetUp(multiplier));
        score.StartScoring(placed, wanted, perCard is { } points ? new Points(points) : null);
        for (var i = 0; i < found; i++)
            score.ScoreMiniMokuCard();
        for (var i = 0; i < fromStars; i++)
            score.ScoreMiniMokuFromGoldStar();
        // Wanted but unplaced cards are added to the found ones: with 3 wanted, 2 placed and 2
        // found, 3 * 10 = 30. Three points from stars are added as they are, 10 + 3 = 13, and the
        // multiplier takes the whole sum, giving 26 for 2. Without a points config a card is worth
        // 1.
        Assert.Equal(final, score.FinalScore());
    }

    private sealed record Points(int PointsPerCard) : ISeasonalEventPointsConfig
    {
        public int CardsPerLevel => 4;

        public int CompletionStarPoints => 3;

        public int StreakStarPoints => 2;

        public int TimeStarPoints => 1;

        public int CardCountdownSeconds => 20;
    }

    /// <summary>
    /// Answers with itself wherever a bet-up is asked for, so the multiplier is found whichever way
    /// the scoring takes to it. The other members return neutral values or do nothing.
    /// </summary>
    private sealed class BetUp(int multiplier) : IBetUpService, IBetUpV1Service
    {
        public bool ShouldMultiplyCoins => false;

        public IBetUpBase? GetBetUpByGameType(LorvaneActiveGameInfo.LorvaneGameType gameType) => this;

        public IBetUpBase GetBetUpForStreakBonus() => this;

        public IBetUpBase GetBetUpForTotemBonus() => this;

        public IBetUpV1Service GetBetUpV1() => this;

        public IBetUpV2Service? GetBetUpV2() => null;

        public bool CanShowBetup() => true;

        public int GetCurMultiplier() => multiplier;

        public IBetupEvent? GetCurEventFromCalendar() => null;

        public IBetupEvent? GetSoonEventFromCalendar(IPredictableFeatureLeeway? leeway) => null;

        public MultiplierTier[] GetMultiplierTiers(string multiplierTierId) => [];

        public void SetSeletedMultiplierTier(int tier)
        {
        }

        public bool IsLongEnoughSinceLastPlayed(TimeSpan timeSpan) => false;

        public BetupTheme GetTheme(IBetupEvent? betupEvent) => BetupTheme.Default;

        public void OptInCurEvent()
        {
        }

        public void TriggerBetupDips()
        {
        }

        public string? GetBetupMultiplierForAnalytics() => null;

        public void SetPlayTime()
        {
        }
    }
}
