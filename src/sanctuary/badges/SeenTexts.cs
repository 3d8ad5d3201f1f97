/*
 * Keeps a set of texts under one preferences key, stored as a JSON array and read once, in the
 * constructor. Queries and changes work on the set in memory. Add and RemoveThoseWith reach the
 * store only through a later Write, so callers can batch them, while Replace writes by itself.
 */
using System.Text.Json;
using Halcyra.Utils.Json;

/// <summary>Short texts about what the player has seen, which outlive the program.</summary>
internal sealed class SeenTexts
{
    private readonly IOwnPrefsService playerPrefs;
    private readonly string key;
    private readonly HashSet<string> texts;

    public SeenTexts(IOwnPrefsService playerPrefs, ICustomLogger logger, string key)
    {
        (this.playerPrefs, this.key) = (playerPrefs, key);
        var json = playerPrefs.GetString(key);
        try
        {
            texts = json == "" ? [] : [.. JsonText.Read<string[]>(json)!];
        }
        catch (JsonException e)
        {
            logger.ErrorLog("BaseAnimalSanctuaryPlayerPrefsBadgeService.GetHashSetFromJson() - Failed to deserialize json data "
                + $"{key} - JSON: {json}", e);
            // Unreadable JSON counts as nothing seen, so badges come back instead of the
            // constructor failing. The stored text stays until the next Write.
            texts = [];
        }
    }

    public bool IsEmpty => texts.Count == 0;

    public bool Contains(string text) => texts.Contains(text);

    public void Add(string text) => texts.Add(text);

    /// <inheritdoc cref="Write"/>
    public void Replace(string[] present)
    {
        texts.Clear();
        texts.UnionWith(present);
        Write();
    }

    /// <summary>
    /// Matches anywhere in the text, so callers need delimiters in the part to avoid hitting longer
    /// ids.
    /// </summary>
    public void RemoveThoseWith(string part) => texts.RemoveWhere(text => text.Contains(part, StringComparison.Ordinal));

    /// <summary>The store has to be asked to save afterwards.</summary>
    public void Write() => playerPrefs.SetString(key, JsonText.Write(texts.ToArray()));
}
