using System.Text.Json;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>Authored JSON files, in the order of their names, so that everybody gets the same result.</summary>
internal static class ConfigurationFiles
{
    private static readonly JsonDocumentOptions Reading = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    public static IEnumerable<(string File, JsonObject Content)> Read(string? configurationFolder, string part)
    {
        var folder = configurationFolder == null ? null : Path.Combine(configurationFolder, part);
        if (!Directory.Exists(folder)) yield break;
        foreach (var file in Directory.GetFiles(folder, "*.json").Order(StringComparer.Ordinal))
            yield return ($"{part}/{Path.GetFileName(file)}", ReadObject(file));
    }

    /// <summary>One of the game's tables, together with the rows that features keep in files of their own.</summary>
    public static JsonObject ReadTable(string? tablesFolder, string name)
    {
        if (tablesFolder == null) throw new InvalidDataException($"The backend has no table \"{name}\".");
        var table = ReadObject(Path.Combine(tablesFolder, name + ".json"));
        foreach (var (_, part) in Read(tablesFolder, name))
            foreach (var (list, rows) in part)
                if (rows is JsonArray more)
                    foreach (var row in more) (table[list] ??= new JsonArray()).AsArray().Add(row?.DeepClone());
        return table;
    }

    public static JsonObject ReadObject(string file)
    {
        try
        {
            return JsonNode.Parse(File.ReadAllText(file), null, Reading) as JsonObject ?? throw new InvalidDataException($"{file} holds no JSON object.");
        }
        catch (JsonException error)
        {
            throw new InvalidDataException($"{file}({error.LineNumber + 1}): {error.Message}", error);
        }
    }
}
