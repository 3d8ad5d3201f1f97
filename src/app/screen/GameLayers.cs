/// <summary>The layers that the main camera can leave out, and those that cover each other.</summary>
public static class GameLayers
{
    public const string Map = "Map";
    public const string Hud = "Hud";

    /// <summary>
    /// Screens lie on the default layer, so a button goes before it or after it to lie under or over the pre-game screen. What comes after
    /// "Card Basic" keeps its touches from the cards.
    /// </summary>
    private static readonly string[] FromBackToFront =
    [
        "Island View", "Leaderboard Widget", "Free Coins Button", "Regular", "Card Basic", "Foreground", "Default", "SeasonalEventMain",
        "GameHud", "BottomHudAbovePreGame", "EventHubMain", "FTUE",
    ];

    public static void Name()
    {
        Layers.Name(CollisionHelper.kLayerMap, Map);
        Layers.Name(30, Hud);
        SortingLayers.Set(FromBackToFront);
    }
}
