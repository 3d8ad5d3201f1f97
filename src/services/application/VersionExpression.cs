/// <summary>A condition on a version, as ">=1.2". 1.2.0 is later than 1.2.</summary>
public readonly record struct VersionExpression(string Operator, Version Version)
{
    public static VersionExpression Parse(string expression)
    {
        var text = expression.Trim();
        var length = text is [_, '=', ..] ? 2 : 1;
        return text is ['<' or '>' or '=', ..]
            ? new VersionExpression(text[..length], Version.Parse(text[length..].Trim()))
            : throw new ArgumentException("Expecting VersionExpression operator", nameof(expression));
    }

    public bool MeetsVersion(Version version) => Operator switch
    {
        "<" => version < Version,
        "<=" => version <= Version,
        ">" => version > Version,
        ">=" => version >= Version,
        _ => version == Version,
    };
}
