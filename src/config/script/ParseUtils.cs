namespace Jorn.V1_1;

/// <summary>
/// Finds where the parts of a script begin and end. A range runs from its start to before its end. Brackets and separators inside texts and
/// comments don't count.
/// </summary>
public static partial class ParseUtils
{
    private const string Openers = "([{";
    private const string Closers = ")]}";

    public static bool IsIdentifierStartChar(char c) => char.IsAsciiLetter(c) || c == '_';

    public static bool IsIdentifierChar(char c) => char.IsAsciiLetterOrDigit(c) || c == '_';

    public static bool IsNumberChar(char c) => char.IsAsciiDigit(c) || c is '.' or 'f' or 'F';

    public static bool IsNumberPrefixChar(char c) => c is '+' or '-';

    public static bool IsHex(char c) => char.IsAsciiHexDigit(c);

    /// <summary>The first character that is neither blank nor in a comment.</summary>
    public static int GetNextTokenStartIndex(string str, int startIndex, int endIndex)
    {
        var i = startIndex;
        while (i < endIndex)
            if (str[i] is ' ' or '\t' or '\r' or '\n')
                i++;
            else if (!SkipComment(str, ref i, endIndex))
                return i;
        return endIndex;
    }

    public static bool SkipComment(string str, ref int startIndex, int endIndex)
    {
        if (startIndex + 1 >= endIndex || str[startIndex] != '/' || str[startIndex + 1] is not ('*' or '/'))
            return false;
        var isBlock = str[startIndex + 1] == '*';
        var closing = str.IndexOf(isBlock ? "*/" : "\n", startIndex + 2, StringComparison.Ordinal);
        startIndex = closing < 0 ? endIndex : Math.Min(endIndex, isBlock ? closing + 2 : closing);
        return true;
    }

    /// <summary>The start itself where no identifier begins.</summary>
    public static int GetIdentifierEndIndex(string str, int startIndex, int endIndex)
    {
        var i = startIndex;
        if (i < endIndex && IsIdentifierStartChar(str[i]))
            while (i < endIndex && IsIdentifierChar(str[i]))
                i++;
        return i;
    }

    /// <summary>The start itself where no number begins. A closing dot belongs to what follows.</summary>
    public static int GetNumberEndIndex(string str, int startIndex, int endIndex)
    {
        var i = startIndex;
        if (i < endIndex && IsNumberPrefixChar(str[i]))
            i++;
        if (i >= endIndex || !IsNumberChar(str[i]))
            return startIndex;
        while (i < endIndex && (IsNumberChar(str[i]) || str[i] is 'e' or 'E'))
            i += str[i] is 'e' or 'E' && i + 1 < endIndex && IsNumberPrefixChar(str[i + 1]) ? 2 : 1;
        return str[i - 1] == '.' ? i - 1 : i;
    }

    /// <summary>The closing quote of the text that begins at the start, or −1.</summary>
    public static int GetStringEndIndex(string str, int startIndex, int endIndex, char quoteChar = '"')
    {
        if (startIndex >= endIndex || str[startIndex] != quoteChar)
            return -1;
        for (var i = startIndex + 1; i < endIndex; i++)
            if (str[i] == '\\')
                i++;
            else if (str[i] == quoteChar)
                return i;
        return -1;
    }

    /// <summary>As <see cref="GetStringEndIndex"/>, for a text after an @, in which two quotes stand for one.</summary>
    public static int GetRawStringEndIndex(string str, int startIndex, int endIndex, char quoteChar = '"')
    {
        if (startIndex + 1 >= endIndex || str[startIndex] != '@' || str[startIndex + 1] != quoteChar)
            return -1;
        var isInside = true;
        for (var i = startIndex + 2; i < endIndex; i++)
            if (str[i] == quoteChar)
                isInside = !isInside;
            else if (!isInside)
                return i - 1;
        return endIndex > startIndex + 2 && str[endIndex - 1] == quoteChar ? endIndex - 1 : -1;
    }

    /// <summary>The bracket that closes the one at the start; the start if there is none, the end if it stays open.</summary>
    public static int GetBracketEndIndex(string str, int startIndex, int endIndex, char bracketStartChar, char bracketEndChar)
    {
        if (startIndex < endIndex && str[startIndex] != bracketStartChar)
            return startIndex;
        var depth = 0;
        for (var i = startIndex; i < endIndex; i++)
        {
            if (SkipComment(str, ref i, endIndex))
            {
                i--;
                continue;
            }
            if (str[i] == bracketStartChar)
                depth++;
            else if (str[i] == bracketEndChar)
                depth--;
            else
                SkipLiteral(str, ref i, endIndex);
            if (depth == 0)
                return i;
        }
        return endIndex;
    }

    /// <summary>The semicolon or closing brace that ends the statement.</summary>
    public static int GetStatementEndIndex(string str, int startIndex, int endIndex, char semicolonChar = ';')
    {
        var depth = 0;
        for (var i = GetNextTokenStartIndex(str, startIndex, endIndex); i < endIndex; i = GetNextTokenStartIndex(str, i + 1, endIndex))
        {
            if (SkipLiteral(str, ref i, endIndex))
                continue;
            if (Openers.Contains(str[i]))
                depth++;
            else if (Closers.Contains(str[i]))
                depth--;
            if (depth == 0 && (str[i] == '}' || str[i] == semicolonChar) || depth < 0 && str[i] == '}')
                return i;
        }
        return endIndex;
    }

    /// <summary>The next separator outside all brackets, or −1.</summary>
    public static int GetCommaIndex(string str, int startIndex, int endIndex, char commaChar = ',', bool assumeMatchingAngledBrackets = false)
    {
        var depth = 0;
        for (var i = GetNextTokenStartIndex(str, startIndex, endIndex); i < endIndex; i = GetNextTokenStartIndex(str, i + 1, endIndex))
        {
            if (SkipLiteral(str, ref i, endIndex))
                continue;
            if (depth == 0 && str[i] == commaChar)
                return i;
            if (Openers.Contains(str[i]) || assumeMatchingAngledBrackets && str[i] == '<')
                depth++;
            else if ((Closers.Contains(str[i]) || assumeMatchingAngledBrackets && str[i] == '>') && --depth < 0)
                return -1;
        }
        return -1;
    }

    /// <summary>How many elements a list has whose opening bracket is at the start.</summary>
    public static int CountArgs(string str, int startIndex, int endIndex, char commaChar = ',', bool assumeMatchingAngledBrackets = false)
    {
        if (startIndex >= endIndex)
            return 0;
        var count = 0;
        for (var i = startIndex; i >= 0; i = GetCommaIndex(str, i + 1, endIndex, commaChar, assumeMatchingAngledBrackets))
            count++;
        return count;
    }

    /// <summary>Moves to the closing quote of a text. One that is never closed is no text.</summary>
    internal static bool SkipLiteral(string str, ref int index, int endIndex)
    {
        var closing = str[index] switch
        {
            '"' or '\'' => GetStringEndIndex(str, index, endIndex, str[index]),
            '@' => GetRawStringEndIndex(str, index, endIndex),
            _ => -1,
        };
        if (closing < 0)
            return false;
        index = closing;
        return true;
    }
}
