using SkiaSharp;

namespace Studio.Levels;

/// <summary>Draws how often each level is won, how long it takes, how often there is a choice, and how many coins players have after it.</summary>
internal sealed class EconomyChart(Economy economy, SKCanvas canvas, SKFont font)
{
    private const int Players = 1000;
    private const int Games = 400;
    private const int Width = 1600;
    private const int Height = 1300;
    private const float Left = 90;
    private const float Right = Width - 30;

    private static readonly (PlayerKind Kind, SKColor Color)[] Kinds =
    [
        (PlayerKind.Careful, new SKColor(0xFF2F9A2E)), (PlayerKind.Average, new SKColor(0xFF1B5F98)), (PlayerKind.Careless, new SKColor(0xFFD93B22)),
    ];

    private readonly SKPaint ink = new() { Color = new SKColor(0xFF23303F), IsAntialias = true };

    public static void Run(Workplace place, string[] arguments)
    {
        if (arguments is not [var file])
            throw new StudioException("usage: studio chart FILE.png");
        using var tables = new GameTables(place);
        var economy = new Economy(tables.Levels, FreeCoinTimerCfg.Inst!, Players, Games);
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
        const int GrownUp = 44;
        var levels = Enumerable.Range(0, economy.Levels.Length).ToArray();
        var skill = levels.Skip(GrownUp).Select(economy.Skill).DefaultIfEmpty().ToArray();
        Console.WriteLine($"From level {GrownUp + 1} on careful players win {skill.Average() * 100:0} of 100 games more than careless ones, at least {skill.Min() * 100:0}");
        Console.WriteLine($"The streak star comes with at least {levels.Min(level => economy.Outcomes(PlayerKind.Careful, level).StreakStars):P0} of the wins of a careful player");
        foreach (var (kind, _) in Kinds)
            Console.WriteLine($"{kind}: {economy.GamesPerLevel(kind):0.00} games a level, a game pays {economy.Margin(kind):P0} of its cost, "
                + $"a loss costs up to {levels.Max(level => economy.Outcomes(kind, level).WinsForALoss):0.0} wins, "
                + $"{economy.Gifts(kind):P1} of the games began with a gift for an empty purse");
    }

    private void Draw()
    {
        canvas.Clear(new SKColor(0xFFFFF6DC));
        var wins = new SKRect(Left, 60, Right, 440);
        Frame(wins, "Games won, and in black how many should be", 1, 5, static value => $"{value:P0}");
        foreach (var (kind, color) in Kinds)
            Line(wins, color, kind == PlayerKind.Average ? 3 : 1, level => economy.Outcomes(kind, level).WinRate);
        Line(wins, SKColors.Black, 1.5f, level => Difficulty.WinRate(level + 1));

        const int Longest = 80;
        var games = new SKRect(Left, 520, Right, 720);
        Frame(games, "Seconds of an average game, and below how often more than one card fits", Longest, 4, static value => $"{value:0}");
        Line(games, Kinds[1].Color, 3, level => economy.Outcomes(PlayerKind.Average, level).Seconds / Longest);
        Line(games, Kinds[1].Color, 1, level => economy.Outcomes(PlayerKind.Average, level).Choices / Longest);

        var purse = new SKRect(Left, 830, Right, 1230);
        var most = Kinds.Max(kind => Enumerable.Range(0, economy.Levels.Length).Max(level => economy.Coins(kind.Kind, level, 0.9f)));
        var top = MathF.Ceiling(most / 50_000f) * 50_000;
        Frame(purse, $"Coins after each level: the middle of {Players} players, and where four fifths of each kind are", top, 5, static value => $"{value:n0}");
        foreach (var (kind, color) in Kinds)
        {
            Band(purse, color, level => economy.Coins(kind, level, 0.1f) / top, level => economy.Coins(kind, level, 0.9f) / top);
            Line(purse, color, 3, level => economy.Coins(kind, level, 0.5f) / top);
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
        for (var level = 15; level <= economy.Levels.Length; level += 15)
        {
            canvas.DrawLine(X(area, level - 1), area.Top, X(area, level - 1), area.Bottom, pale);
            canvas.DrawText($"{level}", X(area, level - 1), area.Bottom + 24, SKTextAlign.Center, font, ink);
        }
    }

    private void Line(SKRect area, SKColor color, float width, Func<int, float> value)
    {
        using var path = Path([.. Enumerable.Range(0, economy.Levels.Length).Select(level => Place(area, level, value(level)))], false);
        using var pen = new SKPaint { Color = color, StrokeWidth = width, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round, IsAntialias = true };
        canvas.DrawPath(path, pen);
    }

    private void Band(SKRect area, SKColor color, Func<int, float> low, Func<int, float> high)
    {
        var levels = Enumerable.Range(0, economy.Levels.Length).ToArray();
        using var path = Path([.. levels.Select(level => Place(area, level, high(level))), .. levels.Reverse().Select(level => Place(area, level, low(level)))], true);
        using var fill = new SKPaint { Color = color.WithAlpha(0x30), IsAntialias = true };
        canvas.DrawPath(path, fill);
    }

    private void Legend()
    {
        var x = Right;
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

    private float X(SKRect area, int level) => area.Left + area.Width * level / Math.Max(economy.Levels.Length - 1, 1);

    private SKPoint Place(SKRect area, int level, float value) => new(X(area, level), area.Bottom - area.Height * value);
}
