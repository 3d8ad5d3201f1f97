/*
 * Simulates levels and players once, then puts the results into a PNG and onto the console. Run
 * opens the game's tables, has Economy simulate in its constructor, draws three panels with Draw
 * and prints figures from the same Economy with Describe. Frame, Line, Band and X share points and
 * step, the number of values along the x axis and the distance of its labels. Draw switches both
 * from levels to days before the last panel, so the order of the panels matters.
 */
using SkiaSharp;

namespace Studio.Levels;

/// <summary>Draws how often each level is won, how long it takes and how often there is a choice, and what players have in their purse through two months.</summary>
internal sealed class EconomyChart(Economy economy, SKCanvas canvas, SKFont font)
{
    /// <summary>
    /// For all kinds together: Economy divides by the number of kinds in whole numbers, so three
    /// kinds get 333 players each.
    /// </summary>
    private const int Players = 1000;
    private const int Games = 400;
    private const int Days = 60;
    private const int LevelStep = 15;
    private const int DayStep = 7;

    /// <summary>On these evenings the targets are set.</summary>
    private static readonly int[] Evenings = [1, 7, 30, 60];

    /// <summary>For these levels it is printed what the poorest win leaves.</summary>
    private static readonly int[] Wins = [5, 30, 75, 150];

    private const int Width = 1600;
    private const int Height = 1300;
    private const float Left = 90;
    private const float Right = Width - 30;

    /// <summary>
    /// The order counts: Draw takes Kinds[1] for the average player's color, and Legend names the
    /// kinds from left to right as they stand here.
    /// </summary>
    private static readonly (PlayerKind Kind, SKColor Color)[] Kinds =
    [
        (PlayerKind.Careful, new SKColor(0xFF2F9A2E)), (PlayerKind.Average, new SKColor(0xFF1B5F98)), (PlayerKind.Careless, new SKColor(0xFFD93B22)),
    ];

    /// <summary>What lies side by side: levels, then days.</summary>
    private int points = economy.Levels.Length;
    private int step = LevelStep;

    private readonly SKPaint ink = new() { Color = new SKColor(0xFF23303F), IsAntialias = true };

