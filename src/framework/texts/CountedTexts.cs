using System.Globalization;

/// <summary>Texts with a number, where one of something is called differently: that text has the same key with "_one" behind it.</summary>
public static class CountedTexts
{
    /// <summary>With the number in it.</summary>
    public static string Count(this Text texts, string key, int number) => string.Format(CultureInfo.CurrentCulture, texts.OneOrMany(key, number), number);

    public static string OneOrMany(this Text texts, string key, int number)
    {
        var many = texts.TranslateIfContains(key);
        return number == 1 ? texts.TranslateWithFallback(key + "_one", many) : many;
    }
}
