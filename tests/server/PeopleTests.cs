using Server;

namespace Tests;

public sealed class PeopleTests
{
    private static readonly DateTimeOffset Friday = Week.Of(new DateTimeOffset(2026, 12, 30, 0, 0, 0, TimeSpan.Zero)).At(DayOfWeek.Friday);

    /// <summary>What players have heard of somebody stays true in later versions of the game.</summary>
    [Fact]
    public void EverybodyStaysTheSame()
    {
        var one = People.All[7];
        Assert.Equal(("95e05c15-7c1e-95c3-685d-7f43acff0405", "MelonErik", 0), (one.Id, one.Name, one.Club));
        Assert.Same(one, People.Get(one.Id));
        Assert.Null(People.Get("nobody"));
        Assert.Equal(25, one.Games(Friday, Friday.AddDays(1)));
    }

    [Fact]
    public void PeopleAreDifferentAndFindTheirClubs()
    {
        Assert.Equal(3000, People.All.DistinctBy(static one => one.Id).Count());
        Assert.All(People.All, static one => Assert.Matches("^[A-Za-z ]{3,16}$", one.Name));
        var paces = People.All.Select(static one => one.Pace).Order().ToList();
        Assert.InRange(paces[1500], 9, 11);
        Assert.InRange(paces[2850], 55, 80);
        var clubs = People.All.Where(static one => one.Club != null).CountBy(static one => one.Club!.Value).ToList();
        Assert.Equal(People.Clubs, clubs.Count);
        Assert.All(clubs, static club => Assert.InRange(club.Value, 12, 23));
        Assert.All(People.All.Where(static one => one.Club != null), static one => Assert.True(one.Level >= ClubRecord.FirstLevel));
    }

    [Fact]
    public void GamesAddUpAndAreEndedWhilePeopleAreThere()
    {
        foreach (var one in People.All.Take(400))
        {
            var games = 0;
            for (var time = Friday; time < Friday.AddDays(3); time = time.AddMinutes(36))
            {
                var inThisTime = one.Games(time, time.AddMinutes(36));
                Assert.True(inThisTime >= 0);
                if (inThisTime > 0) Assert.True(one.NextOnline(time) < time.AddMinutes(36));
                games += inThisTime;
            }
            Assert.Equal(one.Games(Friday, Friday.AddDays(3)), games);
        }
    }

    /// <summary>Whoever is asked, and whenever somebody looks, the deed is the same and lies in its doer's time.</summary>
    [Fact]
    public void DeedsComeOutTheSameHoweverOneLooks()
    {
        foreach (var one in People.All.Take(300))
        {
            var (week, halves) = (one.Does("gives", Friday, Friday.AddDays(7), 0.5).ToList(), new[] { 0, 3.5 }
                .SelectMany(start => one.Does("gives", Friday.AddDays(start), Friday.AddDays(start + 3.5), 0.5)));
            Assert.Equal(week, halves);
            Assert.True(week.Count <= 8 && week.TrueForAll(time => one.Games(time.AddMinutes(-3), time) > 0));
            Assert.Equal(one.Answers("joins", Friday), one.Answers("joins", Friday));
        }
        Assert.InRange(People.All.Count(static one => one.Answers("joins", Friday, 0.3) != null), 800, 1000);
    }

    [Theory]
    [InlineData(18)]
    [InlineData(45)]
    [InlineData(180)]
    public void UsualPlayEndsInTheUpperThirdAndDoublePlayAmongTheFirst(int usual)
    {
        var contest = new Contest("race" + usual, Friday, Friday.AddDays(3));
        var field = People.Field(contest, 99, usual);
        var scores = field.Select(one => one.Score(contest, contest.End)).ToList();
        Assert.Equal(99, field.Distinct().Count());
        Assert.InRange(Rank(usual), 15, 36);
        Assert.InRange(Rank(2 * usual), 2, 8);
        Assert.True(field.Sum(one => one.Score(contest, Friday.AddDays(1))) < field.Sum(one => one.Score(contest, Friday.AddDays(2))));
        Assert.Equal(scores, field.Select(one => one.Score(contest, contest.RivalsRest)));

        int Rank(int score) => 1 + scores.Count(other => other > score);
    }
}
