using System.Globalization;

namespace Studio;

/// <summary>Names and values that formulas may use; inner ones hide outer ones.</summary>
internal sealed class Scope(Palette palette, Scope? outer = null)
{
    private readonly Dictionary<string, string> values = [];

    public string this[string name]
    {
        set => values[name] = value;
    }

    public Scope Inner() => new(palette, this);

    /// <summary>A scope that sees the palette, but none of these values.</summary>
    public Scope Fresh() => new(palette);

    public string? Find(string name) => values.TryGetValue(name, out var value) ? value : outer?.Find(name);

    public string? FindTone(string colour, string tone) => palette.Find(colour, tone);
}

/// <summary>Named colours, each with its tones: "go" has a top, a bottom, a rim ...</summary>
internal sealed class Palette
{
    private readonly Dictionary<(string, string), string> tones = [];

    public void Add(string colour, string tone, string value) => tones.Add((colour, tone), value);

    public string? Find(string colour, string tone) => tones.GetValueOrDefault((colour, tone));
}

/// <summary>
/// Works out what stands in braces in an attribute: "{width - 2 * rim}", "{colour.top}", "{mix(colour.top, '#FFFFFF', 0.4)}",
/// "{wide ? 20 : 10}". Empty texts and 0 count as no.
/// </summary>
internal ref struct Formula
{
    private readonly ReadOnlySpan<char> text;
    private readonly Scope scope;
    private int at;

    private Formula(ReadOnlySpan<char> text, Scope scope)
    {
        this.text = text;
        this.scope = scope;
    }

    public static string Fill(string text, Scope scope)
    {
        for (var open = text.IndexOf('{'); open >= 0; open = text.IndexOf('{', open))
        {
            var close = text.IndexOf('}', open);
            if (close < 0)
                throw new FormatException("a brace is never closed");
            var value = new Formula(text.AsSpan(open + 1, close - open - 1), scope).Whole();
            text = text[..open] + value + text[(close + 1)..];
            open += value.Length;
        }
        return text;
    }

    public static bool IsYes(string value) => value is not ("" or "0");

    public static string Write(double number) => number.ToString("0.####", CultureInfo.InvariantCulture);

    private string Whole()
    {
        var value = Choice();
        return Peek() == '\0' ? value : throw Error("something is left over");
    }

    private string Choice()
    {
        var value = Comparison();
        if (!Take('?'))
            return value;
        var yes = Choice();
        Expect(':');
        var no = Choice();
        return IsYes(value) ? yes : no;
    }

    private string Comparison()
    {
        var left = Sum();
        if (Take('='))
            return left == Sum() ? "1" : "0";
        if (Take('<'))
            return Number(left) < Number(Sum()) ? "1" : "0";
        if (Take('>'))
            return Number(left) > Number(Sum()) ? "1" : "0";
        return left;
    }

    private string Sum()
    {
        var value = Product();
        while (true)
            if (Take('+'))
                value = Write(Number(value) + Number(Product()));
            else if (Take('-'))
                value = Write(Number(value) - Number(Product()));
            else
                return value;
    }

    private string Product()
    {
        var value = Atom();
        while (true)
            if (Take('*'))
                value = Write(Number(value) * Number(Atom()));
            else if (Take('/'))
                value = Write(Number(value) / Number(Atom()));
            else
                return value;
    }

    private string Atom()
    {
        if (Take('-'))
            return Write(-Number(Atom()));
        if (Take('('))
        {
            var value = Choice();
            Expect(')');
            return value;
        }
        if (Take('\''))
        {
            var start = at;
            while (at < text.Length && text[at] != '\'')
                at++;
            Expect('\'');
            return text[start..(at - 1)].ToString();
        }
        var word = Word();
        if (word.Length == 0)
            throw Error("a value is missing");
        if (char.IsAsciiDigit(word[0]))
            return word;
        return Take('(') ? Call(word) : Name(word);
    }

    private string Word()
    {
        Peek();
        var start = at;
        var number = at < text.Length && char.IsAsciiDigit(text[at]);
        while (at < text.Length && (char.IsAsciiLetterOrDigit(text[at]) || number && text[at] == '.'))
            at++;
        return text[start..at].ToString();
    }

    private string Name(string name)
    {
        var value = scope.Find(name);
        if (!Take('.'))
            return value ?? throw Error($"nothing is called \"{name}\"");
        var tone = Word();
        return scope.FindTone(value ?? name, tone) ?? throw Error($"the colour \"{value ?? name}\" has no \"{tone}\"");
    }

    private string Call(string function)
    {
        var arguments = new List<string>();
        do
            arguments.Add(Choice());
        while (Take(','));
        Expect(')');
        return (function, arguments.Count) switch
        {
            ("mix", 3) => Mix(arguments[0], arguments[1], Number(arguments[2])),
            ("sin", 1) => Write(Math.Sin(double.DegreesToRadians(Number(arguments[0])))),
            ("cos", 1) => Write(Math.Cos(double.DegreesToRadians(Number(arguments[0])))),
            ("min", 2) => Write(Math.Min(Number(arguments[0]), Number(arguments[1]))),
            ("max", 2) => Write(Math.Max(Number(arguments[0]), Number(arguments[1]))),
            _ => throw Error($"there is no function \"{function}\" with {arguments.Count} values"),
        };
    }

    private readonly string Mix(string from, string to, double share)
    {
        var (a, b) = (Colour(from), Colour(to));
        var mixed = "#";
        for (var shift = 16; shift >= 0; shift -= 8)
        {
            double start = a >> shift & 255, end = b >> shift & 255;
            mixed += ((int)Math.Round(start + (end - start) * share)).ToString("X2");
        }
        return mixed;
    }

    private readonly int Colour(string value) =>
        value.Length == 7 && value[0] == '#' && int.TryParse(value.AsSpan(1), NumberStyles.HexNumber, null, out var colour)
            ? colour
            : throw Error($"\"{value}\" is no colour like #FFCC00");

    private readonly double Number(string value) =>
        double.TryParse(value, CultureInfo.InvariantCulture, out var number) ? number : throw Error($"\"{value}\" is no number");

    private char Peek()
    {
        while (at < text.Length && text[at] == ' ')
            at++;
        return at < text.Length ? text[at] : '\0';
    }

    private bool Take(char wanted)
    {
        if (Peek() != wanted)
            return false;
        at++;
        return true;
    }

    private void Expect(char wanted)
    {
        if (!Take(wanted))
            throw Error($"{wanted} is missing");
    }

    private readonly FormatException Error(string what) => new($"{{{text}}}: {what}");
}
