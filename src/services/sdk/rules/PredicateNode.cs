using System.Globalization;

namespace Brontal.RuleEngine;

/// <summary>
/// A part of a predicate that has a value: nothing, a boolean, a 64-bit number, a text or a list of texts. Whatever cannot be answered throws.
/// </summary>
internal abstract record PredicateNode
{
    /// <summary>Where something should stand, and nothing of use did.</summary>
    public static readonly PredicateNode Missing = new ValueNode(null);

    public abstract object? Evaluate(Func<string, INamespaceProcessor?> namespaces);

    protected static bool AsBool(object? value) => value is bool flag ? flag : throw new PredicateException($"'{value}' is neither true nor false");
}

internal sealed record ValueNode(object? Value) : PredicateNode
{
    public override object? Evaluate(Func<string, INamespaceProcessor?> namespaces) => Value;
}

internal sealed record IdentifierNode(string Name) : PredicateNode
{
    public override object? Evaluate(Func<string, INamespaceProcessor?> namespaces)
    {
        if (Name.Split(':') is not [var space, var key])
            throw new PredicateException($"Invalid namespace identifier:{Name}");
        var processor = namespaces(space) ?? throw new PredicateException($"Invalid namespace processor :{space}");
        var value = processor.Process(key);
        // All numbers compare as one kind.
        return value is int or uint or long or ulong or float or decimal ? Convert.ToDouble(value, CultureInfo.InvariantCulture) : value;
    }
}

/// <summary>The right side is asked only when it matters.</summary>
internal sealed record BinaryNode(PredicateNode Left, bool IsAnd, PredicateNode Right) : PredicateNode
{
    public override object? Evaluate(Func<string, INamespaceProcessor?> namespaces) =>
        AsBool(Left.Evaluate(namespaces)) == IsAnd ? AsBool(Right.Evaluate(namespaces)) : !IsAnd;
}

internal sealed record ComparatorNode(PredicateNode Left, string Sign, PredicateNode Right) : PredicateNode
{
    public override object? Evaluate(Func<string, INamespaceProcessor?> namespaces)
    {
        var (left, right) = (Left.Evaluate(namespaces), Right.Evaluate(namespaces));
        return Sign switch
        {
            // Lists equal only themselves, and values of two kinds never.
            "=" => Equals(left, right),
            "!=" => !Equals(left, right),
            "IN" => right switch
            {
                null => false,
                List<string> list => left != null && list.Contains(Convert.ToString(left, CultureInfo.InvariantCulture)!),
                _ => throw new PredicateException($"'{right}' is no list"),
            },
            _ => left is double a && right is double b && Compare(a, b),
        };
    }

    private bool Compare(double left, double right) => Sign switch
    {
        ">" => left > right,
        ">=" => left >= right,
        "<" => left < right,
        _ => left <= right,
    };
}
