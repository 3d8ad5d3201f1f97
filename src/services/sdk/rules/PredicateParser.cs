namespace Brontal.RuleEngine;

/// <summary>
/// Reads predicates. Comparisons bind tighter than AND and OR, which bind alike; all group from the left. Wrong parts are passed over as far as
/// something useful can follow, for what comes from outside is never quite clean.
/// </summary>
internal sealed class PredicateParser(string text)
{
    /// <summary>Larger ones could exhaust the stack.</summary>
    private const int DeepestNesting = 200;
    private const int MostSigns = 500;

    private const int BinaryLevel = 6;
    private const int ComparatorLevel = 7;

    private readonly List<Token> tokens = PredicateLexer.Read(text);
    private int at;
    private int nesting;
    private int signs;
    private int parentheses;

    private TokenKind Next => tokens[at].Kind;

    private TokenKind AfterNext => tokens[Math.Min(at + 1, tokens.Count - 1)].Kind;

    /// <summary>Whether the next part can go on after a whole expression.</summary>
    private bool CanFollow => Next is TokenKind.Comparator or TokenKind.Binary or TokenKind.End || Next == TokenKind.RightParenthesis && parentheses > 0;

    public PredicateNode Parse() => Expression(0);

    private PredicateNode Expression(int level)
    {
        if (++nesting > DeepestNesting)
            throw new PredicateException("The predicate is nested too deeply");
        var node = Primary();
        while (!ReferenceEquals(node, PredicateNode.Missing)
            && (Next == TokenKind.Comparator && level <= ComparatorLevel || Next == TokenKind.Binary && level <= BinaryLevel))
        {
            if (++signs > MostSigns)
                throw new PredicateException("The predicate is too long");
            var sign = tokens[at++];
            node = sign.Kind == TokenKind.Comparator
                ? new ComparatorNode(node, sign.Text, Expression(ComparatorLevel + 1))
                : new BinaryNode(node, sign.Text == "AND", Expression(BinaryLevel + 1));
        }
        nesting--;
        return node;
    }

    private PredicateNode Primary()
    {
        var token = tokens[at];
        switch (token.Kind)
        {
            case TokenKind.LeftParenthesis:
                at++;
                return Parenthesis();
            case TokenKind.LeftBracket:
                return List();
            case TokenKind.Bool:
                at++;
                return new ValueNode(bool.Parse(token.Text));
            case TokenKind.Decimal:
                at++;
                return new ValueNode(double.Parse(token.Text, System.Globalization.CultureInfo.InvariantCulture));
            case TokenKind.String:
                at++;
                return new ValueNode(token.Text[1..^1]);
            case TokenKind.Namespace:
                at++;
                return new IdentifierNode(token.Text);
            default:
                PassOver();
                return PredicateNode.Missing;
        }
    }

    /// <summary>A missing end counts as there.</summary>
    private PredicateNode Parenthesis()
    {
        parentheses++;
        var inner = Expression(0);
        if (Next != TokenKind.RightParenthesis && AfterNext == TokenKind.RightParenthesis)
            at++;
        if (Next == TokenKind.RightParenthesis)
            at++;
        else
            PassOver();
        parentheses--;
        return inner;
    }

    private ValueNode List()
    {
        var start = at++;
        if (Next == TokenKind.List && AfterNext == TokenKind.RightBracket)
            at += 2;
        else
            PassOver();
        return new ValueNode(Items(string.Concat(tokens[start..at].Select(static token => token.Text))));
    }

    /// <summary>Quotes don't protect a comma.</summary>
    private static List<string> Items(string list) =>
        [.. list.Trim('[', ']').Split(',', StringSplitOptions.RemoveEmptyEntries).Select(static item => item.Trim('"'))];

    private void PassOver()
    {
        while (!CanFollow)
            at++;
    }
}

internal sealed class PredicateException(string message) : Exception(message);
