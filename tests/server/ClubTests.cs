using System.Text.RegularExpressions;
using Server;

namespace Tests;

/// <summary>What the people of a club do and say between two looks.</summary>
public sealed class ClubTests : IDisposable
{
    private const string Player = "robin";

    private static readonly Customs Customs = new(Path.Combine(Resources.Folder, "backend"), Path.Combine(Resources.Folder, "data", "tables"), TimeZoneInfo.Utc);
    private static readonly DateTimeOffset Start = Week.Of(new DateTimeOffset(2027, 1, 6, 0, 0, 0, TimeSpan.Zero)).At(DayOfWeek.Monday, 11);

    private readonly List<BackendFixture> games = [];

    public void Dispose() => games.ForEach(static game => game.Dispose());

    /// <summary>Three weeks with everything that clubs do in them, in which people come and go.</summary>
    [Theory]
    [InlineData(12)]
    [InlineData(null)]
    public void HoweverOftenOneLooksTheSameHappens(int? number)
    {
        var (rare, often) = (new Visitor(this, number), new Visitor(this, number));
        for (var time = Start; time < Start.AddDays(21); time += TimeSpan.FromMinutes(331)) often.Look(time);
        var end = Start.AddDays(21);
        Assert.Equal(rare.Look(end, Tell), often.Look(end, Tell));
        // Set back, the clock changes nothing.
        var told = often.Look(end, Tell);
        Assert.Equal(told, often.Look(end.AddDays(-3), Tell));
        Assert.Equal(told, often.Look(end, Tell));

        static string[] Tell(Club club) =>
        [
            .. club.Members.Select(static one => $"{one.Id} {one.Points} {one.LastSeen}"), .. club.Chat.Latest.Select(static one => one.ToString()),
            .. club.Diary.Latest.TakeWhile(one => one.Time > club.Now.AddDays(-2)).Select(static one => one.ToString()),
        ];
    }

    /// <summary>The quietest club, the busiest, and one that the player has founded.</summary>
    [Theory]
    [InlineData(102)]
    [InlineData(62)]
    [InlineData(null)]
    public void PeopleSpeakOfWhatHappenedAndRepeatNothing(int? number)
    {
        var visitor = new Visitor(this, number);
        var lines = new Dictionary<long, Chat.Line>();
        for (var day = 0; day < 60; day++)
        {
            visitor.Look(Start.AddDays(day), club =>
            {
                var done = club.Diary.Latest.ToHashSet();
                foreach (var line in club.Chat.Latest.TakeWhile(line => line.Time > club.Now.AddDays(-1)))
                {
                    Assert.Contains(line.Deed, done);
                    Assert.InRange(line.Time - line.Deed.Time, TimeSpan.Zero, TimeSpan.FromDays(1));
                    lines.Add(line.Id, line);
                }
                return 0;
            });
        }
        Assert.InRange(lines.Count / 60.0, 2, 8);
        Assert.All(lines.Values.GroupBy(static line => line.Pattern), static same =>
            Assert.All(same.Zip(same.Skip(1)), static pair => Assert.True(pair.Second.Time - pair.First.Time >= TimeSpan.FromDays(30))));
        var speakers = lines.Values.CountBy(static line => line.Who).ToList();
        Assert.True(speakers.Count >= 10 && speakers.Max(static one => one.Value) < lines.Count / 3);
    }

    [Fact]
    public void PlayersAreWelcomedAndAnsweredWithinMinutes()
    {
        var minutes = new List<double>();
        for (var number = 0; number < 20; number++)
        {
            var visitor = new Visitor(this, number);
            visitor.Look(Start.AddHours(number), static club => Do(() => club.Welcome(Player)));
            visitor.Look(Start.AddHours(number + 25), static club =>
            {
                Assert.Contains(club.Chat.Latest, static line => line.Deed is { Kind: Comings.Joined, Who: Player });
                return Do(() => Talking.Hear(club, club.Find(Player)!, "Was will denn der Vulkan?"));
            });
            minutes.Add(visitor.Look(Start.AddHours(number + 49), static club =>
            {
                var question = club.Chat.Latest.Single(static line => line.Who == Player);
                var answer = club.Chat.About(question.Deed).LastOrDefault(static line => line.Who != Player)!;
                Assert.Equal("volcano? seen", Customs.Voices.Find(answer.Pattern)!.Subject);
                return (answer.Time - question.Time).TotalMinutes;
            }));
        }
        Assert.True(minutes.Count(static one => one <= 10) >= 18, string.Join(" ", minutes));
    }

    /// <summary>Every line in every language, with the same names and numbers in it, in letters that the game can draw.</summary>
    [Fact]
    public void EveryLineCanBeRead()
    {
        var letters = File.ReadAllText(Path.Combine(Resources.Folder, "fonts", "letters.txt")) + '\u00A0';
        Assert.All(Customs.Voices.All, saying =>
        {
            var texts = new[] { "en", "fr", "de", "it", "es" }.Select(language => (string)saying.Texts[language]!).ToList();
            Assert.All(texts, text => Assert.True(text.All(letters.Contains) && !text.Contains('<') && text.Length < 200, text));
            Assert.Single(texts.Select(static text => string.Concat(Regex.Matches(text, @"\{\d\}").Select(static one => one.Value).Distinct().Order())).Distinct());
            Assert.All(((string?)saying.Texts["by"])?.Split(' ') ?? [], static name => Assert.Contains(Temper.All, temper => temper.Name == name));
            if (saying.Does != null) Assert.True(Customs.Voices.Has(saying.Does + " mine") || Customs.Voices.Has(saying.Does + " seen"), saying.Id);
        });
    }

    private static int Do(Action work)
    {
        work();
        return 0;
    }

    /// <summary>Somebody who looks into a club now and then.</summary>
    private sealed class Visitor
    {
        private readonly BackendFixture game = new();
        private readonly int? number;
        private readonly ClubRecord founded = ClubRecord.New("club", Player, "Our club", Start);

        public Visitor(ClubTests test, int? number)
        {
            test.games.Add(game);
            this.number = number;
            Look(Start, club => Do(() =>
            {
                if (number == null) club.Welcome(Player);
            }));
        }

        public void Look(DateTimeOffset time) => Look(time, static _ => 0);

        public T Look<T>(DateTimeOffset time, Func<Club, T> work) => game.Backend.Transact(store =>
        {
            var club = new Club(store, Customs, number is { } known ? ClubRecord.Original(known) : founded, time);
            var result = work(club);
            club.Save();
            return result;
        });
    }
}
