/*
 * Wraps an XML element so that a reader fetches attributes by name and gets them checked and
 * converted. Each request is noted, and walking Children or calling End compares the attributes
 * present with those notes. A reader therefore has to ask for every attribute it knows, optional
 * ones too, before it goes on to the children.
 */
using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// An element of a data file that is read strictly: what nobody asks for is an error, and every error names file and line.
/// </summary>
internal sealed class DataElement
{
    private readonly XElement element;
    private readonly string file;
    private readonly HashSet<string> asked = [];

    private DataElement(XElement element, string file)
    {
        this.element = element;
        this.file = file;
    }

    public string Name => element.Name.LocalName;

    public static DataElement Parse(string file, string text, string expected)
    {
        try
        {
            // Keeps the line numbers that Error reads; without this option they would be 0.
            var root = new DataElement(XDocument.Parse(text, LoadOptions.SetLineInfo).Root!, file);
            return root.Name == expected ? root : throw root.Error($"expected <{expected}>, not <{root.Name}>");
        }
        catch (XmlException exception)
        {
            // Becomes the type that Error makes too, which Animator.LoadStates catches to fall
            // back on the shared set.
            throw new InvalidDataException($"{file}({exception.LineNumber}): {exception.Message}", exception);
        }
    }

    public InvalidDataException Error(string message) => new($"{file}({((IXmlLineInfo)element).LineNumber}): {message}");

    public string? Text(string name)
    {
        // Noted even when the attribute is absent; asking twice does no harm.
        asked.Add(name);
        return element.Attribute(name)?.Value;
    }

    /// <summary>
    /// An empty text counts as missing.
    /// </summary>
    public string Needed(string name) => Text(name) is { Length: > 0 } text ? text : throw Error($"<{Name}> needs '{name}'");

    public float Number(string name, float otherwise) => Text(name) is { } text ? Number(text) : otherwise;

    /// <summary>
    /// The invariant culture reads "0.5" alike on machines whose language writes a decimal comma.
    /// </summary>
    public float Number(ReadOnlySpan<char> text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : throw Error($"'{text}' is no number");

    public bool Flag(string name, bool otherwise = false) => Text(name) switch
    {
        null => otherwise,
        "true" => true,
        "false" => false,
        var other => throw Error($"'{name}' is true or false, not '{other}'"),
    };

    /// <summary>
    /// Enum.TryParse takes numbers as well, so "1" would pass as a value without the digit check.
    /// Empty text already fails to parse, so its first letter is not looked at.
    /// </summary>
    public T Choice<T>(string name, T otherwise) where T : struct, Enum => Text(name) is not { } text ? otherwise
        : Enum.TryParse<T>(text, true, out var value) && !char.IsDigit(text[0]) ? value
        : throw Error($"'{text}' is none of {string.Join(", ", Enum.GetNames<T>()).ToLowerInvariant()}");

    public Ease Ease(string name, Ease otherwise) => Text(name) is { } text ? EaseOf(text) : otherwise;

    public Ease EaseOf(string name) => Eases.TryFind(name, out var ease) ? ease : throw Error($"there is no easing '{name}'");

    /// <summary>The elements inside; call it when all attributes have been asked for.</summary>
    public IEnumerable<DataElement> Children(params string[] allowed)
    {
        // As this is an iterator, the check runs when the first child is requested, not when
        // Children is called.
        Finish();
        foreach (var child in element.Elements())
        {
            var inner = new DataElement(child, file);
            if (!allowed.Contains(inner.Name))
                throw inner.Error(allowed.Length == 0 ? $"nothing goes into <{Name}>" : $"<{inner.Name}> does not belong into <{Name}>");
            yield return inner;
        }
    }

    /// <summary>Says that nothing else is expected here.</summary>
    public void End()
    {
        // The empty loop does the work: its first step checks the attributes, and any child throws
        // because none is allowed.
        foreach (var _ in Children())
        {
        }
    }

    private void Finish()
    {
        if (element.Attributes().FirstOrDefault(attribute => !asked.Contains(attribute.Name.LocalName)) is { } unknown)
            throw Error($"<{Name}> has no '{unknown.Name.LocalName}'");
    }
}
