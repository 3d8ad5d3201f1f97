using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// Reads the authored sheets, <c>liveops/*.json</c>: in each file an object of sheet names, each with its rows. A sheet may be
/// spread over several files. Files hold all texts in the clear; two columns travel scrambled.
/// </summary>
public static class LiveOpsSheets
{
    private static readonly HashSet<string> Scrambled = ["context", "dataCompressed"];

    private static readonly HashSet<string> Columns =
    [
        .. Scrambled, "data", "type", "startDate", "endDate", "duration", "recurring", "minAppVersion", "maxAppVersion",
        "minDaysInstalled", "maxDaysInstalled", "minUserCreatedDays", "maxUserCreatedDays",
        // Groups of the game's environment that a row may ask for.
        "any", "timing", "display", "level", "game", "platform", "environment", "defines", "build", "user", "services", "features",
        "cohorts", "targetSegments", "experiments",
    ];

    public static JsonObject Load(string? configurationFolder)
    {
        var sheets = new JsonObject();
        foreach (var (file, content) in ConfigurationFiles.Read(configurationFolder, "liveops"))
            foreach (var (name, value) in content)
            {
                if (value is not JsonArray rows) throw new InvalidDataException($"{file}: sheet \"{name}\" is not a list of rows.");
                if (sheets[name] is not JsonArray sheet) sheets[name] = sheet = [];
                for (var i = 0; i < rows.Count; i++) sheet.Add(ReadRow(rows[i], $"{file}: sheet \"{name}\", row {i + 1}"));
            }
        return sheets;
    }

    private static JsonObject ReadRow(JsonNode? node, string place)
    {
        if (node is not JsonObject row) throw new InvalidDataException($"{place} is not an object.");
        var sent = new JsonObject();
        foreach (var (column, value) in row)
        {
            if (!Columns.Contains(column)) throw new InvalidDataException($"{place} has an unknown column \"{column}\".");
            var text = value is JsonValue single && single.TryGetValue(out string? read) ? read : null;
            if (column == "data" ? value is not JsonObject : text == null)
                throw new InvalidDataException($"{place}: \"{column}\" must be {(column == "data" ? "an object" : "a text")}.");
            sent[column] = Scrambled.Contains(column) ? Scramble(text!) : value!.DeepClone();
        }
        return sent;
    }

    /// <summary>Turns the printable characters on by their place and the text's length; the game turns them back.</summary>
    internal static string Scramble(string text) => string.Create(text.Length, text, (target, source) =>
    {
        for (var i = 0; i < source.Length; i++)
            target[i] = source[i] is >= ' ' and <= '~' ? (char)(' ' + (source[i] - ' ' + source.Length + i) % 95) : source[i];
    });
}
