/*
 * Follows the power streak from joining through wins, losses and quitting to its end, and checks
 * which extra cards a level starts with. Join accepts the invitation and returns to the map, and
 * Begin goes from there through the event hub to a dealt level. Brought then reads the cards that
 * the streak added to the stock. The tests turn the clock ahead to reach other weeks or the end of
 * the event, and reopen the same folder to see what was kept.
 */
namespace Tests.Road;

/// <summary>The power streak from its invitation to its end.</summary>
public sealed class PowerStreakRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-powers").FullName;
    private readonly Watch clock = new(2027, 1, 4);

    private static PowerStreakEventSyncService Sync => PowerStreakEventSyncService.Inst;

    /// <summary>
    /// Counts only cards still waiting to be dealt whose source is the streak, so it is read right
    /// after Begin. The tests sort it, which means expected cards must stand in the order of the
    /// enum.
    /// </summary>
    private static IEnumerable<Card.CardType> Brought => Lorvane.Inst!.stockCardsToDeal.ToArray()
        .Where(static card => card.source == StockCardTypeToDeal.StockCardSource.PowerStreak).Select(static card => card.cardType);

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void Each_win_brings_a_card_more_and_a_loss_takes_them()
    {
        using (var player = Join())
        {
            // Three wins in a row: the levels start with 0, 1 and 2 cards, and each win lifts the
            // streak to one more than that.
            foreach (var cards in new Card.CardType[][] { [], [Card.CardType.MokuRed], [Card.CardType.MokuRed, Card.CardType.MokuBlack] })
            {
                Begin(player);
                Assert.Equal(cards, Brought.Order());
                player.WinLevel();
                player.ReturnToMap();
                Assert.Equal(cards.Length + 1, Sync.GetCurrentStreakCount);
            }
            Begin(player);
            // The third win has paid too, so this level starts with three cards before it is lost
            // on purpose.
            Assert.Equal(3, Brought.Count());
            player.WasteStock();
            player.PlayLevel();
            Assert.Equal((0, -1), (Sync.GetCurrentStreakCount, Sync.GetLastCollectBenefitNodeIdx));
            player.AssertContent();
        }
        // Three days on the event is over, but its card stays in the hub until it is dismissed.
        // Only then is no event active any more.
        clock.Ahead += TimeSpan.FromDays(3);
        using var later = RoadPlayer.Return(folder, clock);
        later.Click("event hub button/panel/button");
        later.Step(120);
        later.FindBoat<PowerStreakCardView>();
        later.Click("buttons/dismiss");
        Assert.False(Sync.HasCurrentActiveEvent());
        later.AssertContent();
    }

    /// <summary>The kangaroo lies in no pile.</summary>
    [Theory]
    [InlineData(2, false, Card.CardType.Normal, Card.CardType.MokuBlack, Card.CardType.MokuBlossom, Card.CardType.MokuVolcano, Card.CardType.MokuWild)]
    [InlineData(6, true, Card.CardType.Normal, Card.CardType.MokuGolden, Card.CardType.MokuBlossom, Card.CardType.MokuVolcano)]
    public void Weeks_later_it_brings_other_cards(int weeks, bool withKangaroo, params Card.CardType[] expected)
    {
        // Set before Join, because the week in which the player joins decides the cards.
        clock.Ahead += TimeSpan.FromDays(7 * weeks);
        using var player = Join();
        // Stands in for five wins without playing them. The streak and its progress node have to
        // move together, as a win moves both.
        for (var win = 0; win < 5; win++)
        {
            Sync.IncrementEventStreak();
            Sync.IncrementCurrProgressNodeIndex();
        }
        Begin(player);
        Assert.Equal(expected, Brought.Order());
        // The kangaroo counts as a benefit and not as a stock card: in week 6 four cards and the
        // kangaroo make up the five.
        Assert.Equal(withKangaroo, BenefitManager.Inst.TryGetTotalBenefit(BenefitType.KANGAROO_CARD, out _, true));
        player.Step(300);
        player.PlayLevel();
        player.AssertContent();
    }

    /// <summary>Closing the window saves no streak.</summary>
    [Fact]
    public void Who_quits_a_level_has_lost_it()
    {
        using (var player = Join())
        {
            // One win's worth of streak, so there is a card to lose when the player is disposed in
            // the middle of the level.
            Sync.IncrementEventStreak();
            Sync.IncrementCurrProgressNodeIndex();
            Begin(player);
            Assert.Single(Brought);
        }
        using var later = RoadPlayer.Return(folder, clock);
        Assert.Equal(0, Sync.GetCurrentStreakCount);
    }

    /// <summary>Less experienced players crack coconuts on these days.</summary>
    [Fact]
    public void A_locked_player_keeps_the_coconuts()
    {
        using (var player = RoadPlayer.Join<DozodUVezCardView>(60, folder, clock))
        {
            // The power streak's card may still be in the hub at first, so the test waits until
            // none is left before it presses go.
            player.StepUntil("the other invitation goes", static () => SceneManager.FindComponents<PowerStreakCardView>().Length == 0);
            player.Click("buttons/go");
            player.StepUntil("the next level is shown", static () => RoadPlayer.IsBeforeLevel);
            player.AssertContent();
        }
        clock.Ahead += TimeSpan.FromDays(3);
        using var later = RoadPlayer.Return(folder, clock);
        later.Click("event hub button/panel/button");
        later.Step(120);
        later.FindBoat<DozodUVezCardView>();
        later.Click("buttons/dismiss");
        later.StepUntil("the card goes", static () => SceneManager.FindComponents<DozodUVezCardView>().Length == 0);
    }

    private static void Begin(RoadPlayer player)
    {
        // After a level the button is not there at once, so it is awaited before the click.
        player.StepUntil("the harbour can be entered", () => player.Find("event hub button/panel/button") != null);
        player.Click("event hub button/panel/button");
        player.FindBoat<PowerStreakCardView>();
        player.Click("buttons/go");
        // The guide may speak before the level; he is heard out so that BeginLevel is not held up.
        player.HearGuideOut();
        player.BeginLevel();
    }

    private RoadPlayer Join()
    {
        var player = RoadPlayer.Join<PowerStreakCardView>(90, folder, clock);
        // The event has to be active before the hub closes, since the tests use Sync straight
        // after this.
        player.StepUntil("the streak has begun", static () => Sync.HasCurrentActiveEvent());
        player.CloseHub();
        return player;
    }
}
