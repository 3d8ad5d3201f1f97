namespace Vexo.Utils.Xml;

/// <summary>An element: a name, its text, attributes by name and children in their order.</summary>
public partial class XmlNode
{
    private const char AttributeMark = '@';

    private readonly OrderedDictionary<string, XmlAttribute> attributes = [];
    private readonly List<XmlNode> children = [];

    public XmlNode(XmlNode parent, string name, string text) : this(name, Validation.CheckNotNull(text, nameof(text))) =>
        Parent = Validation.CheckNotNull(parent, nameof(parent));

    public XmlNode(string name, string value)
    {
        Name = Validation.CheckString(name, nameof(name));
        Value = Validation.CheckNotNull(value, nameof(value));
    }

    /// <summary>The values are taken as they are, without resolving entities.</summary>
    public XmlNode(string name, IEnumerable<KeyValuePair<string, object>> attributes) : this(name, "")
    {
        foreach (var (key, value) in attributes)
            AddAttribute(new XmlAttribute(this, key, value));
    }

    protected XmlNode()
    {
        Name = "";
        Value = "";
    }

    public XmlNode? Parent { get; private set; }

    public string Name { get; }

    /// <summary>All text of the element in one piece, or the value of an attribute.</summary>
    public string Value { get; private set; }

    public IReadOnlyList<XmlNode> ChildNodes => children;

    public bool HasChildren => children.Count > 0;

    public IReadOnlyCollection<XmlAttribute> Attributes => attributes.Values;

    /// <summary>The first child of a name or, with "@" before the name, the attribute.</summary>
    public XmlNode? this[string nodeName]
    {
        get
        {
            Validation.CheckString(nodeName, nameof(nodeName));
            if (nodeName[0] != AttributeMark)
                return children.Find(child => child.Name == nodeName);
            return nodeName.Length > 1
                ? GetAttribute(nodeName[1..])
                : throw new ArgumentException("Attribute name missing", nameof(nodeName));
        }
    }

    public XmlAttribute? GetAttribute(string attrName) => attributes.GetValueOrDefault(Validation.CheckString(attrName, nameof(attrName)));

    public List<XmlNode> GetChildren(string nodeName) => children.FindAll(child => child.Name == nodeName);

    public virtual void AddChild(XmlNode child)
    {
        child.Parent = this;
        children.Add(child);
    }

    public void AddAttribute(string name, string value)
    {
        Validation.CheckString(name, nameof(name));
        Validation.CheckNotNull(value, nameof(value));
        AddAttribute(new XmlAttribute(this, name, UnescapeString(value)));
    }

    public void AddAttribute(string name, object value) => AddAttribute(name, TextOf(value));

    /// <summary>Adds the attribute where it is missing.</summary>
    public void ModifyAttribute(string name, object value)
    {
        if (GetAttribute(name) is { } attribute)
            attribute.Value = UnescapeString(TextOf(value));
        else
            AddAttribute(name, value);
    }

    /// <summary>An attribute of the same name is replaced in its place.</summary>
    protected virtual void AddAttribute(XmlAttribute attribute)
    {
        attribute.Parent = this;
        attributes[attribute.Name] = attribute;
    }

    protected internal void AppendText(string text) => Value += text;

    private static string TextOf(object value) => Validation.CheckNotNull(value, nameof(value)).ToString() ?? "";
}
