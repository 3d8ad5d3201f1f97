/*
 * Replaces the backslash escapes in a script's text by the characters they stand for.
 * UnescapeString copies plain characters and passes the numeric escapes on to the two Unicode
 * methods, which share its index and move it past the digits they use.
 */
using System.Globalization;
using System.Text;

namespace Jorn.V1_1;

public static partial class ParseUtils
{
    /// <summary>
    /// Both strings are matched by position, so a new letter needs its result at the same index:
    /// `n` is at 4, and so is the line feed.
    /// </summary>
    private const string EscapeLetters = "0abfnrtv";
    private const string EscapeResults = "\0\a\b\f\n\r\t\v";

    public static string UnescapeString(string s)
    {
        var result = new StringBuilder(s.Length);
        for (var i = 0; i < s.Length;)
        {
            // A backslash at the very end has nothing to escape and stays.
            if (s[i] != '\\' || i + 1 == s.Length)
            {
                result.Append(s[i++]);
                continue;
            }
            var letter = s[i + 1];
            i += 2;
            result.Append(letter switch
            {
                'u' => UnescapeUnicode(s, ref i, 4),
                'U' => UnescapeUnicode(s, ref i, 8),
                'x' => UnescapeUnicodeVariableLength(s, ref i),
                _ when EscapeLetters.IndexOf(letter) is >= 0 and var known => EscapeResults[known].ToString(),
                _ => letter.ToString(),
            });
        }
        return result.ToString();
    }

    /// <summary>The index stands after the escape's letter. Where digits are missing, backslash and letter stay as they are.</summary>
    public static string UnescapeUnicode(string s, ref int index, int length)
    {
        // The index stays put, so what follows is read as plain text. It must be at least 2 for
        // the step back.
        if (length == 0 || index + length > s.Length)
            return s.Substring(index - 2, 2);
        var code = int.Parse(s.AsSpan(index, length), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);
        index += length;
        // Half of a pair is no character of its own, but the other half may follow.
        return code is >= 0xD800 and <= 0xDFFF ? ((char)code).ToString() : char.ConvertFromUtf32(code);
    }

    /// <summary>
    /// Takes up to four hex digits: `\x41g` gives A and leaves the g. With no digit, the length is
    /// 0 and the escape stays as written.
    /// </summary>
    public static string UnescapeUnicodeVariableLength(string s, ref int index)
    {
        var length = 0;
        while (length < 4 && index + length < s.Length && IsHex(s[index + length]))
            length++;
        return UnescapeUnicode(s, ref index, length);
    }
}
