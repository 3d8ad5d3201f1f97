using System.Text.RegularExpressions;

namespace Brontal.RuleEngine;

internal enum TokenKind
{
    Nothing,
    Namespace,
    Bool,
    Binary,
    Comparator,
    Decimal,
    List,
    String,
    LeftParenthesis,
    RightParenthesis,
    LeftBracket,
    RightBracket,
    Comma,
    End,
}

internal readonly record struct Token(TokenKind Kind, string Text);

/// <summary>Cuts a predicate into its smallest parts.</summary>
internal static partial class PredicateLexer
{
    private static readonly TokenKind[] Kinds = Enum.GetValues<TokenKind>();

    public static List<Token> Read(string text) =>
    [
        .. Parts().Matches(text).Select(static match => new Token(Array.Find(Kinds, kind => match.Groups[kind.ToString()].Success), match.Value))
            .Where(static token => token.Kind != TokenKind.Nothing),
        new Token(TokenKind.End, ""),
    ];

    /// <summary>
    /// Where two kinds fit, the longer one comes first. A list is a quoted word and then single letters of which only the last one's quote is closed;
    /// the usual form of a list is put together by the parser. What begins no part is dropped with the character that ended the attempt.
    /// </summary>
    [GeneratedRegex(
        """
        (?<Namespace>[A-Za-z]+:[A-Za-z0-9_.-]+)
        |(?<Bool>TRUE|FALSE|true|false)
        |(?<Binary>AND|OR)
        |(?<Comparator>>=|>|<=|<|=|!=|IN)
        |(?<Decimal>-?[0-9]+(?:\.[0-9]+)?)
        |(?<List>"[A-Za-z]+"(?:,"[A-Za-z_])*")
        |(?<String>"[^"]*")
        |(?<LeftParenthesis>\()|(?<RightParenthesis>\))|(?<LeftBracket>\[)|(?<RightBracket>\])|(?<Comma>,)
        |(?<Nothing>[ \t\r\n\f]+|[A-Za-z]+:?.?|[-!].?|".*|.)
        """, RegexOptions.IgnorePatternWhitespace | RegexOptions.Singleline)]
    private static partial Regex Parts();
}
