/// <summary>The words of a story in the player's language.</summary>
public static class StoryWords
{
    /// <summary>Doubled braces become single ones. A text with a place for something that nobody fills in stays as it is written.</summary>
    public static string Of(string keyOrText)
    {
        var words = Text.Inst.TranslateIfContains(keyOrText);
        try
        {
            return string.Format(words);
        }
        catch (FormatException)
        {
            return words;
        }
    }
}
