/// <summary>One text in its languages, under its key.</summary>
[Serializable]
public class ReadableText : IComparable<ReadableText>
{
    /// <summary>
    /// The getters capture nothing and are kept in fields, so GetTextGetter hands out the same
    /// delegate for a language each time instead of creating one.
    /// </summary>
    private static readonly Func<ReadableText, string> EnglishGetter = static row => row.EnglishDisplayString;
    private static readonly Func<ReadableText, string> FrenchGetter = static row => row.OrEnglish(row.French);
    private static readonly Func<ReadableText, string> GermanGetter = static row => row.OrEnglish(row.German);
    private static readonly Func<ReadableText, string> ItalianGetter = static row => row.OrEnglish(row.Italian);
    private static readonly Func<ReadableText, string> SpanishGetter = static row => row.OrEnglish(row.Spanish);

    public string ID = "";
    /// <summary>
    /// Null means that no text was given, so OverwriteTextWith leaves the old one in place; "" is a
    /// value and replaces it.
    /// </summary>
    public string? English;
    public string? French;
    public string? German;
    public string? Italian;
    public string? Spanish;

    public ReadableText()
    {
    }

    public ReadableText(string ID, string? English, string? French, string? German, string? Italian, string? Spanish, string? Japanese = null)
    {
        this.ID = ID;
        (this.English, this.French, this.German, this.Italian, this.Spanish) = (English, French, German, Italian, Spanish);
    }

    public string EnglishDisplayString => English ?? "";

    /// <summary>Reads a row in one language, or in English where that has no text.</summary>
    public static Func<ReadableText, string> GetTextGetter(Language language) => language switch
    {
        Language.French => FrenchGetter,
        Language.German => GermanGetter,
        Language.Italian => ItalianGetter,
        Language.Spanish => SpanishGetter,
        _ => EnglishGetter,
    };

    /// <summary>
    /// Ignores case, as the lookup by key in Text does. A null row compares as a null ID and so
    /// sorts before one that has an ID.
    /// </summary>
    public int CompareTo(ReadableText? other) => StringComparer.OrdinalIgnoreCase.Compare(ID, other?.ID);

    /// <summary>Takes over what the other row has; an empty text counts, a missing one does not.</summary>
    public void OverwriteTextWith(ReadableText other)
    {
        // The ID stays as it is. If French "Jouer" is overwritten with "", the row shows its
        // English text again, because OrEnglish takes empty for missing.
        English = other.English ?? English;
        French = other.French ?? French;
        German = other.German ?? German;
        Italian = other.Italian ?? Italian;
        Spanish = other.Spanish ?? Spanish;
    }

    /// <summary>
    /// With French null and English "Play" this gives "Play"; with both missing it gives "", so a
    /// getter does not return null.
    /// </summary>
    private string OrEnglish(string? text) => string.IsNullOrEmpty(text) ? EnglishDisplayString : text;
}
