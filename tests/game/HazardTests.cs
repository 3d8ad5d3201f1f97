/*
 * Plays single hazards and the boosters against them on a small table, with time stepped by hand.
 * Each case gets its own table, which Dispose takes down. Deal lays the wanted card over another
 * one and returns both; the test then clears, touches, boosts or just waits, lets Seconds run the
 * frames, and looks at the board, the piles or the record of the last game. Many durations are
 * chosen to fall shortly before or after a deadline, so changing a delay in the game can break
 * them.
 */
using static Card;
using static PowerUp;

namespace Tests.Game;

/// <summary>Traps, sharks, dynamite, waves and ice on a dealt table, and the boosters against them.</summary>
public sealed class HazardTests : IDisposable
{
    private readonly DealtTable table = new();

    private Lorvane Game => table.Game;

    private static ILastGameHazardDataService LastGame => Services.Of<ILastGameHazardDataService>();

    public void Dispose() => table.Dispose();

    /// <summary>A trap leaves its card behind, everything else goes with it. What lay below turns up.</summary>
    [Theory]
    [InlineData(CardType.HazardTrap, PowerUpType.TouristMap, true)]
    [InlineData(CardType.HazardShark, PowerUpType.Hook, false)]
    [InlineData(CardType.HazardDynamite, PowerUpType.DynamiteDiffuser, false)]
    [InlineData(CardType.HazardBigWave, PowerUpType.WaveBreaker, false)]
    [InlineData(CardType.HazardIce, PowerUpType.ASongOfIceAndFire, false)]
    public void ABoosterClearsItsHazard(CardType type, PowerUpType booster, bool staysAsCard)
    {
        var (hazard, below) = Deal(type);
        // The flag is set by hand, so no purchase is needed. The slot below carries just the type
        // that BoosterCheck looks at.
        Lorvane.myActivePowerUps |= booster;
        var slot = new GameObject("slot").AddComponent<PowerUp>();
        slot.type = booster;

        Game.BoosterCheck(slot);
        table.Step();
        // One frame later the clearing must already hold back touches, or the player could play a
        // card that is about to leave.
        Assert.False(Game.ShouldCheckInput());
        Seconds(4);

        Assert.Equal(staysAsCard, Game.PlayfieldCards().GetAllCards().Contains(hazard));
        // A trap stays on the board as a plain card and goes on covering the one below, which must
        // remain face down. The other hazards leave and uncover it.
        Assert.Equal(staysAsCard, !below.faceUp);
        // A hazard that has left has no type to check; that case compares Normal with itself.
        Assert.Equal(CardType.Normal, staysAsCard ? hazard.cardType : CardType.Normal);
        Assert.True(LastGame.BoosterWasUsed(booster) && LastGame.HazardWasActivated(type));
        table.AssertGoesOn();
    }

    [Fact]
    public void ABoosterThatIsBoughtAsTheGameEndsWaitsForTheNextOne()
    {
        Deal(CardType.Normal);
        Lorvane.savedData!.powerUpPurchased = PowerUpType.SunShine;
        var slot = new GameObject("slot").AddComponent<PowerUp>();
        slot.type = PowerUpType.SunShine;
        // The ending is faked before the check. The purchase has to be still there a second later,
        // neither used nor lost.
        Game.IsGameEnding = true;
        Game.BoosterCheck(slot);
        Seconds(1);
        Assert.True(Game.IsPowerUpPurchased(PowerUpType.SunShine));
    }

    /// <summary>It comes too late for a wave that lies in the open, but not for one that turns up in the game.</summary>
    [Fact]
    public void AnActiveBoosterWaitsForHazardsThatTurnUp()
    {
        var (cover, trap) = Deal(CardType.Normal, CardType.HazardTrap);
        Lorvane.myActivePowerUps |= PowerUpType.TouristMap;
        // The cover is taken off without the waste pile. Removal comes first, then the flip turns
        // up what this card alone was covering.
        Game.RemoveCardFromMyPlayField(cover);
        Game.FlipOpenCoveredCards(cover);
        Seconds(3);
        // The trap is disarmed as it turns up, though the booster was active before and nobody
        // called BoosterCheck.
        Assert.Equal((CardType.Normal, true), (trap.cardType, trap.faceUp));
        table.AssertGoesOn();
    }

