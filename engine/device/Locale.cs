using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Language and country of the system. They come from the environment, because the process itself runs without a culture.</summary>
public readonly partial record struct Locale(string Language, string Country)
{
    private static readonly Dictionary<string, string> Names = new()
    {
        ["ar"] = "Arabic", ["bg"] = "Bulgarian", ["ca"] = "Catalan", ["cs"] = "Czech", ["da"] = "Danish", ["de"] = "German",
        ["el"] = "Greek", ["en"] = "English", ["es"] = "Spanish", ["et"] = "Estonian", ["fi"] = "Finnish", ["fr"] = "French",
        ["he"] = "Hebrew", ["hu"] = "Hungarian", ["id"] = "Indonesian", ["is"] = "Icelandic", ["it"] = "Italian", ["ja"] = "Japanese",
        ["ko"] = "Korean", ["lt"] = "Lithuanian", ["lv"] = "Latvian", ["nb"] = "Norwegian", ["nl"] = "Dutch", ["nn"] = "Norwegian",
        ["no"] = "Norwegian", ["pl"] = "Polish", ["pt"] = "Portuguese", ["ro"] = "Romanian", ["ru"] = "Russian", ["sk"] = "Slovak",
        ["sl"] = "Slovenian", ["sv"] = "Swedish", ["th"] = "Thai", ["tr"] = "Turkish", ["uk"] = "Ukrainian", ["vi"] = "Vietnamese",
        ["zh"] = "Chinese",
    };

    public static Locale System { get; } = OperatingSystem.IsWindows() ? ReadWindows() : Parse(ReadName());

    /// <summary>"Unknown" for a language that the list lacks.</summary>
    public static string LanguageName(string code) => Names.GetValueOrDefault(code, "Unknown");

    /// <summary>Reads names such as "de_DE.UTF-8", "pt-BR" and "zh-Hant-TW"; "C" and "POSIX" mean English, anywhere.</summary>
    public static Locale Parse(string name)
    {
        var parts = name.Split('.', '@')[0].Split('_', '-');
        if (parts[0] is "" or "C" or "POSIX")
            return new Locale("en", "");
        return new Locale(parts[0].ToLowerInvariant(), parts.Skip(1).FirstOrDefault(static part => part.Length == 2)?.ToUpperInvariant() ?? "");
    }

    /// <summary>Windows may speak another language than that of the country whose dates and numbers it writes.</summary>
    private static Locale ReadWindows()
    {
        var name = new char[85];
        var country = Parse(Take(GetUserDefaultLocaleName(name, name.Length))).Country;
        return Parse(Take(LCIDToLocaleName(GetUserDefaultUILanguage(), name, name.Length, 0))) with { Country = country };

        // The length counts the zero at the end; without a name it is zero itself.
        string Take(int length) => new(name, 0, Math.Max(0, length - 1));
    }

    private static string ReadName()
    {
        foreach (var variable in new[] { "LC_ALL", "LC_MESSAGES", "LANG" })
            if (Environment.GetEnvironmentVariable(variable) is { Length: > 0 } value)
                return value;
        return "";
    }

    [LibraryImport("kernel32.dll", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int GetUserDefaultLocaleName([Out] char[] name, int size);

    [LibraryImport("kernel32.dll", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int LCIDToLocaleName(uint language, [Out] char[] name, int size, uint flags);

    [LibraryImport("kernel32.dll")]
    private static partial ushort GetUserDefaultUILanguage();
}
