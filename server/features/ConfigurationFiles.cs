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
