using System.Globalization;

namespace Tests.Looking;

/// <summary>What ./look was asked for.</summary>
internal sealed class LookOptions
{
    public const string Help = """
        ./look SCREEN [options]    photographs one screen of the running game
        ./look map                 the map, where all of them begin; --click leads on from there

          --level N                the player's next level (20); "end" for who has won all islands and begins behind them
          --player FOLDER          somebody who has played: a copy of his folder (--data) instead of a player made to order
          --coins N                what is in the purse (100000)
          --money N                how many cents of play money the store takes (100)
          --offers                 leaves offers and the day's gift open that come on the map
          --time "2026-12-24 18:00"  what the server's clock says, in UTC
          --language de,en         (en)
          --size 960x600,2560x1080 (1280x720)

        In the order given, each with a picture of what comes of it:
          --click NAME             touches a button, named as in the list after each picture, or a point of the picture, as 640,360
          --touch NAME             the same, twice at once, as the hasty do
          --do CODE                runs a script, as "Help.Inst.Show()", and prints its value
          --play                   begins the next level, and does what the guide asks for
          --finish                 plays that level to its end
          --win                    the same, with luck in the cards
          --back                   presses Escape
          --tomap                  closes what is open, each with its picture, until only the map is left
          --restart                closes the window and begins again
          --offline                the backend is out of reach from now on
          --online                 and there again
          --friends N              invites so many who live on this island; most say yes within half an hour
          --wait SECONDS
          --later MINUTES          so much time has passed for everybody else
          --film SECONDS           ten pictures a second of what the step before it sets going
        """;

    private static readonly string[] Switches = ["offers", "play", "finish", "win", "back", "tomap", "restart", "offline", "online"];

    private static readonly string[] TimeForms = ["yyyy-MM-dd", "yyyy-MM-dd HH:mm"];

    public string Screen { get; private set; } = "";

    public int Level { get; private set; } = 20;

    public long Coins { get; private set; } = 100_000;

    public string? Player { get; private set; }

    public int Money { get; private set; } = 100;

    /// <summary>Else whoever looks at the map closes them.</summary>
    public bool TakesOffers { get; private set; }

    public DateTime? Time { get; private set; }

    public string[] Languages { get; private set; } = ["en"];

    public (int Width, int Height)[] Sizes { get; private set; } = [(1280, 720)];

    public List<(string Kind, string Value)> Steps { get; } = [];

    public static LookOptions Parse(IEnumerable<string> arguments)
    {
        var options = new LookOptions();
        var rest = new Queue<string>(arguments);
        while (rest.TryDequeue(out var word))
            if (word.StartsWith("--"))
                options.Set(word[2..], Switches.Contains(word[2..]) ? ""
                    : rest.TryDequeue(out var value) ? value : throw new FormatException($"{word} needs a value"));
            else
                options.Screen = word;
        return options;
    }

    private void Set(string name, string value)
    {
        switch (name)
        {
            case "level":
                Level = Number(value);
                break;
            case "player":
                Player = value;
                break;
            case "coins":
                Coins = Number(value);
                break;
            case "money":
                Money = Number(value);
                break;
            case "offers":
                TakesOffers = true;
                break;
            case "time":
                Time = DateTime.ParseExact(value, TimeForms, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal);
                break;
            case "language":
                Languages = value.Split(',');
                break;
            case "size":
                Sizes = Array.ConvertAll(value.Split(','), static size => size.Split('x') is [var width, var height]
                    ? (Number(width), Number(height))
                    : throw new FormatException($"A size is written as 1280x720, not '{size}'"));
                break;
            case "click" or "touch" or "friends" or "do" or "wait" or "later" or "film":
            case var _ when Switches.Contains(name):
                Steps.Add((name, value));
                break;
            default:
                throw new FormatException($"There is no option --{name}");
        }
    }

    /// <summary>"end" is the level of who has won all islands.</summary>
    public static int Number(string text) => text == "end" ? Server.Islands.LevelBehindAll : int.Parse(text, CultureInfo.InvariantCulture);
}
