/// <inheritdoc/>
public sealed class TextWrapper : ITextWrapper
{
    public string GetText(string? key)
    {
        // Gives the log a visible name for a missing key; "null" is then looked up like any other
        // key.
        if (string.IsNullOrEmpty(key))
            key = "null";
        // Asked first because the indexer returns "" both for an unknown key and for an empty
        // text, and only the former is logged.
        if (Contains(key))
            return Text.Inst[key];
        HOKU.Error("Could not find text key " + key, HOKU.Topic.NONE);
        return "";
    }

    public bool Contains(string? key) => Text.Inst.Contains(key);

    public string TranslateIfContains(string? keyOrText, string[] replacements) => Text.Inst.TranslateIfContains(keyOrText, replacements);

    public string ConvertToTitleCase(string text) => Text.Inst.ConvertToTitleCase(text);
}
