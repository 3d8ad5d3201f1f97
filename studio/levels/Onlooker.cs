using Simulation;

namespace Studio.Levels;

/// <summary>Looks over a player's shoulder: how long the games take, how often there is a choice, and how far the streak meter gets.</summary>
internal sealed class Onlooker(ISimulatedPlayerInput input, SimulatedPlayer player, ScoringTable payouts) : SimulatedPlayerWhoChecksAllValidMoves(input)
{
    private int streak;
    private int milestones;

    public int Turns { get; private set; }

    /// <summary>Turns at which more than one card fitted.</summary>
    public int Choices { get; private set; }

    public bool FilledMeter => milestones == payouts.flowers.Length;

    public void Begin() => Turns = Choices = streak = milestones = 0;

    public override bool TryPickNextCardToPlay(out CardMatch match)
    {
        Turns++;
        GetAllValidMoves();
        if (matches.Exists(other => other.playfieldCard != matches[0].playfieldCard))
            Choices++;
        var plays = player.TryPickNextCardToPlay(out match);
        // A turned card takes the meter back to the last milestone.
        streak = plays ? streak + 1 : milestones == 0 ? 0 : payouts.flowers[milestones - 1].streakCount;
        if (!FilledMeter && streak == payouts.flowers[milestones].streakCount)
            milestones++;
        return plays;
    }
}
