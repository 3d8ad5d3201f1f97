using System.Xml;
using System.Xml.Linq;

namespace Studio;

internal static class Fault
{
    /// <summary>Elements that the studio made itself carry the authored one with them.</summary>
    public static ContentException At(XElement place, string message)
    {
        var source = place.Annotation<XElement>() ?? place;
        return new ContentException(source.BaseUri, ((IXmlLineInfo)source).LineNumber, message);
    }
}
