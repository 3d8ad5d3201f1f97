using System.Globalization;

/// <summary>Texts with a number, where one of something is called differently: that text has the same key with "_one" behind it.</summary>
public static class CountedTexts
{
    public static string Count(this Text texts, string key, int number) =>
        string.Format(CultureInfo.CurrentCulture, number == 1 ? texts.TranslateWithFallback(key + "_one", texts.TranslateIfContains(key)) : texts.TranslateIfContains(key), number);
}
