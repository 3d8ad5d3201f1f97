/// <summary>A game of the club's season lies before the season's own scenery.</summary>
public sealed class ClubSeasonGame : GameKind
{
    protected override bool IsOver => !Services.Of<IClubSeasonalEventDB>().IsEventActive();

    public override bool ShowScenery()
    {
        Services.Of<IClubSeasonalEventManager>().ShowMainView();
        return true;
    }
}
