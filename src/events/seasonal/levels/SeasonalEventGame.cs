/// <summary>A game of a season's hunt.</summary>
public sealed class SeasonalEventGame : GameKind
{
    protected override bool IsOver => !Services.Of<ISeasonalEventConfig>().IsEventActive();
}