    public static void Run(Workplace place, string[] arguments)
    {
        if (arguments is not [var file])
            throw new StudioException("usage: studio chart FILE.png");
        // Must come before Economy, which reads LorvaneGlobals.Inst while it simulates, and stays
        // open until Run ends.
        using var tables = new GameTables(place);
        var economy = new Economy(place, tables.Levels, Players, Games, Days);
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height));
        using var font = new SKFont(SKTypeface.FromFile(place.Packages.PathOf("@expo-google-fonts/baloo-2/600SemiBold/Baloo2_600SemiBold.ttf")), 18);
        new EconomyChart(economy, surface.Canvas, font).Draw();
        using var image = surface.Snapshot();
        using var stream = File.Create(file);
        image.Encode(SKEncodedImageFormat.Png, 90).SaveTo(stream);
        Describe(economy);
    }

    private static void Describe(Economy economy)
    {
        // A number of levels to skip: index 44 is level 45, the last entry of Difficulty's Sizes,
        // where Difficulty.Skill reaches its highest value, 0.22.
        const int GrownUp = 44;
        var levels = Enumerable.Range(0, economy.Levels.Length).ToArray();
        // With 44 levels or fewer nothing is left; DefaultIfEmpty then puts in a single 0, so that
        // Average and Min don't throw.
        var skill = levels.Skip(GrownUp).Select(economy.Skill).DefaultIfEmpty().ToArray();
        Console.WriteLine($"From level {GrownUp + 1} on careful players win {skill.Average() * 100:0} of 100 games more than careless ones, at least {skill.Min() * 100:0}");
        Console.WriteLine($"The streak star comes with at least {levels.Min(level => economy.Outcomes(PlayerKind.Careful, level).StreakStars):P0} of the wins of a careful player");
        // Wins counts levels from 1 and Economy from 0. Its last entry needs at least 150 levels,
        // or the lookup throws.
        Console.WriteLine($"The poorest win leaves of its entry: {string.Join(", ", Wins.Select(level => $"{PoorestWin(level - 1):P0} at level {level}"))}; anywhere at least {levels.Min(PoorestWin):P0}");
        Console.WriteLine($"A usual club fills {economy.FullPerks} perks a week");
        foreach (var (kind, _) in Kinds)
        {
            Console.WriteLine($"{kind}: a game pays {economy.Margin(kind):P0} of its cost, a loss costs {levels.Average(level => economy.Outcomes(kind, level).WinsForALoss):0.0} wins and up to {levels.Max(level => economy.Outcomes(kind, level).WinsForALoss):0.0}, "
                + $"{economy.Refills(kind):P1} of the games began with a gift for an empty purse, {economy.ChestsPerDay(kind):0.0} chests a day, level {economy.LevelAtEnd(kind):0} at last");
            // What was given is worked out backwards from the last purse: with 500 coins at the
            // end, 300 entered, 50 saved, none wished and 400 won, 450 came from elsewhere. ADay
            // then divides by the days.
            Console.WriteLine($"  coins a day: entries {economy.ADay(kind, static life => -life.Entered):n0}, games {economy.ADay(kind, static life => life.Won):n0}, more cards {economy.ADay(kind, static life => -life.Saved):n0}, "
                + $"wishes {economy.ADay(kind, static life => -life.Wished):n0}, given {economy.ADay(kind, static life => life.Evenings[^1].Coins + life.Entered + life.Saved + life.Wished - life.Won):n0}");
            // Entries sorts the purses of a kind and picks one by rank: of 333 players, 0.1 takes
            // index 33, 0.5 index 166 and 0.9 index 298.
            foreach (var day in Evenings)
                Console.WriteLine($"  day {day,2}: {economy.Entries(kind, day - 1, 0.5f):0} entries in the purse, a tenth has less than {economy.Entries(kind, day - 1, 0.1f):0}, a tenth more than {economy.Entries(kind, day - 1, 0.9f):0}");
        }

        float PoorestWin(int level) => Kinds.Min(one => economy.Outcomes(one.Kind, level).PoorestWin);
    }

    private void Draw()
    {
        canvas.Clear(new SKColor(0xFFFFF6DC));
        var wins = new SKRect(Left, 60, Right, 440);
        Frame(wins, "Games won, and in black how many should be", 1, 5, static value => $"{value:P0}");
        foreach (var (kind, color) in Kinds)
            Line(wins, color, kind == PlayerKind.Average ? 3 : 1, level => economy.Outcomes(kind, level).WinRate);
        Line(wins, SKColors.Black, 1.5f, level => Difficulty.WinRate(level + 1));

        // The top of the axis and the divisor for both lines, so they share one scale. Greater
        // values would run out above the frame, as nothing clips them.
        const int Longest = 80;
        var games = new SKRect(Left, 520, Right, 720);
        Frame(games, "Seconds of an average game, and below how often more than one card fits", Longest, 4, static value => $"{value:0}");
        Line(games, Kinds[1].Color, 3, level => economy.Outcomes(PlayerKind.Average, level).Seconds / Longest);
        Line(games, Kinds[1].Color, 1, level => economy.Outcomes(PlayerKind.Average, level).Choices / Longest);

        (points, step) = (Days, DayStep);
        var purse = new SKRect(Left, 830, Right, 1230);
        // The highest purse at 0.9 among the kinds, rounded up to the next 50 so that the bands
        // stay inside: 132 gives 150, with labels 30 apart.
        var top = MathF.Ceiling(Kinds.Max(kind => Enumerable.Range(0, Days).Max(day => economy.Entries(kind.Kind, day, 0.9f))) / 50) * 50;
        Frame(purse, $"Entries in the purse on each evening: the middle of {Players} players, and where four fifths of each kind are", top, 5, static value => $"{value:n0}");
        foreach (var (kind, color) in Kinds)
        {
            Band(purse, color, day => economy.Entries(kind, day, 0.1f) / top, day => economy.Entries(kind, day, 0.9f) / top);
            Line(purse, color, 3, day => economy.Entries(kind, day, 0.5f) / top);
        }
        Legend();
    }

    private void Frame(SKRect area, string title, float top, int steps, Func<float, string> name)
    {
        using var pale = new SKPaint { Color = new SKColor(0x40A8692F), StrokeWidth = 1 };
        canvas.DrawText(title, area.Left, area.Top - 16, SKTextAlign.Left, font, ink);
        for (var i = 0; i <= steps; i++)
        {
            var y = area.Bottom - area.Height * i / steps;
            canvas.DrawLine(area.Left, y, area.Right, y, pale);
            canvas.DrawText(name(top * i / steps), area.Left - 10, y + 6, SKTextAlign.Right, font, ink);
        }
        // Points are labelled from 1 but placed from 0: with 60 days and a step of 7, days 7 to 56
        // stand at indices 6 to 55.
        for (var point = step; point <= points; point += step)
        {
            canvas.DrawLine(X(area, point - 1), area.Top, X(area, point - 1), area.Bottom, pale);
            canvas.DrawText($"{point}", X(area, point - 1), area.Bottom + 24, SKTextAlign.Center, font, ink);
        }
    }

    private void Line(SKRect area, SKColor color, float width, Func<int, float> value)
    {
        using var path = Path([.. Enumerable.Range(0, points).Select(point => Place(area, point, value(point)))], false);
        using var pen = new SKPaint { Color = color, StrokeWidth = width, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round, IsAntialias = true };
        canvas.DrawPath(path, pen);
    }

    private void Band(SKRect area, SKColor color, Func<int, float> low, Func<int, float> high)
    {
        var all = Enumerable.Range(0, points).ToArray();
        // Runs along the upper edge to the right and back along the lower one; without the
        // reversal the outline would cross itself.
        using var path = Path([.. all.Select(point => Place(area, point, high(point))), .. all.Reverse().Select(point => Place(area, point, low(point)))], true);
        using var fill = new SKPaint { Color = color.WithAlpha(0x30), IsAntialias = true };
        canvas.DrawPath(path, fill);
    }

    private void Legend()
    {
        var x = Right;
        // Works inwards from the right edge, since names differ in width: each name ends at x, and
        // its dot follows on the left.
        foreach (var (kind, color) in Kinds.Reverse())
        {
            using var fill = new SKPaint { Color = color, IsAntialias = true };
            canvas.DrawText($"{kind}", x, 40, SKTextAlign.Right, font, ink);
            x -= font.MeasureText($"{kind}") + 14;
            canvas.DrawCircle(x, 34, 7, fill);
            x -= 26;
        }
    }

    private static SKPath Path(SKPoint[] points, bool isClosed)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(points, isClosed);
        return builder.Detach();
    }

    /// <summary>
    /// The first point lies on the left edge, the last on the right. Max keeps a single point from
    /// dividing by zero.
    /// </summary>
    private float X(SKRect area, int point) => area.Left + area.Width * point / Math.Max(points - 1, 1);

    /// <summary>
    /// The value is a part of the height, and y grows downwards: 0.5 in the panel from 60 to 440
    /// gives 250.
    /// </summary>
    private SKPoint Place(SKRect area, int point, float value) => new(X(area, point), area.Bottom - area.Height * value);
}
