/*
 * Compiles a campaign's condition text into a delegate that can be called again and again. Compile
 * tidies the text and caches the outcome, and Read takes it apart recursively, from the loosest
 * operator down to single terms. ValueOf resolves those as a number, a quoted text or an entry of
 * Terms. Compiling only builds delegates; the getters run when the condition is called. A part
 * that can't be read gives null, and this travels up until the whole condition is null.
 */
using System.Globalization;
using System.Text.RegularExpressions;

/// <summary>
/// The conditions that campaigns use most, without the script evaluator: terms joined by "and", "or" and "not". What holds a term that is not
/// known here is left to the evaluator.
/// </summary>
internal static partial class CampaignConditions
{
    /// <summary>
    /// Holds null results too, so code that needs the evaluator is not parsed again.
    /// </summary>
    private static readonly Dictionary<string, Func<bool>?> Compiled = [];

    /// <summary>Compiles once for all campaigns with the same code. Null where the evaluator is needed.</summary>
    public static Func<bool>? Compile(string code)
    {
        if (Compiled.TryGetValue(code, out var known))
            return known;
        // Blanks go first, because the Choice pattern expects single ones. The service call
        // shrinks to its type, so
        // ServiceLocator.Locator.Inst.GetRequiredService<IFacebookService>().IsLoggedIn becomes
        // IFacebookService.IsLoggedIn, as Terms spells it.
        var plain = Service().Replace(Blanks().Replace(code, " "), "$1").Trim(' ', ';');
        // Keeps just the condition of "if (a && b) return true; else return false". The last
        // semicolon is already trimmed, which is why the pattern has none.
        if (Choice().Match(plain) is { Success: true } choice)
            plain = choice.Groups[1].Value;
        // Some were written with one bracket too many.
        if (plain.EndsWith(')') && plain.Count(static sign => sign == ')') > plain.Count(static sign => sign == '('))
            plain = plain[..^1];
        return Compiled[code] = Read(plain.Trim());
    }

    private static Func<bool>? Read(string code)
    {
        // "||" binds looser than "&&" and so is split first: a && b || c becomes a && b and c.
        // Both joins stop at the first part that decides, so a null test on the left protects the
        // terms to its right.
        if (Split(code, "||") is [_, _, ..] choices)
            return Join(choices, static all => () => Array.Exists(all, static holds => holds()));
        if (Split(code, "&&") is [_, _, ..] terms)
            return Join(terms, static all => () => Array.TrueForAll(all, static holds => holds()));
        if (Comparison().Match(code) is { Success: true } parts)
            return Compare(ValueOf(parts.Groups["left"].Value), parts.Groups["sign"].Value, ValueOf(parts.Groups["right"].Value));
        // Reached once there is nothing left to split, so in !a && b the sign turns a alone.
        if (code.StartsWith('!'))
            return Read(code[1..]) is { } holds ? () => !holds() : null;
        // A value other than a boxed true, such as a number or null, counts as false.
        if (ValueOf(code) is { } value)
            return () => value() is true;
        return code is ['(', .., ')'] ? Read(code[1..^1].Trim()) : null;
    }

    private static Func<bool>? Join(string[] parts, Func<Func<bool>[], Func<bool>> join)
    {
        var read = Array.ConvertAll(parts, Read);
        // One unreadable part spoils the whole, since leaving it out would change the answer.
        return read.Contains(null) ? null : join(read!);
    }

    /// <summary>
    /// Equality compares boxed values, so type matters as well: an int never equals a long, while
    /// null equals null. The other signs unbox both sides as int and throw on null or another type.
    /// </summary>
    private static Func<bool>? Compare(Func<object?>? left, string sign, Func<object?>? right) => left == null || right == null ? null : sign switch
    {
        "==" => () => Equals(left(), right()),
        "!=" => () => !Equals(left(), right()),
        ">=" => () => (int)left()! >= (int)right()!,
        ">" => () => (int)left()! > (int)right()!,
        _ => () => (int)left()! < (int)right()!,
    };

    /// <summary>The first text in a term is what its getter is asked for.</summary>
    private static Func<object?>? ValueOf(string term)
    {
        // Digits alone count as a number; a sign or a separator makes it a term to look up.
        if (int.TryParse(term, NumberStyles.None, CultureInfo.InvariantCulture, out var number))
            return () => number;
        var texts = Texts().Match(term);
        var text = texts.Groups[1].Value;
        // The match covers the whole term, so it is a plain text and not a call with one inside.
        if (texts.Length == term.Length)
            return () => text;
        return Terms.TryGetValue(Texts().Replace(term, "\"\""), out var get) ? () => get(text) : null;
    }

    /// <summary>Parts inside brackets stay together.</summary>
    private static string[] Split(string code, string sign)
    {
        List<string> parts = [];
        var (start, depth) = (0, 0);
        for (var i = 0; i < code.Length; i++)
        {
            depth += code[i] switch { '(' => 1, ')' => -1, _ => 0 };
            // Splits at depth zero only: (a || b) && c stays in one piece for "||" and gives two
            // parts for "&&".
            if (depth != 0 || string.CompareOrdinal(code, i, sign, 0, sign.Length) != 0)
                continue;
            parts.Add(code[start..i].Trim());
            start = i + sign.Length;
        }
        // The rest is added even if no sign was found, so two or more parts tell Read that there
        // was one.
        return [.. parts, code[start..].Trim()];
    }

    [GeneratedRegex(@"\s+")]
    private static partial Regex Blanks();

    [GeneratedRegex("\"([^\"]*)\"")]
    private static partial Regex Texts();

    [GeneratedRegex(@"ServiceLocator\.Locator\.Inst\.GetRequiredService<(\w+)>\(\)")]
    private static partial Regex Service();

    [GeneratedRegex("^if ?(.+) return true; else return false$")]
    private static partial Regex Choice();

    /// <summary>
    /// Neither side may hold another comparison sign. "&lt;=" doesn't match either, so a condition
    /// with it is left to the evaluator.
    /// </summary>
    [GeneratedRegex("^(?<left>[^=<>!]+?) ?(?<sign>==|!=|>=|>|<) ?(?<right>[^=<>!]+)$")]
    private static partial Regex Comparison();
}
