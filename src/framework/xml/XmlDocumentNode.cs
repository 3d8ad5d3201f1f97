/*
 * The top of a parsed tree, which has no name of its own; it limits the inherited child list to
 * one element and puts the XML declaration before that element when written.
 */
namespace Vexo.Utils.Xml;

/// <summary>Holds the one root element.</summary>
public sealed class XmlDocumentNode : XmlNode
{
    public XmlNode? RootNode => ChildNodes.FirstOrDefault();

    /// <summary>
    /// Without a root only the declaration and a line break are written.
    /// </summary>
    public override string ToString() => $"<?xml version=\"1.0\" encoding=\"utf-8\"?>{Environment.NewLine}{RootNode?.ToString(0)}";

    public override void AddChild(XmlNode child)
    {
        if (HasChildren)
            throw new InvalidOperationException("XmlDocument can only have a single child node");
        base.AddChild(child);
    }

    protected override void AddAttribute(XmlAttribute attribute) => throw new InvalidOperationException("XmlDocument cannot have attributes");
}
