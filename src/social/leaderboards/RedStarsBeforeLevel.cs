/// <summary>In a league, the red stars that the level has given, and whether a booster doubles them.</summary>
public sealed class RedStarsBeforeLevel : PreGamePart
{
    public GameObject? redStarBlockGO;
    public GameObject? redPreGameCompletionStar;
    public GameObject? redPreGameSpeedStar;
    public GameObject? redPreGameStreakStar;
    public GameObject? redDoubleBadge;

    public override void Refresh()
    {
        // Set before the league is looked up, so the block is shown or hidden even for a player
        // without one.
        redStarBlockGO?.SetActive(Services.Of<IRedStarAvailability>().AvailableForGamePlay());
        // Without a league the three stars and the badge keep the state they had.
        if (LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData() is not { } league)
            return;
        var stars = league.GetRedStarLevel();
        // The pattern is false for null stars too, so a level without a record hides its stars.
        redPreGameCompletionStar?.SetActive(stars is { completion: true });
        redPreGameSpeedStar?.SetActive(stars is { time: true });
        redPreGameStreakStar?.SetActive(stars is { streak: true });
        redDoubleBadge?.SetActive(league.IsRsbIndicatorActiveForPregame());
    }
}
