using System.Xml;
using System.Xml.Linq;

namespace Studio;

/// <summary>A fault in an authored file, told as "file:line: what is wrong".</summary>
internal sealed class ContentException(string file, int line, string message)
    : Exception($"{Short(file)}{(line > 0 ? $":{line}" : "")}: {message}")
{
    /// <summary>Elements that the studio made itself carry the authored one with them.</summary>
    public static ContentException At(XElement place, string message)
    {
        var source = place.Annotation<XElement>() ?? place;
        return new ContentException(source.BaseUri, ((IXmlLineInfo)source).LineNumber, message);
    }

    private static string Short(string file)
    {
        var relative = Path.GetRelativePath(Environment.CurrentDirectory, file);
        return relative.StartsWith("..") ? file : relative;
    }
}
