/*
 * Turns the text files of the content folder into rows for a Text table. ReadFolder goes through
 * the files in a fixed order and hands their lines to Read, which opens an entry at a key, fills
 * it from the indented lines below, and checks it when the next key or the end of the file comes.
 * Problems in the texts go to Faults while reading goes on, and Load throws if there are any.
 * Entries and faults add up over all calls on one instance, so a key is also compared with those
 * of earlier files.
 */
using System.Buffers;
using System.Text.RegularExpressions;

/// <summary>
/// Reads the texts that are written in the files of a folder: a key on its line, and below it, indented, the text of each language. All
/// faults are collected, because whoever translates wants to see them together.
/// </summary>
public sealed partial class TextFiles
{
    /// <summary>
    /// The order is that of Entry.Texts and of the arguments that Rows passes to ReadableText.
    /// English must stay first, since Check compares the others with index 0.
    /// </summary>
    private static readonly string[] Codes = ["en", "fr", "de", "it", "es"];
    private static readonly SearchValues<char> Marks = SearchValues.Create("{}[]");

    private readonly Dictionary<string, Entry> entries = new(StringComparer.OrdinalIgnoreCase);

    private sealed record Entry(string Key, string File, int Line)
    {
        public string?[] Texts { get; } = new string?[Codes.Length];
    }

    public List<ContentException> Faults { get; } = [];

    public IEnumerable<ReadableText> Rows => entries.Values.Select(static entry => entry.Texts is var texts
        ? new ReadableText(entry.Key, texts[0], texts[1], texts[2], texts[3], texts[4])
        : new ReadableText());

    /// <summary>The table of the game, from all files of the content's text folder; throws at the first fault.</summary>
    public static Text Load()
    {
        var files = new TextFiles();
        files.ReadFolder();
        if (files.Faults.Count > 0)
            throw files.Faults[0];
        var table = DataAsset.Create<Text>();
        // Set before the rows go in, because AddOrSetTranslation also copies new rows to
        // defaultText if the table is not the main one.
        table.isMainInstance = true;
        table.AddOrSetTranslations([.. files.Rows]);
        return table;
    }

    public int ReadFolder()
    {
        var folder = Path.Combine(Resources.Folder, "texts");
        if (!Directory.Exists(folder))
            return 0;
        // Sorted, so that it doesn't depend on the file system which of two equal keys is kept and
        // which fault comes first.
        string[] files = [.. Directory.EnumerateFiles(folder, "*.txt", SearchOption.AllDirectories).Order(StringComparer.Ordinal)];
        foreach (var file in files)
            Read(Path.Combine("content", Path.GetRelativePath(Resources.Folder, file)), File.ReadLines(file));
        return files.Length;
    }

    public void Read(string file, IEnumerable<string> lines)
    {
        Entry? entry = null;
        var number = 0;
        foreach (var line in lines)
        {
            // Counted before blank lines and comments are skipped, so that faults name the line as
            // an editor shows it.
            number++;
            if (string.IsNullOrWhiteSpace(line) || line[0] == '#')
                continue;
            if (char.IsWhiteSpace(line[0]))
                AddText(entry, file, number, line.Trim());
            else
            {
                Check(entry);
                entry = Begin(line.TrimEnd(), file, number);
            }
        }
        // No further key follows the last entry to have it checked.
        Check(entry);
    }

    /// <summary>
    /// Returns the entry even if its key is refused, so that the texts below still have an owner
    /// and are checked; it is then missing from Rows.
    /// </summary>
    private Entry Begin(string key, string file, int line)
    {
        var isQuoted = key is ['"', .., '"'];
        if (isQuoted)
            key = key[1..^1];
        var entry = new Entry(key, file, line);
        if (key.Contains(' ') && !isQuoted)
            Fail(entry, line, $"'{key}' is no key: keys have no spaces, and the texts below them are indented");
        else if (!entries.TryAdd(key, entry))
            Fail(entry, line, $"'{key}' has its texts in {entries[key].File}:{entries[key].Line} already");
        return entry;
    }

    private void AddText(Entry? entry, string file, int number, string line)
    {
        if (entry == null)
        {
            Faults.Add(new ContentException(file, number, "A text without a key above it"));
            return;
        }
        var cut = line.IndexOfAny([' ', '\t']);
        // The line "fr Jouer !" gives the code "fr" and "Jouer !" with a no-break space before the
        // sign. A code alone gives an empty text, which is reported below.
        var (code, text) = cut < 0 ? (line, "") : (line[..cut], SpaceAtSign().Replace(line[cut..].TrimStart().Replace("\\n", "\n"), "\u00A0"));
        var at = Array.IndexOf(Codes, code);
        if (at < 0 && code != "all")
            Fail(entry, number, $"'{code}' is no language: {string.Join(", ", Codes)}, or all");
        else if (text.Length == 0)
            Fail(entry, number, $"'{entry.Key}' has no text for {code}");
        else
            for (var i = at < 0 ? 0 : at; i < (at < 0 ? Codes.Length : at + 1); i++)
            {
                if (entry.Texts[i] != null)
                    Fail(entry, number, $"'{entry.Key}' has two texts for {Codes[i]}");
                // For "all", at is -1 and the loop fills each slot with the same string object, by
                // which Check knows that there is nothing to compare.
                entry.Texts[i] = text;
            }
    }

    private void Check(Entry? entry)
    {
        if (entry == null)
            return;
        for (var i = 0; i < Codes.Length; i++)
            if (entry.Texts[i] == null)
                Fail(entry, entry.Line, $"'{entry.Key}' has no text for {Codes[i]}");
        if (entry.Texts[0] is not { } english)
            return;
        // Compared as sets, so a translation may reorder or repeat them: "{0} of {1}" agrees with
        // "{1} : {0}".
        var wanted = Placeholders(english);
        for (var i = 1; i < Codes.Length; i++)
            if (entry.Texts[i] is { } text && !ReferenceEquals(text, english) && !wanted.SetEquals(Placeholders(text)))
                Fail(entry, entry.Line, $"'{entry.Key}' has other placeholders in {Codes[i]} than in {Codes[0]}");
    }

    /// <summary>What is filled in later: "{0}", and the pictures "[[coin]]".</summary>
    private static SortedSet<string> Placeholders(string text)
    {
        var found = new SortedSet<string>(StringComparer.OrdinalIgnoreCase);
        for (var at = 0; text.AsSpan(at).IndexOfAny(Marks) is var next and >= 0;)
        {
            at += next;
            // A closing mark ends at itself. "[[coin]]" thus gives two items, "[[coin]" and "]",
            // which does no harm as both languages are cut alike.
            var end = text.IndexOfAny(['}', ']'], at);
            if (end < 0)
                end = text.Length - 1;
            found.Add(text[at..(end + 1)]);
            at = end + 1;
        }
        return found;
    }

    /// <summary>Some languages set their signs apart, but none of them may begin a line.</summary>
    [GeneratedRegex(" (?=[!?:;%»…])|(?<=«) ")]
    private static partial Regex SpaceAtSign();

    private void Fail(Entry entry, int line, string problem) => Faults.Add(new ContentException(entry.File, line, problem));
}
