using System.Globalization;

namespace Desktop;

/// <summary>What the player may say on the command line.</summary>
internal sealed record Options
{
    public const string Help = """
        --data DIR       keeps everything in this folder
        --seed N         fixes chance: cards, prizes, and whom a new player meets
        --size WxH       size of the window, from 960x540 to 3840x2160
        --mute           plays without sound
        --region DE      plays as if in this country, by its two letters; the first start asks by its laws
        --open LINK      opens a link into the game, also in one that runs already
        --backend URL    plays against another server, with a folder of its own
        --tracking_payload TEXT
                         tells the reports which page led to the game
        """;

    public string? DataFolder { get; private set; }

    public int? Seed { get; private set; }

    public (int Width, int Height)? Size { get; private set; }

    public bool IsMute { get; private set; }

    public string? Region { get; private set; }

    public string Link { get; private set; } = "";

    public Uri? Backend { get; private set; }

    public bool WantsHelp { get; private set; }

    /// <summary>Throws a <see cref="ComplaintException"/> for what it does not understand.</summary>
    public static Options Parse(IReadOnlyList<string> arguments)
    {
        var options = new Options();
        for (var i = 0; i < arguments.Count; i++)
        {
            var name = arguments[i];
            switch (name)
            {
                case "--data":
                    options.DataFolder = Next();
                    break;
                case "--seed":
                    options.Seed = int.TryParse(Next(), NumberStyles.Integer, CultureInfo.InvariantCulture, out var seed) ? seed : throw Wrong("a whole number");
                    break;
                case "--size":
                    options.Size = ParseSize(Next()) ?? throw Wrong("a size from 960x540 to 3840x2160");
                    break;
                case "--mute":
                    options.IsMute = true;
                    break;
                case "--open":
                    options.Link = Next();
                    break;
                case "--region":
                    options.Region = Next() is [>= 'A' and <= 'Z', >= 'A' and <= 'Z'] region ? region : throw Wrong("two capital letters, such as DE");
                    break;
                case "--backend":
                    options.Backend = Uri.TryCreate(Next(), UriKind.Absolute, out var address) && address.Scheme is ("http" or "https")
                        ? address
                        : throw Wrong("an address that begins with http:// or https://");
                    break;
                case "--tracking_payload":
                    // Read where the reports are written.
                    Next();
                    break;
                case "--help" or "-h":
                    options.WantsHelp = true;
                    break;
                default:
                    throw new ComplaintException($"There is no option '{name}'; --help lists them.");
            }

            string Next() => ++i < arguments.Count ? arguments[i] : throw new ComplaintException($"{name} needs a value.");

            ComplaintException Wrong(string wanted) => new($"{name} needs {wanted}, not '{arguments[i]}'.");
        }
        return options;
    }

    private static (int, int)? ParseSize(string text) =>
        text.Split('x') is [var width, var height]
            && int.TryParse(width, NumberStyles.None, CultureInfo.InvariantCulture, out var w) && w is >= 960 and <= 3840
            && int.TryParse(height, NumberStyles.None, CultureInfo.InvariantCulture, out var h) && h is >= 540 and <= 2160
            ? (w, h)
            : null;
}

/// <summary>Ends the program with one line for the player.</summary>
internal sealed class ComplaintException(string message, Exception? cause = null) : Exception(message, cause);
