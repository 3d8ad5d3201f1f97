using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.RegularExpressions;

namespace Generator;

/// <summary>One value that an event takes from its sender.</summary>
internal sealed class Field(string type, string name)
{
    public string Type { get; } = type;

    public string Name { get; } = name;
}

/// <summary>One key of a record, with its value and its marks as the table writes them.</summary>
internal sealed class Key(string name, string value, string marks)
{
    public string Name { get; } = name;

    public string Value { get; } = value;

    public string Marks { get; } = marks;
}

/// <summary>An event, or what several events have in common.</summary>
internal sealed class Entry(string name, int line)
{
    public string Name { get; } = name;

    public int Line { get; } = line;

    public List<Field> Fields { get; } = [];

    public List<Key> Keys { get; } = [];
}

internal sealed class EventSet(string name)
{
    public string Name { get; } = name;

    public List<EventSet> Sets { get; } = [];

    public List<Entry> Events { get; } = [];
}

/// <summary>Reads a table of events; src/analytics_events/game.events says how one is written.</summary>
internal sealed class EventTable
{
    private const string Root = "EventDefinitions";

    private static readonly Regex Statement = new(@"^(?<kind>block |set )?\s*(?<name>[\w.]+)(\((?<fields>[^)]*)\))?(?<keys>.*)$");
    private static readonly Regex Pair = new(@"^(?<key>\w+)=(?<value>.+?)(?<marks>\?{0,2})$");

    private readonly Dictionary<string, Entry> blocks = [];
    private readonly EventSet root = new(Root);
    private EventSet? set;
    private Entry? opening;

    public static EventSet Read(string text)
    {
        var table = new EventTable();
        foreach (var (line, statement) in Statements(text))
            table.Add(line, Statement.Match(statement));
        return table.root;
    }

    /// <summary>Lines that begin with blanks belong to the one above.</summary>
    private static List<(int Line, string Text)> Statements(string text)
    {
        var statements = new List<(int Line, string Text)>();
        var number = -1;
        foreach (var line in text.Split('\n').Select(static line => line.TrimEnd()))
        {
            number++;
            if (line.Length == 0 || line[0] == '#')
                continue;
            if (line[0] == ' ' && statements.Count > 0)
                statements[statements.Count - 1] = (statements[statements.Count - 1].Line, statements[statements.Count - 1].Text + line);
            else
                statements.Add((number, line));
        }
        return statements;
    }

    private void Add(int line, Match statement)
    {
        if (!statement.Success)
            throw new TableException(line, "This is neither a block, a set nor an event");
        var entry = new Entry(statement.Groups["name"].Value, line);
        var isEvent = !statement.Groups["kind"].Success;
        if (isEvent)
            Include(entry, opening ?? throw new TableException(line, "An event needs a set above it"));
        foreach (var key in statement.Groups["keys"].Value.Split([' '], StringSplitOptions.RemoveEmptyEntries))
            Add(entry, key);
        foreach (var field in statement.Groups["fields"].Value.Split([','], StringSplitOptions.RemoveEmptyEntries))
            entry.Fields.Add(ReadField(field.Trim(), line));
        if (isEvent)
            set!.Events.Add(entry);
        else if (statement.Groups["kind"].Value == "block ")
            blocks[entry.Name] = entry;
        else
            (set, opening) = (SetAt(entry.Name), entry);
    }

    private static Field ReadField(string text, int line)
    {
        var words = text.Split(' ');
        return words.Length == 2 ? new(words[0], words[1]) : throw new TableException(line, $"'{text}' is no field");
    }

    private void Add(Entry entry, string word)
    {
        if (word[0] == '"')
            Put(entry, new("event_name", word, ""));
        else if (word[0] == '-')
            entry.Keys.RemoveAll(key => key.Name == word.Substring(1));
        else if (Pair.Match(word) is { Success: true } pair)
            Put(entry, new(pair.Groups["key"].Value, pair.Groups["value"].Value, pair.Groups["marks"].Value));
        else
            Include(entry, blocks.TryGetValue(word, out var block) ? block : throw new TableException(entry.Line, $"There is no block '{word}'"));
    }

    private static void Include(Entry entry, Entry shared)
    {
        entry.Fields.AddRange(shared.Fields);
        shared.Keys.ForEach(key => Put(entry, key));
    }

    private static void Put(Entry entry, Key key)
    {
        var place = entry.Keys.FindIndex(other => other.Name == key.Name);
        if (place < 0)
            entry.Keys.Add(key);
        else
            entry.Keys[place] = key;
    }

    private EventSet SetAt(string path)
    {
        var at = root;
        foreach (var name in path.Split('.').Where(static name => name != Root))
        {
            if (at.Sets.Find(one => one.Name == name) is not { } next)
                at.Sets.Add(next = new(name));
            at = next;
        }
        return at;
    }
}
