/*
 * An attribute modelled as a leaf node: the base constructor checks and stores its parts, and
 * writing escapes the value, while both ways of adding content throw.
 */
namespace Vexo.Utils.Xml;

public sealed class XmlAttribute : XmlNode
{
    public XmlAttribute(XmlNode parent, string name, string value) : base(parent, name, value)
    {
    }

    /// <summary>
    /// A null value becomes empty text, so the base constructor's null check is not tripped.
    /// </summary>
    public XmlAttribute(XmlNode parent, string name, object? value) : this(parent, name, value?.ToString() ?? "")
    {
    }

    public override string ToString() => $"{Name}=\"{EscapeString(Value)}\"";

    public override void AddChild(XmlNode child) => throw new InvalidOperationException("XmlAttribute cannot have child nodes");

    protected override void AddAttribute(XmlAttribute attribute) => throw new InvalidOperationException("XmlAttribute cannot have attributes");
}
