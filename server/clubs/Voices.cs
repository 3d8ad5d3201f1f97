using System.Globalization;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// How people say things. The authored lines, <c>chat/*.json</c>, are sorted by what somebody speaks of and whether he did it himself ("own"), it was done
/// to him ("mine") or he only saw it ("seen"). Their texts are chosen when they are read.
/// </summary>
internal sealed class Voices
{
    private const string OtherwiseIn = "en";
    private const string Words = "words";

    private readonly Dictionary<string, Saying> sayings = [];
    private readonly ILookup<string, Saying> bySubject;

    /// <summary>What players' words mean, in all languages at once.</summary>
    private readonly List<(string Meaning, string[] Phrases)> meanings = [];

    public Voices(string? configurationFolder)
    {
        foreach (var (_, content) in ConfigurationFiles.Read(configurationFolder, "chat"))
            foreach (var (subject, lines) in content)
                foreach (var (id, line) in lines!.AsObject())
                    if (subject == Words) meanings.Add((id, [.. ((string)line!).Split(' ').Select(static phrase => $" {phrase.Replace('_', ' ')} ")]));
                    else sayings.Add(id, new Saying(id, subject, line!.AsObject()));
        bySubject = sayings.Values.ToLookup(static one => one.Subject);
    }

    public IEnumerable<Saying> All => sayings.Values;

    public bool Has(string subject) => bySubject.Contains(subject);

    public IEnumerable<Saying> About(string subject) => bySubject[subject];

    public Saying? Find(string id) => sayings.GetValueOrDefault(id);

    /// <summary>What a player's message is about; empty when nobody here can tell.</summary>
    public string MeaningOf(string text)
    {
        var words = new string([' ', .. text.ToLowerInvariant().Select(static letter => char.IsLetterOrDigit(letter) ? letter : ' '), ' ']);
        var isQuestion = text.Contains('?');
        return meanings.Find(one => one.Meaning.EndsWith('?') == isQuestion && one.Phrases.Any(words.Contains)).Meaning ?? (isQuestion ? "question" : "");
    }

    /// <param name="Id">Lines that were said are kept by it.</param>
    internal sealed record Saying(string Id, string Subject, JsonObject Texts)
    {
        private readonly string[] tempers = ((string?)Texts["by"] ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        private readonly int least = (int?)Texts["from"] ?? 0, most = (int?)Texts["to"] ?? int.MaxValue;

        public bool NamesOther { get; } = ((string)Texts[OtherwiseIn]!).Contains("{0}");

        /// <summary>What it does to the one of whom it speaks, who may answer.</summary>
        public string? Does => (string?)Texts["does"];

        public bool Fits(Temper temper, int number) => number >= least && number <= most && (tempers.Length == 0 || tempers.Contains(temper.Name));

        public string Write(string language, string other, int number) =>
            string.Format(CultureInfo.InvariantCulture, (string)(Texts[language] ?? Texts[OtherwiseIn])!, other, number);

        /// <summary>Whether it speaks to many, or of somebody to others.</summary>
        public bool IsForCrowd { get; } = (bool?)Texts["crowd"] ?? false;

        /// <summary>Whether it would sound strange from most.</summary>
        public bool IsPersonal => tempers.Length > 0;
    }
}
