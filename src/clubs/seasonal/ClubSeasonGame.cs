/// <summary>A game of the club's season lies before the season's own scenery.</summary>
public sealed class ClubSeasonGame : GameKind
{
    public override bool ShowScenery()
    {
        Services.Of<IClubSeasonalEventManager>().ShowMainView();
        return true;
    }
}
