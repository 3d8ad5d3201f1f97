using System.Xml;
using System.Xml.Linq;

namespace Studio;

/// <summary>A fault in an authored file, told as "file:line: what is wrong".</summary>
internal sealed class ContentException(string file, int line, string message)
    : Exception(line > 0 ? $"{file}:{line}: {message}" : $"{file}: {message}")
{
    public static ContentException At(XObject place, string message) =>
        new(place.BaseUri, ((IXmlLineInfo)place).LineNumber, message);
}
