namespace Server;

/// <summary>Twenty games for up to five entries each, with six prizes. Every fourth time a jeep takes the balloon's place. The game knows the rest.</summary>
public sealed class BalloonRise : Happening
{
    private const int FromLevel = 66;

    /// <summary>In turn, the jeep brings a decoration for one of the animals' homes.</summary>
    private static readonly string[] Homes = ["panda", "lion", "seal"];

    public override string Kind => "balloon";

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'D' ? [Days(week, DayOfWeek.Thursday, DayOfWeek.Sunday)] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var round = Week.Of(occasion.Start).Round;
        var isJeep = round % 4 == 0;
        sheet.Add("betUpEventDBV2", "events[id]", new
        {
            id = occasion.Id, multiplierTierId = Kind, levelCfgId = Kind, rewardSetId = isJeep ? $"jeep-{Homes[(round / 4 % Homes.Length + Homes.Length) % Homes.Length]}" : Kind, startDateTime = occasion.StartText, endDateTime = occasion.EndText,
            themeId = isJeep ? "AnimalSanctuary" : "", minLevel = FromLevel, totalGamesAllowed = 20, pointsWinGame = 20, pointsLoseGame = 5,
        });
        var (title, words, picture) = isJeep ? ("betupv2_animal_sanctuary_title", "news_jeep", "hud/jeep") : ("betupv2_title", "news_balloon", "hud/balloon");
        new News(title, words, picture, FromLevel, "BetUpV2HudButtonView.OpenMainScreenFromLiveOps()").Tell(occasion, sheet);
    }
}
