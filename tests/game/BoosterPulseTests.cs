/*
 * Deals two open cards, one with a trap, and fills two booster slots, of which only the one with
 * the map should answer the trap. NextPulse steps the game until a slot pulses and reports which.
 * The test asks twice while the trap lies there and once after it is removed.
 */
using static Card;
using static PowerUp;

namespace Tests.Game;

/// <summary>The booster against a hazard shows itself as long as the hazard lies open.</summary>
public sealed class BoosterPulseTests : IDisposable
{
    private readonly DealtTable table = new(hasStars: true);

    public void Dispose() => table.Dispose();

    [Fact]
    public void ABoosterPulsesUntilItsHazardIsGone()
    {
        LorvaneGlobals.Inst!.lorvaneOnboardingConfig = null;
        var level = new PlayfieldData
        {
            slot2PowerUp = PowerUpType.Hook,
            slot3PowerUp = PowerUpType.TouristMap,
            mokuRedMax = 0, mokuBlackMax = 0, mokuBlossomMax = 0, mokuVolcanoMax = 0,
            cardData = [new() { cardPos = new Vector3(-1, 0.5f, 0.3f) }, new() { cardPos = new Vector3(1, 0.5f, 0.3f), cardType = CardType.HazardTrap }],
        };
        table.Deal(level);
        table.Game.ShowInGameBoosters(level);
        var slots = BoosterHUD.Inst!.boosterButtons;
        // The first slot is skipped, as the level sets only slots 2 and 3; the map therefore has
        // index 2.
        Assert.Equal([PowerUpType.Hook, PowerUpType.TouristMap], slots[1..].Select(static slot => slot.type));

        // The first pulse is its own, the next ones come with those of all others.
        Assert.Equal([2, 2], new[] { NextPulse(), NextPulse() });

        var trap = table.Game.PlayfieldCards().GetAllCards()[1];
        trap.RemoveHazard_Trap();
        table.StepFor(1, 1 / 30f);
        Assert.Equal(-1, NextPulse());
        table.AssertNoErrors();

        // Steps for up to ten seconds of game time until a slot pulses, then waits for that pulse
        // to end, so that the next call finds a new one. Gives -1 if none began.
        int NextPulse()
        {
            int Pulsing() => Array.FindIndex(slots, static slot => slot.PulseAnimView?.IsPlayingPulse() == true);
            for (var end = Clock.Time + 10; Pulsing() < 0 && Clock.Time < end;)
                table.Step(1 / 30f);
            var found = Pulsing();
            while (Pulsing() >= 0)
                table.Step(1 / 30f);
            return found;
        }
    }
}
