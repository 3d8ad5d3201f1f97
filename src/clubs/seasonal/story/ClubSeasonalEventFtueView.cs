/// <summary>On the page about the season: how many times as much a win counts.</summary>
public class ClubSeasonalEventFtueView : Component
{
    public Label? multiplierText;

    protected override void OnEnabled()
    {
        if (Services.Of<IClubSeasonalEventManager>().TryGetCurrentSeason() is { } season)
            multiplierText!.Text = Text.Inst.TranslateIfContains("cse_multiplier", [$"{season.PointsMultiplierFromWin}"]);
    }
}