    /// <summary>A moku's show goes on when the time is up.</summary>
    [Theory]
    [InlineData(CardType.HazardDynamite)]
    [InlineData(CardType.HazardBigWave)]
    public void WhatTurnsUpAfterTheGameBeginsNothing(CardType type)
    {
        var (cover, hazard) = Deal(CardType.Normal, type);
        // Stands for the time being up. The game can't be asked to go on after this, so the test
        // looks for errors only.
        Game.isInGame = false;
        Game.RemoveCardFromMyPlayField(cover);
        Game.FlipOpenCoveredCards(cover);
        Seconds(1);
        Assert.True(hazard.faceUp);
        table.AssertNoErrors();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void SharkAndBaitLeaveTogether(bool touchesBait)
    {
        var (shark, below) = Deal(CardType.HazardShark);
        var bait = Game.PlayfieldCards().GetPlayableCards().First(static card => card.cardType == CardType.HazardSharkBait);

        // One call on either card has to clear the pair, and the touched one need not fit the
        // waste.
        Assert.True(Game.CheckCardClearable(touchesBait ? bait : shark, true, false, false));
        Assert.False(Game.ShouldCheckInput());
        Seconds(3);

        Assert.DoesNotContain(Game.PlayfieldCards().GetAllCards(), card => card == shark || card == bait);
        Assert.True(below.faceUp);
        table.AssertGoesOn();
    }

    /// <summary>The fire takes a moment to melt the ice, and so does a wild card on its way.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatIsClearedFromTwoSidesLeavesOnce(bool isWildFirst)
    {
        var (ice, _) = Deal(CardType.HazardIce);
        var pile = Game.WastePileCards();
        if (isWildFirst)
        {
            // A wild on the waste lets the ice be cleared like a card. A tenth of a second later
            // it is still flying when the fire starts on it.
            pile.TopWasteCard()!.cardType = CardType.MokuWild;
            Assert.True(Game.CheckCardClearable(ice, true, false, false));
            Seconds(0.1f);
        }
        Game.GetClearHazardLogicManager().ClearHazard(PowerUpType.ASongOfIceAndFire, ice, true);
        if (!isWildFirst)
        {
            Seconds(0.5f);
            // This call both asks and clears: true means that the card has been taken. It comes
            // half a second into the melting.
            Assert.True(Game.CardEligibleForVolcanoClearAndClearIfItIs(ice, pile, Game.GetPlayField().wastePilePosition, false));
        }
        Seconds(4);
        // Passes only if the ice is in the pile exactly once, so both a double and a lost card
        // fail.
        Assert.Single(pile.GetCards().ToArray(), ice);
        table.AssertGoesOn();
    }

    /// <summary>What lies hidden under the cards goes by how many have left.</summary>
    [Fact]
    public void ASharkOnTheHookThatAVolcanoTakesIsCountedOnce()
    {
        var (shark, _) = Deal(CardType.HazardShark);
        var pile = Game.WastePileCards();
        Game.GetClearHazardLogicManager().ClearHazard(PowerUpType.Hook, shark, true);
        Seconds(0.5f);
        // The hook has begun to remove the shark but not finished. Whichever way completes first,
        // the other must not count the card again, or the total would fall below the number of
        // cards on the board.
        Assert.True(Game.CardEligibleForVolcanoClearAndClearIfItIs(shark, pile, Game.GetPlayField().wastePilePosition, false));
        Seconds(4);
        Assert.Equal(Game.PlayfieldCards().GetAllCards().Count, Services.Of<IHiddenRewardManager>().TotalCardsRemaining);
        table.AssertGoesOn();
    }

    /// <summary>The card leaves a moment after the touch, and is the last one.</summary>
    [Theory]
    [InlineData(CardType.HazardTrap, CardType.MokuGolden)]
    [InlineData(CardType.HazardIce, CardType.MokuWild)]
    public void TheGameIsWonWithAHazardThatGoesLast(CardType type, CardType waste)
    {
        var (hazard, below) = Deal(type);
        foreach (var other in Game.PlayfieldCards().GetAllCards().ToArray().Where(card => card != hazard))
            Game.RemoveCardFromMyPlayField(other);
        // The lower card was taken off by hand, which leaves the link from the hazard to it.
        // Without cutting it, clearing the hazard would try to turn up a card that is no longer
        // there.
        hazard.cardsCoveredByThisCard.Remove(below);
        Game.WastePileCards().TopWasteCard()!.cardType = waste;
        // Goes through the touch itself and not CheckCardClearable, so that the whole path from
        // input to the won game is covered.
        Game.CheckInput(table.TouchOn(hazard));
        Seconds(4);
        Assert.Equal((0, false), (Game.MustClearCardCount(), Game.isPlayingGame));
    }

    [Fact]
    public void WhoLeavesWhileTheSharkEatsHasNotWonWhatLiesBelow()
    {
        var (shark, below) = Deal(CardType.HazardShark);
        // Leaves the shark, its bait and the face-down card below.
        foreach (var other in Game.PlayfieldCards().GetPlayableCards().ToArray().Where(static card => card.cardType is not (CardType.HazardShark or CardType.HazardSharkBait)))
            Game.RemoveCardFromMyPlayField(other);
        Assert.True(Game.CheckCardClearable(shark, true, false, false));
        // No frame has passed. Nothing is playable because the pair is leaving, yet a card still
        // lies face down, so an empty list of playable cards must not count as a win.
        Assert.Equal((true, false, false), (Game.PlayfieldCards().NoPlayableCards(), below.faceUp, Game.WonGame()));
    }

    /// <summary>Thirty seconds in which nothing covers the table.</summary>
    [Fact]
    public void ADynamiteThatIsLeftAloneEndsTheGame()
    {
        Deal(CardType.HazardDynamite);
        Seconds(15);
        // The pause must not burn the fuse: 15 and 13 seconds count, the 20 between them don't.
        // That makes 28, and 31 after the last wait, on either side of the thirty.
        Game.gamePausedDueToFTUE = true;
        Seconds(20);
        Game.gamePausedDueToFTUE = false;
        Seconds(13);
        Assert.True(Game.isPlayingGame);
        Seconds(3);
        Assert.False(Game.isPlayingGame);
        Assert.True(LastGame.DynamiteExploded());
        Assert.False(Game.WonGame());
    }

    /// <summary>The rope shows the time that is left, whatever else happens to the card.</summary>
    [Fact]
    public void TheRopeOfADynamiteBurnsDownWithItsFuse()
    {
        var (dynamite, _) = Deal(CardType.HazardDynamite);
        var rope = dynamite.Transform.Find("CardMovement/face/dynamite/picture/rope")!;
        Seconds(9);
        var left = rope.LocalScale.x;
        // The refusal's animation also moves the card, and must neither reset nor stretch the
        // rope.
        dynamite.PlayInvalid();
        Seconds(12);
        // Twelve of thirty seconds are 0.4 of the rope. The difference is measured, so the exact
        // length at nine seconds doesn't matter.
        Assert.InRange(left - rope.LocalScale.x, 0.38f, 0.42f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ADynamiteThatIsClearedOrDefusedDoesNotExplode(bool isCleared)
    {
        var (dynamite, _) = Deal(CardType.HazardDynamite);
        if (isCleared)
        {
            dynamite.faceValue = IncreaseFaceValue(Game.WastePileCards().TopWasteCard()!.faceValue);
            Assert.True(Game.CheckCardClearable(dynamite, true, false, false));
        }
        else
            Lorvane.myActivePowerUps |= PowerUpType.DynamiteDiffuser;
        // Past the thirty seconds of the fuse. In the defused case only the flag was set, so the
        // burning dynamite has to notice it by itself.
        Seconds(35);
        table.AssertGoesOn();
    }

    /// <summary>The first card goes after five seconds, the next ones ten seconds after it has drifted away.</summary>
    [Fact]
    public void AWaveWashesTheStockAwayUntilItIsCleared()
    {
        var (wave, _) = Deal(CardType.HazardBigWave);
        var stock = Game.StockCards().NumberOfCardsLeft();
        Seconds(4.5f);
        Assert.Equal(stock, Game.StockCards().NumberOfCardsLeft());
        Seconds(1.5f);
        Assert.Equal(stock - 1, Game.StockCards().NumberOfCardsLeft());
        // Now at 18 seconds. The ten seconds start when the first card is gone, so with a first
        // loss at five the second comes at 15 plus the time of drifting, and is due before 22.
        Seconds(12);
        Assert.Equal(stock - 1, Game.StockCards().NumberOfCardsLeft());
        Seconds(4);
        Assert.Equal(stock - 2, Game.StockCards().NumberOfCardsLeft());

        Seconds(4);
        // At 26 seconds the second card has gone and the third is not yet due. Thirty more seconds
        // would be enough for it if the wave were still at work.
        wave.faceValue = IncreaseFaceValue(Game.WastePileCards().TopWasteCard()!.faceValue);
        Assert.True(Game.CheckCardClearable(wave, true, false, false));
        Seconds(30);
        Assert.Equal(stock - 2, Game.StockCards().NumberOfCardsLeft());
        table.AssertGoesOn();
    }

    /// <summary>And the next game doesn't find it there.</summary>
    [Fact]
    public void AMokuThatIsWashedAwayHasItsFigure()
    {
        Deal(CardType.HazardBigWave);
        var moku = Game.PullMokuCardFromMokuDeckForMoreCards(CardType.MokuCoins)!;
        moku.SetVisible(true);
        // On top of the stock it is the next card the wave takes, at about five seconds; half a
        // second later it is still drifting and its figure must be visible.
        Game.StockCards().AddCardToTop(moku);
        Seconds(5.5f);
        Assert.Equal((true, 1f), (moku.mokuCoinsGO!.ActiveInHierarchy, MathF.Round(moku.mokuCoinsGO.Transform.LocalScale.x)));
        Deal(CardType.Normal);
        // Asks for the object's own flag. ActiveInHierarchy would also be false under a hidden
        // parent and could mask a figure that was left on.
        Assert.False(moku.mokuCoinsGO.ActiveSelf);
    }

    /// <summary>It may be the next that a wave turns up.</summary>
    [Fact]
    public void ACardThatComesBackFromThePileHasItsRankAgain()
    {
        Deal(CardType.Normal);
        for (var turn = 0; turn < 6; turn++)
        {
            // A second after each flip lets the card land before the next one is turned.
            Game.FlipNextStockCard(false, false);
            Seconds(1);
        }
        Game.AddOneStockFromWaste(false, null);
        Assert.True(Game.StockCards().FinalStockCard()!.numberRendererGO!.ActiveSelf);
    }

    [Fact]
    public void TheRecordOfAGameTakesNamesAsTheyAreSpelled()
    {
        // A record of its own, so that nothing the table's game reports gets into the lists.
        var record = new LastGameHazardDataService(StoreInventory.Inst);
        record.HazardActivated(CardType.Normal);
        record.HazardActivated(CardType.HazardShark);
        record.HazardActivated(CardType.HazardShark);
        // A plain card is not recorded, and the shark that was reported twice is listed once.
        Assert.Equal([CardType.HazardShark], record.HazardsActivated());
        Assert.True(record.HazardWasActivated("HazardShark"));
        // The log has to be empty here, because the errors are counted below.
        table.AssertNoErrors();

        // Wrong case, a number and an empty name are each refused with an error. Enum parsing
        // would take "6" as a value, so it needs refusing separately. All three calls run because
        // each gives false; a true would cut the chain short and change the count.
        Assert.False(record.HazardWasActivated("hazardshark") || record.HazardWasActivated("6") || record.BoosterWasActivated(""));
        Assert.Equal(3, table.Errors.Count);

        // A second level without a new pre-game screen begins a new record.
        record.BoostersOfferedAtPreGame(new PlayfieldData { slot3PowerUp = PowerUpType.Hook });
        // The test sets just the third slot; the first two entries are defaults.
        Assert.Equal([PowerUpType.SunShine, PowerUpType.MoreTime, PowerUpType.Hook], record.GetBoostersOfferedAtPreGame());
        Assert.Empty(record.HazardsActivated());
    }

    /// <summary>One card in the open with another below it, and company enough that no clear ends the game. A shark has its bait beside it.</summary>
    private (Card Top, Card Below) Deal(CardType top, CardType below = CardType.Normal)
    {
        var level = new PlayfieldData
        {
            stockCardCount = 12,
            mokuRedMax = 0,
            mokuBlackMax = 0,
            mokuBlossomMax = 0,
            mokuVolcanoMax = 0,
            mokuGoldenMax = 0,
            cardData =
            [
                Slot(-1.5f, 0.6f, below), Slot(1.5f, 0.6f, CardType.Normal), Slot(2.2f, 0.6f, CardType.Normal),
                Slot(0.5f, 0.6f, top == CardType.HazardShark ? CardType.HazardSharkBait : CardType.Normal), Slot(-1.5f, 0.4f, top),
            ],
        };
        table.Deal(level);
        var cards = Game.PlayfieldCards().GetAllCards();
        // The upper card is last in cardData and the lower one first. They share x -1.5 and are
        // 0.2 apart in y, so they overlap, while the three cards between them lie free.
        return (cards[4], cards[0]);

        static PlayfieldData.CardData Slot(float x, float y, CardType type) => new() { cardPos = new Vector3(x, y, 0.3f), cardType = type };
    }

    /// <summary>
    /// Frames of a thirtieth of a second keep the timing fine enough for deadlines that are checked
    /// to half a second.
    /// </summary>
    private void Seconds(float seconds) => table.StepFor(seconds, 1 / 30f);
}
