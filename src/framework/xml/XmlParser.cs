namespace Vexo.Utils.Xml;

/// <summary>
/// Reads what <see cref="XmlNode"/> writes and what is like it, in one pass and without complaints. A tag that closes itself needs a blank
/// before its slash, an attribute has no blanks around its equals sign, and its value holds no quotes of either kind. Closing names are not
/// compared, and elements may stay open at the end.
/// </summary>
public static class XmlParser
{
    public static XmlDocumentNode Parse(string content) => new XmlReading(content).Read();

    public static XmlDocumentNode ParseXml(string content) => Parse(content);

    public static XmlDocumentNode ParseFile(string filePath) => Parse(File.ReadAllText(filePath));
}
