namespace Server;

/// <summary>Twenty games for up to five entries each, with six prizes. Every fourth time a jeep takes the balloon's place. The game knows the rest.</summary>
public sealed class BalloonRise : Happening
{
    private const int FromLevel = 66;

    public override string Kind => "balloon";

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'D' ? [Days(week, DayOfWeek.Thursday, DayOfWeek.Sunday)] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var isJeep = Week.Of(occasion.Start).Round % 4 == 0;
        sheet.Add("betUpEventDBV2", "events[id]", new
        {
            id = occasion.Id, multiplierTierId = Kind, levelCfgId = Kind, rewardSetId = Kind, startDateTime = occasion.StartText, endDateTime = occasion.EndText,
            themeId = isJeep ? "AnimalSanctuary" : "", minLevel = FromLevel, totalGamesAllowed = 20, pointsWinGame = 20, pointsLoseGame = 5,
        });
        var (title, words, picture) = isJeep ? ("betupv2_animal_sanctuary_title", "news_jeep", "hud/jeep") : ("betupv2_title", "news_balloon", "hud/balloon");
        new News(title, words, picture, FromLevel, "BetUpV2HudButtonView.OpenMainScreenFromLiveOps()").Tell(occasion, sheet);
    }
}
