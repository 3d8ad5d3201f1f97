using System.Text;

namespace Vexo.Utils.Xml;

public partial class XmlNode
{
    /// <summary>How deep an element can be written.</summary>
    private const int MaxIndent = 40;

    public override string ToString() => ToString(0);

    /// <summary>The element with its attributes and children; its own text is not written.</summary>
    public virtual string ToString(int indentLevel)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(indentLevel, MaxIndent);
        var tabs = new string('\t', indentLevel);
        var text = new StringBuilder($"{tabs}<{Name} ");
        foreach (var attribute in Attributes)
            text.Append(attribute).Append(' ');
        if (!HasChildren)
            return text.AppendLine("/>").ToString();
        text.AppendLine(">");
        foreach (var child in children)
            text.Append(child.ToString(indentLevel + 1));
        return text.AppendLine($"{tabs}</{Name}>").ToString();
    }

    public static string EscapeString(string valueString) => valueString
        .Replace("&", "&amp;").Replace("\"", "&quot;").Replace("'", "&apos;").Replace("<", "&lt;").Replace(">", "&gt;");

    /// <summary>Resolves the five named entities; all else between an ampersand and the next semicolon stays as it is.</summary>
    public static string UnescapeString(string valueString)
    {
        var text = new StringBuilder(valueString.Length);
        var at = 0;
        while (valueString.IndexOf('&', at) is >= 0 and var start && valueString.IndexOf(';', start) is >= 0 and var end)
        {
            text.Append(valueString, at, start - at);
            at = end + 1;
            text.Append(valueString[start..at] switch
            {
                "&lt;" => "<",
                "&gt;" => ">",
                "&quot;" => "\"",
                "&apos;" => "'",
                "&amp;" => "&",
                var other => other,
            });
        }
        return text.Append(valueString, at, valueString.Length - at).ToString();
    }
}
