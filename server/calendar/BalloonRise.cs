namespace Server;

/// <summary>Twenty games for up to five entries each, with six prizes. Every fourth time a jeep takes the balloon's place. The game knows the rest.</summary>
public sealed class BalloonRise : Happening
{
    public override string Kind => "balloon";

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'D' ? [Days(week, DayOfWeek.Thursday, DayOfWeek.Sunday)] : [];

    public override void Tell(Occasion occasion, Sheet sheet) => sheet.Add("betUpEventDBV2", "events[id]", new
    {
        id = occasion.Id, multiplierTierId = Kind, levelCfgId = Kind, rewardSetId = Kind, startDateTime = occasion.StartText, endDateTime = occasion.EndText,
        themeId = Week.Of(occasion.Start).Round % 4 == 0 ? "AnimalSanctuary" : "", minLevel = 66, totalGamesAllowed = 20, pointsWinGame = 20, pointsLoseGame = 5,
    });
}
