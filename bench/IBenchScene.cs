namespace Bench;

/// <summary>A busy screen whose cost is worth watching. Add yours to the list in <see cref="Program"/>.</summary>
internal interface IBenchScene
{
    string Name { get; }

    /// <summary>Fills the empty world of a new host.</summary>
    void Build();

    /// <summary>Moves things before each frame.</summary>
    void Step(int frame);
}
