using Simulation;

namespace Studio.Levels;

/// <summary>How attentively somebody plays. The levels are tuned for the average.</summary>
internal enum PlayerKind
{
    Careful,
    Average,
    Careless,
}

/// <summary>Looks ahead at most of the plays, and takes the next best card at the others.</summary>
internal sealed class AveragePlayer(ISimulatedPlayerInput input) : SimulatedPlayer(input)
{
    private const float Attention = 0.6f;

    private readonly HighSkillSimulatedPlayer careful = new(input);
    private readonly LowSkillSimulatedPlayer careless = new(input);

    public override bool TryPickNextCardToPlay(out CardMatch match) =>
        Chance.Value < Attention ? careful.TryPickNextCardToPlay(out match) : careless.TryPickNextCardToPlay(out match);
}
