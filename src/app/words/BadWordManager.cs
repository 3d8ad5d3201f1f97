using System.Text.RegularExpressions;

/// <summary>A list of words, named by what it keeps clean.</summary>
public class BadWordSource : DataAsset
{
    public string SourceName = "";
    public string[] Words = [];
}

/// <summary>
/// Finds in what players type the words that nobody should have to read. Questions name the lists that count; none named means all. Only
/// whole words are found, in any case of letters.
/// </summary>
public sealed class BadWordManager : Component
{
    private static BadWordManager? inst;

    private BadWordProvider[] providers = [];

    /// <summary>In the order in which the providers bring them.</summary>
    public static IReadOnlyList<BadWordSource> Sources() => [.. Providers.SelectMany(static provider => provider.Sources)];

    public static bool Contains(string text, params string[] sourceNames) =>
        Collections(sourceNames).Any(collection => collection.Pattern.IsMatch(text));

    /// <summary>What was found, as it was typed and each once.</summary>
    public static List<string> GetAll(string text, params string[] sourceNames) =>
        [.. Collections(sourceNames).SelectMany(collection => collection.Pattern.Matches(text)).Select(static match => match.Value).Distinct()];

    /// <summary>The text with a star for each letter of what was found.</summary>
    public static string ReplaceAll(string text, params string[] sourceNames) => Collections(sourceNames).Aggregate(text,
        static (rest, collection) => collection.Pattern.Replace(rest, static match => new string('*', match.Length)));

    protected override void OnCreated()
    {
        inst = this;
        providers = GetComponentsInChildren<BadWordProvider>(true);
        foreach (var provider in providers)
            provider.Load();
    }

    protected override void OnDestroyed()
    {
        if (inst == this)
            inst = null;
    }

    private static BadWordProvider[] Providers => inst.OrNull()?.providers ?? [];

    private static IEnumerable<WordCollection> Collections(string[] sourceNames) => Providers
        .Where(static provider => provider.IsReady)
        .SelectMany(static provider => provider.Collections)
        .Where(collection => sourceNames.Length == 0 || sourceNames.Contains(collection.Source.SourceName));
}

/// <summary>The words of one source, ready to be looked for.</summary>
public sealed class WordCollection(BadWordSource source, IEnumerable<string> words)
{
    public BadWordSource Source { get; } = source;

    public Regex Pattern { get; } = new($@"\b(?:{string.Join('|', words.Select(Regex.Escape))})\b", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);
}

/// <summary>Brings words from one place.</summary>
public abstract class BadWordProvider : Component
{
    public readonly List<WordCollection> Collections = [];

    public abstract IEnumerable<BadWordSource> Sources { get; }

    /// <summary>Until then texts pass without these words being looked for.</summary>
    public bool IsReady { get; protected set; }

    public abstract void Load();

    protected void LogNoWords() => Log.Warning($"{GetType().Name} has brought no words");
}

/// <summary>The lists that come with the game.</summary>
public sealed class BadWordProviderBuiltIn : BadWordProvider
{
    public BadWordSource[] sources = [];

    public override IEnumerable<BadWordSource> Sources => sources;

    public override void Load()
    {
        Collections.Clear();
        Collections.AddRange(sources.Where(static source => source.Words.Length > 0).Select(static source => new WordCollection(source, source.Words)));
        if (Collections.Count == 0)
            LogNoWords();
        IsReady = true;
    }
}
