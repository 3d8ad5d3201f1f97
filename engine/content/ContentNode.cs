/*
 * Reads XML or JSON into one kind of tree, so that later steps need not know which it was. FromXml
 * and FromJson place a reader on the first value, then Element or Value recurses through the rest
 * and notes the line of each node. Attributes and child elements both become children. Syntax
 * errors of either reader come out as a ContentException with file and line.
 */
using System.Text;
using System.Text.Json;
using System.Xml;

namespace Engine;

/// <summary>
/// One authored value with its place, whatever it was written in: an XML element or attribute, a JSON member or item. It has
/// a text, or children, or neither.
/// </summary>
public sealed class ContentNode(string file, int line, string name, string? text = null)
{
    public string File { get; } = file;

    public int Line { get; } = line;

    public string Name { get; } = name;

    /// <summary>
    /// Null for a JSON object or array, for a written null and for an element without text; IsNull
    /// singles out the written null.
    /// </summary>
    public string? Text { get; } = text;

    /// <summary>Written as "null", which is not the same as empty.</summary>
    public bool IsNull { get; private init; }

    /// <summary>One of a JSON array, where nothing has a name of its own.</summary>
    public bool IsItem => Name == Unnamed;

    public List<ContentNode> Children { get; } = [];

    /// <summary>
    /// The first child of that exact name, or null. Attributes are stored before elements, so an
    /// attribute wins over an element of the same name.
    /// </summary>
    public ContentNode? this[string name] => Children.Find(child => child.Name == name);

    /// <summary>
    /// Returns the exception without throwing it, so callers can write it after ?? throw.
    /// </summary>
    public ContentException Error(string problem, Exception? cause = null) => new(File, Line, problem, cause);

    /// <summary>
    /// Binder uses the same word for items split from a text and for table entries, so the two must
    /// agree. An XML element called item counts as an item too.
    /// </summary>
    private const string Unnamed = "item";

    /// <summary>Every level takes some of the program's stack.</summary>
    private const int MostDepth = 200;

    public static ContentNode FromXml(string file, Stream stream)
    {
        using var reader = XmlReader.Create(stream, new XmlReaderSettings
        {
            IgnoreComments = true,
            IgnoreWhitespace = true,
            IgnoreProcessingInstructions = true,
            DtdProcessing = DtdProcessing.Prohibit,
        });
        try
        {
            // Skips the XML declaration, because Element expects the reader to stand on a start
            // tag.
            reader.MoveToContent();
            return Element(file, reader);
        }
        catch (XmlException e)
        {
            throw new ContentException(file, e.LineNumber, e.Message, e);
        }
    }

    public static ContentNode FromJson(string file, ReadOnlySpan<byte> json)
    {
        var reader = new Utf8JsonReader(json, new JsonReaderOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        try
        {
            // Moves onto the first token, where Value expects to begin. Nesting is bounded by the
            // reader's default limit of 64 levels.
            reader.Read();
            return Value(file, ref reader, json, "", new LineCounter());
        }
        catch (JsonException e)
        {
            // JsonException counts lines from 0, nodes count from 1.
            throw new ContentException(file, (int)(e.LineNumber ?? 0) + 1, e.Message, e);
        }
    }

    private static ContentNode Element(string file, XmlReader reader)
    {
        var lines = (IXmlLineInfo)reader;
        if (reader.Depth > MostDepth)
            throw new ContentException(file, lines.LineNumber, $"More than {MostDepth} elements inside each other");
        // Taken before the attributes are visited, since the reader then stands on an attribute
        // and its properties describe that one.
        var (name, line, isEmpty) = (reader.Name, lines.LineNumber, reader.IsEmptyElement);
        var found = new List<ContentNode>();
        while (reader.MoveToNextAttribute())
            found.Add(new ContentNode(file, lines.LineNumber, reader.Name, reader.Value));
        var text = new StringBuilder();
        // An empty element has no end tag; reading on would swallow what follows it. A nested call
        // stops on its own end tag, so the one seen here belongs to this element.
        while (!isEmpty && reader.Read() && reader.NodeType != XmlNodeType.EndElement)
        {
            if (reader.NodeType == XmlNodeType.Element)
                found.Add(Element(file, reader));
            else
                text.Append(reader.Value);
        }
        // Pieces of text around child elements are joined. With attributes a node can have both:
        // <a x="1">5</a> has the text 5 and a child x.
        var node = new ContentNode(file, line, name, text.Length > 0 ? text.ToString().Trim() : null);
        node.Children.AddRange(found);
        return node;
    }

    private static ContentNode Value(string file, ref Utf8JsonReader reader, ReadOnlySpan<byte> json, string name, LineCounter lines)
    {
        var line = lines.At(json, (int)reader.TokenStartIndex);
        if (reader.TokenType is not (JsonTokenType.StartObject or JsonTokenType.StartArray))
            return new ContentNode(file, line, name, Plain(ref reader)) { IsNull = reader.TokenType == JsonTokenType.Null };
        var isObject = reader.TokenType == JsonTokenType.StartObject;
        var node = new ContentNode(file, line, name);
        while (reader.Read() && reader.TokenType is not (JsonTokenType.EndObject or JsonTokenType.EndArray))
        {
            var member = Unnamed;
            if (isObject)
            {
                // Inside an object the token is the member's name, and one more Read reaches its
                // value. A repeated name gives two children.
                member = reader.GetString()!;
                reader.Read();
            }
            node.Children.Add(Value(file, ref reader, json, member, lines));
        }
        return node;
    }

    /// <summary>
    /// Numbers and booleans keep their written form, 1.50 staying "1.50", so the wanted type
    /// decides how to parse them.
    /// </summary>
    private static string? Plain(ref Utf8JsonReader reader) => reader.TokenType switch
    {
        JsonTokenType.String => reader.GetString(),
        JsonTokenType.Null => null,
        _ => Encoding.UTF8.GetString(reader.ValueSpan),
    };

    /// <summary>Counts on from the last question, so a file is looked through once.</summary>
    private sealed class LineCounter
    {
        private int line = 1;
        private int at;

        public int At(ReadOnlySpan<byte> text, int position)
        {
            line += text[at..position].Count((byte)'\n');
            at = position;
            return line;
        }
    }
}
