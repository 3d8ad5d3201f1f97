using System.Globalization;

namespace Engine;

/// <summary>
/// Reads a text with its tags: color=#rrggbbaa, b, i, u, size=40, size=72%, sprite name=x, link=x, br, and [[x]] for a picture.
/// A tag holds until it is closed, also over line feeds. What is no tag is ordinary text.
/// </summary>
internal static class RichText
{
    private const int LongestTag = 128;
    private static readonly Style Shared = new();

    public static void Parse(string text, bool isRich, float size, TextBlock target)
    {
        target.Clear();
        var style = Shared;
        style.Reset(size);
        for (var i = 0; i < text.Length;)
        {
            if (isRich && text[i] == '<' && ReadTag(text, i, out var name, out var value, out var end)
                && style.Apply(name, value, i, target))
            {
                i = end;
                continue;
            }
            if (isRich && text[i] == '[' && ReadIcon(text, i, out var icon, out end))
            {
                target.Add(style.Letter(0, i) with { Icon = icon });
                i = end;
                continue;
            }
            var length = i + 1 < text.Length && char.IsSurrogatePair(text[i], text[i + 1]) ? 2 : 1;
            if (text[i] != '\r')
                target.Add(style.Letter(length == 2 ? char.ConvertToUtf32(text, i) : text[i], i));
            i += length;
        }
    }

    private static bool ReadTag(string text, int start, out ReadOnlySpan<char> name, out ReadOnlySpan<char> value, out int end)
    {
        name = value = default;
        end = text.IndexOf('>', start, Math.Min(LongestTag, text.Length - start)) + 1;
        if (end <= 0)
            return false;
        var tag = text.AsSpan(start + 1, end - start - 2);
        var cut = tag.IndexOfAny('=', ' ');
        name = cut < 0 ? tag : tag[..cut];
        value = cut < 0 ? default : tag[(cut + 1)..].Trim();
        return true;
    }

    private static bool ReadIcon(string text, int start, out Sprite? icon, out int end)
    {
        icon = null;
        end = 0;
        if (start + 1 >= text.Length || text[start + 1] != '[')
            return false;
        end = text.IndexOf("]]", start, StringComparison.Ordinal) + 2;
        if (end < 2)
            return false;
        icon = TextIcons.Source(text[(start + 2)..(end - 2)]);
        return icon.Exists();
    }

    /// <summary>The looks that are open at a place of the text.</summary>
    private sealed class Style
    {
        private float baseSize;
        private readonly Stack<Color> colors = [];
        private readonly Stack<float> sizes = [];
        private LetterLook look;
        private int link;

        public void Reset(float size)
        {
            colors.Clear();
            sizes.Clear();
            (baseSize, look, link) = (size, LetterLook.None, -1);
        }

        public TextLetter Letter(int code, int source) => new()
        {
            Code = code,
            Source = source,
            Size = sizes.TryPeek(out var size) ? size : baseSize,
            Color = colors.TryPeek(out var color) ? color : null,
            Look = look,
            Link = link,
        };

        /// <summary>False for what is no tag of ours.</summary>
        public bool Apply(ReadOnlySpan<char> name, ReadOnlySpan<char> value, int source, TextBlock target)
        {
            Span<char> tag = stackalloc char[Math.Min(name.Length, 8)];
            if (name.Length == 0 || name.ToLowerInvariant(tag) < 0)
                return false;
            switch (tag)
            {
                case "b" or "/b":
                    return Switch(LetterLook.Bold, tag[0] != '/');
                case "i" or "/i":
                    return Switch(LetterLook.Italic, tag[0] != '/');
                case "u" or "/u":
                    return Switch(LetterLook.Underlined, tag[0] != '/');
                case "color" when Color.TryParse(Unquote(value), out var color):
                    colors.Push(color);
                    return true;
                case "/color":
                    colors.TryPop(out _);
                    return true;
                case "size" when ReadSize(Unquote(value)) is { } size:
                    sizes.Push(size);
                    return true;
                case "/size":
                    sizes.TryPop(out _);
                    return true;
                case "link":
                    link = target.AddLink(Unquote(value).ToString());
                    return true;
                case "/link":
                    link = -1;
                    return true;
                case "br":
                    target.Add(Letter('\n', source));
                    return true;
                case "sprite":
                    AddPicture(value, source, target);
                    return true;
                default:
                    return false;
            }
        }

        private bool Switch(LetterLook part, bool on)
        {
            look = on ? look | part : look & ~part;
            return true;
        }

        private float? ReadSize(ReadOnlySpan<char> value)
        {
            var isShare = value.EndsWith("%");
            if (!float.TryParse(isShare ? value[..^1] : value, NumberStyles.Float, CultureInfo.InvariantCulture, out var size) || size <= 0)
                return null;
            return isShare ? baseSize * size / 100 : size;
        }

        private void AddPicture(ReadOnlySpan<char> value, int source, TextBlock target)
        {
            if (value.StartsWith("name", StringComparison.OrdinalIgnoreCase))
                value = value[4..].TrimStart(" =");
            var name = Unquote(value).ToString();
            if (TextIcons.Source(name) is { } icon && icon.Exists())
                target.Add(Letter(0, source) with { Icon = icon });
            else
                Log.Warning($"A text names the picture '{name}', which does not exist");
        }

        private static ReadOnlySpan<char> Unquote(ReadOnlySpan<char> value) => value.Trim().Trim("\"'");
    }
}
